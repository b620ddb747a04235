/*
 * Shows a notice and a button that deletes the account. The page only asks the question; the
 * request, its failure message, the clearing of the login cache and the notice of the logout are
 * the work of unRegister in the profile store.
 */
import type * as React from "react";
import { Image, StyleSheet, Text, View } from "react-native";
import { confirm } from "../../base/dialog/confirm";
import { BasePage } from "../../base/page/BasePage";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { colors, dimens, images, scale } from "../resource";
import { ExitButton } from "./ExitButton";
import type { ProfileStores } from "./MineMainStore";
import { strings } from "./strings";

const { ExitAccount: texts } = strings;

/** Deletes the account, after one question. */
export class MineExitAccountPage extends BasePage<ProfileStores> {
  protected override readonly pageTitle = strings.UserInfo.title;

  /**
   * An arrow function keeps hold of the page when ExitButton calls it as a bare callback. The
   * button ignores the returned promise, so failures have to be reported further down.
   */
  private readonly deleteAccount = async () => {
    // Nothing is sent before the user agrees; any other answer ends here without a change.
    if (await confirm({ title: texts.exit, message: texts.warning, sure: texts.sure }))
      await this.props.MineMainStore.unRegister();
  };

  override renderContent(): React.ReactNode {
    return (
      <PageScroll>
        <View style={styles.card}>
          <Image source={images.iconMineExit()} style={styles.icon} />
          <Text style={styles.greeting}>{texts.greeting}</Text>
          <Text style={styles.notice}>{texts.notice}</Text>
        </View>
        <ExitButton title={texts.exit} onPress={this.deleteAccount} />
      </PageScroll>
    );
  }
}

const styles = StyleSheet.create({
  card: {
    marginTop: dimens.upAndDownSpacing,
    marginHorizontal: dimens.outEdgeDistance,
    padding: scale(24),
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
  },
  icon: { width: scale(80), height: scale(80), alignSelf: "center", marginTop: scale(8), marginBottom: scale(28) },
  greeting: { fontSize: dimens.fontSize16, color: colors.colorFontMain },
  notice: {
    marginTop: scale(12),
    fontSize: dimens.fontSize14,
    lineHeight: dimens.setSpText(24),
    color: colors.colorFontRemark,
  },
});
