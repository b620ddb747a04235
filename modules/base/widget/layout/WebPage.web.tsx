import * as React from "react";
import type { WebPageHandle, WebPageProps } from "./WebPage";

/**
 * Stands in for the host's web view. Pages of other addresses would keep to themselves how far back they can go, so one
 * of our own stands for them all.
 */
export class WebPage extends React.Component<WebPageProps> implements WebPageHandle {
  private readonly frame = React.createRef<HTMLIFrameElement>();
  private depth = -1;
  private isGoingBack = false;

  goBack(): void {
    this.isGoingBack = true;
    this.frame.current?.contentWindow?.history.back();
  }

  private readonly handleLoad = () => {
    this.depth += this.isGoingBack ? -1 : 1;
    this.isGoingBack = false;
    this.props.onCanGoBack(this.depth > 0);
  };

  override render() {
    const { url = "" } = this.props;
    const page = `/web-page.html?${new URLSearchParams({ url })}`;
    return <iframe ref={this.frame} title={url} src={page} onLoad={this.handleLoad} style={{ flex: 1, border: 0 }} />;
  }
}
