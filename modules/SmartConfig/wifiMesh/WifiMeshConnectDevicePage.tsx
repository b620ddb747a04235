import * as React from "react";
import { StyleSheet, Text } from "react-native";
import { BINDING_STATUS } from "../constant";
import { colors, dimens, scale, strings } from "../resource";
import { BaseConnectDevicePage } from "../road/BaseConnectDevicePage";

/** A device that was added may still be without the Wi-Fi: then the user reads what helps. */
export class WifiMeshConnectDevicePage extends BaseConnectDevicePage {
  protected override renderBindSuccessContent(): React.ReactNode {
    if (this.store.bindingStatus !== BINDING_STATUS.deviceVerifyWifiPwdFailure) return null;
    return (
      <>
        <Text style={styles.lack}>{strings.connectDevicePage.notOnWifi}</Text>
        {this.renderBindFailTips()}
      </>
    );
  }
}

const styles = StyleSheet.create({
  lack: { marginTop: scale(12), fontSize: dimens.fontSize16, color: colors.colorFontSubMain },
});
