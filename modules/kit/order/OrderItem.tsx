/*
 * Draws one order as a card: a sentence that sums it up, and below it the state of its invoice
 * beside a button that asks for one. The order's `invoiceStatus` decides both the words and
 * whether the button is there. The press goes to the caller, so the card itself sends no request
 * and opens no page.
 */
import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import type { OrderInfo } from "../../base/cloud/api/order";
import { INVOICE_STATUS } from "../../base/constant/order";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import { strings } from "../../base/resource/strings";
import { PillButton } from "../../base/widget/button/PillButton";

const { order: texts } = strings;
const { INVOICING, INVOICED, INVOICEFAILED } = INVOICE_STATUS;

/** By number: a state that comes as text counts as none. */
const STATUS_TEXTS = new Map<unknown, string>([
  [INVOICING, texts.applying],
  [INVOICED, texts.invoiced],
  [INVOICEFAILED, texts.invoiceFailed],
]);

/**
 * The button is missing while an invoice is under way or issued. A failed one keeps it beside its
 * state, so the user can ask again.
 */
export function OrderItem({ detail, createInvoice }: { detail: OrderInfo; createInvoice: () => void }) {
  // Missing names become empty texts and a missing price becomes 0, while `createTime` is passed
  // on as it came.
  const { createTime, productName, comboName, comboPrice, invoiceStatus } = detail;
  return (
    <View style={styles.card}>
      <Text style={styles.summary}>
        {texts.orderSummary(createTime, productName ?? "", comboName ?? "", comboPrice ?? 0)}
      </Text>
      <View style={styles.row}>
        <Text style={styles.status}>{STATUS_TEXTS.get(invoiceStatus) ?? ""}</Text>
        {invoiceStatus !== INVOICING && invoiceStatus !== INVOICED && (
          <PillButton isDebounced isFilled title={texts.invoice} onPress={createInvoice} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginTop: dimens.upAndDownSpacing,
    marginHorizontal: dimens.outEdgeDistance,
    padding: dimens.innerEdgeDistance,
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
  },
  summary: {
    fontSize: dimens.fontSize14,
    lineHeight: dimens.setSpText(22),
    fontWeight: "bold",
    color: colors.colorFontMain,
  },
  row: { height: scale(30), flexDirection: "row", alignItems: "center", marginTop: scale(12) },
  status: { flex: 1, fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
});
