import { action, computed, observable } from "mobx";
import { listOf } from "../../base/cloud/answers";
import type { RoomOf } from "../../base/cloud/api/meshGroup";
import type { ElementRef } from "../../base/cloud/records";
import { Loadable } from "../../base/store/Loadable";
import { Store } from "../../base/store/Store";
import { type RoomOfDevices, withAllRooms } from "../../base/store/withAllRooms";

/** What can be chosen. A track-light bus controller can't, but its loops can, each by itself. */
export interface Choosable extends ElementRef {
  selected: boolean;
  /** Makes it a controller. A plain lamp may carry an empty list of loops too. */
  kelvo?: boolean;
  subSmartLamps?: Choosable[] | null;
}

/** Devices by room, of which some are chosen: the store of a page on which a tap takes effect at once. */
export abstract class RoomChoice<Entry extends Choosable> extends Store {
  /** Every entry stands in its room and in "全部房间", and is the same in both. */
  readonly list = new Loadable<readonly RoomOfDevices<Entry>[]>([]);

  /** Rejects when the cloud doesn't answer; rooms that it leaves out are none. */
  protected abstract fetchRooms(): Promise<readonly RoomOf<Entry>[] | null | undefined>;

  /** Override to let some entries lead in "全部房间". */
  protected comesFirst(_entry: Entry): boolean {
    return false;
  }

  get rooms(): readonly RoomOfDevices<Entry>[] {
    return this.list.value;
  }

  async load(): Promise<void> {
    await this.list.load(async () => {
      const rooms = listOf(await this.fetchRooms());
      return withAllRooms(
        rooms.map((room) => ({ ...room, devices: observable.array(listOf(room.devices)) })),
        "devices",
        (entry) => this.comesFirst(entry),
      );
    });
  }

  /** In the order of the list. */
  @computed get selected(): Entry[] {
    return this.elements.filter(({ selected }) => selected);
  }

  protected get elements(): Entry[] {
    const entries = this.rooms[0]?.roomDevices ?? [];
    return entries.flatMap((entry) => (entry.kelvo ? (listOf(entry.subSmartLamps) as Entry[]) : [entry]));
  }

  @action protected select({ iotId, elementId }: ElementRef, isSelected: boolean): void {
    for (const element of this.elements)
      if (element.iotId === iotId && element.elementId === elementId) element.selected = isSelected;
  }
}
