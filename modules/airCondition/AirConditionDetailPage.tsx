/*
 * Shows the controls of one air conditioning unit, with an antifreeze row for units that have the
 * property. State and commands go through the `unit` of the store, whose device is the gateway.
 * The page opens by itself or above the gateway's page, and `isFromDeviceEntity` decides which:
 * above the gateway it keeps the link, goes back one page and passes on changed names when it
 * loses the focus.
 */
import { pickBy } from "es-toolkit/object/pickBy";
import type * as React from "react";
import { StyleSheet } from "react-native";
import { BaseDeviceDetailPageConfig } from "../base/page/device/BaseDeviceDetail";
import { BaseMeshDeviceDetail } from "../base/page/device/BaseMeshDeviceDetail";
import { scale } from "../base/resource/dimens";
import { CardText } from "../base/widget/row/CardText";
import { ANTIFREEZESWITCH } from "../kit/aircon/constants";
import { images } from "../kit/aircon/resource/images";
import { dimmedWhileOff, UnitControls } from "../kit/aircon/UnitControls";
import type { UnitStore } from "./AirConditionDetailStore";
import type { Stores } from "./stores";
import { strings } from "./strings";

/** The panel of one indoor unit: the first page of its card, or above the page of its gateway. */
export class AirConditionDetailPage extends BaseMeshDeviceDetail<Stores, UnitStore> {
  /** Name and room as the gateway's page has last heard of them. */
  private told?: { nickName: string; roomName: string };

  override initData(): UnitStore {
    return this.props.bundleModal.AirConditionDetailStore;
  }

  private get isAboveGateway(): boolean {
    return this.props.route.params.isFromDeviceEntity === true;
  }

  /**
   * The spread comes first, so the two settings after it win over the defaults.
   */
  override getInitPageProps() {
    return { ...BaseDeviceDetailPageConfig, hideUseImage: true, scrollEnabled: this.initData().unit.scrollEnabled };
  }

  override keepsLink(): boolean {
    return this.isAboveGateway;
  }

  override onLeftPress(): void {
    if (this.isAboveGateway) this.goBackOnce();
    else super.onLeftPress();
  }

  /**
   * Tells the gateway's page only what is new. The first comparison is with the loaded record,
   * later ones with what was told last. A unit loaded as "A" in "Study" and renamed "B" gives `{
   * nickName: "B" }`; the next blur without a change gives `{}`. Without a record there is nothing
   * to compare with, so nothing is sent.
   */
  override onBlur(): void {
    const { iotId, elementId, deviceUseName, room, record } = this.initData();
    if (!this.isAboveGateway || !record.value) return;
    const { purposeName, roomName } = record.value;
    // Must be read before `told` is overwritten, or no difference would ever be found.
    const before = this.told ?? { nickName: purposeName ?? "", roomName: roomName ?? "" };
    this.told = { nickName: deviceUseName, roomName: room.roomName };
    const changed = pickBy(this.told, (text, field) => text !== before[field]);
    this.props.bundleModal.DeviceDetailStore.showUnit(iotId, elementId, changed);
  }

  override openMore(): void {
    this.props.navigation.navigate("AirConditionMoreSet");
  }

  /**
   * The antifreeze row stays visible but dimmed while the unit is off. A tap then does nothing,
   * because `switchAntifreeze` returns before it asks.
   */
  override renderMeshChildRenView(): React.ReactNode {
    const store = this.initData();
    const { unit } = store;
    return (
      <>
        <UnitControls unit={unit} />
        {unit.has(ANTIFREEZESWITCH) && (
          <CardText
            size="big"
            viewStyle={dimmedWhileOff(unit)}
            leftIcon={images.iconPrevent()}
            leftTitle={strings.antifreeze}
            leftRemarkText={strings.antifreezeRemark}
            title={strings.onOff(unit.isAntifreezeOn)}
            titleStyle={styles.value}
            leftIconStyle={styles.icon}
            onPressEvent={() => void store.switchAntifreeze()}
          />
        )}
      </>
    );
  }
}

// the remark needs the whole card
const styles = StyleSheet.create({
  icon: { width: scale(28), height: scale(28), marginRight: scale(10) },
  value: { minWidth: scale(30), marginLeft: scale(4) },
});
