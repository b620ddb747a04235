import * as React from "react";
import { type ColorValue, ScrollView, type ScrollViewProps, StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { dimens } from "../../resource/dimens";

/** Height of what the phone draws over the lower end of a page, such as the home indicator. */
export const useFoot = (): number => React.useContext(SafeAreaInsetsContext)?.bottom ?? 0;

interface PageScrollProps extends ScrollViewProps {
  /** Of a page that ends in a bar across the screen: the bar goes on to the edge. */
  footColor?: ColorValue;
}

/** The content of a page that scrolls as a whole: it passes behind the home indicator, and comes to rest above it. */
export function PageScroll({ footColor, contentContainerStyle, children, ...rest }: PageScrollProps) {
  const foot = useFoot();
  const height = footColor ? foot : foot + dimens.upAndDownSpacing;
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      {...rest}
      style={{ marginBottom: -foot }}
      contentContainerStyle={[styles.content, contentContainerStyle]}
    >
      {children}
      <View style={[styles.foot, { height, backgroundColor: footColor }]} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  foot: { alignSelf: "stretch" },
});
