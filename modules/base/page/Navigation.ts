import type { OwnBundle } from "../store/ownBundle";
import type { OpenRoute } from "./routes";

/** What a page was opened with. */
export type RouteParams = Record<string, unknown>;

/** A page's handle on the bundle's stack. Parameters may carry functions and stores. */
export interface Navigation extends OwnBundle {
  /** Goes back to the page if it is on the stack, else opens it. */
  navigate: OpenRoute;
  /** Opens the page, also a second time. */
  push: OpenRoute;
  replace: OpenRoute;
  goBack(): void;
  pop(count?: number): void;
  popToTop(): void;
  canGoBack(): boolean;
  /** No page of its own bundle covers it; another bundle may. MobX doesn't see this change: "focus" and "blur" tell. */
  isFocused(): boolean;
  /** As the host knows the page's bundle. */
  readonly bundleName?: string;
  /** No other bundle covers the page's own, whether the app is in front or not. MobX sees this change. */
  isBundleInFront(): boolean;
  /**
   * Nothing covers the page, and the app is in front. MobX sees it change when another bundle or another app covers the
   * page, but not when a page of its own bundle does. While one does, MobX sees nothing at all: ask again on "focus".
   */
  isInSight(): boolean;
  setParams(params: object): void;
  addListener(event: "focus" | "blur" | "beforeRemove", listener: () => void): () => void;
}

export interface PageProps<P extends object = RouteParams> {
  navigation: Navigation;
  /** `params`: the bundle's launch parameters, under those that the opening page gave. */
  route: { key: string; name: string; params: P };
}
