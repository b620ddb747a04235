/*
 * Draws the waiting stage of adding by QR code. The base page picks this view while the store's
 * `view` is neither success nor failure, and brings the other two itself. The words come from the
 * catalogue through `linesOf`; the code and the seconds left come from the store, where the same
 * report of the platform sets off both.
 */
import * as React from "react";
import { ActivityIndicator, StyleSheet, Text, View } from "react-native";
import { linesOf } from "../product";
import { colors, dimens, scale, strings } from "../resource";
import { BaseConnectDevicePage } from "../road/BaseConnectDevicePage";
import type { FyQrcodeConnectDeviceStore } from "./FyQrcodeConnectDeviceStore";
import { QrCode } from "./QrCode";

const texts = strings.connectDevicePage;

/** Shows the QR code until the device has read it. */
export class FyQrcodeConnectDevicePage extends BaseConnectDevicePage<FyQrcodeConnectDeviceStore> {
  protected override renderBindingView(): React.ReactNode {
    const { qrCode, countDownLeftTime } = this.store;
    // With the tip `["Scan","Hold still"]` the headline is "Scan" and one line follows. A missing
    // or unreadable tip gives an empty list: `headline` is then undefined, and the code still
    // shows.
    const [headline, ...lines] = linesOf(this.road.categoryInfo.tips?.scanQRCodeTips);
    return (
      <View style={styles.middle}>
        <Text accessibilityRole="header" style={styles.headline}>
          {headline}
        </Text>
        {lines.map((line, i) => (
          <Text key={i} style={styles.line}>
            {line}
          </Text>
        ))}
        <View style={styles.code}>
          {qrCode ? (
            <QrCode label={texts.qrCode} text={qrCode} size={SIZE} />
          ) : (
            <ActivityIndicator color={colors.colorTheme} />
          )}
        </View>
        {countDownLeftTime > 0 && <Text style={styles.line}>{`${texts.addingDeviceLong}${countDownLeftTime}s`}</Text>}
      </View>
    );
  }
}

/**
 * Box and code share this size, so the spinner takes the same room and nothing moves when the code
 * arrives.
 */
const SIZE = scale(189);
const styles = StyleSheet.create({
  middle: { alignItems: "center", paddingTop: scale(24), paddingHorizontal: scale(32) },
  headline: { fontSize: dimens.fontSize20, fontWeight: "bold", textAlign: "center", color: colors.colorFontMain },
  line: {
    marginTop: scale(12),
    fontSize: dimens.fontSize14,
    lineHeight: dimens.setSpText(20),
    textAlign: "center",
    color: colors.colorFontSubMain,
  },
  code: { width: SIZE, height: SIZE, marginVertical: scale(40), alignItems: "center", justifyContent: "center" },
});
