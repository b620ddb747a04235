/*
 * Shows the outcome of the form that was selected when the page was constructed. `CreateInvoice`
 * therefore selects the submitted form again just before it navigates here, and the outcome must
 * be in the store by then. The one button goes back in both cases; where that leads depends on
 * whether this page replaced the form or was pushed on top of it.
 */
import type * as React from "react";
import { Image, type ImageSourcePropType, StyleSheet, Text, View } from "react-native";
import { BasePage } from "../../base/page/BasePage";
import { colors } from "../../base/resource/colors";
import { dimens, scale, scaleHeight } from "../../base/resource/dimens";
import { images } from "../../base/resource/images";
import { strings } from "../../base/resource/strings";
import type { BaseCreateInvoiceStore } from "./InvoiceForm";
import { OrderButton } from "./OrderButton";
import type { OrderStores } from "./OrderStore";

const { order: texts } = strings;

/**
 * Copies the two values out of the store, so that clearing or refilling the form later doesn't
 * change a page that is already open.
 */
const resultOf = ({ isAccepted, email }: BaseCreateInvoiceStore) => ({ isAccepted, email });

/** Whether the request for an invoice was accepted. Below a success lies the list, below a failure the filled form. */
export class CreateInvoiceResult extends BasePage<OrderStores> {
  protected override readonly pageColor = colors.white;

  /** Taken once: a form in a bundle above uses the same store. */
  private readonly result = resultOf(this.props.OrderStore.CreateInvoiceStore.selectedStore);

  override renderContent(): React.ReactNode {
    // The address is used after a success only. It is appended to the tip as it is, so the tip's
    // text has to end with whatever should stand before it.
    const { isAccepted, email } = this.result;
    return (
      <>
        <View style={styles.content}>
          <Image source={isAccepted ? images.bigCheck() : images.bigUncheck()} style={styles.picture} />
          <Text accessibilityRole="header" style={styles.result}>
            {isAccepted ? texts.invoiceCreateSuccess : texts.invoiceCreateFail}
          </Text>
          {isAccepted && (
            <>
              <Step icon={images.silentLoading()} title={texts.invoiceMaking} detail={texts.invoiceMakingTip + email} />
              <Step icon={images.normalCheck()} title={texts.invoiceApplied} detail={texts.invoiceAppliedTip} />
            </>
          )}
        </View>
        <OrderButton title={isAccepted ? texts.done : texts.retry} onPress={() => this.goBackOnce()} />
      </>
    );
  }
}

/**
 * The text column takes what the icon leaves of the row, 298 - 24 - 12 = 262 before scaling, and
 * longer details wrap inside it.
 */
const Step = ({ icon, title, detail }: { icon: ImageSourcePropType; title: string; detail: string }) => (
  <View style={styles.step}>
    <Image source={icon} style={styles.icon} />
    <View style={styles.texts}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.detail}>{detail}</Text>
    </View>
  </View>
);

/**
 * `content` fills the free height, which keeps the button at the bottom however many steps are
 * shown.
 */
const styles = StyleSheet.create({
  content: { flex: 1, alignItems: "center", paddingTop: scaleHeight(48) },
  picture: { width: scale(96), height: scale(96) },
  result: {
    marginTop: scaleHeight(20),
    marginBottom: scaleHeight(24),
    fontSize: dimens.fontSize24,
    fontWeight: "bold",
    color: colors.colorFontMain,
  },
  step: { width: scale(298), flexDirection: "row", marginTop: scaleHeight(24) },
  icon: { width: scale(24), height: scale(24), marginRight: scale(12) },
  texts: { flex: 1 },
  title: { fontSize: dimens.fontSize16, lineHeight: dimens.setSpText(24), color: colors.colorFontMain },
  detail: {
    marginTop: scale(4),
    fontSize: dimens.fontSize12,
    lineHeight: dimens.setSpText(18),
    color: colors.colorFontSubMain,
  },
});
