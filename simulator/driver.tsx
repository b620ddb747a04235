import { act, fireEvent, render, type RenderResult } from "@testing-library/react-native";
import { setRenderResult } from "@testing-library/react-native/build/screen";
import { pull } from "es-toolkit/array/pull";
import * as React from "react";
import type { ReactTestInstance } from "react-test-renderer";
import { DeviceEventEmitter, Platform } from "react-native";
import type { BundleName } from "../modules/base/constant/bundleNames";
import type { Color, Point } from "./finger";
import type { HeldFinger } from "./HeldFinger";
import { Phone, type PhoneOptions } from "./phone/Phone";
import { Scope } from "./Scope";

/** What the navigator hands to each page. */
interface OpenPage {
  route: { name: string; params?: Record<string, unknown> };
  navigation: { isFocused(): boolean; navigate(name: string, params?: object): void };
}

/** A person takes longer than this between two touches; answers and reports arrive meanwhile. */
const MOMENT = 50;

/** A phone with a person at it, who knows what is on screen by its text, label or placeholder. */
class TestPhone extends Phone {
  /** What the bundles show, the front one last. */
  readonly screens: RenderResult[] = [];

  /** Bundles that the host is about to show: React can't mount one while it handles the touch that opened it. */
  readonly opening: (() => void)[] = [];

  /** Simulated time, for the program and the home alike. */
  async pass(milliseconds: number): Promise<void> {
    await act(() => jest.advanceTimersByTimeAsync(milliseconds));
    if (this.opening.length === 0) return;
    for (const open of this.opening.splice(0)) open();
    await this.pass(MOMENT);
  }

  /** Opens a bundle as another bundle would. */
  async open(name: BundleName, params: object = {}): Promise<void> {
    act(() => this.openBundle(name, params));
    await this.pass(MOMENT);
  }

  /** Mounts a bundle with the host's own launch properties. */
  async mount(name: BundleName, properties: object): Promise<void> {
    act(() => this.screen.open(name, properties));
    await this.pass(MOMENT);
  }

  private get frontRoot() {
    const screen = this.screens.at(-1);
    if (!screen) throw new Error("No bundle is open");
    return screen.root;
  }

  private get frontPage(): OpenPage {
    const isInFront = ({ props }: { props: Partial<OpenPage> }) =>
      Boolean(props.route && props.navigation?.isFocused());
    const [page] = this.frontRoot.findAll(isInFront, { deep: false });
    if (!page) throw new Error(`${this.front} shows no page`);
    return page.props as OpenPage;
  }

  /** The page in front, with the bundle's launch parameters under its own. */
  get route(): { name: string; params: Record<string, unknown> } {
    const { name, params = {} } = this.frontPage.route;
    return { name, params };
  }

  /** Opens a page of the front bundle, as the page in front would. */
  async navigate(name: string, params?: object): Promise<void> {
    act(() => this.frontPage.navigation.navigate(name, params));
    await this.pass(MOMENT);
  }

  /** An open window of the program hides the page behind it. */
  private get frontScreen(): Scope {
    const page = new Scope(this, this.frontRoot);
    return page.window ? new Scope(this, page.window) : page;
  }

  wait(): Promise<void> {
    return this.pass(MOMENT);
  }

  get view(): ReactTestInstance {
    return this.frontScreen.root;
  }

  /** The smallest part of the screen that shows `text` together with what is asked of it next; of equal rows, from 0. */
  in(text: string, row?: number): Scope {
    return this.frontScreen.in(text, row);
  }

  /** Of equal things, counted from 0 or from -1 backwards: `phone.nth(1).tap("删除")`. */
  nth(index: number): Scope {
    return this.frontScreen.nth(index);
  }

  tap(target: string): Promise<void> {
    return this.dialog ? this.press(target) : this.frontScreen.tap(target);
  }

  /** `below`: what the second half meets, where it isn't what has moved up into the place of the first. */
  doubleTap(target: string, below?: string): Promise<void> {
    return this.frontScreen.doubleTap(target, below);
  }

  /** Taps one after the other at a person's pace: the page before has gone, and a button's pause is over. */
  readonly tapSlowly = async (...targets: string[]): Promise<void> => {
    for (const target of targets) {
      await this.tap(target);
      await this.pass(1000);
    }
  };

  longPress(target: string): Promise<void> {
    return this.frontScreen.longPress(target);
  }

  type(target: string, text: string): Promise<void> {
    return this.frontScreen.type(target, text);
  }

  /** Presses a button of the host's dialog; `typed` goes into its text field. */
  async press(button: string, typed?: string): Promise<void> {
    const { dialog } = this;
    const index = dialog?.buttons.findIndex(({ text }) => text === button) ?? -1;
    if (!dialog || index < 0) throw new Error(`No dialog offers ${button}`);
    act(() => this.screen.answer(dialog, index, typed ?? dialog.initialText));
    await this.pass(MOMENT);
  }

