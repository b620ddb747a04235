/*
 * Catches errors that are thrown while a page is drawn, logs them and shows an error page in its
 * place. `onLeave` and the retry button are the two ways out.
 */
import * as React from "react";
import { StyleSheet } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { colors } from "../resource/colors";
import { scaleHeight } from "../resource/dimens";
import { images } from "../resource/images";
import { logUncaught } from "../util/uncaught";
import { BigButton } from "../widget/button/BigButton";
import { EmptyView } from "../widget/state/EmptyView";
import { NavigationBar } from "../widget/layout/NavigationBar";

interface PageGuardProps {
  onLeave: () => void;
  children: React.ReactNode;
}

/** React takes a whole bundle off the screen when a page fails to draw. Here only the page goes: the user leaves it or tries again. */
export class PageGuard extends React.Component<PageGuardProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  /**
   * React calls this while rendering, so it may only return state; logging waits for
   * `componentDidCatch`.
   */
  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown) {
    logUncaught(error);
  }

  /**
   * The failed page was taken down, so it mounts afresh, without its former state. If it fails
   * again, the error page returns.
   */
  private readonly retry = () => this.setState({ hasFailed: false });

  override render() {
    // Errors in event handlers and promises don't reach this guard, as React hands it only those
    // from rendering and lifecycles.
    if (!this.state.hasFailed) return this.props.children;
    return (
      <SafeAreaView style={styles.page}>
        <NavigationBar onLeftPress={this.props.onLeave} />
        <EmptyView picture={images.noDataIcon()} text="页面出错了" above={scaleHeight(80)}>
          <BigButton title="重试" viewStyle={styles.button} onPressEvent={this.retry} />
        </EmptyView>
      </SafeAreaView>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.colorBackground },
  button: { marginTop: scaleHeight(32) },
});
