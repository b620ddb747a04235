/*
 * Shows the keys already linked with the edited one and those that aren't, and collects ticks in
 * both lists. The store owns the lists and the ticks; the page draws them and passes gestures on.
 * A tick sends nothing: the changes go out together when the right button of the bar calls the
 * store's save. The key to edit arrives as the parameters of the route.
 */
import { Observer } from "mobx-react";
import type * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { BasePage } from "../../base/page/BasePage";
import { colors } from "../../base/resource/colors";
import { dimens, scale, scaleHeight } from "../../base/resource/dimens";
import { images } from "../../base/resource/images";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { Caption } from "../../base/widget/row/Caption";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardTick } from "../../base/widget/row/CardTick";
import { LoadView } from "../../base/widget/state/LoadView";
import { elementKey } from "../../base/store/Selection";
import type { Key } from "./Key";
import type { MultiControlStore, MultiControlSwitchEntry } from "./MultiControlStore";
import { strings } from "./strings";

const texts = strings.multiControl;

/** Links a key with keys of other switches, and takes them out again. */
export class MultiControlPage extends BasePage<{ common: { MultiControlStore: typeof MultiControlStore } }, Key> {
  private readonly store = this.props.common.MultiControlStore;

  override navigationOptions(): NavigationBarProps {
    return { title: texts.title, rightText: strings.sure };
  }

  override onOpen(): void {
    this.holdStore(this.store, () => this.store.initData(this.props.route.params));
  }

  /**
   * Nothing waits here and the page stays open: after a successful save the store moves the
   * changed keys to the other list and clears the ticks.
   */
  override onRightPress(): void {
    void this.store.save();
  }

  /**
   * The tick shows the user's mark and not the link itself, so a linked key starts without one.
   * The search button has a text only if the entry names a property to write, since the store
   * sends nothing without it.
   */
  private drawKey(entry: MultiControlSwitchEntry): React.ReactElement {
    const { store } = this;
    return (
      <CardTick
        size="big"
        leftIcon={entry.image ? { uri: entry.image } : images.default()}
        leftTitle={entry.nickName}
        leftTitleLines={2}
        leftRemarkText={entry.roomName}
        isTick={store.marks.isChosen(entry)}
        onPressEvent={() => store.marks.toggle(entry)}
        buttonText={entry.lookingDeviceThingProperty ? texts.search : undefined}
        buttonOnPressEvent={() => store.sendTest(entry)}
      />
    );
  }

  /**
   * Each card has an Observer of its own, so that a toggled mark redraws that card. With one entry
   * or none the frame may not shrink; from two on it may, and its cards scroll.
   */
  private drawList(caption: string, entries: MultiControlSwitchEntry[]): React.ReactNode {
    return (
      <>
        <Caption text={caption} />
        <CardGroup scrolls viewStyle={[styles.list, entries.length <= 1 && styles.whole]}>
          {entries.map((entry) => (
            <Observer key={elementKey(entry)}>{() => this.drawKey(entry)}</Observer>
          ))}
          {entries.length === 0 && <Text style={styles.none}>{texts.none}</Text>}
        </CardGroup>
      </>
    );
  }

  override renderContent(): React.ReactNode {
    const { store } = this;
    return (
      <LoadView of={store.list}>
        {() => (
          <View style={styles.page}>
            {this.drawList(texts.alreadyControl, store.associatedDevice)}
            {this.drawList(texts.notControl, store.notAssociatedDevice)}
            <Text style={styles.tip}>{texts.controlTip}</Text>
          </View>
        )}
      </LoadView>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // ends within its fourth card, which shows that it scrolls
  list: { width: scale(343), maxHeight: Math.min(dimens.screenHeight / 2 - scale(100), scaleHeight(266)) },
  whole: { flexShrink: 0 },
  none: { padding: scale(16), fontSize: dimens.fontSize14, color: colors.colorFontRemark },
  tip: {
    marginHorizontal: dimens.outEdgeDistance + dimens.innerEdgeDistance,
    marginVertical: dimens.upAndDownSpacing,
    fontSize: dimens.fontSize12,
    lineHeight: dimens.setSpText(18),
    color: colors.colorFontSubMain,
  },
});
