/*
 * Fills an `EmptyView` with a picture, a text and, if `btnText` is given, a button with the add
 * icon below them. It keeps no state: a press goes straight to the caller's `onPressEvent`.
 */
import * as React from "react";
import { type ImageSourcePropType, type ImageStyle, type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { BigButton } from "../../base/widget/button/BigButton";
import { EmptyView } from "../../base/widget/state/EmptyView";
import { colors } from "../../base/resource/colors";
import { scale } from "../../base/resource/dimens";
import { images } from "../../base/resource/images";

interface ListEmptyProps {
  /**
   * This and `imageStyle` aren't picked out by name below: they travel in `look` to `EmptyView`,
   * as would any prop added here and not destructured.
   */
  viewStyle?: StyleProp<ViewStyle>;
  image?: ImageSourcePropType;
  imageStyle?: StyleProp<ImageStyle>;
  /**
   * The text of the empty view; the button's own title is `btnText`.
   */
  title: string;
  /** Without it there is no button. */
  btnText?: string;
  onPressEvent?: () => void;
}

/** In place of an empty list, with the way to its first entry. */
export function ListEmpty({ image, title, btnText, onPressEvent, ...look }: ListEmptyProps) {
  return (
    <EmptyView {...look} picture={image} text={title} above={scale(80)} between={scale(8)}>
      {btnText && (
        <BigButton
          title={btnText}
          imageSrc={images.add_circle_icon()}
          imageStyle={styles.icon}
          viewStyle={styles.space}
          buttonStyle={styles.button}
          titleStyle={styles.title}
          onPressEvent={onPressEvent}
        />
      )}
    </EmptyView>
  );
}

const styles = StyleSheet.create({
  space: { marginTop: scale(24) },
  button: { width: scale(180), height: scale(50), backgroundColor: colors.white },
  title: { color: colors.colorFontMain },
  icon: { width: scale(20), height: scale(20) },
});
