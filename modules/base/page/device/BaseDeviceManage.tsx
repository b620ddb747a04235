/*
 * Shows a device's identity from a management store and lets the user rename, upgrade or delete
 * it. A subclass supplies that store, which is held on opening and loaded by the route's `iotId`,
 * and the detail store, which saves a new name and knows the mesh link. The rows wait for the
 * management record; then the page's config hides single rows, and a visitor loses renaming and
 * deletion. Deletion passes from the button through a config object to a question, and from there
 * to one of its two events, so a subclass can change texts or events by overriding one method.
 */
import type * as React from "react";
import { StyleSheet } from "react-native";
import { askName } from "../../dialog/askName";
import { confirm } from "../../dialog/confirm";
import { copyText } from "../../dialog/copyText";
import { MeshPlugin } from "../../plugin/MeshPlugin";
import { colors } from "../../resource/colors";
import { scale } from "../../resource/dimens";
import { images } from "../../resource/images";
import { strings } from "../../resource/strings";
import type { BaseDeviceDetailStore } from "../../store/BaseDeviceDetailStore";
import type { BaseDeviceManageStore } from "../../store/BaseDeviceManageStore";
import { BigWhiteButton } from "../../widget/button/BigWhiteButton";
import { CardGroup } from "../../widget/row/CardGroup";
import { CardText } from "../../widget/row/CardText";
import { LoadView } from "../../widget/state/LoadView";
import { PageScroll } from "../../widget/layout/PageScroll";
import { BasePage } from "../BasePage";
import type { FromLaunch } from "../routes";

/** True hides the row. */
export interface DeviceManagePageConfig {
  hideDeviceName?: boolean;
  hideProductName?: boolean;
  hideDeviceMode?: boolean;
  hideDeviceDN?: boolean;
  hideDeviceOTA?: boolean;
  /**
   * Needed only to take the button from users who could delete: visitors don't get it in any case.
   */
  hideDeleteBtn?: boolean;
}

/**
 * The firmware row is the one hidden by default. A panel that wants it can spread this record and
 * set `hideDeviceOTA` to false. A field left out counts as false, so a bare `{}` shows the
 * firmware row too.
 */
export const BaseDeviceManagePageConfig: Readonly<DeviceManagePageConfig> = {
  hideDeviceName: false,
  hideProductName: false,
  hideDeviceMode: false,
  hideDeviceDN: false,
  hideDeviceOTA: true,
  hideDeleteBtn: false,
};

/** What the user is asked before a device goes: an own one is deleted, a shared one only leaves the user's list. */
export const DeleteModalPageConfig = (isOwner: boolean) => ({
  title: isOwner ? "确认删除？" : "是否确定要移除分享？",
  message: isOwner ? "删除设备后，设备将从列表中删除" : "移除设备后，设备将从列表中删除",
  sureText: isOwner ? "确定" : "移除",
  cancelText: "取消",
  // Empty here, because `deletModalConfig` puts the real deletion in its place.
  sureEvent: (): void => {},
  // Runs when the answer isn't a yes; a subclass can fill it through `deletModalConfig`.
  cancelEvent: (): void => {},
});

/** "设备管理" of a device: its identity, and the way to delete it. */
export abstract class BaseDeviceManage<Stores extends object = object, Params extends object = object> extends BasePage<
  Stores,
  FromLaunch<{ iotId: string }> & Params
