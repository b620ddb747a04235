/*
 * Draws a one-line password field with an eye button that shows or masks the text. It keeps no
 * state: typing and presses go out through the two events, and the display changes only when the
 * owner passes new properties.
 */
import * as React from "react";
import { Image, StyleSheet, View } from "react-native";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import { images } from "../../base/resource/images";
import { DebounceTouchableOpacity } from "../../base/widget/button/DebounceTouchableOpacity";
import { LineInput } from "../../base/widget/input/LineInput";
import { strings } from "./resource/strings";

interface PasswordInputProps {
  value?: string;
  placeholder?: string;
  showPassword?: boolean;
  onChangeInputEvent?: (password: string) => void;
  /**
   * Carries no new value: the owner has to flip `showPassword` itself.
   */
  onChangeShowPasswordEvent?: () => void;
}

/** Its owner holds the text, and whether it is shown. */
export function PasswordInput({ value = "", placeholder = "", showPassword = false, ...events }: PasswordInputProps) {
  // `as const` keeps "none" a literal type, where a plain string would not fit the input's
  // property. Capitals and corrections are off because either would silently change a password.
  const textInputProps = { secureTextEntry: !showPassword, autoCapitalize: "none", autoCorrect: false } as const;
  return (
    <View style={styles.box}>
      <LineInput
        input={{ placeholder, maxLength: 20, textInputProps }}
        look={styles.field}
        value={value}
        onChange={(text) => events.onChangeInputEvent?.(text)}
      />
      <DebounceTouchableOpacity
        accessibilityRole="checkbox"
        accessibilityLabel={strings.showPassword}
        aria-checked={showPassword}
        onPress={events.onChangeShowPasswordEvent}
        style={styles.eye}
      >
        <Image source={showPassword ? images.eyesOpenIcon() : images.eyesCloseIcon()} style={styles.picture} />
      </DebounceTouchableOpacity>
    </View>
  );
}

/**
 * The eye has a fixed width of 50 out of the box's 343, and the field's `flex: 1` takes what the
 * padding leaves.
 */
const styles = StyleSheet.create({
  box: {
    width: scale(343),
    height: scale(50),
    flexDirection: "row",
    alignItems: "center",
    paddingLeft: dimens.innerEdgeDistance,
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.colorBackground,
  },
  field: { flex: 1, alignSelf: "stretch", fontSize: dimens.fontSize16, color: colors.colorFontMain },
  eye: { width: scale(50), height: scale(50), alignItems: "center", justifyContent: "center" },
  picture: { width: scale(20), height: scale(20) },
});
