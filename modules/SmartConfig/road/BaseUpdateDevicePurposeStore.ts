import { action, computed, observable, observableRef } from "mobx";
import { DeviceEventEmitter } from "react-native";
import { listOf } from "../../base/cloud/answers";
import type { RoomRecord } from "../../base/cloud/api/user";
import type { Id } from "../../base/cloud/records";
import { runAction } from "../../base/dialog/runAction";
import { leave } from "../../base/page/leave";
import type { Navigation } from "../../base/page/Navigation";
import { CommonModal } from "../../base/plugin/CommonModal";
import { Loadable } from "../../base/store/Loadable";
import { refuse } from "../../base/util/Outcome";
import * as Api from "../cloud";
import { DeviceInfoUpdateEvent } from "../constant";
import { strings } from "../resource/strings";
import type { BaseBindDeviceStore } from "./BaseBindDeviceStore";
import { RoadStore } from "./RoadStore";

const texts = strings.updateDevicePurposePage;

/** Length of a device's name, in UTF-16 units. */
export const MAX_NAME = 20;

/** Gives a device that was just added its name and its room. */
export class BaseUpdateDevicePurposeStore extends RoadStore {
  /** The device's records in the cloud; the first stands for it. */
  readonly allDeviceInfo = new Loadable<Api.BoundDevice[]>([]);
  readonly roomList = new Loadable<RoomRecord[]>([]);
  @observable accessor inputDeviceName = "";
  @observableRef accessor selectedRoom: RoomRecord | undefined;
  private hasTappedRoom = false;
  /** The mesh reports broken links to stores with a device in hand. */
  iotId = "";
  globalProductId: Id = "";

  get deviceInfo(): Api.BoundDevice | undefined {
    return this.allDeviceInfo.value[0];
  }

  /** What the name field begins with; nothing until the device is loaded. */
  @computed get defaultName(): string {
    return this.deviceBindStore?.deviceInfo.userInputName || this.deviceInfo?.defaultName || "";
  }

  /** The record names the devices that are told their room. */
  @computed get canSave(): boolean {
    return this.inputDeviceName !== "" && this.selectedRoom !== undefined && this.deviceInfo !== undefined;
  }

  protected override onBegin(road: BaseBindDeviceStore): void {
    this.iotId = road.iotId;
    this.globalProductId = road.globalProductId;
    this.inputDeviceName = this.defaultName;
    void this.getDeviecsInfo();
    void this.getRoomList();
    this.link();
  }

  /** Hook: makes sure that the phone can tell the device its room. */
  protected link(): void {}

  getDeviecsInfo() {
    const { iotId } = this;
    const hadName = this.defaultName !== "";
    const read = async () => {
      const devices = listOf((await Api.getDeviecsInfo([iotId])).result);
      // the cloud may list a new device a little later
      return devices.length > 0 ? devices : refuse();
    };
    return this.allDeviceInfo.load(read, {
      onLoaded: () => {
        // a field that was shown before may hold what the user has typed
        if (!hadName) this.inputDeviceName = this.defaultName;
        this.selectPresentRoom();
      },
    });
  }

  getRoomList() {
    const productId = this.globalProductId;
    return this.roomList.load(async () => listOf((await Api.getRoomList({ productId })).result), {
      onLoaded: () => this.selectPresentRoom(),
    });
  }

  /** The cloud judges the name. The device's own room is selected again, unless the user taps another from now on. */
  async createRoom(roomName: string): Promise<void> {
    this.hasTappedRoom = false;
    const options = { key: `createRoom ${roomName}`, failure: texts.createRoomFailed, visit: this.visit };
    if ((await runAction(options, () => Api.addRoom({ roomName }))).ok) await this.getRoomList();
  }

  async updateDeviceInfo(navigation: Navigation): Promise<void> {
    const { visit, iotId, inputDeviceName: nickName, selectedRoom, deviceBindStore: road } = this;
    const devices = this.allDeviceInfo.value;
    if (!selectedRoom || !road) return;
    const named = { ...road.deviceInfo, userInputName: nickName, roomName: selectedRoom.roomName };
    const options = { key: `name ${iotId}`, loading: strings.pleaseWait, failure: false, visit } as const;
    const outcome = await runAction(options, async () => {
      await Api.updateDeviceInfo(iotId, { roomId: selectedRoom.id, nickName });
      const isDone = await this.setPositionToDevice(selectedRoom, devices);
      // the batch lists the device, also when the user is back there by now
      if (isDone && road.fromMultiBind) DeviceEventEmitter.emit(DeviceInfoUpdateEvent, named);
      return isDone;
    });
    if (outcome.value) this.updateDeviceInfoSuccess(navigation);
    else if (outcome.ok) CommonModal.showShort(strings.connectingMeshNet);
    else if (!outcome.isDropped) this.updateDeviceInfoFail(navigation);
  }

  /** Hook: the device itself learns its room. Answers false while the mesh link is down: the user must save again. */
  protected async setPositionToDevice(_room: RoomRecord, _devices: Api.BoundDevice[]): Promise<boolean> {
    return true;
  }

  private updateDeviceInfoSuccess(navigation: Navigation): void {
    CommonModal.showShort(strings.updateSuccess);
    if (this.deviceBindStore?.fromMultiBind) leave(navigation);
    else navigation.closeBundle();
  }

  /** The device stays bound under its default name: one that was added alone can be renamed from its panel. */
  protected updateDeviceInfoFail(navigation: Navigation): void {
    if (this.deviceBindStore?.fromMultiBind) return CommonModal.showShort(strings.updateFail);
    CommonModal.showShort(texts.updateRoomFail);
    navigation.closeBundle();
  }

  /** Device and rooms come in any order. */
  private selectPresentRoom(): void {
    if (this.hasTappedRoom) return;
    const present = this.roomList.value.find(({ id }) => String(id) === String(this.deviceInfo?.roomId));
    if (present) this.selectedRoom = present;
  }

  /** Keeps what fits, but never half of a character that takes two units. */
  @action setInputDeviceName(name: string): void {
    this.inputDeviceName = name.slice(0, MAX_NAME).replace(/[\uD800-\uDBFF]$/, "");
  }

  @action setSelectedRoom(room: RoomRecord): void {
    this.selectedRoom = room;
    this.hasTappedRoom = true;
  }
}
