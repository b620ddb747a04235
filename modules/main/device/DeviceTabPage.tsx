/*
 * Shows the device tab, with its loading, empty and filled states all read from DeviceStore.
 * `reload` asks the store for the list and passes `guideToDevice` along as a callback, which
 * offers the first-use guide for a new card. The guide needs the native view of that card, so the
 * ref is created here, handed down through Rooms and filled by the matching card.
 */
import * as React from "react";
import { StyleSheet, Text, type View } from "react-native";
import { Blank } from "../../base/widget/state/Blank";
import { LoadView } from "../../base/widget/state/LoadView";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { NEWGUIDE_DEVICE, TOUCH_SUCCESS_TYPE } from "../constant";
import { MainTab } from "../MainTab";
import { colors, dimens, images } from "../resource";
import type { DeviceStore } from "./DeviceStore";
import { Rooms } from "./Rooms";

const texts = {
  title: (count: number) => `全部设备（${count}）`,
  empty: "暂未添加设备 ",
  goToAdd: "去添加",
};

interface Stores {
  DeviceStore: typeof DeviceStore;
}

/** The home's devices, room by room. */
export class DeviceTabPage extends MainTab<Stores> {
  private readonly newCardView = React.createRef<View>();

  /**
   * Runs after the base constructor, so `props` is set here, but that constructor can't read
   * `adding` yet.
   */
  protected override readonly adding = this.props.DeviceStore;

  override reload(): void {
    this.props.DeviceStore.getDeviceList(this.guideToDevice);
  }

  /**
   * An arrow function, because the store receives it detached and `this` must still be the page.
   */
  private readonly guideToDevice = () => {
    const drawCard = this.props.DeviceStore.guideToNewCard;
    void this.tryGuide({ key: NEWGUIDE_DEVICE, type: TOUCH_SUCCESS_TYPE.DEVICE, card: this.newCardView, drawCard });
  };

  override onClose(): void {
    super.onClose();
    // the next user must not see what this one has
    this.props.DeviceStore.clearData();
  }

  override navigationOptions(): NavigationBarProps {
    // The count comes from the first room's `realDeviceNum`, and is 0 while there are no rooms.
    const { DeviceStore: store } = this.props;
    return {
      ...this.titleBar(
        <Text accessibilityRole="header" style={styles.title}>
          {texts.title(store.roomList[0]?.realDeviceNum ?? 0)}
        </Text>,
      ),
      hidden: !store.list.isLoaded,
    };
  }

  override renderContent(): React.ReactNode {
    // `every` is true of an empty list too, so a home without rooms and one with only empty rooms
    // both show the blank page. A visitor gets it without the words that invite to add a device.
    const { DeviceStore: store, UserStore: user } = this.props;
    const action = user.isVisitor() ? undefined : texts.goToAdd;
    return (
      <LoadView
        of={store.list}
        isEmpty={(rooms) => rooms.every(({ deviceList }) => deviceList.length === 0)}
        empty={<Blank picture={images.noDataIcon()} text={texts.empty} action={action} onPress={this.showAddMenu} />}
      >
        {() => (
          <Rooms
            rooms={store.roomList}
            onRefresh={this.retry}
            onSwitch={store.setSwitchProperty}
            scroll={this.scroll}
            newCard={store.guidedCard}
            newCardView={this.newCardView}
          />
        )}
      </LoadView>
    );
  }
}

const styles = StyleSheet.create({
  title: {
    alignSelf: "center",
    paddingLeft: dimens.outEdgeDistance,
    fontSize: dimens.fontSize18,
    fontWeight: "bold",
    color: colors.colorFontMain,
  },
});
