import * as React from "react";
import {
  Image,
  type ImageSourcePropType,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type ViewStyle,
} from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale, scaleHeight } from "../../resource/dimens";
import { images } from "../../resource/images";
import { Fold } from "./Fold";

export interface CollapsibleViewProps {
  /** Open at first. */
  show?: boolean;
  title?: string;
  /** Looks like the cards around it: white, as high as its content, and with their arrow while closed. */
  isCard?: boolean;
  /** Its own pictures, in place of the arrow that turns. */
  arrows?: { open: ImageSourcePropType; closed: ImageSourcePropType };
  viewStyle?: StyleProp<ViewStyle>;
  renderCustomContent?: () => React.ReactNode;
}

/** A rounded section whose title opens and closes it; long content scrolls inside. */
export function CollapsibleView({
  show = true,
  title = "",
  isCard,
  arrows,
  viewStyle,
  renderCustomContent,
}: CollapsibleViewProps) {
  const [isOpen, setOpen] = React.useState(show);
  const turn = isCard ? isOpen && styles.turned : isOpen ? styles.up : styles.down;
  return (
    <View style={[styles.section, isCard ? styles.card : styles.box, viewStyle]}>
      <TouchableOpacity
        accessibilityRole="button"
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
        style={[styles.bar, isCard && styles.cardBar, isCard && !isOpen && styles.noLine]}
      >
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <Image
          source={arrows?.[isOpen ? "open" : "closed"] ?? images.rightRowIcon()}
          style={[styles.arrow, !arrows && turn]}
        />
      </TouchableOpacity>
      <Fold isOpen={isOpen}>
        {isCard ? (
          renderCustomContent?.()
        ) : (
          <ScrollView bounces={false} showsVerticalScrollIndicator={false}>
            {renderCustomContent?.()}
          </ScrollView>
        )}
      </Fold>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { overflow: "hidden", borderRadius: dimens.borderRadius },
  box: { maxHeight: scaleHeight(300), backgroundColor: colors.colorBackground },
  card: { backgroundColor: colors.white },
  cardBar: { height: scaleHeight(50), paddingVertical: 0 },
  noLine: { borderBottomColor: colors.transparent },
  turned: { transform: [{ rotate: "90deg" }] },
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
