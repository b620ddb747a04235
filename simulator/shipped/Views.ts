/** The screen, and the size of every view on it: nothing is laid out. */
export const FRAME = { x: 0, y: 0, width: 375, height: 812 };

interface View {
  props: { text?: string; onLayout?: boolean };
  children: View[];
}

/** The native half of React Native's renderer: it keeps the trees of views, and draws nothing. */
export class Views {
  private readonly roots = new Map<number, View[]>();
  private tell?: (fiber: object, type: string, event: object) => void;

  /** As React calls it. A change of a view is a copy of it. */
  readonly manager = {
    createNode: (tag: number, _name: string, _root: number, props: View["props"] | null, fiber: object): View => {
      if (props?.onLayout) setTimeout(() => this.tell?.(fiber, "topLayout", { target: tag, layout: FRAME }));
      return { props: props ?? {}, children: [] };
    },
    cloneNodeWithNewChildren: ({ props }: View): View => ({ props, children: [] }),
    cloneNodeWithNewProps: ({ props, children }: View, change: object): View => ({
      props: { ...props, ...change },
      children,
    }),
    cloneNodeWithNewChildrenAndProps: ({ props }: View, change: object): View => ({
      props: { ...props, ...change },
      children: [],
    }),
    appendChild: ({ children }: View, child: View) => children.push(child),
    createChildSet: (): View[] => [],
    appendChildToSet: (views: View[], view: View) => views.push(view),
    completeRoot: (rootTag: number, views: View[]) => this.roots.set(rootTag, views),
    registerEventHandler: (tell: Views["tell"]) => (this.tell = tell),
    dispatchCommand: () => {},
    setNativeProps: () => {},
  };

  textsOf(rootTag: number): string[] {
    const textsIn = ({ props, children }: View): string[] => (props.text ? [props.text] : children.flatMap(textsIn));
    return (this.roots.get(rootTag) ?? []).flatMap(textsIn);
  }
}
