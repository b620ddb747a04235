import type * as React from "react";
import { StyleSheet, View } from "react-native";
import type { Id } from "../../base/cloud/records";
import { askPlainName } from "../../base/dialog/askName";
import { BasePage } from "../../base/page/BasePage";
import { CommonModal } from "../../base/plugin/CommonModal";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { LoadingView } from "../../base/widget/state/LoadingView";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import type { FamilyRoom } from "../cloud";
import { dimens, images, strings } from "../resource";
import type { Stores } from "../stores";
import { CardButton } from "../widget/CardButton";
import { CardTickRoom } from "../widget/CardTickRoom";

const { editName, familyDetail, roomManagement: texts } = strings.Family;
const rename = "重命名";

/** The rooms of a home. */
export class RoomManagementPage extends BasePage<Pick<Stores, "FamilyRoomStore">, { familyId: Id }> {
  override navigationOptions(): NavigationBarProps {
    const { showRoomDelCheck } = this.props.FamilyRoomStore;
    return {
      title: familyDetail.roomManagement,
      rightText: showRoomDelCheck ? texts.rightFinishString : familyDetail.edit,
      leftRightWidth: dimens.scale(60),
    };
  }

  override onRightPress(): void {
    this.props.FamilyRoomStore.setShowRoomDelCheck();
  }

  override onOpen(): void {
    const { FamilyRoomStore: store, route } = this.props;
    store.setFamilyId(route.params.familyId);
    void store.getFamiliyRooms();
  }

  override onClose(): void {
    this.props.FamilyRoomStore.clearData();
  }

  private readonly addRoom = () =>
    askPlainName("", editName.roomNamePlaceholder, (name) => this.props.FamilyRoomStore.addRoom(name));

  private readonly renameRoom = (room: FamilyRoom) =>
    askPlainName(room.roomName, editName.roomNamePlaceholder, (name) =>
      this.props.FamilyRoomStore.updateRoom(room, name),
    );

  private readonly deleteRoom = (room: FamilyRoom) =>
    CommonModal.showAlert(
      familyDetail.confirmTxt,
      room.deviceCount ? familyDetail.delFamilyTitleIsDevice : texts.delRoomTitle(room.roomName),
      [
        { text: familyDetail.cancelTxt },
        { text: strings.sure_string, onPress: () => this.props.FamilyRoomStore.deleteRoom(room) },
      ],
    );

  override renderContent(): React.ReactNode {
    const { roomList, isLoading, showRoomDelCheck } = this.props.FamilyRoomStore;
    if (isLoading) return <LoadingView />;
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
  delete: { width: dimens.scale(24), height: dimens.scale(24) },
});
