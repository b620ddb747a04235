import { act, fireEvent, isHiddenFromAccessibility, within } from "@testing-library/react-native";
import { Modal, ScrollView } from "react-native";
import { GestureDetector } from "react-native-gesture-handler";
import type { ReactTestInstance } from "react-test-renderer";
import { type Color, pick, type Point, slide } from "./finger";
import { HeldFinger } from "./HeldFinger";
import { RestingFinger } from "./RestingFinger";

/** What is meant among the things on screen. Equal things are counted from 0, in the order in which they are drawn. */
interface Focus {
  beside?: string;
  /** Of equal texts `beside`. */
  row?: number;
  /** Of equal targets. */
  index?: number;
}

/** Who touches the screen. */
interface Person {
  /** Lets the moment pass that follows each touch. */
  wait(): Promise<void>;
  /** What lies under his finger: the front bundle's page, or the window over it. */
  readonly view: ReactTestInstance;
}

/** A part of the screen, all of it or the surroundings of a text. */
export class Scope {
  constructor(
    private readonly person: Person,
    readonly root: ReactTestInstance,
    private readonly focus: Focus = {},
  ) {}

  in(text: string, row?: number): Scope {
    return new Scope(this.person, this.root, { beside: text, row });
  }

  nth(index: number): Scope {
    return new Scope(this.person, this.root, { ...this.focus, index });
  }

  /** The sheet or dialog of the program that lies on top. */
  get window(): ReactTestInstance | undefined {
    return this.root.findAll(({ type, props }) => type === Modal && props.visible !== false).at(-1);
  }

  /** The outermost part of the screen with such properties. */
  only(isMeant: (props: Record<string, unknown>) => unknown): ReactTestInstance {
    const all = this.root.findAll(({ props }) => Boolean(isMeant(props)), { deep: false });
    // of the lists in a pager, the one in sight
    const found = all.find((part) => !isHiddenFromAccessibility(part)) ?? all[0];
    if (!found) throw new Error("Nothing on screen takes that touch");
    return found;
  }

  async tap(target: string): Promise<void> {
    fireEvent.press(this.find(target));
    await this.person.wait();
  }

  /**
   * Two touches in one place, 100 ms apart. The second meets what lies there by then: `below`, or what has the place of
   * the first among the things of its name. It gets through to it only if the views around let it.
   */
  async doubleTap(target: string, below = target): Promise<void> {
    const first = this.find(target);
    const place = target === below ? matches(this.root, target).indexOf(first) : 0;
    const finger = new RestingFinger();
    finger.tap(first);
    await this.person.wait();
    await this.person.wait();
    finger.tap(matches(this.person.view, below)[place] ?? first);
    await this.person.wait();
  }

  async longPress(target: string): Promise<void> {
    fireEvent(this.find(target), "longPress");
    await this.person.wait();
  }

  async type(target: string, text: string): Promise<void> {
    const field = this.find(target);
    // a phone tells a field both
    if (field.props.onChange) fireEvent(field, "change", { nativeEvent: { text } });
    fireEvent.changeText(field, text);
    await this.person.wait();
  }

  /**
   * Leads a finger over a slider or ring until it shows the value; touches the colour wheel at a colour; turns a wheel of
   * entries to one, counted from 0.
   */
  async set(target: string, value: number | Color): Promise<void> {
    const control = this.control(target);
    if (typeof value === "object") {
      pick(control, value);
      return this.person.wait();
    }
    const isWheel = control.props["aria-valuetext"] !== undefined;
    if (!isWheel && control.findAllByType(GestureDetector).length > 0) slide(control, value);
    for (let before = this.value(target); before !== value; before = this.value(target)) {
      const actionName = Number(before) < value ? "increment" : "decrement";
      fireEvent(control, "accessibilityAction", { nativeEvent: { actionName } });
      if (this.value(target) === before) throw new Error(`${target} doesn't reach ${value}`);
    }
    await this.person.wait();
  }

  /** Puts a finger on a control and leaves it there; `at` is in the control's own coordinates. */
  async touch(target: string, at: Point = { x: 0, y: 0 }): Promise<HeldFinger> {
    const finger = new HeldFinger(this.control(target), at, () => this.person.wait());
    await this.person.wait();
    return finger;
  }

  /** Comes down at the first point, and lifts at the last. */
  async drag(target: string, [first, ...path]: Point[]): Promise<void> {
    const finger = await this.touch(target, first);
    await finger.move(...path);
    await finger.lift();
  }

