/*
 * Edits the scene of one switch key: its name, its picture and what each device does in it. The
 * draft lives in the bundle's `DeviceCreateSceneStore`, which is filled when the page opens and
 * sent by `save`. The pages for pictures, devices and curtains get their data and a store callback
 * as route params, so their results reach the store directly and this page draws them from there.
 * Lights and plain switches are set on sheets within the page.
 */
import * as React from "react";
import { ScrollView, StyleSheet } from "react-native";
import type { Id } from "../../../../base/cloud/records";
import { BasePage } from "../../../../base/page/BasePage";
import { dimens } from "../../../../base/resource/dimens";
import { BigCardButton } from "../../../../base/widget/button/BigCardButton";
import type { NavigationBarProps } from "../../../../base/widget/layout/NavigationBar";
import { Caption } from "../../../../base/widget/row/Caption";
import { CardGroup } from "../../../../base/widget/row/CardGroup";
import { CardText } from "../../../../base/widget/row/CardText";
import { LoadView } from "../../../../base/widget/state/LoadView";
import { FootButton } from "../../../../base/widget/button/FootButton";
import type { KeyRef } from "../../cloud";
import { images } from "../../resource/images";
import { strings } from "../../resource/strings";
import type { SwitchStores } from "../../stores";
import { ControlLightModal } from "./ControlLightModal";
import { ControlSwitchModal } from "./ControlSwitchModal";
import { DeviceActionItem } from "./DeviceActionItem";
import { keyOf, kindOf, type SwitchSceneDevice } from "./model";
import { NameAndPicture } from "./NameAndPicture";

const texts = strings.deviceCreateScene;

/** The editor of a key's own scene. */
export class DeviceCreateScene extends BasePage<SwitchStores, Partial<KeyRef> & { isEdit?: boolean; sceneId?: Id }> {
  /**
   * The store belongs to the bundle and outlives this page, so `onOpen` has to fill it anew at
   * each visit.
   */
  private readonly store = this.props.bundleModal.DeviceCreateSceneStore;

  /**
   * Taken from the route and not from the store, so the title is right before anything has loaded.
   */
  override navigationOptions(): NavigationBarProps {
    return { title: this.props.route.params.isEdit ? texts.editScene : texts.createScene };
  }

  override onOpen(): void {
    const { isEdit, sceneId = "" } = this.props.route.params;
    // `isEdit` decides, not the id: without it the store gets undefined even when a `sceneId` came
    // along.
    this.holdStore(this.store, () => this.store.initData(isEdit ? sceneId : undefined));
  }

  /**
   * An arrow field, as is `chooseDevices`, so that `this` holds when it is handed on as a prop.
   */
  private readonly choosePicture = (): void => {
    const { sceneIconUrl, chooseIconCallback } = this.store;
    this.props.navigation.navigate("SceneChooseIcon", { sceneIconUrl, chooseIconCallback });
  };

  private readonly chooseDevices = (): void => {
    const { navigation, route } = this.props;
    // The next page gets the list as it is at this press; its choice comes back through the
    // callback, not through the route.
    const { deviceList, chooseDeviceCallback } = this.store;
    navigation.navigate("SceneChooseDevice", { iotId: route.params.iotId, deviceList, chooseDeviceCallback });
  };

  /**
   * Curtains leave for a page of their own, other kinds open a sheet here. Both ways report to
   * `onDeviceChangeAction`, so the store takes the result alike.
   */
  private editAction(device: SwitchSceneDevice): void {
    if (kindOf(device) !== "curtain") return this.store.openSheet(device);
    this.props.navigation.navigate("SceneCurtainProperty", { device, onChangeAction: this.store.onDeviceChangeAction });
  }

  private async save(): Promise<void> {
    const { navigation, route } = this.props;
    const { ok } = await this.store.bindScene({
      iotId: route.params.iotId ?? "",
      identifier: route.params.identifier ?? "",
    });
    // The user may have left while the save was running: without the focus check a late success
    // would close whatever page is open by then. On success the way leads to the first page of the
    // stack, past the one that opened the editor. A failure leaves the page and its edits in
    // place.
    if (ok && navigation.isFocused() && navigation.canGoBack()) navigation.popToTop();
  }

  override renderContent(): React.ReactNode {
    // Passed as a function, so the editor is built only when `LoadView` calls for it, not on each
    // render beforehand.
    return <LoadView of={this.store.stored}>{() => this.renderEditor()}</LoadView>;
  }

  private renderEditor(): React.ReactNode {
    const { store } = this;
    const { deviceList, edited, sheet } = store;
    // Both sheets stay mounted and share the device and the callbacks. `sheet` holds one value, so
    // "light" shows the first and hides the second. The store's functions are passed bare, so they
    // must not rely on being called as its methods.
    const sheetProps = { data: edited, closeFunc: store.closeSheet, onChangeAction: store.onDeviceChangeAction };
    // The sheets and the foot button stand outside the scroll view and don't move with it.
    // "handled" lets a tap on a button count at once while the keyboard is open, instead of only
    // closing it.
    return (
      <>
        <ScrollView showsVerticalScrollIndicator={false} keyboardShouldPersistTaps="handled">
          <NameAndPicture store={store} onChoosePicture={this.choosePicture} />
          <Caption text={texts.conditionTitle} />
          <CardGroup>
            <CardText
              size="middle"
              leftIcon={images.sceneManualIcon()}
              leftTitle={texts.conditionText}
              hiddenRightRowIcon
            />
          </CardGroup>
          <Caption text={texts.deviceActionTitle} />
          {deviceList.map((device) => (
            <DeviceActionItem
              key={keyOf(device)}
              data={device}
              range={store.rangeOf(device)}
              onDeleteDevice={() => store.onDeleteDevice(device)}
              onClickAction={() => this.editAction(device)}
            />
          ))}
          <BigCardButton
            title={deviceList.length === 0 ? texts.addDevice : texts.continueToAdd}
            onPressEvent={this.chooseDevices}
            viewStyle={styles.addPlace}
          />
        </ScrollView>
        <FootButton title={store.isEdit ? texts.save : texts.bind} onPress={() => void this.save()} />
        <ControlLightModal {...sheetProps} visible={sheet === "light"} draft={store.light} />
        <ControlSwitchModal {...sheetProps} visible={sheet === "switch"} />
      </>
    );
  }
}

const styles = StyleSheet.create({
  addPlace: { marginVertical: dimens.upAndDownSpacing },
});
