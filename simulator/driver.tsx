import { act, fireEvent, render, type RenderResult, within } from "@testing-library/react-native";
import { setRenderResult } from "@testing-library/react-native/build/screen";
import * as React from "react";
import { DeviceEventEmitter, Modal, Platform } from "react-native";
import { GestureDetector } from "react-native-gesture-handler";
import type { ReactTestInstance } from "react-test-renderer";
import type { BundleName } from "../modules/base/constant/bundleNames";
import { type Color, pick, slide } from "./finger";
import { Phone, type PhoneOptions } from "./phone/Phone";

interface StartOptions extends PhoneOptions {
  /** The program reads it once, at load: one test file, one platform. */
  platform?: "android" | "ios";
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

  /** An open window of the program hides the page behind it. */
  private get frontScreen(): Scope {
    const screen = this.screens.at(-1);
    if (!screen) throw new Error("No bundle is open");
    const page = new Scope(this, screen.root);
    return page.window ? new Scope(this, page.window) : page;
  }

  /** The smallest part of the screen that shows `text` together with what is asked of it next. */
  in(text: string): Scope {
    return this.frontScreen.in(text);
  }

  tap(target: string): Promise<void> {
    return this.dialog ? this.press(target) : this.frontScreen.tap(target);
  }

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

  /** The system's back key. An open window of the program hears it first, and lets it go no further. */
  async back(): Promise<void> {
    const { window } = this.frontScreen;
    if (window) fireEvent(window, "requestClose");
    else act(() => DeviceEventEmitter.emit("hardwareBackPress"));
    await this.pass(MOMENT);
  }

  /** Pulls the list down and lets go. */
  async refresh(): Promise<void> {
    const list = this.frontScreen.only((props) => props.refreshControl);
    act(() => void list.props.refreshControl.props.onRefresh());
    await this.pass(MOMENT);
  }

  async scrollToEnd(): Promise<void> {
    const list = this.frontScreen.only((props) => props.onEndReached);
    act(() => void list.props.onEndReached({ distanceFromEnd: 0 }));
    await this.pass(MOMENT);
  }

  sees(text: string): boolean {
    return this.frontScreen.sees(text);
  }

  value(target: string): string | number | boolean | undefined {
    return this.frontScreen.value(target);
  }
}

/** A part of the screen, all of it or the surroundings of a text. */
class Scope {
  constructor(
    private readonly phone: TestPhone,
    private readonly root: ReactTestInstance,
    private readonly beside?: string,
  ) {}

  in(text: string): Scope {
    return new Scope(this.phone, this.root, text);
  }

  /** The sheet or dialog of the program that lies on top. */
  get window(): ReactTestInstance | undefined {
    return this.root.findAll(({ type, props }) => type === Modal && props.visible !== false).at(-1);
  }

  /** The outermost part of the screen with such properties. */
  only(isMeant: (props: Record<string, unknown>) => unknown): ReactTestInstance {
    const found = this.root.findAll(({ props }) => Boolean(isMeant(props)), { deep: false })[0];
    if (!found) throw new Error("Nothing on screen takes that touch");
    return found;
  }

  async tap(target: string): Promise<void> {
    fireEvent.press(this.find(target));
    await this.phone.pass(MOMENT);
  }

  async longPress(target: string): Promise<void> {
    fireEvent(this.find(target), "longPress");
    await this.phone.pass(MOMENT);
  }

  async type(target: string, text: string): Promise<void> {
    const field = this.find(target);
    // a phone tells a field both
    if (field.props.onChange) fireEvent(field, "change", { nativeEvent: { text } });
    fireEvent.changeText(field, text);
    await this.phone.pass(MOMENT);
  }

  /**
   * Leads a finger over a slider or ring until it shows the value; touches the colour wheel at a colour; turns a wheel of
   * entries to one, counted from 0.
   */
  async set(target: string, value: number | Color): Promise<void> {
    const control = this.control(target);
    if (typeof value === "object") {
      pick(control, value);
      return this.phone.pass(MOMENT);
    }
    const isWheel = control.props["aria-valuetext"] !== undefined;
    if (!isWheel && control.findAllByType(GestureDetector).length > 0) slide(control, value);
    for (let before = this.value(target); before !== value; before = this.value(target)) {
      const actionName = Number(before) < value ? "increment" : "decrement";
      fireEvent(control, "accessibilityAction", { nativeEvent: { actionName } });
      if (this.value(target) === before) throw new Error(`${target} doesn't reach ${value}`);
    }
    await this.phone.pass(MOMENT);
  }

