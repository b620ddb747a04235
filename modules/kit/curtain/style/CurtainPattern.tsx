/*
 * Shows the styles that the cloud offers for a curtain and saves the ticked one. Opening the page
 * makes the store load the list, and a press on a row changes only the store's `currentUseId`,
 * from which the tick is derived. The foot button sends that id, and the page is left only after a
 * save that succeeded.
 */
import * as React from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { BasePage } from "../../../base/page/BasePage";
import type { Navigation } from "../../../base/page/Navigation";
import { scale } from "../../../base/resource/dimens";
import { CardGroup } from "../../../base/widget/row/CardGroup";
import { LoadView } from "../../../base/widget/state/LoadView";
import { FootButton } from "../../../base/widget/button/FootButton";
import { OptionRow } from "../../../base/widget/row/OptionRow";
import { strings } from "../resource/strings";
import type { CurtainStores } from "../stores";

interface Params {
  /** After the save the page doesn't go back: `navigationCallback` leads on from it. */
  hasNext?: boolean;
  /**
   * Counts only together with `hasNext`: without that flag the page goes back even if a callback
   * is given.
   */
  navigationCallback?: (from: Navigation) => void;
}

/** "窗帘样式" */
export class CurtainPattern extends BasePage<CurtainStores, Params> {
  protected override readonly pageTitle = strings.curtainPattern;

  private readonly store = this.props.bundleModal.CurtainPatternStore;

  override onOpen(): void {
    this.holdStore(this.store, () => this.store.initData());
  }

  private async save(): Promise<void> {
    const { navigation, route } = this.props;
    const { hasNext, navigationCallback } = route.params;
    // A failed save keeps the page and its choice for another try. The focus is asked after the
    // wait, because the user may have gone elsewhere meanwhile, and then this page must no longer
    // steer the navigation.
    if (!(await this.store.saveDataToApi()) || !navigation.isFocused()) return;
    // `hasNext` without a callback falls through to going back, so a successful save doesn't leave
    // the user stuck here.
    if (hasNext && navigationCallback) navigationCallback(navigation);
    else navigation.goBack();
  }

  /**
   * An id that the list lacks, or none, leaves the rows unticked. The button stands outside
   * `LoadView`, so it doesn't depend on the list.
   */
  override renderContent() {
    const { store } = this;
    return (
      <>
        <View style={styles.list}>
          <LoadView of={store.useList}>
            {(purposes) => (
              <ScrollView showsVerticalScrollIndicator={false}>
                <CardGroup>
                  {purposes.map(({ purposeId, purposeName = "", closeIconUrl }) => (
                    <OptionRow
                      key={purposeId}
                      name={purposeName}
                      isTicked={purposeId === store.currentUseId}
                      onPress={() => store.setCurrentUseId(purposeId)}
                      size="big"
                      leftIcon={closeIconUrl ? { uri: closeIconUrl } : undefined}
                      leftIconStyle={styles.picture}
                    />
                  ))}
                </CardGroup>
              </ScrollView>
            )}
          </LoadView>
        </View>
        <FootButton title={strings.save} onPress={() => void this.save()} />
      </>
    );
  }
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  picture: { width: scale(48), height: scale(48) },
});
