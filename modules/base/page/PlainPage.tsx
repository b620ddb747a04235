/*
 * Draws a placeholder page under a fixed title: a picture with a short text, then the bundle's
 * name, taken from the context, beside the route's name. In development builds the route's
 * parameters follow as indented JSON, which a replacer has first cleared of values that have no
 * useful text.
 */
import * as React from "react";
import { StyleSheet, Text } from "react-native";
import { colors } from "../resource/colors";
import { dimens } from "../resource/dimens";
import { images } from "../resource/images";
import { EmptyView } from "../widget/state/EmptyView";
import type { NavigationBarProps } from "../widget/layout/NavigationBar";
import { PageScroll } from "../widget/layout/PageScroll";
import { BasePage } from "./BasePage";

/** The name under which the host opened the bundle. */
export const BundleNameContext = React.createContext("");

const title = "敬请期待";
const text = "这个页面还在建设中";

/** Stands for a page that isn't built yet, and tells developers what it was opened with. */
export class PlainPage extends BasePage {
  override navigationOptions(): NavigationBarProps {
    return { title };
  }

  /**
   * `styles` and the replacer are constants declared below the class; that works because they are
   * read only at render, when the module has run to its end.
   */
  override renderContent(): React.ReactNode {
    const { name, params } = this.props.route;
    return (
      <PageScroll>
        <EmptyView picture={images.noDataIcon()} text={text} above={dimens.scaleHeight(140)} />
        <BundleNameContext.Consumer>
          {(bundle) => <Text style={styles.name}>{`${bundle} · ${name}`}</Text>}
        </BundleNameContext.Consumer>
        {__DEV__ && <Text style={styles.params}>{JSON.stringify(params, withoutObjects, 2)}</Text>}
      </PageScroll>
    );
  }
}

/** Parameters may hold functions and stores, which have no text. */
const withoutObjects = (_key: string, value: unknown) =>
  typeof value === "function" || (typeof value === "object" && value !== null && !isPlain(value)) ? "…" : value;
/**
 * Looks at the direct prototype alone, so a Map or an instance of a class fails, while null admits
 * what `Object.create(null)` makes. `{ id: 1, at: new Map() }` thus prints id as 1 and at as "…".
 */
const isPlain = (value: object) => [Object.prototype, Array.prototype, null].includes(Object.getPrototypeOf(value));

const styles = StyleSheet.create({
  name: { textAlign: "center", fontSize: dimens.fontSize12, color: colors.colorFontRemark },
  params: {
    margin: dimens.outEdgeDistance,
    padding: dimens.innerEdgeDistance,
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
    fontSize: dimens.fontSize12,
    color: colors.colorFontSubMain,
  },
});
