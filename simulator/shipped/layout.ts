import { Edge, Errata, Gutter, loadYoga, type Node } from "yoga-layout/load";
import { FRAME, textsIn, type View } from "./Views";

/** Styles whose value is a word, and what that word begins with in Yoga. */
const WORDS: Record<string, string> = {
  alignContent: "ALIGN",
  alignItems: "ALIGN",
  alignSelf: "ALIGN",
  display: "DISPLAY",
  flexDirection: "FLEX_DIRECTION",
  flexWrap: "WRAP",
  justifyContent: "JUSTIFY",
  overflow: "OVERFLOW",
  position: "POSITION_TYPE",
};

/** The methods of a node whose names differ from the style's, and the side that they take first. */
const METHODS: Record<string, [method: string, side?: number]> = {
  position: ["setPositionType"],
  gap: ["setGap", Gutter.All],
  rowGap: ["setGap", Gutter.Row],
  columnGap: ["setGap", Gutter.Column],
};
for (const side of ["", "Left", "Top", "Right", "Bottom", "Start", "End", "Horizontal", "Vertical"] as const) {
  const edge = Edge[side || "All"];
  METHODS[`margin${side}`] = ["setMargin", edge];
  METHODS[`padding${side}`] = ["setPadding", edge];
  METHODS[`border${side}Width`] = ["setBorder", edge];
  if (edge <= Edge.End) METHODS[side.toLowerCase()] = ["setPosition", edge];
}

type Setters = Record<string, ((...values: unknown[]) => void) | undefined>;

/** Without fonts: each character is a square. */
function measure(view: View, room: number) {
  const { fontSize = 14, lineHeight = fontSize } = view.props;
  const length = textsIn(view).join("").length * fontSize;
  const width = length > room ? room : length;
  return { width, height: Math.ceil(length / (width || 1)) * lineHeight };
}

/**
 * Phones lay out by Yoga, and React Native keeps some old rules of it, by which a box may take room that it doesn't take in
 * a browser. Finds the first view of a screen that lies elsewhere by the old rules than by the new ones.
 */
export async function loadComparison(): Promise<(screen: View[]) => string | undefined> {
  const yoga = await loadYoga();
  const config = yoga.Config.create();

  function build(view: View, boxes: [View, Node][]): Node {
    const node = yoga.Node.create(config) as Node & Setters;
    boxes.push([view, node]);
    const isWindow = view.name === "RCTModalHostView";
    for (const [name, value] of Object.entries({ ...view.props, ...(isWindow && FRAME) })) {
      const [method, ...side] = METHODS[name] ?? [`set${name[0]!.toUpperCase()}${name.slice(1)}`];
      const word = WORDS[name] && `${WORDS[name]}_${String(value).replace("-", "_").toUpperCase()}`;
      if (value != null) node[method]?.(...side, word ? yoga[word as "WRAP_WRAP"] : value);
    }
    if (view.name.includes("Text")) node.setMeasureFunc((room) => measure(view, room));
    else view.children.forEach((child, i) => node.insertChild(build(child, boxes), i));
    return node;
  }

  return (screen) => {
    const boxes: [View, Node][] = [];
    const root = build({ tag: 0, fiber: {}, name: "screen", props: FRAME, children: screen }, boxes);
    const [old, now] = [Errata.All, Errata.None].map((rules) => {
      config.setErrata(rules);
      root.calculateLayout(FRAME.width, FRAME.height);
      return boxes.map(([, node]) => {
        const { left, top, width, height } = node.getComputedLayout();
        return `${width} x ${height} at ${left}, ${top}`;
      });
    });
    root.freeRecursive();
    const at = boxes.findIndex((_, i) => old![i] !== now![i]);
    return boxes[at] && `"${textsIn(boxes[at][0]).join(", ")}" is ${old![at]} on phones, and ${now![at]} in a browser`;
  };
}
