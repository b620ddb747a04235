import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { BasePage } from "../../base/page/BasePage";
import { CommonModal } from "../../base/plugin/CommonModal";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import { PillButton } from "../../base/widget/button/PillButton";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { Caption } from "../../base/widget/row/Caption";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { PROPERTY_NAME } from "../../kit/curtain/properties";
import type { CurtainStores } from "../../kit/curtain/stores";
import { strings } from "../strings";

const texts = strings.remoteControl;

/** Lets the motor take a remote control, or forget all of them. Every press is sent. */
export class CurtainRemoteControl extends BasePage<CurtainStores> {
  protected override readonly pageTitle = texts.title;

  private async send(value: 0 | 1, done: string): Promise<void> {
    const store = this.props.bundleModal.DeviceDetailStore;
    const { ok } = await store.sendDeviceProperties(
      { [PROPERTY_NAME.REMOTE_ALIGNMENT]: value },
      { refused: texts.fail },
    );
    if (ok) CommonModal.showShort(done);
  }

  override renderContent() {
    return (
      <PageScroll>
        <CardGroup>
          <View style={styles.row}>
            <Text style={styles.name}>{texts.curtain}</Text>
            <PillButton isFilled title={texts.match} onPress={() => void this.send(1, texts.match_success)} />
            <PillButton
              style={styles.grey}
              title={texts.clear}
              onPress={() => void this.send(0, texts.clear_success)}
            />
          </View>
        </CardGroup>
        <Caption text={texts.tip1} />
        <Text style={styles.tip}>{texts.tip2}</Text>
        <Text style={styles.tip}>{texts.tip3}</Text>
        <Text style={[styles.tip, styles.apart]}>{texts.tip4}</Text>
      </PageScroll>
    );
  }
}

const styles = StyleSheet.create({
  row: {
    width: scale(343),
    flexDirection: "row",
    alignItems: "center",
    gap: scale(12),
    padding: dimens.innerEdgeDistance,
  },
  name: { flex: 1, fontSize: dimens.fontSize16, color: colors.colorFontMain },
  grey: { backgroundColor: colors.colorBackground },
  tip: {
    marginTop: scale(8),
    marginHorizontal: scale(32),
    fontSize: dimens.fontSize14,
    lineHeight: dimens.setSpText(22),
    color: colors.colorFontSubMain,
  },
  apart: { marginTop: scale(24) },
});