  sees(text: string): boolean {
    return within(this.container(text, false)).queryAllByText(text, { exact: false }).length > 0;
  }

  /** What a control holds: a switch true or false, a slider its number, a field its text. */
  value(target: string): string | number | boolean | undefined {
    return heldBy(this.control(target));
  }

  /** What bears the name and holds a value: a text may lie in the control that it names. */
  private control(target: string): ReactTestInstance {
    const named = this.find(target);
    for (let node: ReactTestInstance | null = named; node; node = node.parent)
      if (typeof node.type === "string" && heldBy(node) !== undefined) return node;
    return named;
  }

  private find(target: string): ReactTestInstance {
    const found = matches(this.container(target, true), target);
    if (found.length === 1) return found[0]!;
    const place = this.beside ? ` beside ${this.beside}` : "";
    throw new Error(`${found.length} × ${target}${place} on screen:\n${texts(this.root).join(" | ")}`);
  }

  /** Widens the view from the text of `in` until it holds the target. */
  private container(target: string, isNeeded: boolean): ReactTestInstance {
    if (!this.beside) return this.root;
    for (const start of matches(this.root, this.beside)) {
      for (let node: ReactTestInstance | null = start; node; node = node.parent) {
        if (matches(node, target).length > 0) return node;
      }
    }
    if (isNeeded) throw new Error(`Nothing beside ${this.beside} is called ${target}`);
    return this.root;
  }
}

function heldBy({ props }: ReactTestInstance): string | number | boolean | undefined {
  const { accessibilityState: state, accessibilityValue: amount } = props;
  return (
    state?.checked ??
    props["aria-checked"] ??
    amount?.now ??
    props["aria-valuenow"] ??
    amount?.text ??
    props["aria-valuetext"] ??
    props.value
  );
}

/** What a person would call by that name; of two that lie in each other, the outer one. */
function matches(root: ReactTestInstance, target: string): ReactTestInstance[] {
  const queries = within(root);
  const controls = [...queries.queryAllByLabelText(target), ...queries.queryAllByPlaceholderText(target)];
  // the text beside a switch or field that bears its name is no second thing, unless it can be pressed
  const texts = queries.queryAllByText(target).filter((text) => controls.length === 0 || isPressable(text));
  const all = new Set([...controls, ...texts]);
  const isInside = (node: ReactTestInstance) => {
    for (let outer = node.parent; outer; outer = outer.parent) if (all.has(outer)) return true;
    return false;
  };
  return [...all].filter((node) => !isInside(node));
}

function isPressable(text: ReactTestInstance): boolean {
  for (let node: ReactTestInstance | null = text; node; node = node.parent) if (node.props.onPress) return true;
  return false;
}

const texts = (root: ReactTestInstance) =>
  within(root)
    .queryAllByText(/./)
    .map((node) => node.children.filter((child) => typeof child === "string").join(""));

/** The user has seen the guide that would lie over a colour lamp's panel. */
const SEEN = { isFirstOpenRGB: "NO" };

/** A phone in a fresh home. Stores and hubs live as long as the program, so the clock only goes forward. */
export async function startPhone({ platform = "android", ...options }: StartOptions = {}): Promise<TestPhone> {
  jest.useFakeTimers();
  if (platform !== Platform.OS) jest.replaceProperty(Platform, "OS", platform);
  // loaded only when the phone is there: the program reads the platform at load, and listens to the host
  const program = () => require("../modules/bundles") as typeof import("../modules/bundles");
  const phone: TestPhone = new TestPhone(
    (name, properties) => {
      let screen: RenderResult | undefined;
      const open = () => {
        screen = render(
          React.createElement(program().bundles[name as BundleName], { bundleName: name, ...properties }),
        );
        phone.screens.push(screen);
      };
      phone.opening.push(open);
      return () => {
        if (!screen) return void phone.opening.splice(phone.opening.indexOf(open), 1);
        screen.unmount();
        phone.screens.splice(phone.screens.indexOf(screen), 1);
        // touches reach only what the library takes for the mounted tree: the last one rendered, unless told
        const below = phone.screens.at(-1);
        if (below) setRenderResult(below);
      };
    },
    { ...options, stored: { ...SEEN, ...options.stored } },
  );
  phone.install();
  program();
  await phone.pass(0);
  return phone;
}
