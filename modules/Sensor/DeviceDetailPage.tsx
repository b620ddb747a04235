import type * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { PICTURE } from "../base/page/device/BaseDeviceDetail";
import { BaseMeshDeviceDetail } from "../base/page/device/BaseMeshDeviceDetail";
import { CardText } from "../base/widget/CardText";
import { NORMAL } from "./kinds";
import { colors, dimens, images, strings } from "./resource";
import type { Stores } from "./stores";

export class DeviceDetailPage extends BaseMeshDeviceDetail<Stores, Stores["bundleModal"]["DeviceDetailStore"]> {
  override initData() {
    return this.props.bundleModal.DeviceDetailStore;
  }

  override childrenComponentDidMount(): void {
    super.childrenComponentDidMount();
    this.initData().setGlobalProductId(this.props.route.params.globalProductId ?? "");
  }

  override onMeshCustomizeView(): React.ReactNode {
    const { statusText, statusType } = this.initData();
    if (!statusText) return null;
    const color = statusType === NORMAL ? colors.colorFontSubMain : colors.red;
    return <Text style={[styles.status, { color }]}>{statusText}</Text>;
  }

  override renderMeshChildRenView(): React.ReactNode {
    const { isShowDairyLog, iotId } = this.initData();
    if (!isShowDairyLog) return null;
    return (
      <View style={styles.log}>
        <CardText
          leftIcon={images.iconJournal()}
          leftTitle={strings.daily_record}
          onPressEvent={() => this.props.navigation.navigate("DeviceDailyRecord", { iotId })}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  status: { position: "absolute", top: PICTURE.top + PICTURE.size + dimens.scale(8), fontSize: dimens.fontSize14 },
  log: { alignItems: "center", marginTop: dimens.scale(48) },
});
