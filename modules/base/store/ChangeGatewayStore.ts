/*
 * Loads the gateways a device could belong to, keeps the one that is ticked, and asks the cloud to
 * move the device there. The device and its present gateway must be set by `initData` before the
 * list is loaded, since loading reads both. Once the move succeeds, the caller is told the new
 * gateway through a callback.
 */
import { action, observableRef } from "mobx";
import { changeGateway, type GatewayRecord, getGateways } from "../cloud/api/gateway";
import { runAction } from "../dialog/runAction";
import { strings } from "../resource/strings";
import { Loadable } from "./Loadable";
import { createStore, Store } from "./Store";
import { type RoomOfDevices, withAllRooms } from "./withAllRooms";

const { changeGateway: texts } = strings;

/** Moves a device under another gateway. */
class GatewayChoiceStore extends Store {
  readonly gateWayList = new Loadable<readonly RoomOfDevices<GatewayRecord>[]>([]);
  /** An empty record while none is ticked. */
  @observableRef accessor selectGateWay: Partial<GatewayRecord> = {};

  iotId = "";
  currentGatewayId = "";

  initData({ iotId, gatewayId }: { iotId: string; gatewayId: string }): void {
    this.iotId = iotId;
    this.currentGatewayId = gatewayId;
  }

  /** The present gateway starts ticked. */
  async getGateWayList(): Promise<void> {
    const { iotId } = this;
    await this.gateWayList.load(async () => withAllRooms((await getGateways(iotId)).result, "gateways"), {
      onLoaded: ([all]) => {
        // Only the first group is searched. Without a match the record is empty, which
        // `changeGateWay` treats as nothing to send.
        this.selectGateWay = all?.roomDevices.find((gateway) => gateway.iotId === this.currentGatewayId) ?? {};
      },
    });
  }

  @action setSelectGateWay(gateway: GatewayRecord): void {
    this.selectGateWay = gateway;
  }

  async changeGateWay(onChanged?: (gateway: { iotId: string; nickName: string }) => void): Promise<void> {
    // Both are taken before the request, so a tick made while it runs doesn't alter what
    // `onChanged` is told.
    const { iotId, selectGateWay: gateway } = this;
    const { iotId: gatewayId } = gateway;
    if (!iotId || !gatewayId) return;
    const { ok } = await runAction(
      {
        key: `gateway of ${iotId}`,
        loading: texts.pleaseWait,
        success: (reply) => reply.message || texts.updateSuccess,
        failure: texts.updateFail,
      },
      () => changeGateway(iotId, gatewayId),
    );
    if (ok) onChanged?.({ iotId: gatewayId, nickName: gateway.nickName ?? "" });
  }
}

export const ChangeGatewayStore = createStore(GatewayChoiceStore);
