/** The host registers its web view under this name. */
export const WEB_VIEW = "RTNQVWebViewView";

/** The view's one command, without values: back to its earlier page. */
export const WEB_VIEW_GO_BACK = "goBack";

export interface WebViewProps {
  url?: string;
  /** Raised when the view's history has changed. */
  onBubblingEventHandler: (event: { nativeEvent: { canGoBack?: boolean } }) => void;
}
