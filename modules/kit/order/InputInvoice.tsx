/*
 * Draws one input for each entry of the form's `inputField`. Typed text goes through `setField`
 * into the store and returns as the input's value, so the store holds the only copy and the lines
 * keep none.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { colors } from "../../base/resource/colors";
import { dimens, scaleHeight } from "../../base/resource/dimens";
import { strings } from "../../base/resource/strings";
import { JumpInput } from "../../base/widget/input/JumpInput";
import type { BaseCreateInvoiceStore, InputField } from "./InvoiceForm";

/** The fields of one invoice form. */
export function InputInvoice({ store, style }: { store: BaseCreateInvoiceStore; style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.card, style]}>
      {store.inputField.map((field, i) => (
        <Line key={field.key} store={store} field={field} isFirst={i === 0} />
      ))}
    </View>
  );
}

interface LineProps {
  store: BaseCreateInvoiceStore;
  /**
   * Its `key` names both the React element and the store property that is read and written, so it
   * must be unique within a form.
   */
  field: InputField;
  isFirst: boolean;
}

/**
 * Each line observes the store by itself, so typing needn't redraw the whole card. `required` just
 * marks the label; whether the form may be submitted is decided by `checkInputValidate`.
 */
const Line = observer(({ store, field: { key, name, required, keyboard = "default" }, isFirst }: LineProps) => (
  <JumpInput
    label={required ? `${name}（${strings.order.required}）` : name}
    value={store[key]}
    onChangeText={(text) => store.setField(key, text)}
    keyboardType={keyboard}
    autoCapitalize="none"
    autoCorrect={false}
    maxLength={50}
    height={scaleHeight(64)}
    labelHeight={21}
    animationDuration={200}
    style={!isFirst && styles.lineAbove}
    labelStyle={styles.label}
    inputStyle={styles.text}
  />
));

const styles = StyleSheet.create({
  card: {
    paddingHorizontal: dimens.innerEdgeDistance,
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
  },
  lineAbove: { borderTopWidth: dimens.hairlineWidth, borderColor: colors.colorBorder },
  label: { fontWeight: "normal", color: colors.colorFontRemark },
  text: { fontSize: dimens.fontSize16, color: colors.colorFontMain },
});