  set(target: string, value: number | Color): Promise<void> {
    return this.frontScreen.set(target, value);
  }

  /** Puts a finger on a control and leaves it there. */
  touch(target: string, at?: Point): Promise<HeldFinger> {
    return this.frontScreen.touch(target, at);
  }

  drag(target: string, path: Point[]): Promise<void> {
    return this.frontScreen.drag(target, path);
  }

  /** Taps beside the host's dialog. */
  async tapOutside(): Promise<void> {
    const { dialog } = this;
    if (!dialog) throw new Error("No dialog is open");
    act(() => this.screen.dismiss(dialog));
    await this.pass(MOMENT);
  }

  /**
   * The system's back key. A prompt, a sheet or an open window of the program hears it first, and lets it go no further.
   * An alert stays while the page under it closes: that is how a test answers one too late.
   */
  async back(): Promise<void> {
    if (this.dialog && this.dialog.kind !== "alert") return this.tapOutside();
    const { window } = this.frontScreen;
    if (window) fireEvent(window, "requestClose");
    else act(() => DeviceEventEmitter.emit("hardwareBackPress"));
    await this.pass(MOMENT);
  }

  private get pull(): { refreshing: boolean; onRefresh(): void } {
    return this.frontScreen.only((props) => props.refreshControl).props.refreshControl.props;
  }

  /** Pulls the list down and lets go. */
  async refresh(): Promise<void> {
    act(() => this.pull.onRefresh());
    await this.pass(MOMENT);
  }

  /** The indicator of the pull turns. */
  get isRefreshing(): boolean {
    return this.pull.refreshing;
  }

  /** For the long lists of the tabs. A tap scrolls by itself to a card that isn't drawn yet. */
  scrollDown(y?: number): void {
    this.frontScreen.scrollDown(y);
  }

  async scrollToEnd(): Promise<void> {
    const list = this.frontScreen.only((props) => props.onEndReached);
    act(() => void list.props.onEndReached({ distanceFromEnd: 0 }));
    await this.pass(MOMENT);
  }

  get texts(): string[] {
    return this.frontScreen.texts;
  }

  count(target: string): number {
    return this.frontScreen.count(target);
  }

  /** Only as a whole text: "50%" doesn't count for "0%". */
  seesExactly(text: string): boolean {
    return this.frontScreen.seesExactly(text);
  }

  /** Also as a part of a longer text. */
  sees(text: string): boolean {
    return this.frontScreen.sees(text);
  }

  value(target: string): string | number | boolean | undefined {
    return this.frontScreen.value(target);
  }
}

/** The user has seen the guide that would lie over a colour lamp's panel. */
const SEEN = { isFirstOpenRGB: "NO" };

/** A Thursday's noon: far from midnight, and from the hours at which the furnished automations fire. */
const FIRST_MOMENT = new Date(2026, 0, 15, 12);

/**
 * A phone in a fresh home. Stores and hubs live as long as the program, so its ids are new, and its clock goes on where
 * the file's last phone stopped.
 */
export async function startPhone({ platform = "android", ...options }: PhoneOptions = {}): Promise<TestPhone> {
  jest.useFakeTimers({ now: "clock" in setTimeout ? Date.now() : FIRST_MOMENT });
  if (platform !== Platform.OS) jest.replaceProperty(Platform, "OS", platform);
  const loaded = require("../modules/base/phone/platform") as typeof import("../modules/base/phone/platform");
  if (loaded.platform !== platform)
    throw new Error(`The program is loaded for ${loaded.platform} already: by an earlier test, or by an import`);
  // loaded only when the phone is there: the program reads the platform at load, and listens to the host
  const program = () => require("../modules/bundles") as typeof import("../modules/bundles");
  const phone: TestPhone = new TestPhone(
    (name, properties) => {
      let screen: RenderResult | undefined;
      let isClosed = false;
      const open = () => {
        screen = render(
          React.createElement(program().bundles[name as BundleName], { bundleName: name, ...properties }),
        );
        phone.screens.push(screen);
        // it has closed as soon as it was drawn
        if (isClosed) close();
      };
      const close = () => {
        isClosed = true;
        if (!screen) return void pull(phone.opening, [open]);
        screen.unmount();
        phone.screens.splice(phone.screens.indexOf(screen), 1);
        // touches reach only what testing-library takes for the mounted tree: the last one rendered, unless told
        const below = phone.screens.at(-1);
        if (below) setRenderResult(below);
      };
      phone.opening.push(open);
      return close;
    },
    { ...options, platform, stored: { ...SEEN, ...options.stored } },
  );
  phone.install();
  program();
  await phone.pass(0);
  return phone;
}
