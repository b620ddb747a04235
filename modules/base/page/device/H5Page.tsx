import * as React from "react";
import { StyleSheet } from "react-native";
import { isOnH5Server } from "../../util/h5";
import { System } from "../../util/System";
import type { NavigationBarProps } from "../../widget/layout/NavigationBar";
import { WebPage, type WebPageHandle } from "../../widget/layout/WebPage";
import { NoDataWidget } from "../../widget/state/NoDataWidget";
import { BasePage } from "../BasePage";

/**
 * A web address under the app's own title bar. The back arrow first walks back through the web pages. As a bundle's first
 * page it was opened from outside, perhaps by a forged push: there it shows the H5 server alone.
 */
export class H5Page extends BasePage<object, { title?: string; url?: string }> {
  static override readonly hasOwnDevice = true;

  private readonly web = React.createRef<WebPageHandle & React.Component>();
  private h5CanGoBack = false;
  private readonly isFirstPage = !this.props.navigation.canGoBack();

  override navigationOptions(): NavigationBarProps {
    return { title: this.props.route.params.title };
  }

  override onOpen(): void {
    System.SystemPrintf("H5Page", "H5 url address", this.props.route.params.url);
  }

  override onLeftPress(): void {
    if (this.h5CanGoBack) this.web.current?.goBack();
    else super.onLeftPress();
  }

  override renderContent(): React.ReactNode {
    const { url } = this.props.route.params;
    if (this.isFirstPage && !isOnH5Server(url)) return <NoDataWidget />;
    return (
      <WebPage
        ref={this.web as React.RefObject<WebPage | null>}
        url={url}
        onCanGoBack={(canGoBack) => (this.h5CanGoBack = canGoBack)}
        style={styles.web}
      />
    );
  }
}

const styles = StyleSheet.create({ web: { flex: 1 } });