> {
  protected override readonly pageTitle = strings.device_manage_title;

  /** The bundle's management store. */
  abstract initData(): BaseDeviceManageStore;

  /** The bundle's detail store, which shows the name too. */
  abstract initDeviceDetailDate(): BaseDeviceDetailStore;

  /**
   * Asked again each time the rows are drawn, so the answer may depend on the stores. An override
   * replaces the whole record; nothing merges it with the defaults.
   */
  getInitPageProps(): DeviceManagePageConfig {
    return BaseDeviceManagePageConfig;
  }

  override onOpen(): void {
    this.holdStore(this.initData(), () => this.childrenComponentDidMount());
  }

  /**
   * The `iotId` may come from the bundle's launch parameters, which lie under those of the opening
   * page: a page that navigates here without parameters still gets the device.
   */
  childrenComponentDidMount(): void {
    void this.initData().initGetApiData(this.props.route.params.iotId);
  }

  /**
   * The `iotId` is read before the dialog opens, so the name is saved for the device the user was
   * asked about, even if the store has moved on by then. The detail store does the saving; this
   * page's own copy of the name changes only in the callback.
   */
  readonly editDeviceName = (): void => {
    const store = this.initData();
    const panel = this.initDeviceDetailDate();
    const { iotId } = store;
    askName(store.deviceNickName, strings.device_device_name_placeholder, (nickName) =>
      panel.saveDeviceName(iotId, nickName, () => {
        // by then the bundle may show another device
        if (store.iotId === iotId) store.setDeviceNickName(nickName);
      }),
    );
  };

  /**
   * The red dot goes on the press itself, before the upgrade page opens and whatever comes of it
   * there.
   */
  readonly firmUpdate = (): void => {
    const store = this.initData();
    store.setIsShowRedPoint(false);
    this.props.navigation.navigate("OTAUpgradePage", { iotId: store.iotId, deviceInfo: store });
  };

  /**
   * Serves the long press on the model row and the plain press on the recognition row, so an
   * override changes both.
   */
  onLongPressEvent(text: string): void {
    copyText(text);
  }

  /**
   * Takes the device's id, name, link and visit when the question is asked, because the stores may
   * show another device by the time it is answered.
   */
  deletModalConfig(): ReturnType<typeof DeleteModalPageConfig> {
    const store = this.initData();
    const panel = this.initDeviceDetailDate();
    const { iotId, deviceName } = store;
    const { isLinked, visit } = panel.device;
    // Strictly the number 1: any other value, undefined included, gets the texts for a shared
    // device and leaves the mesh untouched.
    const isOwner = store.isDeviceOwner === 1;
    // `visit.over` is read when this runs, not when the question is asked. While the visit lasts,
    // the panel's current link counts; afterwards the panel may describe another device, so the
    // link noted earlier does. If the device was linked at the question and the visit has ended,
    // it is removed from the mesh even when `panel.isLinked` is now false. Without a `deviceName`
    // nothing is removed.
    const leaveMesh = () => {
      if (isOwner && (visit.over ? isLinked : panel.isLinked) && deviceName) MeshPlugin.deleteMeshDevice(deviceName);
    };
    // `leaveMesh` is handed over uncalled, which leaves the moment to the store.
    const sureEvent = () => void store.deleteOrRemoveDeviceApi(leaveMesh, { iotId, visit });
    return { ...DeleteModalPageConfig(isOwner), sureEvent };
  }

  /**
   * The dialog gets only the texts, under its own field names. The events stay here and run once
   * the promise has resolved, so exactly one of them follows an answer.
   */
  deleteOrRemoveDevice(): void {
    const { title, message, cancelText, cancelEvent, sureText, sureEvent } = this.deletModalConfig();
    void confirm({ title, message, cancel: cancelText, sure: sureText }).then((isSure) =>
      isSure ? sureEvent() : cancelEvent(),
    );
  }

  /** Further rows at the end of the second group. */
  renderContentOne(): React.ReactNode {
    return null;
  }

  /**
   * The rows are passed as a function, since building them here would read the store before its
   * record is loaded.
   */
  override renderContent(): React.ReactNode {
    const store = this.initData();
    return <LoadView of={store.record}>{() => this.renderRows(store)}</LoadView>;
  }

  /**
   * One store calling the user a visitor is enough. A visitor still sees the name row, but without
   * its arrow and handler. `shareType` goes through `Number`, so "1" and 1 both give the button
   * the text for removing.
   */
  private renderRows(store: BaseDeviceManageStore): React.ReactNode {
    const hidden = this.getInitPageProps();
    // the panel loads its record again when the app wakes
    const isVisitor = store.isVisitor() || this.initDeviceDetailDate().isVisitor();
    // The config can hide the button from an owner but can't give it to a visitor: with
    // `hideDeleteBtn` false and `isVisitor` true this is false, and the bar stays empty.
    const canDelete = !isVisitor && !hidden.hideDeleteBtn;
    return (
      <PageScroll
        bar={
          canDelete && (
            <BigWhiteButton
              title={Number(store.shareType) === 1 ? strings.remove_text : strings.delete_text}
              titleStyle={styles.delete}
              onPressEvent={() => this.deleteOrRemoveDevice()}
            />
          )
        }
      >
        <CardGroup>
          {!hidden.hideDeviceName && (
            <CardText
              leftTitle={strings.device_nickName}
              title={store.deviceNickName}
              {...(isVisitor ? { hiddenRightRowIcon: true } : { onPressEvent: this.editDeviceName })}
            />
          )}
          {!hidden.hideProductName && (
            <CardText leftTitle={strings.device_pkName} title={store.productName} hiddenRightRowIcon />
          )}
        </CardGroup>
        <CardGroup>
          {!hidden.hideDeviceMode && (
            <CardText
              leftTitle={strings.device_model}
              title={store.modelName}
              hiddenRightRowIcon
              onLongPressEvent={() => this.onLongPressEvent(store.modelName)}
            />
          )}
          {!hidden.hideDeviceDN && (
            <CardText
              leftTitle={strings.device_recognition}
              title={store.deviceName}
              rightIcon={images.iconCopy()}
              rightIconStyle={styles.copy}
              onPressEvent={() => this.onLongPressEvent(store.deviceName)}
            />
          )}
          {!hidden.hideDeviceOTA && (
            <CardText
              leftTitle={strings.firmware_update}
              title={store.firewareVersion}
              showRedPoint={store.isShowRedPoint}
              onPressEvent={this.firmUpdate}
            />
          )}
          {this.renderContentOne()}
        </CardGroup>
      </PageScroll>
    );
  }
}

const styles = StyleSheet.create({
  copy: { marginLeft: scale(8) },
  delete: { color: colors.red },
});
