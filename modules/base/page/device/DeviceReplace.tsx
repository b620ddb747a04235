/*
 * Lets the user choose the device that replaces another, then starts the replacement. The store
 * loads the candidates and keeps the selection; a press on the right-hand text fetches the
 * configurations to be moved and lists them in a dialog. On consent the page gives them to the
 * store, starts the work and makes way for the result page, which reads the same store.
 */
import { escape } from "es-toolkit/string/escape";
import type * as React from "react";
import type { ReplaceConfigItem } from "../../cloud/api/replacement";
import { CommonModal } from "../../plugin/CommonModal";
import { colors } from "../../resource/colors";
import { strings } from "../../resource/strings";
import type { DeviceReplaceStore } from "../../store/DeviceReplaceStore";
import { DeviceChoice } from "../../widget/list/DeviceChoice";
import { GroupDeviceList } from "../../widget/list/GroupDeviceList";
import type { NavigationBarProps } from "../../widget/layout/NavigationBar";
import { LoadView } from "../../widget/state/LoadView";
import { BasePage } from "../BasePage";
import type { FromLaunch } from "../routes";

const { deviceReplace: texts } = strings;

interface Stores {
  common: { DeviceReplaceStore: typeof DeviceReplaceStore };
}

/** Chooses the device that takes the place of another one. */
export class DeviceReplace extends BasePage<Stores, FromLaunch<{ iotId: string; globalProductId: string | number }>> {
  protected override readonly pageColor = colors.white;

  private readonly store = this.props.common.DeviceReplaceStore;

  override navigationOptions(): NavigationBarProps {
    return { title: texts.title, rightText: texts.replace };
  }

  override onOpen(): void {
    // initData comes first, so the store knows which device is being replaced when the candidates
    // are requested.
    this.holdStore(this.store, () => {
      this.store.initData(this.props.route.params);
      void this.store.getDeviceList();
    });
  }

  /**
   * Without a selection a toast ends it here. The configurations take time to arrive, so the
   * dialog opens only if there are some to hand and this page is still in front.
   */
  override onRightPress(): void {
    if (!this.store.selectedDevice.iotId) return CommonModal.showShort(texts.notSelectDevice);
    void this.store.getConfigList().then(({ value: configs }) => {
      if (configs && this.props.navigation.isFocused()) this.confirm(configs);
    });
  }

  /**
   * Checked anew, because the dialog may be answered after the page has lost the store or the
   * focus. setConfigList must precede startDeviceReplace, which is called without a list. The work
   * isn't awaited, so the result page can show it running; the store is handed on before replace
   * removes this page.
   */
  private start(configs: readonly ReplaceConfigItem[]): void {
    if (!this.holds(this.store) || !this.props.navigation.isFocused()) return;
    this.store.setConfigList(configs);
    void this.store.startDeviceReplace();
    this.handOnStore(this.store);
    this.props.navigation.replace("DeviceReplaceResult");
  }

  private confirm(configs: readonly ReplaceConfigItem[]): void {
    // The dialog's text is built as markup, so names are escaped to appear letter for letter. A
    // missing name becomes empty text: as the first entry it reads "1.;".
    const lines = configs.map(({ configName }, i) => `<div>${i + 1}.${escape(String(configName ?? ""))};</div>`);
    CommonModal.showCustomDialog(texts.replaceConfirm, `${texts.replaceConfirmTip}:${lines.join("")}`, [
      { text: texts.cancel },
      { text: texts.sure, onPress: () => this.start(configs) },
    ]);
  }

  override renderContent(): React.ReactNode {
    return <LoadView of={this.store.deviceList}>{() => this.renderDevices()}</LoadView>;
  }

  /**
   * Choosing and searching are separate: the button sends a search for that device and leaves the
   * selection as it was.
   */
  private renderDevices(): React.ReactNode {
    const { store } = this;
    return (
      <GroupDeviceList
        deviceList={store.deviceList.value}
        showBottom={false}
        contentInsetBottom={0}
        customDeviceItem={(device, width) => (
          <DeviceChoice
            width={width}
            picture={device.purposeImageUrl}
            name={device.nickName}
            room={device.roomName}
            isChosen={device.iotId === store.selectedDevice.iotId}
            onChoose={() => store.setSelectedDevice(device)}
            buttonText={texts.search}
            onButton={() => void store.sendSearch(device)}
          />
        )}
      />
    );
  }
}
