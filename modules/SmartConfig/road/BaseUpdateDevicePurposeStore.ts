import { action, computed, observable, observableRef } from "mobx";
import { DeviceEventEmitter } from "react-native";
import type { RoomRecord } from "../../base/cloud/api/user";
import type { ApiFailure } from "../../base/cloud/HttpHelper";
import type { Id } from "../../base/cloud/records";
import { withLoading } from "../../base/dialog/withLoading";
import { BundlePlugin } from "../../base/plugin/BundlePlugin";
import { CommonModal } from "../../base/plugin/CommonModal";
import * as Api from "../cloud";
import { DeviceInfoUpdateEvent } from "../constant";
import { strings } from "../resource/strings";
import type { BaseBindDeviceStore } from "./BaseBindDeviceStore";
import { RoadStore } from "./RoadStore";

const texts = strings.updateDevicePurposePage;

/** Gives a device that was just added its name and its room. */
export class BaseUpdateDevicePurposeStore extends RoadStore {
  /** The device's records in the cloud; the first stands for it. */
  @observableRef accessor allDeviceInfo: Api.BoundDevice[] = [];
  @observableRef accessor roomList: RoomRecord[] = [];
  @observable accessor inputDeviceName = "";
  @observableRef accessor selectedRoom: RoomRecord | undefined;
  /** The mesh reports broken links to stores with a device in hand. */
  iotId = "";
  globalProductId: Id = "";

  get deviceInfo(): Api.BoundDevice | undefined {
    return this.allDeviceInfo[0];
  }

  /** What the name field begins with; nothing until the device is loaded. */
  @computed get defaultName(): string {
    return this.deviceBindStore?.deviceInfo.userInputName || this.deviceInfo?.defaultName || "";
  }

  @computed get canSave(): boolean {
    return this.inputDeviceName !== "" && this.selectedRoom !== undefined;
  }

  override open(road: BaseBindDeviceStore): void {
    super.open(road);
    void this.getDeviecsInfo();
    void this.getRoomList();
  }

  @action override initData(road: BaseBindDeviceStore): void {
    super.initData(road);
    this.iotId = road.iotId;
    this.globalProductId = road.globalProductId;
    this.inputDeviceName = this.defaultName;
  }

  async getDeviecsInfo(): Promise<void> {
    const { visit } = this;
    const reply = await Api.getDeviecsInfo([this.iotId]).catch(() => undefined);
    if (!visit.over && reply?.result?.length) this.setAllDeviceInfo(reply.result);
  }

  async getRoomList(): Promise<void> {
    const { visit } = this;
    const reply = await Api.getRoomList({ productId: this.globalProductId }).catch(() => undefined);
    if (reply && !visit.over) this.setRoomList(reply.result ?? []);
  }

  /** The cloud judges the name. */
  async createRoom(roomName: string): Promise<void> {
    const { visit } = this;
    try {
      await Api.addRoom({ roomName });
      if (!visit.over) await this.getRoomList();
    } catch (failure) {
      if (!visit.over) CommonModal.showShort((failure as ApiFailure).message || texts.createRoomFailed);
    }
  }

  async updateDeviceInfo(): Promise<void> {
    const { visit, iotId, inputDeviceName: nickName, selectedRoom } = this;
    if (!selectedRoom) return;
    const save = async () => {
      await Api.updateDeviceInfo(iotId, { roomId: selectedRoom.id, nickName });
      return this.setPositionToDevice(selectedRoom);
    };
    const isSaved = await withLoading(strings.pleaseWait, save).catch(() => undefined);
    if (visit.over) return;
    if (isSaved) this.updateDeviceInfoSuccess();
    else if (isSaved === undefined) this.updateDeviceInfoFail();
  }

  /** Hook: the device itself learns its room. Answers false when that must wait, and the user try again. */
  protected async setPositionToDevice(_room: RoomRecord): Promise<boolean> {
    return true;
  }

  protected updateDeviceInfoSuccess(): void {
    CommonModal.showShort(strings.updateSuccess);
    const { deviceBindStore: road } = this;
    if (!road?.fromMultiBind) return BundlePlugin.closeBundle();
    const named = { userInputName: this.inputDeviceName, roomName: this.selectedRoom?.roomName };
    DeviceEventEmitter.emit(DeviceInfoUpdateEvent, { ...road.deviceInfo, ...named });
    road.navigation?.goBack();
  }

  /** The device stays bound under its default name: one that was added alone can be renamed from its panel. */
  protected updateDeviceInfoFail(): void {
    if (this.deviceBindStore?.fromMultiBind) return CommonModal.showShort(strings.updateFail);
    CommonModal.showShort(texts.updateRoomFail);
    BundlePlugin.closeBundle();
  }

  @action setAllDeviceInfo(devices: Api.BoundDevice[]): void {
    const hadName = this.defaultName !== "";
    this.allDeviceInfo = devices;
    // else the user may have begun to change it
    if (!hadName) this.inputDeviceName = this.defaultName;
    this.selectPresentRoom();
  }

  @action setRoomList(rooms: RoomRecord[]): void {
    this.roomList = rooms;
    this.selectPresentRoom();
  }

  /** Device and rooms come in any order. */
  @action private selectPresentRoom(): void {
    const present = this.roomList.find(({ id }) => String(id) === String(this.deviceInfo?.roomId));
    if (present) this.selectedRoom = present;
  }

  @action setInputDeviceName(name: string): void {
    this.inputDeviceName = name;
  }

  @action setSelectedRoom(room: RoomRecord): void {
    this.selectedRoom = room;
  }

  @action override clearData(): void {
    super.clearData();
    this.allDeviceInfo = [];
    this.roomList = [];
    this.inputDeviceName = "";
    this.selectedRoom = undefined;
    this.iotId = "";
    this.globalProductId = "";
  }
}
