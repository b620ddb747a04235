/*
 * Draws the controller's main page on top of the shared device page. The store from `initData`
 * feeds both the content and the overlays, which the base class asks for through separate methods.
 * The content shows the connection hint, a summary and the loop cards; the overlays open and close
 * by the store's state alone, so a card needs no reference to them.
 */
import type * as React from "react";
import { StyleSheet, Text } from "react-native";
import { BaseMeshDeviceDetail } from "../base/page/device/BaseMeshDeviceDetail";
import { colors } from "../base/resource/colors";
import { dimens, scale } from "../base/resource/dimens";
import { BlutoothLink } from "../base/widget/state/BlutoothLink";
import { LoadView } from "../base/widget/state/LoadView";
import { TextDialog } from "../base/widget/sheet/TextDialog";
import { LoopLightModal } from "./light/LoopLightModal";
import { SortTableList } from "./loops/SortTableList";
import type { QvKelvoDetailSource } from "./QvKelvoDetailStore";
import type { QvKelvoStores } from "./stores";
import { strings } from "./strings";

/** The loops of a track-light controller. */
export class QvKelvoDetailPage extends BaseMeshDeviceDetail<QvKelvoStores, QvKelvoDetailSource> {
  override initData(): QvKelvoDetailSource {
    return this.props.QvKelvoStore.QvKelvoDetailStore;
  }

  /**
   * The name has to be a key of `pages` in index.ts.
   */
  override openMore(): void {
    this.props.navigation.navigate("QvKelvoMorePage");
  }

  /** The base draws loading and failure. The cards scroll by themselves, and have no picture above them. */
  override renderContent(): React.ReactNode {
    const store = this.initData();
    // Until the record has loaded, nothing of this page's own content appears, the Bluetooth hint
    // included.
    if (store.isLoading || store.record.hasFailed) return super.renderContent();
    const { loops, isReached, meshBlutoothLink, room } = store;
    const list = loops.shown;
    // The summary waits for the list, so that no count is shown while the number of devices is
    // still unknown or couldn't be read.
    return (
      <>
        {!isReached && <BlutoothLink linkNormal={meshBlutoothLink} onPressEvent={this.linkBlutoothEvent} />}
        {!list.isLoading && !list.hasFailed && (
          <Text numberOfLines={1} style={styles.summary}>
            {strings.summary(loops.TotalDevice, room.roomName)}
          </Text>
        )}
        <LoadView of={list} isEmpty={() => loops.TotalDevice === 0}>
          {() => <SortTableList store={store} />}
        </LoadView>
      </>
    );
  }

  /**
   * Kept out of `renderContent`, whose early return would drop an open sheet. `loops.renaming`
   * both opens the name dialog and fills in the present name.
   */
  override onCustomizeView(): React.ReactNode {
    const store = this.initData();
    const { loops } = store;
    return (
      <>
        <LoopLightModal light={store.light} showSave={!store.isVisitor()} />
        <TextDialog
          visible={loops.renaming !== undefined}
          title={strings.rename}
          placeholder={strings.askName}
          value={loops.renaming?.name ?? ""}
          onCancel={() => loops.setRenaming()}
          onSure={(name) => void loops.updateLoopName(name)}
        />
      </>
    );
  }
}

const styles = StyleSheet.create({
  summary: {
    marginHorizontal: dimens.outEdgeDistance + dimens.innerEdgeDistance,
    marginVertical: scale(12),
    fontSize: dimens.fontSize14,
    color: colors.colorFontSubMain,
  },
});
