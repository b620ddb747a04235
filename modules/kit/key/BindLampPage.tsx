/*
 * Lists by room the lamps, bus loops and lamp groups that a key can drive, and lets the user tick
 * them. The ticks live in `BindLampStore`: opening the page hands it the route's params, a tap on
 * an entry calls `startAddDevice`, and both the list and the count at the bottom are drawn from
 * the store. The bottom button leads on to `EditLampGroupPage`, the text in the bar to the making
 * of a new group.
 */
import type * as React from "react";
import { BasePage } from "../../base/page/BasePage";
import { CommonModal } from "../../base/plugin/CommonModal";
import { scale } from "../../base/resource/dimens";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { DeviceChoice } from "../../base/widget/list/DeviceChoice";
import { ExpandPanel } from "../../base/widget/list/ExpandPanel";
import { GroupDeviceList } from "../../base/widget/list/GroupDeviceList";
import { LoadingView } from "../../base/widget/state/LoadingView";
import { LoadView } from "../../base/widget/state/LoadView";
import { makeLampGroup } from "../lampGroup/makeLampGroup";
import type { ListedLamp } from "../lampGroup/members";
import type { BindLampEntry } from "./Api";
import type { BindLampParams, BindLampStore } from "./BindLampStore";
import { strings } from "./strings";

/** Chooses what a key drives. A tap takes effect at once. */
export class BindLampPage extends BasePage<{ BindLampStore: typeof BindLampStore }, BindLampParams> {
  override navigationOptions(): NavigationBarProps {
    return { title: strings.chooseDevice, rightText: strings.createGroup, leftRightWidth: scale(88) };
  }

  override onOpen(): void {
    const { BindLampStore: store, route } = this.props;
    this.holdStore(store, () => store.initData(route.params));
  }

  override onRightPress(): void {
    const { BindLampStore: store, navigation, route } = this.props;
    // `meshBlutoothLink` is a function in the params and is called at the press, so the new group
    // starts from the present link and not from the one at opening.
    makeLampGroup(navigation, {
      meshBlutoothLink: route.params.meshBlutoothLink(),
      // The params go along again, because this page reads them from its route.
      back: () => navigation.navigate("BindLampPage", route.params),
      reload: () => void store.load(),
    });
  }

  private readonly goEdit = (): void => {
    const { BindLampStore: store, navigation } = this.props;
    // With nothing ticked a toast comes and the page stays, so the next page can count on at least
    // one device.
    if (store.SelectedDevices.length === 0) CommonModal.showShort(strings.tickFirst);
    else navigation.navigate("EditLampGroupPage");
  };

  /**
   * An entry with `kelvo` becomes a bus panel, a single lamp a plain card, and a group a panel
   * with that same card as its title. `kelvo` is tested first and so wins over `lightGroup`.
   */
  private readonly drawEntry = (entry: BindLampEntry, width: number): React.ReactElement => {
    const { BindLampStore: store } = this.props;
    const toggle = (lamp: BindLampEntry) => void store.startAddDevice(lamp);
    // Takes the wider `ListedLamp`, so it serves the members inside a panel as well as the entries
    // themselves.
    const find = (lamp: ListedLamp) => void store.sendTest(lamp);
    const panel = { item: entry, itemWidth: width, borderBottom: true, onTest: find };
    if (entry.kelvo) return <ExpandPanel IsBus {...panel} selectName="selected" onSelect={toggle} />;
    // A function, because the group's panel draws it as its title. For a group the card leaves out
    // its bottom border, as the panel has one already.
    const card = () => (
      <DeviceChoice
        width={width}
        picture={entry.icon}
        name={entry.deviceNickName}
        room={entry.roomName}
        isChosen={entry.selected}
        borderBottom={!entry.lightGroup}
        onChoose={() => toggle(entry)}
        buttonText={strings.search}
        onButton={() => find(entry)}
      />
    );
    if (!entry.lightGroup) return card();
    // Starts closed, and asks for the members when it is opened, so the list needn't bring them
    // along.
    return (
      <ExpandPanel
        IsGroup
        {...panel}
        show={false}
        titlePanel={card}
        onExpand={() => void store.getGroupMember(entry)}
      />
    );
  };

  override renderContent(): React.ReactNode {
    const { BindLampStore: store } = this.props;
    // Replaces the whole list while a load is under way, so nobody ticks an entry that is about to
    // be replaced.
    if (store.list.isUnderWay) return <LoadingView />;
    return (
      <LoadView of={store.list}>
        {(rooms) => (
          <GroupDeviceList<BindLampEntry>
            deviceList={rooms}
            customDeviceItem={this.drawEntry}
            contentInsetBottom={scale(92)}
            bottomTip={() => strings.chosenDevices(store.SelectedDevices.length)}
            bottomBtnText={strings.nextStep}
            onBottomClick={this.goEdit}
          />
        )}
      </LoadView>
    );
  }
}
