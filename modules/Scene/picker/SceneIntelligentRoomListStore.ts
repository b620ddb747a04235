import { uniqBy } from "es-toolkit/array/uniqBy";
import { action, computed, observable } from "mobx";
import { listOf } from "../../base/cloud/answers";
import { Loadable } from "../../base/store/Loadable";
import { Store } from "../../base/store/Store";
import { pause } from "../../base/util/pause";
import { Selection } from "../../base/store/Selection";
import { getConditionOrActionList } from "../cloud";
import type { FlowType } from "../model/constants";
import { type ElementFields, isSameElement, type SceneDevice } from "../model/devices";
import { ValueEditor } from "../values/ValueEditor";
import { type Entry, type PickerRoom, roomOf } from "./entries";

/** The loading view stays so long after the answer. */
const SETTLE_MS = 300;

/** The devices that a scene can use, room by room, with the ticks of the picker that is open. */
export class SceneIntelligentRoomListStore extends Store {
  readonly lampList = new Loadable<PickerRoom[]>([]);
  readonly selection = new Selection<Entry>({ keyOf: ({ key }) => key, membersOf: ({ members }) => members });
  /** For the value of a condition. */
  readonly values = new ValueEditor();
  /** Whether an entry shows its members, once the user has said so. */
  private readonly unfolded = observable.map<string, boolean>();

  /** Every element that can be ticked, once, in the order of the room that holds them all. */
  @computed private get elements(): Entry[] {
    const rooms = this.lampList.value;
    const entries = [...rooms.filter(({ isWholeHome }) => isWholeHome), ...rooms].flatMap((room) => room.roomDevices);
    const elements = entries.flatMap((entry) => entry.members ?? [entry]).filter(({ kind }) => kind === "element");
    return uniqBy(elements, ({ key }) => key);
  }

  get offered(): SceneDevice[] {
    return this.elements.map(({ device }) => device);
  }

  get SelectedDevices(): SceneDevice[] {
    return this.elements.filter((entry) => this.selection.isChosen(entry)).map(({ device }) => device);
  }

  getDeviceList(flow: FlowType, sceneType?: string, chosen: readonly ElementFields[] = []): void {
    const read = async () => {
      const { result } = await getConditionOrActionList(flow, sceneType);
      const rooms = listOf(result).map(roomOf);
      await pause(SETTLE_MS);
      return rooms;
    };
    const isChosen = ({ device }: Entry) => chosen.some((one) => isSameElement(device, one));
    void this.lampList.load(read, { onLoaded: () => this.selection.set(this.elements.filter(isChosen), true) });
  }

  @action selectOnly(entry: Entry): void {
    this.selection.set(this.selection.chosen, false);
    this.selection.set([entry], true);
    // a sheet that is still on its way would be that of another device
    this.values.clearData();
  }

  /** A member that has a row of its own besides. */
  standsAlone({ key }: Entry): boolean {
    return this.lampList.value.some(({ roomDevices }) => roomDevices.some((entry) => entry.key === key));
  }

  isUnfolded({ key, kind }: Entry): boolean {
    return this.unfolded.get(key) ?? kind === "bus";
  }

  @action onSectionHeader(entry: Entry): void {
    this.unfolded.set(entry.key, !this.isUnfolded(entry));
  }
}
