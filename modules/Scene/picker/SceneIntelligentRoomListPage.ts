/*
 * Lets the user tick the devices that act in a scene. Opening the page loads the list for the
 * action flow with the scene's present devices ticked; taps then change only the store's
 * selection, and confirming passes the chosen and the offered devices to `callBack` before going
 * back.
 */
import type { GroupDeviceListProps } from "../../base/widget/list/GroupDeviceList";
import type { ActionPickerParams } from "../editor/handOver";
import { FLOWTYPE } from "../model/constants";
import type { Entry } from "./entries";
import { PickerPage } from "./PickerPage";
import { strings } from "./strings";

/** Ticks the devices that act in a scene. */
export class SceneIntelligentRoomListPage extends PickerPage<ActionPickerParams> {
  protected override load(): void {
    const { sceneType, selectDeviceList } = this.props.route.params;
    this.store.getDeviceList(FLOWTYPE.ACTION, sceneType, selectDeviceList);
  }

  protected override confirm(): void {
    const { SelectedDevices: chosen, offered } = this.store;
    this.props.route.params.callBack?.({ chosen, offered });
    this.props.navigation.goBack();
  }

  override isTicked(entry: Entry): boolean {
    return this.store.selection.isChosen(entry);
  }

  override onSelect(entry: Entry): void {
    this.store.selection.toggle(entry);
  }

  protected override selectAllProps(): Partial<GroupDeviceListProps<Entry>> {
    const { selection, lampList } = this.store;
    // `roomId` is the room's place in the list, as `roomOf` sets it; a place without a room gives
    // no entries.
    const entriesOf = (roomId = 0) => lampList.value[roomId]?.roomDevices ?? [];
    return {
      showSelectAll: true,
      // The room at index 0 gets no tip; 厨房 at a later place gets 厨房设备列表.
      selectAllTip: ({ roomName }, index) => (index > 0 ? strings.devicesOf(roomName) : undefined),
      isSelectAll: (roomId) => selection.areChosen(entriesOf(roomId)),
      selectAll: (areChosen, roomId) => selection.set(entriesOf(roomId), !areChosen),
    };
  }
}
