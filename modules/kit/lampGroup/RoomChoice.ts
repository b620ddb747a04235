import { action, computed, observable, observableRef } from "mobx";
import type { RoomOf } from "../../base/cloud/api/meshGroup";
import type { ElementRef } from "../../base/cloud/records";
import { Visit } from "../../base/store/Visit";
import { type RoomOfDevices, withAllRooms } from "../../base/store/withAllRooms";

/** What can be chosen. A track-light bus controller can't, but its loops can, each by itself. */
export interface Choosable extends ElementRef {
  selected: boolean;
  subSmartLamps?: Choosable[];
}

/** Devices by room, of which some are chosen: the store of a page on which a tap takes effect at once. */
export abstract class RoomChoice<Entry extends Choosable> {
  @observable accessor isLoading = false;
  /** Every entry stands in its room and in "全部房间", and is the same in both. */
  @observableRef accessor rooms: readonly RoomOfDevices<Entry>[] = [];
  protected visit = new Visit();

  /** Nothing when the cloud doesn't say. */
  protected abstract fetchRooms(): Promise<readonly RoomOf<Entry>[] | undefined>;

  async load(): Promise<void> {
    const visit = (this.visit = this.visit.next());
    this.setIsLoading(true);
    const rooms = await this.fetchRooms();
    if (visit.over) return;
    if (rooms) this.setRooms(rooms);
    this.setIsLoading(false);
  }

  @action private setIsLoading(isLoading: boolean): void {
    this.isLoading = isLoading;
  }

  @action private setRooms(rooms: readonly RoomOf<Entry>[]): void {
    const live = rooms.map((room) => ({ ...room, devices: observable.array(room.devices ?? []) }));
    this.rooms = withAllRooms(live, "devices");
  }

  /** In the order of the list. */
  @computed get selected(): Entry[] {
    return this.elements.filter(({ selected }) => selected);
  }

  private get elements(): Entry[] {
    const entries = this.rooms[0]?.roomDevices ?? [];
    return entries.flatMap((entry) => (entry.subSmartLamps as Entry[] | undefined) ?? [entry]);
  }

  @action protected select({ iotId, elementId }: ElementRef, isSelected: boolean): void {
    for (const element of this.elements)
      if (element.iotId === iotId && element.elementId === elementId) element.selected = isSelected;
  }

  @action clearData(): void {
    this.visit = this.visit.next();
    this.rooms = [];
    this.isLoading = false;
  }
}
