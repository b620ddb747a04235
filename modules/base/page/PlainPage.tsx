import * as React from "react";
import { ScrollView, StyleSheet, Text } from "react-native";
import { BundlePlugin } from "../plugin/BundlePlugin";
import { colors } from "../resource/colors";
import { dimens } from "../resource/dimens";
import type { NavigationBarProps } from "../widget/NavigationBar";
import { BasePage } from "./BasePage";

/** The name under which the host opened the bundle. */
export const BundleNameContext = React.createContext("");

const title = "敬请期待";
const text = "这个页面还在建设中";

/** Stands for a page that isn't built yet, and says what it was opened with. */
export class PlainPage extends BasePage {
  override navigationOptions(): NavigationBarProps {
    return { title };
  }

  override onLeftPress(): void {
    if (this.props.navigation.canGoBack()) super.onLeftPress();
    else BundlePlugin.closeBundle();
  }

  override renderContent(): React.ReactNode {
    const { name, params } = this.props.route;
    return (
      <ScrollView contentContainerStyle={styles.content}>
        <Text style={styles.text}>{text}</Text>
        <BundleNameContext.Consumer>
          {(bundle) => <Text style={styles.name}>{`${bundle} · ${name}`}</Text>}
        </BundleNameContext.Consumer>
        <Text style={styles.params}>{JSON.stringify(params, withoutObjects, 2)}</Text>
      </ScrollView>
    );
  }
}

/** Parameters may hold functions and stores, which have no text. */
const withoutObjects = (_key: string, value: unknown) =>
  typeof value === "function" || (typeof value === "object" && value !== null && !isPlain(value)) ? "…" : value;
const isPlain = (value: object) => [Object.prototype, Array.prototype, null].includes(Object.getPrototypeOf(value));

const styles = StyleSheet.create({
  content: { padding: dimens.scale(24), alignItems: "center" },
  text: { fontSize: dimens.fontSize16, color: colors.colorFontMain, marginTop: dimens.scale(48) },
  name: { fontSize: dimens.fontSize14, color: colors.colorFontSubMain, marginTop: dimens.scale(12) },
  params: {
    alignSelf: "stretch",
    marginTop: dimens.scale(24),
    padding: dimens.scale(16),
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
    fontSize: dimens.fontSize12,
    color: colors.colorFontSubMain,
  },
});
