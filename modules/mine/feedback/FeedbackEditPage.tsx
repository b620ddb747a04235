/*
 * Shows the form for one piece of feedback and sends it. Typing, pictures and kinds of problem all
 * change the store's form object, from which the page renders, while the route's params name the
 * product or, for the app, nothing. The submit button hands those params to the form, and the page
 * goes back once the form reports success.
 */
import type * as React from "react";
import { StyleSheet, TextInput, View } from "react-native";
import { BasePage } from "../../base/page/BasePage";
import { BigCardButton } from "../../base/widget/button/BigCardButton";
import { AboveKeyboard } from "../../base/widget/layout/AboveKeyboard";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { colors, dimens, scale } from "../resource";
import type { FeedbackProduct } from "./cloud";
import { Pictures, Types } from "./FormParts";
import { strings } from "./strings";
import type { FeedbackStores } from "./UserFeedBackStore";

const texts = strings.form;

/** Writes a feedback about a product, or without one about the app. */
export class FeedbackEditPage extends BasePage<FeedbackStores, FeedbackProduct> {
  private readonly form = this.props.UserFeedBackStore.form;

  override navigationOptions(): NavigationBarProps {
    // Without a product name only the suffix is left: "智能门锁" gives "智能门锁反馈", a missing name gives
    // "反馈".
    return { title: texts.title(this.props.route.params.productName ?? "") };
  }

  override onOpen(): void {
    // The form is one object of the store, yet the tests expect a reopened page to start blank.
    // Nothing has to be loaded for it, hence the empty callback.
    this.holdStore(this.form, () => {});
  }

  private async submit(): Promise<void> {
    // After a refusal the page stays open with the draft untouched, so that it can be sent again.
    if (await this.form.submitContent(this.props.route.params)) this.goBackOnce();
  }

  override renderContent(): React.ReactNode {
    const { form } = this;
    // The button depends on the text alone: pictures don't enable it, while a single space does,
    // since nothing is trimmed.
    return (
      <AboveKeyboard>
        <PageScroll>
          <View style={styles.card}>
            <TextInput
              multiline
              accessibilityLabel={texts.placeholder}
              placeholder={texts.placeholder}
              placeholderTextColor={colors.colorFontRemark}
              value={form.editFeedbackText}
              onChangeText={form.setEditFeedbackText}
              style={styles.text}
            />
            <Pictures form={form} />
            <Types form={form} />
          </View>
          <BigCardButton
            title={texts.submit}
            isCanClick={form.editFeedbackText !== ""}
            onPressEvent={() => void this.submit()}
            titleStyle={styles.buttonTitle}
          />
        </PageScroll>
      </AboveKeyboard>
    );
  }
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: dimens.outEdgeDistance,
    marginVertical: dimens.upAndDownSpacing,
    paddingHorizontal: dimens.innerEdgeDistance,
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
  },
  text: {
    height: scale(140),
    marginTop: scale(16),
    padding: 0,
    textAlignVertical: "top",
    fontSize: dimens.fontSize16,
    color: colors.colorFontMain,
  },
  buttonTitle: { color: colors.colorFontMain },
});