  /** In the order in which they are drawn. Beside a text: those of the smallest part that shows any other. */
  get texts(): string[] {
    if (!this.focus.beside) return texts(this.root);
    let [part] = this.starts;
    if (!part) return [];
    while (part.parent && texts(part).every((text) => text === this.focus.beside)) part = part.parent;
    return texts(part);
  }

  /** How many things bear that name. */
  count(target: string): number {
    if (this.isGone) return 0;
    return matches(this.container(target, false), target).length;
  }

  /** Only as a whole text: "50%" doesn't count for "0%". */
  seesExactly(text: string): boolean {
    return this.texts.includes(text);
  }

  /** Also as a part of a longer text. */
  sees(text: string): boolean {
    if (this.isGone) return false;
    return within(this.container(text, false)).queryAllByText(text, { exact: false }).length > 0;
  }

  /** What a control holds: a switch, tab or tile true or false, a slider its number, a field its text. */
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

  /** Scrolls the lists that draw their cards only as the user comes near them; without `y` to their end. */
  scrollDown(y = 1e6): void {
    const holdsCards = (list: ReactTestInstance) => list.findAll(({ props }) => props.heightOf).length > 0;
    for (const list of this.root.findAllByType(ScrollView).filter(holdsCards))
      act(() => void list.props.onScroll({ nativeEvent: { contentOffset: { y } } }));
  }

  private find(target: string): ReactTestInstance {
    if (matches(this.root, target).length === 0) this.scrollDown();
    const found = matches(this.container(target, true), target);
    const { index } = this.focus;
    const meant = index === undefined ? found.length === 1 && found[0] : found.at(index);
    if (meant) return meant;
    const place = this.focus.beside ? ` beside ${this.focus.beside}` : "";
    throw new Error(`${found.length} × ${target}${place} on screen:\n${texts(this.root).join(" | ")}`);
  }

  /** Where the text of `in` stands. */
  private get starts(): ReactTestInstance[] {
    const { beside, row } = this.focus;
    if (!beside) return [];
    const all = matches(this.root, beside);
    return row === undefined ? all : all.slice(row).slice(0, 1);
  }

  /** Beside what isn't there, nothing is seen. */
  private get isGone(): boolean {
    return this.focus.beside !== undefined && this.starts.length === 0;
  }

  /** Widens the view from the text of `in` until it holds the target. */
  private container(target: string, isNeeded: boolean): ReactTestInstance {
    if (!this.focus.beside) return this.root;
    for (const start of this.starts) {
      for (let node: ReactTestInstance | null = start; node; node = node.parent) {
        if (matches(node, target).length > 0) return node;
      }
    }
    if (isNeeded) throw new Error(`Nothing beside ${this.focus.beside} is called ${target}`);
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
    state?.selected ??
    props["aria-selected"] ??
    props.value
  );
}

/** What a person would call by that name; of two that lie in each other, the outer one. */
function matches(root: ReactTestInstance, target: string): ReactTestInstance[] {
  const queries = within(root);
  const controls = [...queries.queryAllByLabelText(target), ...queries.queryAllByPlaceholderText(target)];
  // the text beside a switch or field that bears its name is no second thing, unless it can be pressed
  const texts = queries.queryAllByText(target).filter((text) => controls.length === 0 || isPressable(text));
  const found = outermost(new Set([...controls, ...texts]));
  return found.length < 2 ? found : root.findAll((node) => found.includes(node));
}

function isPressable(text: ReactTestInstance): boolean {
  for (let node: ReactTestInstance | null = text; node; node = node.parent) if (node.props.onPress) return true;
  return false;
}

const wordsOf = (node: ReactTestInstance | string): string =>
  typeof node === "string" ? node : node.children.map(wordsOf).join("");

/** A text within a text, such as a unit in smaller letters, is a part of the outer one. */
function texts(root: ReactTestInstance): string[] {
  const all = new Set(within(root).queryAllByText(/./));
  return outermost(all).map(wordsOf);
}

function outermost(all: Set<ReactTestInstance>): ReactTestInstance[] {
  const isInside = (node: ReactTestInstance) => {
    for (let outer = node.parent; outer; outer = outer.parent) if (all.has(outer)) return true;
    return false;
  };
  return [...all].filter((node) => !isInside(node));
}
