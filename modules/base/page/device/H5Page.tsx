import * as React from "react";
import { StyleSheet } from "react-native";
import { System } from "../../util/System";
import type { NavigationBarProps } from "../../widget/layout/NavigationBar";
import { WebPage, type WebPageHandle } from "../../widget/layout/WebPage";
import { BasePage } from "../BasePage";

/** A web address under the app's own title bar. The back arrow first walks back through the web pages. */
export class H5Page extends BasePage<object, { title?: string; url?: string }> {
  private readonly web = React.createRef<WebPageHandle & React.Component>();
  private h5CanGoBack = false;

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
    return (
      <WebPage
        ref={this.web as React.RefObject<WebPage | null>}
        url={this.props.route.params.url}
        onCanGoBack={(canGoBack) => (this.h5CanGoBack = canGoBack)}
        style={styles.web}
      />
    );
  }
}

const styles = StyleSheet.create({ web: { flex: 1 } });
