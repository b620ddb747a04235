/*
 * Shows the rooms of one home and lets the user add, rename and delete them. On opening, the store
 * is asked for the rooms of the route's `familyId`, and the page draws whatever the store's
 * `roomList` holds. Changes pass through a dialog to the store, which reloads the list after a
 * success, so the page never edits the list itself. The right button of the bar flips a flag in
 * the store, and that flag decides both the button's label and what a press on a room does.
 */
import type * as React from "react";
import { StyleSheet, View } from "react-native";
import type { Id } from "../../base/cloud/records";
import { askPlainName } from "../../base/dialog/askName";
import { confirm } from "../../base/dialog/confirm";
import { BasePage } from "../../base/page/BasePage";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { LoadView } from "../../base/widget/state/LoadView";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import type { FamilyRoom } from "../cloud";
import { dimens, images, scale, strings } from "../resource";
import type { Stores } from "../stores";
import { CardButton } from "../widget/CardButton";
import { CardTickRoom } from "../../base/widget/row/CardTickRoom";

const { editName, familyDetail, roomManagement: texts } = strings.Family;
const rename = "重命名";

/** The rooms of a home. */
export class RoomManagementPage extends BasePage<Pick<Stores, "FamilyRoomStore">, { familyId: Id }> {
  override navigationOptions(): NavigationBarProps {
    const { showRoomDelCheck } = this.props.FamilyRoomStore;
    return {
      title: familyDetail.roomManagement,
      rightText: showRoomDelCheck ? texts.rightFinishString : familyDetail.edit,
      leftRightWidth: scale(60),
    };
  }

  override onRightPress(): void {
    this.props.FamilyRoomStore.setShowRoomDelCheck();
  }

  /**
   * This call also tells the store which home is shown. The store compares that id after each
   * change and reloads only if it is still the same.
   */
  override onOpen(): void {
    const { FamilyRoomStore: store, route } = this.props;
    this.holdStore(store, () => store.getFamiliyRooms(route.params.familyId));
  }

  private readonly addRoom = () =>
    askPlainName("", editName.roomNamePlaceholder, (name) =>
      this.props.FamilyRoomStore.addRoom(this.props.route.params.familyId, name),
    );

  /**
   * The dialog starts from the present name; a room without one starts from an empty text.
   */
  private readonly renameRoom = (room: FamilyRoom) =>
    askPlainName(room.roomName ?? "", editName.roomNamePlaceholder, (name) =>
      this.props.FamilyRoomStore.updateRoom(room, name),
    );

  private async deleteRoom(room: FamilyRoom): Promise<void> {
    // A room with devices gets the warning that they move to the default room. With a count of 0
    // or none at all, the question names the room instead, as in "确认删除阁楼吗？".
    const message = room.deviceCount ? familyDetail.delFamilyTitleIsDevice : texts.delRoomTitle(room.roomName ?? "");
    if (await confirm({ title: familyDetail.confirmTxt, message })) await this.props.FamilyRoomStore.deleteRoom(room);
  }

  /**
   * A home without rooms is drawn by the same method with an empty list, so the button that adds a
   * room is there too.
   */
  override renderContent(): React.ReactNode {
    return (
      <LoadView of={this.props.FamilyRoomStore.roomList} empty={this.renderRooms([])}>
        {(rooms) => this.renderRooms(rooms)}
      </LoadView>
    );
  }

  /**
   * Outside delete mode the rows get no press handler, so a tap on a room does nothing. Renaming
   * hangs on the right icon and works in both modes.
   */
  private renderRooms(roomList: FamilyRoom[]) {
    const { showRoomDelCheck } = this.props.FamilyRoomStore;
    return (
      <View style={styles.content}>
        <CardGroup scrolls>
          {roomList.map((room) => (
            <CardTickRoom
              key={room.id}
              size="big"
              leftIcon={showRoomDelCheck ? images.red_delete_icon() : undefined}
              leftIconStyle={styles.delete}
              leftTitle={room.roomName}
              leftRemarkText={familyDetail.deviceNum(room.deviceCount ?? 0)}
              rightIcon={images.rightRowIcon()}
              rightIconLabel={rename}
              rightIconOnPressEvent={() => this.renameRoom(room)}
              onPressEvent={showRoomDelCheck ? () => this.deleteRoom(room) : undefined}
            />
          ))}
        </CardGroup>
        <CardButton title={texts.addRoom} adds onPress={this.addRoom} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  content: { flex: 1, paddingBottom: dimens.upAndDownSpacing },
  delete: { width: scale(24), height: scale(24) },
});
