import * as React from "react";
import type { WebPageHandle, WebPageProps } from "./WebPage";

/** Stands in for the host's web view; the pages come from the same address, so their steps can be counted. */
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
    const { url } = this.props;
    return <iframe ref={this.frame} title={url} src={url} onLoad={this.handleLoad} style={{ flex: 1, border: 0 }} />;
  }
}
