import * as React from "react";
import { FlatList, type FlatListProps, ScrollView, type ScrollViewProps, StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { colors } from "../../resource/colors";
import { dimens } from "../../resource/dimens";

/** Height of what the phone draws over the lower end of a page, such as the home indicator. */
export const useFoot = (): number => React.useContext(SafeAreaInsetsContext)?.bottom ?? 0;

/** Ends what scrolls behind the home indicator: it comes to rest above it. */
export const Foot = () => <View style={{ height: useFoot() + dimens.upAndDownSpacing }} />;

interface PageScrollProps extends ScrollViewProps {
  ref?: React.Ref<ScrollView>;
  /** Ends the content at the lower end of the page, on white that goes on to the edge of the screen. */
  bar?: React.ReactNode;
  /** Stays below the content while that is scrolled. */
  button?: React.ReactNode;
}

/**
 * The content of a page that scrolls as a whole. Without a `button` it passes behind the home indicator, and comes to rest
 * above it.
 */
export function PageScroll({ bar, button, contentContainerStyle, children, ...rest }: PageScrollProps) {
  const foot = useFoot();
  return (
    <>
      <ScrollView
        showsVerticalScrollIndicator={false}
        // else the first tap beside a text field only hides the keyboard, also in a window that the content opens
        keyboardShouldPersistTaps="handled"
        {...rest}
        style={!button && { marginBottom: -foot }}
        contentContainerStyle={[styles.content, contentContainerStyle]}
      >
        {children}
        {bar ? (
          <View style={styles.end}>
            <View style={[styles.bar, { paddingBottom: foot }]}>{bar}</View>
          </View>
        ) : (
          !button && <Foot />
        )}
      </ScrollView>
      {button}
    </>
  );
}

/** The same for a list whose rows are drawn on demand. */
export function PageList<Item>({ contentContainerStyle, ...rest }: FlatListProps<Item>) {
  const foot = useFoot();
  return (
    <FlatList
      showsVerticalScrollIndicator={false}
      {...rest}
      style={{ marginBottom: -foot }}
      contentContainerStyle={[styles.content, { paddingBottom: foot + dimens.upAndDownSpacing }, contentContainerStyle]}
    />
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  end: { flexGrow: 1, alignSelf: "stretch", justifyContent: "flex-end", paddingTop: dimens.upAndDownSpacing },
  bar: { backgroundColor: colors.white },
});
