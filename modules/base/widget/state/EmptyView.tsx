import * as React from "react";
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale, scaleHeight } from "../../resource/dimens";

interface EmptyViewProps {
  picture?: ImageSourcePropType;
  text?: string;
  /** Space above the picture. */
  above: number;
  /** Space between picture and text. */
  between?: number;
  viewStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  /** Stands below the text: what the user can do about it. */
  children?: React.ReactNode;
}

/** Picture and text that stand where a page has nothing to show. */
export function EmptyView({ picture, text, above, between = 0, viewStyle, imageStyle, children }: EmptyViewProps) {
  return (
    <View style={[styles.box, { paddingTop: above }, viewStyle]}>
      {picture && <Image source={picture} resizeMode="contain" style={[styles.picture, imageStyle]} />}
      {Boolean(text) && <Text style={[styles.text, { marginTop: between }]}>{text}</Text>}
      {children}
    </View>
  );
}

export interface RemarkViewProps {
  viewStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  remark?: string;
}

/** How `NoDataWidget` and `NoNetWorkView` stand on a page. */
export function RemarkView({ remark, ...rest }: RemarkViewProps & { picture: ImageSourcePropType }) {
  return <EmptyView {...rest} text={` ${remark} `} above={scaleHeight(80)} between={scaleHeight(10)} />;
}

const styles = StyleSheet.create({
  box: { flex: 1, alignItems: "center" },
  picture: { width: scale(237), height: scale(146) },
  text: { textAlign: "center", fontSize: dimens.fontSize14, color: colors.colorFontRemark },
});
