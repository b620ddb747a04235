/*
 * Shows the lamps whose binding the selection page has started, with a row for each and a button
 * to retry all once some have failed. The page holds no list of its own: it reads lamps, counts
 * and name from the group store, and each tap goes back there along with the link state of that
 * moment. Saving the name and removing a lamp both answer whether the flow is over, and a true
 * answer leads the user back.
 */
import * as React from "react";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import type { Bound } from "../../base/store/BindLoop";
import { DeviceItem } from "./DeviceItem";
import { GroupDetails } from "./GroupDetails";
import { GroupFlowPage } from "./GroupFlowPage";
import type { ListedLamp } from "./members";
import { elementKey } from "../../base/store/Selection";
import { strings } from "./strings";

/** Shows how the chosen lamps join their group, and names it. */
export class SaveLampPage extends GroupFlowPage {
  override navigationOptions(): NavigationBarProps {
    return { title: strings.title, rightText: strings.save };
  }

  override onOpen(): void {
    // From here on this page answers for the stores: with `flow` set, `onClose` clears them and
    // drops the link.
    this.flow = this.props.ManualGroupStore.flow;
    super.onOpen();
  }

  protected override leave(): void {
    this.props.navigation.navigate("TabPage");
  }

  /**
   * Read when the user taps, not when a row renders: memoized rows would otherwise keep an old
   * link state.
   */
  private get isLinked(): boolean {
    return this.props.MeshConnectStore.linkSuccess;
  }

  /**
   * False keeps the page open, for instance after one of several failed lamps was dropped.
   */
  private async endIf(isOver: Promise<boolean>): Promise<void> {
    if (await isOver) this.goBack();
  }

  override onRightPress(): void {
    void this.endIf(this.props.ManualGroupStore.saveName());
  }

  /** Each step of a run changes one lamp: the rows of all others stand still. */
  private readonly Row = React.memo(({ lamp }: { lamp: Bound<ListedLamp> }) => {
    // React.memo compares `lamp` by reference, so a new state reaches this row only with a new
    // lamp object.
    const { ManualGroupStore: group } = this.props;
    return (
      <DeviceItem
        name={lamp.deviceNickName}
        icon={lamp.icon}
        roomName={lamp.roomName}
        status={lamp.DEVICE_STATUS}
        failureReason={lamp.failureReason}
        canTest={Boolean(lamp.lookingDeviceThingProperty)}
        onRetry={() => void group.retryBind(this.isLinked, lamp)}
        onFind={() => void group.sendSearch(this.isLinked, lamp)}
        onRemove={() => void this.endIf(group.remove(this.isLinked, lamp))}
      />
    );
  });

  override renderContent(): React.ReactNode {
    const { ManualGroupStore: group } = this.props;
    const { Row } = this;
    const retryAll = { title: strings.retryAll, onPress: () => void group.allRetry(this.isLinked) };
    return (
      <GroupDetails
        name={group.lightGroupName}
        onName={(name) => !this.flow?.over && group.setLightName(name)}
        button={group.FailDeviceLength > 0 ? retryAll : undefined}
      >
        {group.addDevices.map((lamp) => (
          <Row key={elementKey(lamp)} lamp={lamp} />
        ))}
      </GroupDetails>
    );
  }
}
