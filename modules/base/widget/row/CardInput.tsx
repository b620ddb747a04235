/*
 * Shows a text field in a card, with a button that empties it while there is text. Typing and the
 * button both go through `change`, which stores the text and then tells the caller.
 */
import * as React from "react";
import { StyleSheet, View } from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale, scaleHeight } from "../../resource/dimens";
import { images } from "../../resource/images";
import { IconButton } from "../button/IconButton";
import { LineInput, type LineInputProps } from "../input/LineInput";

/** Without `value` it holds its text itself: then show it only once the text to begin with is known. */
export function CardInput(props: LineInputProps & { value?: string }) {
  const [own, setText] = React.useState(props.defaultValue ?? "");
  // An empty string in `value` still counts as given, since `??` passes over only null and
  // undefined.
  const text = props.value ?? own;
  // While `value` is set, what the field shows changes only when the caller passes a new one.
  const change = (next: string) => {
    setText(next);
    props.onChangeEvent?.(next);
  };
  return (
    <View style={[styles.card, props.viewStyle]}>
      <LineInput input={props} look={styles.field} value={text} onChange={change} />
      {text !== "" && <IconButton label="清空" icon={images.clearIcon()} onPress={() => change("")} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: scale(343),
    height: scaleHeight(50),
    flexDirection: "row",
    alignItems: "center",
    paddingLeft: dimens.innerEdgeDistance,
    paddingRight: dimens.outEdgeDistance,
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
  },
  field: { flex: 1, alignSelf: "stretch", fontSize: dimens.fontSize14, color: colors.colorFontMain },
});
