/*
 * Loads the rooms of the all-close scene and saves which of them the key switches off. The loaded
 * records stay as they came; the ticks live in a separate selection, keyed by room id and started
 * from each room's `selected`. Saving brings the two together and sends one list of positions,
 * first to a linked switch and then to the cloud.
 */
import { listOf, recordOf } from "../../../base/cloud/answers";
import type { Id } from "../../../base/cloud/records";
import { Loadable } from "../../../base/store/Loadable";
import { Store } from "../../../base/store/Store";
import { DROPPED, type Outcome } from "../../../base/util/Outcome";
import { Selection } from "../../../base/store/Selection";
import { type AllCloseRoom, getSceneInfo, updateScene } from "../cloud";
import { ALL_CLOSE_KEY, type SwitchKeyRecord } from "../keys";
import { programSwitch, stop, writeRule } from "../program";
import { strings } from "../resource/strings";
import type { SwitchStore } from "../SwitchStore";

const texts = strings.sceneChooseRoom;

/**
 * Both fields are needed: the definition's `allCloseNumber` says which one goes into the mesh
 * rule, while the cloud is told `id`.
 */
export type AllCloseKey = Pick<SwitchKeyRecord, "id" | "localSceneId">;

/** The rooms that the all-close key switches off. */
export class SceneChooseRoomStore extends Store {
  readonly roomList = new Loadable<AllCloseRoom[]>([]);
  readonly selection = new Selection<AllCloseRoom>({ keyOf: ({ roomId }) => String(roomId) });

  constructor(private readonly panel: SwitchStore) {
    super();
  }

  getAllCloseSceneRoom(sceneId: Id): void {
    // Unselected rooms are set too, so loading again replaces earlier ticks with the cloud's
    // state.
    void this.roomList.load(async () => listOf(recordOf((await getSceneInfo(sceneId)).result).roomList), {
      onLoaded: (rooms) => rooms.forEach((room) => this.selection.set([room], !!room.selected)),
    });
  }

  /** Before the rooms are there, the choice is empty: where that may be saved, it would take the key's rooms away. */
  get canSave(): boolean {
    return this.roomList.isLoaded || !this.panel.definition.allowsNoRooms;
  }

  async allCloseSceneSave(key: AllCloseKey): Promise<Outcome> {
    const { panel, visit } = this;
    const { allowsNoRooms, allCloseNumber } = panel.definition;
    if (!this.canSave) return DROPPED;
    // Filtering the loaded list gives the positions in the list's order, whatever the order of the
    // taps.
    const positions = this.roomList.value
      .filter((room) => this.selection.isChosen(room))
      .map(({ position }) => position);
    const toasts = { success: texts.updateSceneSuccess, failure: () => texts.updateSceneFail };
    return programSwitch(panel, { name: "allClose", visit, ...toasts }, async (device) => {
      // This also catches a first load that failed: the list is then still empty, `canSave` lets
      // it through here, and neither rule nor request is sent.
      if (positions.length === 0 && !allowsNoRooms) stop(texts.chooseRoom);
      if (device.isLinked)
        await writeRule(panel, device, { key: ALL_CLOSE_KEY, scene: key[allCloseNumber] ?? "", positions });
      await updateScene({ id: key.id ?? "", selectRoomIds: positions });
    });
  }
}
