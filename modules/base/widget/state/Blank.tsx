import * as React from "react";
import { type ImageSourcePropType, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale, scaleHeight } from "../../resource/dimens";
import { images } from "../../resource/images";
import { EmptyView } from "./EmptyView";

const texts = { failed: "加载失败", retry: "重新加载" };

interface BlankProps {
  picture?: ImageSourcePropType;
  text: string;
  /** What the user can do about it, behind the text. */
  action?: string;
  onPress: () => void;
}

/** Stands where a page has nothing to show. */
export const Blank = ({ picture, text, action, onPress }: BlankProps) => (
  <View style={picture ? styles.fill : styles.line}>
    {picture && <EmptyView picture={picture} above={scaleHeight(80)} viewStyle={styles.picture} />}
    <TouchableOpacity
      accessibilityRole={action ? "button" : undefined}
      disabled={!action}
      onPress={onPress}
      style={styles.text}
    >
      <Text style={styles.remark}>
        {text}
        {action && <Text style={styles.action}>{action}</Text>}
      </Text>
    </TouchableOpacity>
  </View>
);

interface LoadFailedProps {
  text?: string;
  /** One line, without the picture. */
  compact?: boolean;
  onRetry: () => void;
}

/** Stands where a page could have something to show, if only the cloud had answered. */
export const LoadFailed = ({ text = texts.failed, compact, onRetry }: LoadFailedProps) => (
  <Blank
    picture={compact ? undefined : images.noNetworkIcon()}
    text={`${text} `}
    action={texts.retry}
    onPress={onRetry}
  />
);

const styles = StyleSheet.create({
  fill: { flex: 1, alignItems: "center" },
  line: { width: "100%", alignItems: "center", paddingVertical: scale(16) },
  picture: { flexGrow: 0, flexBasis: "auto" },
  text: { minHeight: 44, justifyContent: "center", paddingHorizontal: scale(16) },
  remark: { fontSize: dimens.fontSize14, color: colors.colorFontRemark },
  action: { color: colors.colorFontMain },
});
