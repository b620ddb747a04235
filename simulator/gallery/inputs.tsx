/*
 * Shows the phone and invoice text inputs. Where a sample has a `start`, each edit goes through
 * `set` and returns to the input as its new `value` or `defaultValue`. The phone samples also put
 * a text underneath, to show that the open list covers it rather than pushing it down.
 */
import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { colors } from "../../modules/base/resource/colors";
import { AreaPhoneInput } from "../../modules/base/widget/input/AreaPhoneInput";
import { JumpInput, type JumpInputProps } from "../../modules/base/widget/input/JumpInput";
import { Sample } from "./Sample";

/** As an invoice form dresses it. */
function Field(props: JumpInputProps) {
  // The caller's props are spread last, so a sample can override the height or the styles given
  // here.
  return (
    <View style={styles.field}>
      <JumpInput height={72} labelHeight={21} labelStyle={styles.label} inputStyle={styles.text} {...props} />
    </View>
  );
}

export function Inputs() {
  return (
    <>
      <Sample name="AreaPhoneInput" start="">
        {({ value, set, say }) => (
          <>
            <AreaPhoneInput
              defaultValue={value}
              onChangeTelPhoneText={set}
              onChangeAreaText={say("onChangeAreaText")}
            />
            {below}
          </>
        )}
      </Sample>
      <Sample name="AreaPhoneInput, card" start="13800000000">
        {({ value, set }) => (
          <>
            <AreaPhoneInput isCard defaultValue={value} onChangeTelPhoneText={set} />
            {below}
          </>
        )}
      </Sample>
      <Sample name="JumpInput">{() => <Field label="发票抬头（必填）" />}</Sample>
      <Sample name="JumpInput with a text, held by its owner" start="张三">
        {({ value, set }) => <Field label="发票抬头" value={value} onChange={(event) => set(event.nativeEvent.text)} />}
      </Sample>
      <Sample name="JumpInput, can't be edited">
        {() => <Field label="开票金额" value="12元" editable={false} />}
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  below: { height: 230, padding: 16 },
  field: { alignSelf: "stretch", paddingHorizontal: 16, backgroundColor: colors.white },
  label: { color: colors.colorFontRemark, fontWeight: "normal" },
  text: { color: colors.colorFontMain },
});

/**
 * Both phone samples share this element. It must stand after `styles`, which it reads while the
 * module loads; `Inputs` may stand above it, since it reads `below` only when it renders.
 */
const below = <Text style={styles.below}>The open list lies over this text, which stays where it is.</Text>;
