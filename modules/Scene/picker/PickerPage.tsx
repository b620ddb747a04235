/*
 * Base of the pages that pick devices from a list of rooms held in a store. Opening the page holds
 * the store and runs the subclass's `load`; the rooms are then drawn from `lampList`, with a
 * PickerRow for each entry that asks back through `isTicked` and `onSelect`. The right button of
 * the title bar leads to `confirm`. What a tick means, and where the choice goes, is up to the
 * subclass.
 */
import type * as React from "react";
import { StyleSheet } from "react-native";
import { BasePage, type InitProps } from "../../base/page/BasePage";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { GroupDeviceList, type GroupDeviceListProps } from "../../base/widget/list/GroupDeviceList";
import { LoadView } from "../../base/widget/state/LoadView";
import { NoDataWidget } from "../../base/widget/state/NoDataWidget";
import { colors, scale } from "../resource";
import type { Entry } from "./entries";
import { PickerRow, type Ticking } from "./PickerRow";
import type { SceneIntelligentRoomListStore } from "./SceneIntelligentRoomListStore";
import { strings } from "./strings";

const ROOM_PAUSE_MS = 500;

interface Stores {
  SceneIntelligentRoomListStore: SceneIntelligentRoomListStore;
}

/** The devices of the home by room, with "确认" in the title bar. */
export abstract class PickerPage<Params extends object> extends BasePage<Stores, Params> implements Ticking {
  /**
   * It has to fill the store's `lampList`, on which the title bar, the background and the content
   * all depend.
   */
  protected abstract load(): void;
  /** "确认" was tapped, and this page's own list is there. */
  protected abstract confirm(): void;
  /**
   * `isMember` is true for a row unfolded under a group or track light, so a lamp can show its
   * tick in one place and not in the other.
   */
  abstract isTicked(entry: Entry, isMember: boolean): boolean;
  abstract onSelect(entry: Entry): void;

  /** Override it where a whole room can be ticked. */
  protected selectAllProps(): Partial<GroupDeviceListProps<Entry>> {
    return {};
  }

  protected readonly store: SceneIntelligentRoomListStore = this.props.SceneIntelligentRoomListStore;

  /**
   * Decides looks only: the colour of the button's text and the background.
   */
  private get hasRooms(): boolean {
    return this.store.lampList.value.length > 0;
  }

  override navigationOptions(): NavigationBarProps {
    return {
      title: strings.choose_device,
      rightText: strings.confirm,
      rightTextStyle: this.hasRooms ? styles.ready : styles.dimmed,
      leftRightWidth: scale(60),
    };
  }

  override getInitProps(): InitProps {
    return { SafeAreaViewBackgroundColor: this.hasRooms ? colors.white : colors.colorBackground };
  }

  override onOpen(): void {
    this.holdStore(this.store, () => this.load());
  }

  override onRightPress(): void {
    // The test is for a loaded list, not a filled one. With no rooms the text is dimmed, yet a tap
    // still reaches `confirm`, which therefore has to cope with an empty list.
    if (this.store.lampList.isLoaded) this.confirm();
  }

  override renderContent(): React.ReactNode {
    const { store } = this;
    // the picker of a first condition stays below the editor, while the next one has the store
    if (!this.holds(store)) return null;
    return (
      <LoadView of={store.lampList} empty={<NoDataWidget remark={strings.no_fill_device_str} />}>
        {(rooms) => (
          <GroupDeviceList<Entry>
            deviceList={rooms}
            remark={strings.deviceRoomChoose}
            roomPause={ROOM_PAUSE_MS}
            showBottom={false}
            customDeviceItem={(entry, width) => <PickerRow store={store} entry={entry} width={width} ticking={this} />}
            {...this.selectAllProps()}
          />
        )}
      </LoadView>
    );
  }
}

const styles = StyleSheet.create({
  ready: { color: colors.colorTheme },
  dimmed: { color: colors.colorFontSubMain, opacity: 0.3 },
});
