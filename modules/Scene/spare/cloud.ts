// Spare: no page has asked for these so far.
import { HttpHelper } from "../../base/cloud/HttpHelper";
import { path } from "../../base/cloud/path";
import type { Id } from "../../base/cloud/records";
import type { FlowType } from "../model/constants";

/**
 * The id is part of the path here; the calls below pass their values separately.
 */
export const getDevicesInGroup = (id: Id) => HttpHelper.BASEGET(path`/v1/devices/${id}/unbound/group`);

export const getHandSceneList = (query: object = {}) => HttpHelper.BASEGET(path`/v2/scenes/mode`, query);

/**
 * Asks about one device by its `iotId`, whereas `getChooseConditionOrActionlist` goes by flow and
 * scene type alone.
 */
export const getFilterConditionList = (flowType: FlowType, sceneType: string, iotId: string) =>
  HttpHelper.BASEGET(path`/v5/scenes/device/condition`, { flowType, sceneType, iotId });

export const getChooseConditionOrActionlist = (flowType: FlowType, sceneType: string) =>
  HttpHelper.BASEGET(path`/v2/scenes/new/allowListNew`, { flowType, sceneType });
