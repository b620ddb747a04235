import type * as React from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { PanelPage } from "../base/page/device/panelPages";
import { colors } from "../base/resource/colors";
import { dimens } from "../base/resource/dimens";
import { LoadView } from "../base/widget/state/LoadView";
import type { AirConditionUnit } from "../kit/aircon/units";
import { AirConditionItem } from "./AirConditionItem";
import type { GatewayStore } from "./DeviceDetailStore";

/** The gateway, with a tile for each of its indoor units. */
export class DeviceDetailPage extends PanelPage<GatewayStore> {
  private airConditionItemClick({ iotId, elementId: elementIdentifier }: AirConditionUnit): void {
    this.props.navigation.navigate("AirConditionDetailPage", { iotId, elementIdentifier, isFromDeviceEntity: true });
  }

  override renderMeshChildRenView(): React.ReactNode {
    const loading = <ActivityIndicator color={colors.colorTheme} style={styles.loading} />;
    return (
      <LoadView of={this.initData().airConditionList} compact loading={loading} empty={null}>
        {(units) => (
          <View style={styles.tiles}>
            {units.map((unit, position) => (
              <AirConditionItem
                key={position}
                title={unit.nickName}
                imageSrc={unit.listIcon}
                remark={unit.roomName}
                onPressEvent={() => this.airConditionItemClick(unit)}
              />
            ))}
          </View>
        )}
      </LoadView>
    );
  }
}

const { scale } = dimens;
const styles = StyleSheet.create({
  tiles: {
    width: scale(343),
    marginTop: dimens.upAndDownSpacing,
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "space-between",
    rowGap: dimens.upAndDownSpacing,
  },
  loading: { marginTop: scale(48) },
});
