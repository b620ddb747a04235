import { computed } from "mobx";
import { Observer } from "mobx-react";
import * as React from "react";
import { type ColorValue, StyleSheet } from "react-native";
import { type Edges, SafeAreaView } from "react-native-safe-area-context";
import { APPStateNotice, BundleNotice } from "../notice/AppNotices";
import type { BundleMessage } from "../notice/messages";
import { colors } from "../resource/colors";
import { throttle } from "../util/throttle";
import { NavigationBar, type NavigationBarProps } from "../widget/layout/NavigationBar";
import { LoadingView } from "../widget/state/LoadingView";
import { swallowClick } from "../widget/touch/swallowClick";
import { takeBackKey } from "./backKey";
import { type Clearable, handOnStore, holdStore, isDeprived, isHolder, releaseStores } from "./holders";
import { leave } from "./leave";
import type { PageProps, RouteParams } from "./Navigation";

export interface InitProps {
  /** The page's background, also behind status bar and home indicator. */
  SafeAreaViewBackgroundColor?: ColorValue;
  /** Those where the page itself meets the edge of the screen; all if not told otherwise. */
  edges?: Edges;
}

/** Longer than a page takes to slide away or to be covered. */
const SLIDE_MS = 1000;

/**
 * A full-screen page: title bar, content, and an overlay. A page fills the hooks below and never draws the frame; it
 * follows every observable that a drawing hook reads. `Stores` names what the page takes from its bundle.
 */
export class BasePage<
  Stores extends object = object,
  Params extends object = RouteParams,
  State = unknown,
> extends React.Component<PageProps<Params> & Stores, State> {
  /**
   * True for a page that has its device from its own route. Any other inner page closes when a bundle above takes the
   * stores from which it knows the device.
   */
  static readonly hasOwnDevice: boolean = false;

  /** The title bar's, if it holds nothing else; see `navigationOptions`. */
  protected readonly pageTitle?: string;

  /** Also behind status bar and home indicator. */
  protected readonly pageColor: ColorValue = colors.colorBackground;

  /** True: the system's back key does what the back arrow does. Else it leaves the page, and nobody is asked. */
  protected readonly takesBackKey: boolean = false;

  /** A page without `onOpen` has nothing to wait for. */
  private hasOpened = this.onOpen === BasePage.prototype.onOpen;
  private readonly isDeprived = computed(() => isDeprived(this));
  private stopListening: (() => void)[] = [];
  /** `Infinity` while the page is in front. */
  private leftAt = Infinity;

  constructor(props: PageProps<Params> & Stores) {
    super(props);
    for (const name of ["navigationOptions", "onLeftPress", "onRightPress", "onMiddlePress", "getInitProps"] as const) {
      Object.assign(this, { [name]: this[name].bind(this) });
    }
  }

  /** Goes back unless the user already has: for what ends some time after a tap. */
  protected goBackOnce(): void {
    leave(this.props.navigation);
  }

  /**
   * For `onOpen`: clears the store and calls `begin`; clears it again when the page closes, unless a later page has taken
   * it by then. When that later page closes first, `begin` runs again.
   */
  protected holdStore(store: Clearable, begin: () => unknown): void {
    holdStore(this, store, begin);
  }

  /** Call it before `replace`, where the next page goes on with the store: this page then closes without clearing it. */
  protected handOnStore(store: Clearable): void {
    handOnStore(this, store);
  }

  /** False while a later page has the store. */
  protected holds(store: Clearable): boolean {
    return isHolder(this, store);
  }

  /** The title bar. The page's own press hooks always win over handlers given here. */
  navigationOptions(): NavigationBarProps {
    return { title: this.pageTitle };
  }

  /** Goes back. A push can make any page the first of its bundle: there it closes the bundle. */
  onLeftPress(): void {
    leave(this.props.navigation);
  }

  onRightPress(): void {}

  onMiddlePress(): void {}

  /** The page is on the stack: load its data, register its store. */
  onOpen(): void {}

  /** The page has left the stack: clear its store, end what still runs. */
  onClose(): void {}

  /** The page is in front of its bundle, for the first time or again, and has its stores. */
  onFocus(): void {}

  onBlur(): void {}

  /** The user is back on this page from another bundle. The host tells so of a bundle that has just opened, too. */
  onReturn(): void {}

  /** The app has become active with this page in sight, also after a dialog of the system; once a second at most. */
  onAppActive(): void {}

  /** With this page in sight the app has woken, or its lost network is back: load anew what was missed meanwhile. */
  onCatchUp(): void {}

  renderNavigationBar(): React.ReactNode {
    return (
      <NavigationBar
        {...this.navigationOptions()}
        onLeftPress={this.onLeftPress}
        onRightPress={this.onRightPress}
        onMiddlePress={this.onMiddlePress}
      />
    );
  }

  /** Drawn once `onOpen` has run, but not while a bundle above has the page's stores: then these may show another device. */
  renderContent(): React.ReactNode {
    return null;
  }

  /** Drawn over the content: bottom buttons, sheets, dialogs. */
  onCustomizeView(): React.ReactNode {
    return null;
  }

  getInitProps(): InitProps | undefined {
    return undefined;
  }

  override componentDidMount(): void {
    const { navigation } = this.props;
    const listener = {
      onAppActive: throttle(() => navigation.isInSight() && this.onAppActive(), 1000),
      onCatchUp: () => navigation.isInSight() && this.onCatchUp(),
      onBundleOpen: ({ name }: BundleMessage) =>
        name === navigation.bundleName && navigation.isFocused() && this.onReturn(),
    };
    const hubs = [APPStateNotice, BundleNotice];
    for (const hub of hubs) hub.addStoreNotice(listener);
    this.stopListening = [
      navigation.addListener("focus", () => isDeprived(this) || this.onFocus()),
      navigation.addListener("blur", () => this.onBlur()),
      ...hubs.map((hub) => () => hub.removeStoreNotice(listener)),
      this.takesBackKey ? takeBackKey(navigation, this.onLeftPress) : () => {},
      navigation.addListener("focus", () => (this.leftAt = Infinity)),
      navigation.addListener("blur", () => (this.leftAt = Date.now())),
    ];
    this.onOpen();
    if (this.hasOpened) return;
    this.hasOpened = true;
    this.forceUpdate();
  }

  override componentWillUnmount(): void {
    for (const stop of this.stopListening) stop();
    this.onClose();
    releaseStores(this);
  }

  override render(): React.ReactNode {
    return <Observer>{this.renderFrame}</Observer>;
  }

  /**
   * A page that slides away takes no touch, and lets none through. Later a touch can only be in a modal window of the page,
   * which has come late and covers the next one: the user must be able to close it.
   */
  private readonly isLeft = () => !this.props.navigation.isFocused() && Date.now() - this.leftAt < SLIDE_MS;

  private readonly renderFrame = () => {
    const { SafeAreaViewBackgroundColor: backgroundColor = this.pageColor, edges } = this.getInitProps() ?? {};
    const isDrawn = this.hasOpened && !this.isDeprived.get();
    return (
      <SafeAreaView
        edges={edges}
        style={[styles.page, { backgroundColor }]}
        onStartShouldSetResponderCapture={this.isLeft}
        onResponderRelease={swallowClick}
      >
        {this.renderNavigationBar()}
        {isDrawn && this.renderContent()}
        {isDrawn && this.onCustomizeView()}
        {this.isDeprived.get() && <LoadingView />}
      </SafeAreaView>
    );
  };
}

const styles = StyleSheet.create({ page: { flex: 1 } });
