/*
 * Holds the requests about the components on a gateway's screen: reading those bound to it and
 * those that can be, adding, deleting and reordering. Each function builds the path from the iotId
 * and returns what HttpHelper gives, without handling failures itself. The lists may come as null.
 */
import { HttpHelper } from "../../base/cloud/HttpHelper";
import { path } from "../../base/cloud/path";
import type { BindableRoom, ScreenWidget, ScreenWidgetsBody, WidgetSceneGroup } from "./records";

export const boundWightComponents = (iotId: string, needSync: number) =>
  HttpHelper.BASEGET<ScreenWidget[] | null>(path`/v2/devices/${iotId}/screen/bound/components`, { needSync });

export const bindWightComponents = (iotId: string, componentType: number) =>
  HttpHelper.BASEGET<WidgetSceneGroup[] | null>(path`/v4/devices/${iotId}/screen/bindable/components`, {
    componentType,
  });

/**
 * Takes the same componentType as the request above, but the answer is typed by room instead of by
 * scene group.
 */
export const bindWightComponentsWithRoomInfo = (iotId: string, componentType: number) =>
  HttpHelper.BASEGET<BindableRoom[] | null>(path`/kavo/v5/devices/${iotId}/screen/bindable/components`, {
    componentType,
  });

/** Despite its path it only adds: what is on the screen stays. */
export const addWightComponents = (iotId: string, body: ScreenWidgetsBody) =>
  HttpHelper.BASEPOST(path`/v2/devices/${iotId}/screen/components/sync`, body);

/** A POST to the components deletes. */
export const deleteWightComponents = (iotId: string, widgetId: string) =>
  HttpHelper.BASEPOST(path`/v2/devices/${iotId}/screen/components`, { widget: [widgetId] });

/**
 * The ids go out in one request, in the order of the array.
 */
export const dragComponents = (iotId: string, widgetIds: string[]) =>
  HttpHelper.BASEPOST(path`/v2/devices/${iotId}/screen/components/drag`, { widgetIds });
