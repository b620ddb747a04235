import * as React from "react";
import {
  Image,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type ViewStyle,
} from "react-native";
import { colors } from "../../resource/colors";
import { dimens } from "../../resource/dimens";
import { images } from "../../resource/images";
import { Fold } from "./Fold";

export interface CollapsibleViewProps {
  /** Open at first. */
  show?: boolean;
  title?: string;
  viewStyle?: StyleProp<ViewStyle>;
  renderCustomContent?: () => React.ReactNode;
}

/** A rounded section whose title opens and closes it; long content scrolls inside. */
export function CollapsibleView({ show = true, title = "", viewStyle, renderCustomContent }: CollapsibleViewProps) {
  const [isOpen, setOpen] = React.useState(show);
  return (
    <View style={[styles.section, viewStyle]}>
      <TouchableOpacity
        accessibilityRole="button"
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
        style={styles.bar}
      >
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <Image source={images.rightRowIcon()} style={[styles.arrow, isOpen ? styles.up : styles.down]} />
      </TouchableOpacity>
      <Fold isOpen={isOpen}>
        <ScrollView bounces={false} showsVerticalScrollIndicator={false}>
          {renderCustomContent?.()}
        </ScrollView>
      </Fold>
    </View>
  );
}

const { scale, scaleHeight } = dimens;
const styles = StyleSheet.create({
  section: {
    maxHeight: scaleHeight(300),
    overflow: "hidden",
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.colorBackground,
  },
  bar: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    padding: scale(16),
    borderBottomWidth: dimens.hairlineWidth,
    borderBottomColor: colors.colorBorder,
  },
  title: { flexShrink: 1, fontSize: dimens.fontSize16, color: colors.colorFontMain },
  arrow: { width: scale(16), height: scale(16) },
  // the picture points right; the turn comes first, so the arrow moves along its own axis
  down: { transform: [{ rotate: "90deg" }, { translateX: scale(-3) }] },
  up: { transform: [{ rotate: "-90deg" }, { translateX: scale(-3) }] },
});
