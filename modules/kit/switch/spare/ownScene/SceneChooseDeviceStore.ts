import { uniqBy } from "es-toolkit/array/uniqBy";
import { action, computed, observable } from "mobx";
import { listOf } from "../../../../base/cloud/answers";
import type { Id } from "../../../../base/cloud/records";
import { Loadable } from "../../../../base/store/Loadable";
import { Store } from "../../../../base/store/Store";
import { Selection } from "../../../../base/store/Selection";
import { getDeviceList } from "../../cloud";
import { sendTest } from "../../program";
import { strings } from "../../resource/strings";
import type { SwitchStore } from "../../SwitchStore";
import { keyOf, LIGHTGROUP, type SwitchSceneDevice } from "./model";

const ALL_ROOMS = { roomId: -1, roomName: strings.sceneChooseDevice.allRooms };
/** Written to "TestMode", it makes an element show itself. */
const SHOW = 2;

/** The devices that act in a key's own scene. */
export class SceneChooseDeviceStore extends Store {
  readonly deviceList = new Loadable<SwitchSceneDevice[]>([]);
  readonly selection = new Selection<SwitchSceneDevice>({ keyOf });
  @observable accessor selectRoomId: Id | undefined = ALL_ROOMS.roomId;

  constructor(private readonly panel: SwitchStore) {
    super();
  }

  /** `chosen`: those that are in the scene already. */
  initData(iotId: string, chosen: readonly SwitchSceneDevice[]): void {
    this.selection.set(chosen, true);
    void this.deviceList.load(async () => listOf((await getDeviceList(iotId)).result));
  }

  /** In the order of their first devices. */
  @computed get roomList(): Pick<SwitchSceneDevice, "roomId" | "roomName">[] {
    return uniqBy([ALL_ROOMS, ...this.deviceList.value], ({ roomId }) => roomId);
  }

  @computed get roomFilterDeviceList(): SwitchSceneDevice[] {
    const { selectRoomId } = this;
    return this.deviceList.value.filter(({ roomId }) => selectRoomId === ALL_ROOMS.roomId || roomId === selectRoomId);
  }

  /** In the order of ticking, without those that the cloud offers no longer. */
  get selectedDeviceList(): SwitchSceneDevice[] {
    return this.selection.chosen.flatMap(
      (chosen) => this.deviceList.value.find((one) => keyOf(one) === keyOf(chosen)) ?? [],
    );
  }

  @action onRoomClick(roomId?: Id): void {
    this.selectRoomId = roomId;
  }

  /** A device with several elements shows all of them. */
  findDevice({ iotId, deviceName = "", pid, identifier, bleElementNo }: SwitchSceneDevice): void {
    const isGroup = Number(pid) === LIGHTGROUP;
    const { isLinked } = this.panel;
    const target = { iotId, deviceName, isLinked, groupAddress: isGroup ? deviceName : undefined, visit: this.visit };
    const numbers =
      isGroup || Number(bleElementNo) === 1
        ? [identifier?.split("_")[1]]
        : Array.from({ length: bleElementNo ?? 0 }, (_, i) => i + 1);
    for (const number of numbers) void sendTest(target, { [number ? `TestMode_${number}` : "TestMode"]: SHOW });
  }
}
