/*
 * Shows one device's record and offers to rename, replace or delete the device. The route's iotId
 * says which record MineDeviceInfoStore loads, and renderDevice draws it once it is there. The
 * actions hand that same record back to the store, which talks to the cloud and updates the list's
 * store as well. UserStore decides what a visitor gets: no delete button, no replace row, and a
 * toast instead of the rename dialog.
 */
import type * as React from "react";
import { StyleSheet } from "react-native";
import { askPlainName } from "../../base/dialog/askName";
import { confirm } from "../../base/dialog/confirm";
import { copyText } from "../../base/dialog/copyText";
import { BasePage } from "../../base/page/BasePage";
import { CommonModal } from "../../base/plugin/CommonModal";
import type { UserStore } from "../../base/store/UserStore";
import { Util } from "../../base/util/nameRules";
import { BigWhiteButton } from "../../base/widget/button/BigWhiteButton";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import { LoadView } from "../../base/widget/state/LoadView";
import { colors, images, scale } from "../resource";
import type { DeviceEntry } from "./cloud";
import type { MineDeviceInfoStore, ShownDevice } from "./MineDeviceInfoStore";
import { strings } from "./strings";

/**
 * The imports behind these are type-only: the page names the stores' types without loading their
 * modules, and the instances arrive as props.
 */
interface Stores {
  MineDeviceInfoStore: typeof MineDeviceInfoStore;
  UserStore: typeof UserStore;
}

/** What a device is, and the ways to rename, replace and delete it. */
export class MineDeviceInfoPage extends BasePage<Stores, DeviceEntry & { isOwner: boolean }> {
  protected override readonly pageTitle = strings.device_manage_title;
  private readonly store = this.props.MineDeviceInfoStore;

  override onOpen(): void {
    // Only the id is taken from the route. Without one getDeviceInfo refuses, so the load fails
    // instead of showing an empty record.
    this.holdStore(this.store, () => this.store.getDeviceInfo(this.props.route.params.iotId));
  }

  private rename(device: ShownDevice): void {
    // The name row can be tapped by a visitor too, so the right is checked here and not only in
    // renderDevice.
    if (this.props.UserStore.isVisitor()) return CommonModal.showShort(strings.noPermission);
    const current = Util.isNull(device.nickName) ? "" : device.nickName!;
    // Nothing is set here: saveDeviceName puts the name into the record and the list, and only
    // after the cloud has taken it.
    askPlainName(current, strings.device_device_name_placeholder, (name) => this.store.saveDeviceName(device, name));
  }

  private async delete(device: ShownDevice): Promise<void> {
    // The order matters: the store is asked only after a yes, and the page is left only if
    // deleteDevice gives true. A failed deletion keeps the device on screen for another try.
    if ((await confirm(strings.deleteDevice)) && (await this.store.deleteDevice(device))) this.goBackOnce();
  }

  override renderContent(): React.ReactNode {
    // the host's indicator stands for the loading
    return (
      <LoadView of={this.store.deviceInfo} loading={null}>
        {(device) => this.renderDevice(device)}
      </LoadView>
    );
  }

  private renderDevice(device: ShownDevice) {
    const { navigation, route, UserStore: user } = this.props;
    const mayChange = !user.isVisitor();
    return (
      <PageScroll
        bar={
          mayChange && (
            <BigWhiteButton
              title={strings.delete_text}
              titleStyle={styles.red}
              onPressEvent={() => void this.delete(device)}
            />
          )
        }
      >
        <CardGroup>
          <CardText
            leftTitle={strings.device_nickName}
            title={device.nickName}
            onPressEvent={() => this.rename(device)}
          />
          <CardText leftTitle={strings.device_pkName} title={device.productName} hiddenRightRowIcon />
        </CardGroup>
        <CardGroup>
          <CardText leftTitle={strings.device_model} title={device.modelName} hiddenRightRowIcon />
          <CardText
            leftTitle={strings.device_recognition}
            title={device.deviceName}
            rightIcon={images.iconCopy()}
            rightIconStyle={styles.copy}
            onPressEvent={() => copyText(device.deviceName ?? "")}
          />
          {mayChange && device.isSupportReplace === true && (
            <CardText
              leftTitle={strings.replace}
              onPressEvent={() => navigation.navigate("DeviceReplace", route.params)}
            />
          )}
        </CardGroup>
      </PageScroll>
    );
  }
}

const styles = StyleSheet.create({
  copy: { marginLeft: scale(8) },
  red: { color: colors.red },
});
