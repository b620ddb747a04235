/*
 * Draws the host's web view and turns its event into a plain boolean for the owner. The way back
 * goes as a command to the mounted view, so goBack needs a rendered instance.
 */
import * as React from "react";
import { findNodeHandle, type HostComponent, requireNativeComponent, UIManager, type ViewProps } from "react-native";
import { WEB_VIEW, WEB_VIEW_GO_BACK, type WebViewProps } from "../../host/webView";

export interface WebPageProps extends ViewProps {
  url?: string;
  /** Whether the web view has an earlier page to return to. */
  onCanGoBack: (canGoBack: boolean) => void;
}

export interface WebPageHandle {
  /** Back to the web view's earlier page. */
  goBack(): void;
}

type NativeProps = ViewProps & WebViewProps;
/**
 * Shared by all instances and filled by the first render: React Native throws when the same view
 * name is registered twice.
 */
let NativeView: HostComponent<NativeProps> | undefined;

/** The host's own web view. */
export class WebPage extends React.Component<WebPageProps> implements WebPageHandle {
  private readonly view = React.createRef<React.ComponentRef<HostComponent<NativeProps>>>();

  goBack(): void {
    UIManager.dispatchViewManagerCommand(findNodeHandle(this.view.current), WEB_VIEW_GO_BACK, []);
  }

  override render() {
    // The callback is kept from the native view, which gets the other props; an event without
    // canGoBack counts as false.
    const { onCanGoBack, ...props } = this.props;
    NativeView ??= requireNativeComponent<NativeProps>(WEB_VIEW);
    return (
      <NativeView
        {...props}
        ref={this.view}
        onBubblingEventHandler={({ nativeEvent }) => onCanGoBack(nativeEvent.canGoBack ?? false)}
      />
    );
  }
}
