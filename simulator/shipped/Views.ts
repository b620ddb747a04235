/** The screen, and the size of every view on it: nothing is laid out. */
export const FRAME = { x: 0, y: 0, width: 375, height: 812 };

export interface View {
  name: string;
  props: { text?: string; fontSize?: number; lineHeight?: number; onLayout?: boolean; [name: string]: unknown };
  children: View[];
}

export const textsIn = ({ props, children }: View): string[] => (props.text ? [props.text] : children.flatMap(textsIn));

/** The native half of React Native's renderer: it keeps the trees of views, and draws nothing. */
export class Views {
  private readonly roots = new Map<number, View[]>();
  private tell?: (fiber: object, type: string, event: object) => void;

  /** As React calls it. A change of a view is a copy of it. */
  readonly manager = {
    createNode: (tag: number, name: string, _root: number, props: View["props"] | null, fiber: object): View => {
      if (props?.onLayout) setTimeout(() => this.tell?.(fiber, "topLayout", { target: tag, layout: FRAME }));
      return { name, props: props ?? {}, children: [] };
    },
    cloneNodeWithNewChildren: (view: View): View => ({ ...view, children: [] }),
    cloneNodeWithNewProps: (view: View, change: object): View => ({
      ...view,
      props: { ...view.props, ...change },
    }),
    cloneNodeWithNewChildrenAndProps: ({ name, props }: View, change: object): View => ({
      name,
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

  of(rootTag: number): View[] {
    return this.roots.get(rootTag) ?? [];
  }
}
