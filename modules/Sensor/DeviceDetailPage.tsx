/*
 * Shows a sensor's status line and a row that leads to its daily record, both drawn from the
 * store's state. On mounting, the page passes the route's kind of sensor to the store, which
 * chooses its rules by it.
 */
import type * as React from "react";
import { StyleSheet, Text } from "react-native";
import { PICTURE } from "../base/page/device/BaseDeviceDetail";
import { PanelPage } from "../base/page/device/panelPages";
import { CardText } from "../base/widget/row/CardText";
import type { SensorStore } from "./DeviceDetailStore";
import { NORMAL } from "./kinds";
import { colors, dimens, images, scale, strings } from "./resource";

export class DeviceDetailPage extends PanelPage<SensorStore> {
  override childrenComponentDidMount(): void {
    super.childrenComponentDidMount();
    this.initData().setGlobalProductId(this.props.route.params.globalProductId ?? "");
  }

  override onMeshCustomizeView(): React.ReactNode {
    const { statusText, statusType } = this.initData();
    if (!statusText) return null;
    // Any type but NORMAL is shown in red.
    const color = statusType === NORMAL ? colors.colorFontSubMain : colors.red;
    return <Text style={[styles.status, { color }]}>{statusText}</Text>;
  }

  override renderMeshChildRenView(): React.ReactNode {
    const { isShowDairyLog, iotId } = this.initData();
    // The store turns this off for the kind that shows climate readings.
    if (!isShowDairyLog) return null;
    return (
      <CardText
        viewStyle={styles.log}
        leftIcon={images.iconJournal()}
        leftTitle={strings.daily_record}
        onPressEvent={() => this.props.navigation.navigate("DeviceDailyRecord", { iotId })}
      />
    );
  }
}

/**
 * The status is positioned absolutely, so its top is reckoned from the picture: its top, its size
 * and a gap. Other picture numbers move the line along.
 */
const styles = StyleSheet.create({
  status: { position: "absolute", top: PICTURE.top + PICTURE.size + scale(8), fontSize: dimens.fontSize14 },
  log: { marginTop: scale(48) },
});
