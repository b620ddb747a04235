/*
 * Shows the state of the search until a device is found, and then the found devices as tiles, one
 * for a product. The store does the scanning and holds the results; the page passes on its
 * opening, focus and closing, and chooses what to draw from the store's list. From here the user
 * goes on to add a single device, several mesh devices at once, or a product picked by hand from
 * the catalogue.
 */
import * as React from "react";
import { ScrollView, StyleSheet, Text, View } from "react-native";
import { BasePage } from "../../base/page/BasePage";
import { DebounceTouchableOpacity } from "../../base/widget/button/DebounceTouchableOpacity";
import { LoadFailed } from "../../base/widget/state/Blank";
import type { ScannedDevice } from "../product";
import { colors, dimens, scale, strings } from "../resource";
import { BottomButtons } from "../road/BottomButtons";
import { Scanning } from "../road/Scanning";
import type { Stores } from "../stores";
import { isMeshDevice } from "./findings";
import { ProductTile, Tiles } from "./ProductTile";
import { startRoad } from "./startRoad";

const texts = strings.searchAndCategoryPage;

/** The bundle's first page: devices near the phone that wait to be added. */
export class SearchAndCategoryPage extends BasePage<Stores> {
  protected override readonly pageTitle = strings.addDevice;
  protected override readonly pageColor = colors.white;

  private readonly store = this.props.bundleModal.SearchAndCategoryStore;

  /**
   * Not awaited: the store asks for permissions on the way and may close the bundle itself when
   * one is refused.
   */
  override onOpen(): void {
    void this.store.open(this.props.navigation);
  }

  /**
   * Undoes what opening set up: the store takes back its notices, ends the scan and clears its
   * data.
   */
  override onClose(): void {
    this.store.leave();
  }

  /**
   * Does nothing until the store has checked the permissions, so a focus that comes during the
   * opening doesn't start a second scan beside it.
   */
  override onFocus(): void {
    this.store.focus();
  }

  override onLeftPress(): void {
    this.props.navigation.closeBundle();
  }

  /** Several devices of one product are added together, where their road allows it. */
  private clickDevice(group: ScannedDevice[]): void {
    // One device that isn't mesh sends the whole group down the road for a single device, which
    // then takes the first of them. The store creates a group together with its first device, so
    // there is one to take.
    if (group.length > 1 && group.every(isMeshDevice)) this.multiBindDevices(group);
    else startRoad(this.props.navigation, group[0]!);
  }

  private multiBindDevices(devices: ScannedDevice[]): void {
    const { bundleModal, navigation } = this.props;
    // Stopping sets the scan state to idle. While it is idle, a return of the app doesn't start a
    // scan in the midst of the binding, and the next focus of this page does start one.
    this.store.stopScan();
    bundleModal.MultiBindDeviceStore.startBindDevice(navigation, devices, bundleModal);
  }

  /**
   * An arrow function, since it is passed on as a bare handler and still needs the page as its
   * `this`.
   */
  private readonly clickProduct = () => {
    this.store.stopScan();
    this.props.navigation.navigate("CategoryPage");
  };

  /**
   * The store empties the list on a new focus, so the page falls back to the search view until a
   * device is heard again.
   */
  override renderContent(): React.ReactNode {
    return this.store.deviceList.length === 0 ? this.renderSearch() : this.renderFound();
  }

  /**
   * A tap on the search area asks again for what the phone lacks, even if that question was left
   * unanswered before. A failed catalogue is reported here too, because the store drops
   * advertisements of products it can't look up.
   */
  private renderSearch() {
    const { categoryList } = this.store;
    return (
      <>
        <DebounceTouchableOpacity activeOpacity={1} onPress={() => this.store.startScan()} style={styles.search}>
          <Scanning isStill={this.store.scanState !== "scanning"} />
          <Text style={styles.headline}>{texts.searchTipMain}</Text>
          <Text accessibilityLiveRegion="polite" style={styles.tip}>
            {this.store.searchTip}
          </Text>
        </DebounceTouchableOpacity>
        {categoryList.hasFailed && <LoadFailed compact onRetry={() => void categoryList.reload()} />}
        <BottomButtons buttons={[{ text: texts.addDevice, onPress: this.clickProduct, look: "filled" }]} />
      </>
    );
  }

  private renderFound() {
    const { deviceList, foundDevices } = this.store;
    // Mesh devices of different products are joined here, while a tile stands for one product.
    // With two mesh lamps and one lock the summary counts 3, and the button adds the two lamps.
    const together = foundDevices.filter(isMeshDevice);
    return (
      <>
        <ScrollView contentContainerStyle={styles.found}>
          <Text accessibilityRole="header" accessibilityLiveRegion="polite" style={styles.summary}>
            {texts.deviceSummary1}
            <Text style={styles.count}>{foundDevices.length}</Text>
            {texts.deviceSummary2}
          </Text>
          <Tiles>
            {deviceList.map((group) => (
              <ProductTile
                key={group[0]!.pid}
                picture={group[0]!.image}
                name={group[0]!.name}
                remark={group.length > 1 ? `（${group.length}个）` : undefined}
                onPress={() => this.clickDevice(group)}
              />
            ))}
          </Tiles>
        </ScrollView>
        {together.length > 0 && (
          <BottomButtons
            buttons={[{ text: texts.multiAdd, onPress: () => this.multiBindDevices(together), look: "filled" }]}
          />
        )}
        <View style={styles.bottom}>
          <DebounceTouchableOpacity onPress={this.clickProduct} style={styles.link}>
            <Text style={styles.linkText}>{`${texts.manualAddDevice} >`}</Text>
          </DebounceTouchableOpacity>
        </View>
      </>
    );
  }
}

const styles = StyleSheet.create({
  search: { flex: 1, alignItems: "center", paddingTop: scale(72) },
  headline: {
    marginTop: scale(28),
    fontSize: dimens.fontSize20,
    fontWeight: "bold",
    color: colors.colorFontMain,
  },
  tip: { marginTop: scale(12), fontSize: dimens.fontSize16, color: colors.colorFontSubMain },
  found: { paddingBottom: scale(24) },
  summary: {
    margin: dimens.outEdgeDistance,
    fontSize: dimens.fontSize20,
    fontWeight: "bold",
    color: colors.colorFontMain,
  },
  count: { color: colors.colorTheme },
  bottom: {
    alignItems: "flex-end",
    marginBottom: scale(16),
    borderTopWidth: dimens.hairlineWidth,
    borderColor: colors.colorBorder,
  },
  link: { height: scale(48), justifyContent: "center", paddingHorizontal: dimens.outEdgeDistance },
  linkText: { fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
});
