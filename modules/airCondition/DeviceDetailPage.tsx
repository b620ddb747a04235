/*
 * Shows the gateway's page with a grid of its indoor units. The units come from `airConditionList`
 * of the store, which loads them; a press on a tile opens that unit's page in the same bundle.
 */
import type * as React from "react";
import { ActivityIndicator, StyleSheet } from "react-native";
import { PanelPage } from "../base/page/device/panelPages";
import { colors } from "../base/resource/colors";
import { scale } from "../base/resource/dimens";
import { TileGrid } from "../base/widget/layout/TileGrid";
import { LoadView } from "../base/widget/state/LoadView";
import type { AirConditionUnit } from "../kit/aircon/units";
import { AirConditionItem } from "./AirConditionItem";
import type { GatewayStore } from "./DeviceDetailStore";

/** The gateway, with a tile for each of its indoor units. */
export class DeviceDetailPage extends PanelPage<GatewayStore> {
  /**
   * The list says `elementId` where the route parameter is `elementIdentifier`, hence the
   * renaming. All units share the gateway's `iotId`, so the element is what tells them apart.
   */
  private airConditionItemClick({ iotId, elementId: elementIdentifier }: AirConditionUnit): void {
    this.props.navigation.navigate("AirConditionDetailPage", { iotId, elementIdentifier, isFromDeviceEntity: true });
  }

  override renderMeshChildRenView(): React.ReactNode {
    const loading = <ActivityIndicator color={colors.colorTheme} style={styles.loading} />;
    // A gateway without units shows nothing here. Tiles are keyed by position, which works as long
    // as a tile holds no state of its own.
    return (
      <LoadView of={this.initData().airConditionList} compact loading={loading} empty={null}>
        {(units) => (
          <TileGrid>
            {units.map((unit, position) => (
              <AirConditionItem
                key={position}
                title={unit.nickName}
                imageSrc={unit.listIcon}
                remark={unit.roomName}
                onPressEvent={() => this.airConditionItemClick(unit)}
              />
            ))}
          </TileGrid>
        )}
      </LoadView>
    );
  }
}

const styles = StyleSheet.create({ loading: { marginTop: scale(48) } });
