/*
 * Lets the user pick a room and saves it for a device or one of its elements. Opening the page
 * loads the rooms into a shared store; a tap on a row sets the store's current room, and the
 * right-hand title text saves it. If the device has to be woken first, a dialog comes between that
 * press and the save. After the save the caller's callback gets the new room and the page goes
 * back.
 */
import type * as React from "react";
import { StyleSheet } from "react-native";
import type { RoomRecord } from "../../cloud/api/user";
import type { Id } from "../../cloud/records";
import { showActivationDialog } from "../../dialog/showActivationDialog";
import { colors } from "../../resource/colors";
import { scale } from "../../resource/dimens";
import { images } from "../../resource/images";
import { strings } from "../../resource/strings";
import type { ChangeDeviceUseRoomStore, RoomChoiceParams } from "../../store/ChangeDeviceUseRoomStore";
import { CardGroup } from "../../widget/row/CardGroup";
import { CardTick } from "../../widget/row/CardTick";
import type { NavigationBarProps } from "../../widget/layout/NavigationBar";
import { PageScroll } from "../../widget/layout/PageScroll";
import { LoadView } from "../../widget/state/LoadView";
import { BasePage } from "../BasePage";

interface Stores {
  common: { ChangeDeviceUseRoomStore: typeof ChangeDeviceUseRoomStore };
}

interface Params extends RoomChoiceParams {
  /** The device sleeps: it must be woken before it can be moved. */
  isShowActivationDialog?: boolean;
  /** How to wake it; may hold simple markup. */
  activationDialogString?: string;
  /** Gets the new room once it is saved. */
  callbackEvent?: (room: { roomId: Id; roomName: string }) => void;
}

/** "所在房间" of a device, or of one element of it. */
export class ChangeDeviceUseRoom extends BasePage<Stores, Params> {
  private readonly store = this.props.common.ChangeDeviceUseRoomStore;

  /**
   * The save text is greyed while no room is current, in step with onRightPress, which then does
   * nothing.
   */
  override navigationOptions(): NavigationBarProps {
    return {
      title: strings.device_room,
      rightText: strings.save,
      rightTextStyle: !this.store.currentRoomItem && styles.off,
      leftRightWidth: scale(60),
    };
  }

  /**
   * Picks out what the store needs; the dialog's texts and the callback stay behind in params.
   * With no page to go back to, isMeshDevice comes out false even if the route says true.
   */
  private readonly load = (): void => {
    const { iotId, elementId, room, status, deviceName, PositionId, ...params } = this.props.route.params;
    // a push can open this page by itself, and would choose which property of the device is written
    const isMeshDevice = params.isMeshDevice && this.props.navigation.canGoBack();
    void this.store.initAPiData({ iotId, elementId, room, isMeshDevice, status, deviceName, PositionId });
  };

  override onOpen(): void {
    this.holdStore(this.store, this.load);
  }

  /**
   * Reads the room at the moment of the press, so what is saved is the row last set as current.
   */
  override onRightPress(): void {
    const { currentRoomItem } = this.store;
    if (currentRoomItem) this.changeRoomAction(currentRoomItem);
  }

  /**
   * The room is passed in rather than read again later, so a dialog left open still saves the room
   * for which it was asked.
   */
  private changeRoomAction(room: RoomRecord): void {
    const { isShowActivationDialog, activationDialogString, deviceName = "", callbackEvent } = this.props.route.params;
    // the question may be answered when the store serves another device
    const save = (afterWakeUp: boolean) =>
      this.holds(this.store) &&
      this.store.changeRoomApi(
        room,
        (moved) => {
          // The caller hears of the room before this page leaves; the callback gets what the store
          // reports as moved, not the row that was tapped.
          callbackEvent?.(moved);
          this.goBackOnce();
        },
        afterWakeUp,
      );
    // With the dialog, nothing is saved until its action calls save(true); the flag tells the
    // store that the user was asked to wake the device. Without it the save starts at once with
    // false.
    if (isShowActivationDialog) showActivationDialog(deviceName, activationDialogString, () => save(true));
    else void save(false);
  }

  override renderContent(): React.ReactNode {
    return <LoadView of={this.store.rooms}>{() => this.renderRooms()}</LoadView>;
  }

  /**
   * Called from within LoadView, which follows the state of store.rooms; the rows themselves come
   * from roomList, where isChoosed marks the ticked one.
   */
  private renderRooms(): React.ReactNode {
    const { roomList } = this.store;
    return (
      <PageScroll>
        <CardGroup>
          {roomList.map((room) => (
            <CardTick
              key={room.id}
              leftTitle={room.roomName}
              isTick={room.isChoosed}
              rightIcon={images.tickIcon()}
              hiddenCircle
              onPressEvent={() => this.store.setCurrentRoomItem(room)}
            />
          ))}
        </CardGroup>
      </PageScroll>
    );
  }
}

const styles = StyleSheet.create({
  off: { color: colors.colorFontRemark },
});
