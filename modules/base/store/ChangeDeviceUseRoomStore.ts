import { action, computed, observableRef } from "mobx";
import { listOf } from "../cloud/answers";
import { setDeviceUseExtras } from "../cloud/api/device";
import { getRoomListByfamilyId, getRoomPositionTag, type RoomRecord } from "../cloud/api/user";
import type { Id } from "../cloud/records";
import { needBluetooth } from "../dialog/needBluetooth";
import { runAction } from "../dialog/runAction";
import { withLoading } from "../dialog/withLoading";
import { attempt, refuse } from "../util/Outcome";
import { writeDevice } from "./command";
import { Loadable } from "./Loadable";
import { createStore, Store } from "./Store";
import { linkByMac } from "./wakeAndRun";

const texts = {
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
class RoomChoiceStore extends Store {
  readonly rooms = new Loadable<readonly RoomRecord[]>([]);
  /** What the user has tapped since the page opened, and not saved yet. */
  @observableRef accessor currentRoomItem: RoomRecord | undefined = undefined;
  @observableRef private accessor savedRoomId: Id | undefined = undefined;

  device: MovedDevice = NOTHING;

  @computed get roomList(): readonly RoomChoice[] {
    const chosen = String(this.currentRoomItem?.id ?? this.savedRoomId);
    return this.rooms.value.map((room) => ({ ...room, isChoosed: String(room.id) === chosen }));
  }

  @action async initAPiData({ room, ...device }: RoomChoiceParams): Promise<void> {
    this.device = device;
    this.setSaved(room?.roomId);
    await this.rooms.load(async () => listOf((await getRoomListByfamilyId({ familyId: "" })).result));
  }

  @action setCurrentRoomItem(room: RoomRecord | undefined): void {
    this.currentRoomItem = room;
  }

  @action private setSaved(roomId?: Id): void {
    this.savedRoomId = roomId;
    this.currentRoomItem = undefined;
  }

  /** `afterWakeUp`: the user has just woken the device, and the phone has still to find it. */
  async changeRoomApi(room: RoomRecord, onDone: OnMoved, afterWakeUp = false): Promise<void> {
    const { visit, device } = this;
    if (!device.iotId) return;
    const isOutOfCloud = device.isMeshDevice && device.status === "OFFLINE";
    const { ok } = await runAction({ key: `room of ${device.iotId} ${device.elementId}` }, () =>
      isOutOfCloud ? moveByMesh(device, room, afterWakeUp) : tellCloud(device, room),
    );
    if (!ok) return;
    // done with this choice: a tap while the page goes away saves nothing again
    if (!visit.over) this.setSaved(room.id);
    onDone({ roomId: room.id, roomName: room.roomName });
  }
}

/** A refusal has no words of its own here. */
async function tellCloud({ iotId, elementId }: MovedDevice, { id: roomId }: RoomRecord): Promise<void> {
  await setDeviceUseExtras(iotId, elementId, { roomId }).catch(() => refuse());
}

async function moveByMesh(device: MovedDevice, room: RoomRecord, afterWakeUp: boolean): Promise<void> {
  const { iotId, deviceName = "", PositionId = "" } = device;
  if (afterWakeUp) await withLoading("", () => linkByMac(deviceName));
  if (!needBluetooth()) refuse();
  await withLoading(texts.writing, async () => {
    const { value: tag } = await attempt(() => getRoomPositionTag(room.id));
    if (tag?.result == null) refuse(texts.noPosition);
    const { ok } = await writeDevice({ iotId, deviceName, isLinked: true }, { [PositionId]: tag.result });
    if (!ok) refuse(texts.notWritten);
    await tellCloud(device, room);
  });
}

export const ChangeDeviceUseRoomStore = createStore(RoomChoiceStore);
