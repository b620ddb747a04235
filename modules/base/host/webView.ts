/** The host registers its web view under this name. It shows the page at `url`, and goes back on the command "goBack". */
export const WEB_VIEW = "RTNQVWebViewView";

/** What the view raises as `onBubblingEventHandler` when its history has changed. */
export interface WebViewEvent {
  canGoBack?: boolean;
}
