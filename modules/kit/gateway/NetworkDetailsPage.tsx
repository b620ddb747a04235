/*
 * Shows the Wi-Fi that a gateway reports about itself: a picture and a grade for the signal, rows
 * with the single values, and a button towards another network. The page keeps no copy of the
 * readings; each render takes them from the `DeviceDetailStore` of its bundle. A subclass can put
 * one more row between the others through `renderCheckRow`. The button goes through
 * `openWifiPage`, which turns a visitor away and checks permissions before it navigates.
 */
import type * as React from "react";
import { Image, StyleSheet, Text } from "react-native";
import type { ThingValue } from "../../base/host/types";
import { BasePage } from "../../base/page/BasePage";
import { colors } from "../../base/resource/colors";
import { scale } from "../../base/resource/dimens";
import { BigButton } from "../../base/widget/button/BigButton";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import { strings } from "./resource/strings";
import { getWIFIQuality, getWIFIQualityImage } from "./signal";
import { type GatewayStores, openWifiPage } from "./stores";

const texts = strings.network;

/** The gateway's own Wi-Fi, as it has last reported it. */
export class NetworkDetailsPage extends BasePage<GatewayStores> {
  protected override readonly pageTitle = texts.title;

  /** The third row, for a gateway that can test its network. */
  protected renderCheckRow(): React.ReactNode {
    // Null draws nothing, so by default the group holds just the five rows built in
    // `renderContent`.
    return null;
  }

  override renderContent(): React.ReactNode {
    const { isOnline, rssi, signalText, properties } = this.props.bundleModal.DeviceDetailStore;
    // Every row built here goes blank while the gateway is offline, so that no old reading passes
    // for a current one. The names on the left stay.
    const row = (name: string, value?: ThingValue) => (
      <CardText hiddenRightRowIcon leftTitle={name} title={isOnline ? textOf(value) : ""} />
    );
    return (
      <PageScroll>
        <Image source={getWIFIQualityImage(rssi)} style={styles.picture} />
        <Text accessibilityLiveRegion="polite" style={styles.grade}>
          {signalText}
        </Text>
        <CardGroup>
          {row(texts.WiFiName, properties.SSID)}
          {row(texts.strength, getWIFIQuality(rssi))}
          {this.renderCheckRow()}
          {row(texts.rssi, rssi)}
          {row(texts.currentMode, texts.currentModeValue)}
          {row(texts.ipAddress, properties.WifiIpAddress)}
        </CardGroup>
        <BigButton title={texts.change} viewStyle={styles.change} onPressEvent={() => void openWifiPage(this.props)} />
      </PageScroll>
    );
  }
}

/**
 * A row takes text only: the number -65 becomes "-65" and 0 becomes "0", while undefined or a
 * value of another type gives an empty title.
 */
const textOf = (value?: ThingValue) => (typeof value === "string" || typeof value === "number" ? String(value) : "");

const styles = StyleSheet.create({
  picture: { alignSelf: "center", width: scale(140), height: scale(140), marginTop: scale(24) },
  grade: {
    minHeight: scale(28),
    marginVertical: scale(12),
    textAlign: "center",
    fontSize: scale(18),
    fontWeight: "bold",
    color: colors.colorFontMain,
  },
  change: { flexGrow: 1, justifyContent: "flex-end", paddingTop: scale(24) },
});
