/*
 * Draws each key of the gateway twice from one loaded list: as a button on a plate, and as a card
 * under it. A press on the plate opens multi-control or lamp binding, whichever fits the key,
 * while a card opens the key's page and has a button that switches it. Each of these asks
 * checkOnline first and does nothing further when the gateway is offline.
 */
import type * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import { images as base } from "../../base/resource/images";
import { IconButton } from "../../base/widget/button/IconButton";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { CardBase, type CardBaseProps } from "../../base/widget/row/CardBase";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { LoadView } from "../../base/widget/state/LoadView";
import type { KeyElementInfo } from "../Api";
import { images } from "../resource/images";
import { strings } from "../resource/strings";
import { KeyButton } from "./KeyButton";
import { KeysPage } from "./KeysPage";

const texts = strings.keys;

/**
 * The lamp's name comes before the first partner's. `||` rather than `??` lets an empty name fall
 * through as well: a lamp name of "" and no partner give the text for an unbound key.
 */
const dutyOf = (key: KeyElementInfo) =>
  key.bindLightInfo?.bindLightName || key.multiControlFirstElementName || texts.unbound;

/** A key's card, with a button that switches it. */
class CardBtn extends CardBase<CardBaseProps & { onSwitch: () => void }> {
  /**
   * The label contains the key's name, so that the buttons of several cards can be told apart:
   * "开关沙发壁灯" for 沙发壁灯.
   */
  override customComponent(): React.ReactNode {
    const { leftTitle = "", onSwitch } = this.props;
    return <IconButton label={texts.switchOf(leftTitle)} icon={images.iconSwitch()} size={36} onPress={onSwitch} />;
  }
}

/** "按键配置": above, the keys lead to what they drive; below, to their settings. */
export class KeyConfigPage extends KeysPage {
  protected override readonly pageTitle = strings.switchSet;

  override onOpen(): void {
    this.loadKeys();
  }

  /**
   * A key with neither lamp nor partners goes to lamp binding; its partners are chosen from the
   * page of that key.
   */
  private openDuty({ element, existMultiControl }: KeyElementInfo): void {
    if (!this.gateway.checkOnline()) return;
    if (existMultiControl) this.openMultiControl(element);
    else this.openBinding(element);
  }

  private openKey({ element }: KeyElementInfo): void {
    if (this.gateway.checkOnline()) this.props.navigation.navigate("ElementInfoPage", { elementId: element });
  }

  /**
   * An arrow field, because LoadView gets the function itself as its child: `this` stays the page,
   * and the function is the same one at each render.
   */
  private readonly renderKeys = (keys: KeyElementInfo[]) => (
    <PageScroll>
      <Text style={styles.hint}>{texts.choose}</Text>
      <View style={styles.plate}>
        {keys.map((key) => (
          <KeyButton
            key={key.element}
            name={key.elementName ?? ""}
            duty={dutyOf(key)}
            onPress={() => this.openDuty(key)}
          />
        ))}
      </View>
      <CardGroup>
        {keys.map((key) => (
          <CardBtn
            key={key.element}
            size="big"
            leftIcon={key.elementIcon ? { uri: key.elementIcon } : base.default()}
            leftTitle={key.elementName ?? ""}
            leftRemarkText={dutyOf(key)}
            onPressEvent={() => this.openKey(key)}
            onSwitch={() => this.gateway.checkOnline() && void this.gateway.toggle(key.element)}
          />
        ))}
      </CardGroup>
    </PageScroll>
  );

  override renderContent(): React.ReactNode {
    return <LoadView of={this.keys.elementlist}>{this.renderKeys}</LoadView>;
  }
}

/**
 * The gap of 2 lets the plate's background through as a line between keys, and `overflow` cuts the
 * corners of the first and last key to the plate's radius.
 */
const styles = StyleSheet.create({
  hint: { marginTop: scale(32), textAlign: "center", fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
  plate: {
    alignSelf: "center",
    width: scale(240),
    marginVertical: scale(24),
    rowGap: scale(2),
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.colorFontMain,
    overflow: "hidden",
  },
});
