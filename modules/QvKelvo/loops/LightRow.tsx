/*
 * Draws one light as a row with its name and a find button, both inside an open card and as the
 * copy that is dragged. The height is fixed by CARD.row, because CardLayout computes drop places
 * from it without measuring.
 */
import { StyleSheet, Text, View } from "react-native";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import { PillButton } from "../../base/widget/button/PillButton";
import type { LoopLight } from "../../kit/trackLight/loops";
import { strings } from "../strings";
import { CARD } from "./CardLayout";

interface LightRowProps {
  light: LoopLight;
  onFind?: () => void;
  /** The copy that floats under a finger. */
  isCarried?: boolean;
}

export const LightRow = ({ light, onFind = () => {}, isCarried }: LightRowProps) => (
  <View style={[styles.row, isCarried ? styles.carried : styles.lying]}>
    <Text numberOfLines={1} style={styles.name}>
      {light.name}
    </Text>
    <PillButton title={strings.find} onPress={onFind} style={!isCarried && styles.find} />
  </View>
);

/**
 * The lying row has its inset as a margin, within the padding of the list. The carried one takes
 * both distances as its own padding, so that its background reaches further out than the name.
 */
const styles = StyleSheet.create({
  row: { height: CARD.row, flexDirection: "row", alignItems: "center", columnGap: scale(12) },
  lying: {
    marginHorizontal: dimens.innerEdgeDistance,
    borderTopWidth: dimens.hairlineWidth,
    borderColor: colors.colorBorder,
  },
  carried: {
    paddingHorizontal: dimens.outEdgeDistance + dimens.innerEdgeDistance,
    borderRadius: dimens.borderRadius,
    backgroundColor: "#FFF6E8",
    boxShadow: "0 4px 16px rgba(46, 48, 58, 0.2)",
  },
  find: { backgroundColor: colors.colorBackground },
  name: { flex: 1, fontSize: dimens.fontSize14, color: colors.colorFontMain },
});
