import { action, observable, observableRef } from "mobx";
import { setDeviceUseExtras } from "../cloud/api/device";
import { getRoomListByfamilyId, getRoomPositionTag, type RoomRecord } from "../cloud/api/user";
import type { Id } from "../cloud/records";
import { needBluetooth } from "../dialog/needBluetooth";
import { withLoading } from "../dialog/withLoading";
import { isSuccess } from "../host/reply";
import { CommonModal } from "../plugin/CommonModal";
import { MeshPlugin } from "../plugin/MeshPlugin";
import { once } from "../util/once";
import { Visit } from "./Visit";

const texts = {
  notConnected: "设备连接失败",
  writing: "同步位置中...",
  noPosition: "获取设备位置失败",
  notWritten: "设备写入位置失败",
};

interface RoomChoice extends RoomRecord {
  isChoosed: boolean;
}

/** What moves: a device, or one element of it. All but its names matter only over the mesh. */
interface MovedDevice {
  iotId: string;
  elementId: string;
  status?: string;
  isMeshDevice?: boolean;
  deviceName?: string;
  /** The property that holds the device's room position. */
  PositionId?: string;
}

export interface RoomChoiceParams extends MovedDevice {
  room?: { roomId: Id; roomName: string };
}

type OnMoved = (room: { roomId: Id; roomName: string }) => void;

const NOTHING: MovedDevice = { iotId: "", elementId: "" };

/**
 * Moves a device into another room. A mesh device keeps a tag of its room on board: the gateway brings it there, and the
 * phone where no gateway reaches the device.
 */
class RoomChoiceStore {
  @observableRef accessor roomList: readonly RoomChoice[] = [];
  @observable accessor isLoading = true;
  /** The list didn't come, which doesn't mean that there is nothing. */
  @observable accessor hasFailed = false;
  /** What the user has tapped since the page opened. */
  @observableRef accessor currentRoomItem: RoomRecord | undefined;

  device: MovedDevice = NOTHING;
  private visit = new Visit();

  @action async initAPiData({ room, ...device }: RoomChoiceParams): Promise<void> {
    this.clearData();
    const { visit } = this;
    this.device = device;
    const reply = await getRoomListByfamilyId({ familyId: "" }).catch(() => undefined);
    if (visit.over) return;
    if (reply) this.setData(reply.result, room?.roomId);
    else this.fail();
  }

  @action setData(rooms: readonly RoomRecord[], roomId?: Id): void {
    this.roomList = rooms.map((room) => ({ ...room, isChoosed: String(room.id) === String(roomId) }));
    this.isLoading = false;
  }

  @action private fail(): void {
    this.hasFailed = true;
    this.isLoading = false;
  }

  @action setCurrentRoomItem(room: RoomRecord | undefined): void {
    this.currentRoomItem = room;
    if (room) this.setData(this.roomList, room.id);
  }

  /** `afterWakeUp`: the user has just woken the device, and the phone has still to find it. */
  async changeRoomApi(room: RoomRecord, onDone: OnMoved, afterWakeUp = false): Promise<void> {
    const { visit, device } = this;
    await once(`room of ${device.iotId} ${device.elementId}`, async () => {
      const isOutOfCloud = device.isMeshDevice && device.status === "OFFLINE";
      const isMoved = isOutOfCloud ? await moveByMesh(device, room, afterWakeUp) : await tellCloud(device, room);
      if (!isMoved) return;
      // done with this choice: a tap while the page goes away saves nothing again
      if (!visit.over) this.setCurrentRoomItem(undefined);
      onDone({ roomId: room.id, roomName: room.roomName });
    });
  }

  @action setIsLoading(isLoading: boolean): void {
    this.isLoading = isLoading;
  }

  @action clearData(): void {
    this.visit = this.visit.next();
    this.device = NOTHING;
    this.roomList = [];
    this.isLoading = true;
    this.hasFailed = false;
    this.currentRoomItem = undefined;
  }
}

/** A refusal has no words of its own here. */
const tellCloud = ({ iotId, elementId }: MovedDevice, { id: roomId }: RoomRecord): Promise<boolean> =>
  setDeviceUseExtras(iotId, elementId, { roomId }).then(
    () => true,
    () => false,
  );

async function moveByMesh(device: MovedDevice, room: RoomRecord, afterWakeUp: boolean): Promise<boolean> {
  const { deviceName = "", PositionId = "" } = device;
  const fail = (text: string) => {
    CommonModal.showShort(text);
    return false;
  };
  if (afterWakeUp && !(await withLoading("", () => connect(deviceName)))) return fail(texts.notConnected);
  if (!needBluetooth()) return false;
  return withLoading(texts.writing, async () => {
    const tag = await getRoomPositionTag(room.id).catch(() => undefined);
    if (!tag) return fail(texts.noPosition);
    const answer = await MeshPlugin.setDeviceProperties(deviceName, { [PositionId]: tag.result }).catch(
      () => undefined,
    );
    return isSuccess(answer) ? tellCloud(device, room) : fail(texts.notWritten);
  });
}

async function connect(deviceName: string): Promise<boolean> {
  const answer = await MeshPlugin.connectMeshDeviceWithMac(deviceName).catch(() => undefined);
  return isSuccess(answer) && answer?.result?.data === "connected";
}

export const ChangeDeviceUseRoomStore = new RoomChoiceStore();
