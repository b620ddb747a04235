import { action, observable, observableRef } from "mobx";
import { changeGateway, type GatewayRecord, getGateways } from "../cloud/api/gateway";
import type { ApiFailure } from "../cloud/HttpHelper";
import { withLoading } from "../dialog/withLoading";
import { CommonModal } from "../plugin/CommonModal";
import { strings } from "../resource/strings";
import { once } from "../util/once";
import { Visit } from "./Visit";
import { type RoomOfDevices, withAllRooms } from "./withAllRooms";

const { changeGateway: texts } = strings;

/** Moves a device under another gateway. */
class GatewayChoiceStore {
  @observableRef accessor gateWayList: readonly RoomOfDevices<GatewayRecord>[] = [];
  @observable accessor isLoading = false;
  /** The list didn't come, which doesn't mean that there is nothing. */
  @observable accessor hasFailed = false;
  /** An empty record while none is ticked. */
  @observableRef accessor selectGateWay: Partial<GatewayRecord> = {};

  iotId = "";
  currentGatewayId = "";
  private visit = new Visit();

  initData({ iotId, gatewayId }: { iotId: string; gatewayId: string }): void {
    this.iotId = iotId;
    this.currentGatewayId = gatewayId;
  }

  async getGateWayList(): Promise<void> {
    const { visit } = this;
    this.setIsLoading(true);
    const reply = await getGateways(this.iotId).catch(() => undefined);
    if (visit.over) return;
    if (reply) this.setGateWayList(withAllRooms(reply.result ?? [], "gateways"));
    this.setHasFailed(!reply);
    this.setIsLoading(false);
  }

  /** The present gateway starts ticked. */
  @action setGateWayList(rooms: readonly RoomOfDevices<GatewayRecord>[]): void {
    this.gateWayList = rooms;
    const present = rooms
      .flatMap(({ roomDevices }) => roomDevices)
      .find((each) => each.iotId === this.currentGatewayId);
    if (present) this.selectGateWay = present;
  }

  @action setSelectGateWay(gateway: GatewayRecord): void {
    this.selectGateWay = gateway;
  }

  @action setIsLoading(isLoading: boolean): void {
    this.isLoading = isLoading;
  }

  @action private setHasFailed(hasFailed: boolean): void {
    this.hasFailed = hasFailed;
  }

  async changeGateWay(onChanged?: (gateway: { iotId: string; nickName: string }) => void): Promise<void> {
    const { iotId, nickName = "" } = this.selectGateWay;
    if (!iotId) return;
    await once(`gateway of ${this.iotId}`, async () => {
      try {
        const { message } = await withLoading(texts.pleaseWait, () => changeGateway(this.iotId, iotId));
        CommonModal.showShort(message || texts.updateSuccess);
      } catch (failure) {
        return CommonModal.showShort((failure as ApiFailure).message || texts.updateFail);
      }
      onChanged?.({ iotId, nickName });
    });
  }

  @action clearData(): void {
    this.visit = this.visit.next();
    this.isLoading = false;
    this.hasFailed = false;
    this.gateWayList = [];
    this.selectGateWay = {};
  }
}

export const ChangeGatewayStore = new GatewayChoiceStore();
