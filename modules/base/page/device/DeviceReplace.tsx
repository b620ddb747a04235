import { escape } from "es-toolkit/string/escape";
import type * as React from "react";
import type { ReplaceConfigItem } from "../../cloud/api/replacement";
import { CommonModal } from "../../plugin/CommonModal";
import { colors } from "../../resource/colors";
import { strings } from "../../resource/strings";
import type { DeviceReplaceStore } from "../../store/DeviceReplaceStore";
import { once } from "../../util/once";
import { LoadFailed } from "../../widget/state/Blank";
import { DeviceChoice } from "../../widget/list/DeviceChoice";
import { GroupDeviceList } from "../../widget/list/GroupDeviceList";
import { LoadingView } from "../../widget/state/LoadingView";
import type { NavigationBarProps } from "../../widget/layout/NavigationBar";
import { BasePage, type InitProps } from "../BasePage";
import type { FromLaunch } from "../routes";

const { deviceReplace: texts } = strings;

interface Stores {
  common: { DeviceReplaceStore: typeof DeviceReplaceStore };
}

/** Chooses the device that takes the place of another one. */
export class DeviceReplace extends BasePage<Stores, FromLaunch<{ iotId: string; globalProductId: string | number }>> {
  private get store() {
    return this.props.common.DeviceReplaceStore;
  }

  override getInitProps(): InitProps {
    return { SafeAreaViewBackgroundColor: colors.white };
  }

  override navigationOptions(): NavigationBarProps {
    return { title: texts.title, rightText: texts.replace };
  }

  override onOpen(): void {
    this.store.clearData();
    this.store.initData(this.props.route.params);
    void this.store.getDeviceList();
  }

  override onRightPress(): void {
    const { iotId } = this.store.selectedDevice;
    if (!iotId) return CommonModal.showShort(texts.notSelectDevice);
    void once(`replace by ${iotId}`, async () => {
      const configs = await this.store.getConfigList();
      // the user may have gone, or chosen another one, for which the answer doesn't hold
      if (!this.props.navigation.isFocused() || this.store.selectedDevice.iotId !== iotId) return;
      if (configs.length === 0) CommonModal.showShort(texts.configListEmpty);
      else this.confirm(configs);
    });
  }

  private confirm(configs: readonly ReplaceConfigItem[]): void {
    const lines = configs.map(({ configName }, i) => `<div>${i + 1}.${escape(configName)};</div>`);
    CommonModal.showCustomDialog(texts.replaceConfirm, `${texts.replaceConfirmTip}:${lines.join("")}`, [
      { text: texts.cancel },
      { text: texts.sure, onPress: () => this.props.navigation.replace("DeviceReplaceResult") },
    ]);
  }

  override renderContent(): React.ReactNode {
    const { store } = this;
    if (store.isLoading) return <LoadingView />;
    if (store.hasFailed) return <LoadFailed onRetry={() => void store.getDeviceList()} />;
    return (
      <GroupDeviceList
        deviceList={store.deviceList}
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
