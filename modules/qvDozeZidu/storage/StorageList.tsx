/*
 * Lists the plans under two tabs, one for a month and one for a year, and lets the user choose
 * one. The tab and the choice both live in the store, so the buy button outside this list knows
 * the plan, and a change of tab leaves the choice alone.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { Image, ScrollView, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { Pager } from "../../base/widget/layout/Pager";
import { LoadView } from "../../base/widget/state/LoadView";
import type { StorageCombo } from "../cloud/records";
import { colors, dimens, scale, strings as common } from "../resource";
import { TextTabs } from "../widget/TextTabs";
import type { DozeZiduCloudStorageSource } from "./DozeZiduCloudStorageStore";
import { strings } from "./strings";

interface Props {
  store: DozeZiduCloudStorageSource;
}

/** The plans for a month and those for a year. */
export const StorageList = observer(({ store }: Props) => (
  <View style={styles.list}>
    <TextTabs
      isCentred
      titles={[strings.monthCard, strings.yearCard]}
      selected={store.selectedStorageTabIndex}
      onSelect={store.setSelectedStorageTabIndex}
    />
    <View style={styles.area}>
      <LoadView compact of={store.combos} isEmpty={() => false} loading={null}>
        {() => (
          <Pager width={dimens.screenWidth} page={store.selectedStorageTabIndex}>
            <Plans store={store} kind={strings.monthCard} combos={store.monthCombos} />
            <Plans store={store} kind={strings.yearCard} combos={store.yearCombos} />
          </Pager>
        )}
      </LoadView>
    </View>
  </View>
));

/**
 * An observer of its own: the choice is read here and not in StorageList, so choosing a plan
 * redraws the plans without the tabs.
 */
const Plans = observer(({ store, kind, combos }: Props & { kind: string; combos: StorageCombo[] }) => {
  // StorageList tells its LoadView that the list is never empty, so a tab without plans says so
  // here while the other may still have some.
  if (combos.length === 0) return <Text style={styles.none}>{common.no_data_str}</Text>;
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.plans}>
      {combos.map((combo, i) => {
        // Compared by id and not by object, so that the chosen plan is still recognised when the
        // list has been loaded anew.
        const isChosen = combo.id === store.selectedCombo?.id;
        const uri = isChosen ? combo.selectedPic : combo.unselectedPic;
        // The card shows nothing but a picture, so the label is what a screen reader has to go by.
        // It counts from one: index 1 of the yearly plans is read as number 2. Without a picture
        // the white card remains and can still be pressed.
        return (
          <TouchableOpacity
            key={combo.id ?? i}
            accessibilityRole="radio"
            accessibilityLabel={strings.plan(kind, i + 1)}
            aria-checked={isChosen}
            activeOpacity={0.8}
            onPress={() => store.setSelectedCombo(combo)}
            style={styles.plan}
          >
            {!!uri && <Image source={{ uri }} style={styles.picture} />}
          </TouchableOpacity>
        );
      })}
    </ScrollView>
  );
});

/**
 * Shared by the area and its cards, so that the page below doesn't jump while the plans load or
 * when a tab has none.
 */
const HEIGHT = scale(134);
const styles = StyleSheet.create({
  list: { marginTop: scale(8) },
  area: { height: HEIGHT, marginTop: scale(10), justifyContent: "center" },
  plans: { paddingHorizontal: scale(20), gap: scale(15) },
  plan: { width: scale(160), height: HEIGHT, borderRadius: scale(15), backgroundColor: colors.white },
  picture: { width: "100%", height: "100%" },
  none: {
    lineHeight: dimens.setSpText(134),
    textAlign: "center",
    fontSize: dimens.fontSize14,
    color: colors.colorFontRemark,
  },
});
