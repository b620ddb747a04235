/** The screen, and the size of every view on it: nothing is laid out. */
export const FRAME = { x: 0, y: 0, width: 375, height: 812 };
const KEYBOARD = { screenX: 0, screenY: 512, width: 375, height: 300 };

export interface View {
  tag: number;
  /** React's own record of it. */
  fiber: object;
  name: string;
  props: { text?: string; fontSize?: number; lineHeight?: number; onLayout?: boolean; [name: string]: unknown };
  children: View[];
}

export const textsIn = ({ props, children }: View): string[] => (props.text ? [props.text] : children.flatMap(textsIn));

const viewsIn = (view: View): View[] => [view, ...view.children.flatMap(viewsIn)];

const isCalled = (name: string) => (view: View) =>
  view.props.accessibilityLabel === name || (view.name === "RCTText" && textsIn(view).join("") === name);

/** The native half of React Native's renderer: it keeps the trees of views, and draws nothing. */
export class Views {
  private readonly roots = new Map<number, View[]>();
  private raise?: (fiber: object, type: string, event: object) => void;

  constructor(private readonly emit: (channel: string, event: object) => void) {}

  /** As React calls it. A change of a view is a copy of it. */
  readonly manager = {
    createNode: (tag: number, name: string, _root: number, props: View["props"] | null, fiber: object): View => {
      if (props?.onLayout) setTimeout(() => this.raise?.(fiber, "topLayout", { target: tag, layout: FRAME }));
      return { tag, fiber, name, props: props ?? {}, children: [] };
    },
    cloneNodeWithNewChildren: (view: View): View => ({ ...view, children: [] }),
    cloneNodeWithNewProps: (view: View, change: object): View => ({
      ...view,
      props: { ...view.props, ...change },
    }),
    cloneNodeWithNewChildrenAndProps: (view: View, change: object): View => ({
      ...view,
      props: { ...view.props, ...change },
      children: [],
    }),
    appendChild: ({ children }: View, child: View) => children.push(child),
    createChildSet: (): View[] => [],
    appendChildToSet: (views: View[], view: View) => views.push(view),
    completeRoot: (rootTag: number, views: View[]) => this.roots.set(rootTag, views),
    registerEventHandler: (raise: Views["raise"]) => (this.raise = raise),
    dispatchCommand: (_: View, command: string) => {
      if (command === "focus") this.emit("keyboardDidShow", { endCoordinates: KEYBOARD });
      if (command === "blur") this.emit("keyboardDidHide", {});
    },
    setIsJSResponder: () => {},
    setNativeProps: () => {},
  };

  /** A finger taps what has this text or label; of several, what lies on top. Answers whether there is any. */
  tap(rootTag: number, name: string): boolean {
    const view = this.of(rootTag).flatMap(viewsIn).filter(isCalled(name)).at(-1);
    if (!view) return false;
    const touch = { identifier: 0, target: view.tag, timestamp: Date.now(), pageX: 0, pageY: 0 };
    this.raise?.(view.fiber, "topTouchStart", { ...touch, changedTouches: [touch], touches: [touch] });
    this.raise?.(view.fiber, "topTouchEnd", { ...touch, changedTouches: [touch], touches: [] });
    return true;
  }

  of(rootTag: number): View[] {
    return this.roots.get(rootTag) ?? [];
  }
}
