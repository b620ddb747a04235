/*
 * Lets the user name a device that was just added and pick or create its room, then saves both
 * with one button. The data belongs to the store: the page hands it typed text and tapped rooms,
 * and reads back the device, the rooms, the selected room and `canSave`. Device and rooms load
 * independently, so the name field, the retry after a failed device load and the room tiles each
 * appear by their own state.
 */
import * as React from "react";
import { Image, ScrollView, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { CommonModal } from "../../base/plugin/CommonModal";
import { AboveKeyboard } from "../../base/widget/layout/AboveKeyboard";
import { CardInput } from "../../base/widget/row/CardInput";
import { SectionHeader } from "../../base/widget/row/SectionHeader";
import { LoadFailed } from "../../base/widget/state/Blank";
import { LoadView } from "../../base/widget/state/LoadView";
import { colors, dimens, scale, strings } from "../resource";
import { type BaseUpdateDevicePurposeStore, MAX_NAME } from "./BaseUpdateDevicePurposeStore";
import { BottomButtons } from "./BottomButtons";
import { RoadPage } from "./RoadPage";

const texts = strings.updateDevicePurposePage;

/** The last step: what the new device is called, and where it is. */
export class BaseUpdateDevicePurposePage extends RoadPage<BaseUpdateDevicePurposeStore> {
  protected override readonly role = "updateDevicePurposeStore";

  /**
   * An arrow function in a field keeps `this` when it is handed over as `onPress`.
   */
  private readonly askForRoom = () =>
    CommonModal.showSinglePrompt("", texts.createRoomPlaceholder, texts.sure, (name) => {
      // Not awaited: after success the store reloads the rooms, and that reload brings the new
      // tile. It doesn't select the new room by itself.
      void this.store.createRoom(name);
    });

  protected override renderStep(): React.ReactNode {
    // The chosen tile is found by id, not by object: after a reload of the list, `selectedRoom`
    // may still be a record of the old one.
    const { store } = this;
    // `defaultName` is only a starting value for the field, which is therefore held back until
    // there is one. On iOS the page sets no limit, and the store's cut counts: 25 typed units are
    // kept as 20, and 19 letters followed by a two-unit emoji as 19.
    const { defaultName, deviceInfo, allDeviceInfo, roomList } = store;
    // With `||`, an empty guide address falls back to the other one, which `??` would not do.
    const picture = deviceInfo?.guideIconUrl || deviceInfo?.openIconUrl;
    // "handled" lets a tap on a room tile work while the keyboard is open; by default the first
    // tap would only close the keyboard.
    return (
      <AboveKeyboard>
        <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
          {picture && <Image source={{ uri: picture }} resizeMode="contain" style={styles.picture} />}
          <SectionHeader text={texts.deviceName} />
          {defaultName !== "" && (
            <CardInput
              defaultValue={defaultName}
              placeholder={texts.inputNickNamePlaceholder}
              // an iPhone would count the pinyin of a Chinese name that is still being typed
              maxLength={dimens.isIOS ? undefined : MAX_NAME}
              onChangeEvent={(name) => store.setInputDeviceName(name)}
              viewStyle={styles.name}
            />
          )}
          {allDeviceInfo.hasFailed && <LoadFailed compact onRetry={() => void allDeviceInfo.reload()} />}
          <SectionHeader text={texts.selectRoom} />
          <LoadView of={roomList} compact loading={null} empty={null}>
            {(rooms) => (
              <View style={styles.rooms}>
                {rooms.map((room) => (
                  <RoomTile
                    key={room.id}
                    text={room.roomName}
                    isChosen={room.id === store.selectedRoom?.id}
                    onPress={() => store.setSelectedRoom(room)}
                  />
                ))}
                <RoomTile text="+" label={texts.createRoom} onPress={this.askForRoom} />
              </View>
            )}
          </LoadView>
        </ScrollView>
        <BottomButtons
          buttons={[
            {
              text: texts.sure,
              // The store gets the navigation because the result decides where to go: success
              // leaves the page, while a mesh link that is down keeps it open for another press.
              onPress: () => void store.updateDeviceInfo(this.props.navigation),
              look: "filled",
              disabled: !store.canSave,
            },
          ]}
        />
      </AboveKeyboard>
    );
  }
}

interface RoomTileProps {
  text: string;
  /**
   * Read out in place of `text`, for a tile such as "+" whose sign says little.
   */
  label?: string;
  /** A tile without it only does something. */
  isChosen?: boolean;
  onPress: () => void;
}

/**
 * `isChosen` has three cases: undefined makes a plain button without a checked state, false a
 * radio that is off, true a coloured radio that is on. Passing false to the "+" tile would
 * announce it as a room to choose.
 */
const RoomTile = ({ text, label, isChosen, onPress }: RoomTileProps) => (
  <TouchableOpacity
    accessibilityRole={isChosen === undefined ? "button" : "radio"}
    accessibilityLabel={label ?? text}
    aria-checked={isChosen}
    onPress={onPress}
    style={[styles.room, isChosen && styles.chosen]}
  >
    <Text numberOfLines={1} style={[styles.roomName, isChosen && styles.chosenName]}>
      {text}
    </Text>
  </TouchableOpacity>
);

/**
 * Three tiles with their gaps need 3 × 107 + 2 × 10 = 341 units before scaling; a tile that
 * doesn't fit wraps to the next line.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: dimens.outEdgeDistance, paddingBottom: scale(16) },
  picture: { alignSelf: "center", width: scale(160), height: scale(160), marginTop: scale(8) },
  name: { backgroundColor: colors.colorBackground },
  rooms: { flexDirection: "row", flexWrap: "wrap", gap: scale(10) },
  room: {
    width: scale(107),
    height: scale(48),
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: scale(8),
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.colorBackground,
  },
  chosen: { backgroundColor: colors.colorTheme },
  roomName: { fontSize: dimens.fontSize16, color: colors.colorFontMain },
  chosenName: { color: colors.white },
});
