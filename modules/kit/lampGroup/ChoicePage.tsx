import type * as React from "react";
import { BasePage } from "../../base/page/BasePage";
import { dimens } from "../../base/resource/dimens";
import { GroupDeviceList } from "../../base/widget/list/GroupDeviceList";
import { LoadView } from "../../base/widget/state/LoadView";
import type { Choosable, RoomChoice } from "./RoomChoice";

/** Chooses devices room by room. A tap takes effect at once: there is nothing to confirm at the end. */
export abstract class ChoicePage<Stores extends object, Entry extends Choosable> extends BasePage<Stores> {
  /** The bundle's store with what can be chosen. */
  abstract initData(): RoomChoice<Entry>;

  abstract drawEntry(entry: Entry, width: number): React.ReactElement;

  override onOpen(): void {
    const choice = this.initData();
    this.holdStore(choice, () => choice.load());
  }

  override renderContent(): React.ReactNode {
    return <LoadView of={this.initData().list}>{() => this.renderRooms()}</LoadView>;
  }

  private renderRooms(): React.ReactNode {
    const choice = this.initData();
    return (
      <GroupDeviceList<Entry>
        deviceList={choice.rooms}
        showBottom={false}
        contentInsetBottom={dimens.upAndDownSpacing}
        customDeviceItem={(entry, width) => this.drawEntry(entry, width)}
      />
    );
  }
}
