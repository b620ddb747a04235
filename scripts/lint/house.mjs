// The house rules that no ready-made lint rule knows. Paths are those of the repository, with "/" on every system.
import { dirname, posix, relative, sep } from "node:path";

/** The folders of modules/base from the ground up. A file imports from its own level and from those below. */
const baseLevels = [
  ["constant", "util", "phone", "resource", "host"],
  ["plugin", "dialog"],
  ["notice"],
  ["cloud"],
  ["store"],
  ["widget"],
  ["page"],
  ["bundle"],
];

/** The folders of modules/kit. A kit imports from those before it. */
const kits = [
  "family",
  "wifi",
  "light",
  "indicator",
  "schedule",
  "lampGroup",
  "key",
  "lamp",
  "trackLight",
  "curtain",
  "aircon",
  "scene",
  "switch",
  "gateway",
  "lightBox",
  "order",
];

/** What the simulated phone, cloud and home take from modules/base: nothing that has a state or draws the program. */
const simulatorMayLoad = ["constant", "util", "resource", "host", "phone", "cloud"];

/** What they take from kits and bundles, types aside: files that hold only constants and plain rules. */
const simulatorMayLoadFiles = [
  "modules/GatewayScreenPanel/screen/records",
  "modules/Scene/model/constants",
  "modules/Scene/model/devices",
  "modules/Scene/model/items",
  "modules/kit/curtain/properties",
  "modules/kit/light/hsv",
  "modules/kit/light/scales",
  "modules/kit/schedule/record",
  "modules/kit/schedule/times",
  "modules/kit/switch/keys",
  "modules/kit/switch/spare/ownScene/diff",
  "modules/kit/switch/spare/ownScene/model",
  "modules/kit/trackLight/loops",
  "modules/qvDozeZidu/constant/commands",
  "modules/qvDozeZidu/constant/keys",
  "modules/qvDozeZidu/constant/options",
];

const levelOf = (folder) => baseLevels.findIndex((level) => level.includes(folder));

/** Where a path stands: `area` is "base", "kit", "bundle", "table" (modules/bundles), "simulator" or "outside". */
function place(file) {
  const path = file.replace(/(\/index)?(\.[jt]sx?)?$/, "");
  const [top, second, folder, ...rest] = path.split("/");
  if (top === "simulator") return { area: "simulator", folder: second };
  if (top !== "modules") return { area: "outside" };
  if (second === "bundles") return { area: "table" };
  if (second !== "base" && second !== "kit") return { area: "bundle", folder: second, path };
  return { area: second, folder, isIndex: rest.length === 0, path };
}

/** Why `from` may not import `to`, or nothing. */
function objection(from, to, onlyTypes) {
  if (from.area === "simulator") {
    if (onlyTypes || !["phone", "cloud", "home"].includes(from.folder)) return;
    if (to.area === "table") return "The simulated phone, cloud and home stand without the program.";
    if (to.area === "base" && !simulatorMayLoad.includes(to.folder))
      return `The simulated phone, cloud and home take only ${simulatorMayLoad.join(", ")} from modules/base.`;
    if (["kit", "bundle"].includes(to.area) && !simulatorMayLoadFiles.includes(to.path))
      return "The simulated phone, cloud and home take constants and plain rules alone: see simulatorMayLoadFiles.";
    return;
  }
  if (from.area === "outside" || from.area === "table") return;
  if (to.area === "simulator") return "The program doesn't know the simulator.";
  if (to.area === "table") return "Only the entries load the table of bundles.";
  if (to.area === "bundle") {
    if (from.area !== "bundle") return `modules/${from.area} doesn't know the bundles that stand on it.`;
    if (from.folder !== to.folder)
      return "Bundles don't know each other: what two of them need belongs in modules/kit.";
    return;
  }
  if (from.area === "bundle") return;
  // the phone's own modules are one index per platform
  if (to.area === "base" && to.isIndex && to.folder !== "phone") return "Import the file itself, not the public index.";
  if (from.area === "base") {
    if (to.area === "kit") return "modules/base doesn't know the kits; only its public indexes name them.";
    if (levelOf(from.folder) < 0) return `Give modules/base/${from.folder} a level in scripts/lint/house.mjs.`;
    if (levelOf(to.folder) > levelOf(from.folder)) return `${from.folder} stands below ${to.folder}.`;
    return;
  }
  if (to.area === "kit") {
    if (!kits.includes(from.folder)) return `Give modules/kit/${from.folder} a place in scripts/lint/house.mjs.`;
    if (kits.indexOf(to.folder) > kits.indexOf(from.folder)) return `${from.folder} comes before ${to.folder}.`;
  }
}

const layers = {
  create(context) {
    const file = relative(context.cwd, context.filename).split(sep).join("/");
    if (/\.test\.tsx?$|^modules\/base\/(\w+\/)?index\.ts$/.test(file)) return {}; // tests, and the public indexes
    const from = place(file);
    const check = (source, onlyTypes = false) => {
      if (typeof source?.value !== "string" || !source.value.startsWith(".")) return;
      const target = posix.join(dirname(file), source.value);
      const callsCloud = !onlyTypes && /^modules\/base\/cloud\/(Api$|api\/)/.test(target);
      const message =
        callsCloud && /^modules\/.*\.tsx$/.test(file)
          ? "Pages and widgets never talk to the cloud: their stores do."
          : objection(from, place(target), onlyTypes);
      if (message) context.report({ node: source, message });
    };
    return {
      ImportDeclaration: (node) => check(node.source, node.importKind === "type"),
      ExportNamedDeclaration: (node) => check(node.source, node.exportKind === "type"),
      ExportAllDeclaration: (node) => check(node.source, node.exportKind === "type"),
      ImportExpression: (node) => check(node.source),
      TSImportType: (node) => check(node.source, true),
    };
  },
};

const lifecycle =
  /^(UNSAFE_)?component(WillMount|DidMount|WillReceiveProps|WillUpdate|DidUpdate|WillUnmount|DidCatch)$|^(shouldComponentUpdate|getSnapshotBeforeUpdate|getDerivedStateFrom(Props|Error))$/;

/**
 * Only a class that extends React's own takes React's lifecycle methods. A base page counts on its own: a derived page
 * that replaced one would lose events, or never close. The base of the sheets has none, so its own are free.
 */
const lifecycleHooks = {
  create(context) {
    const check = (node) => {
      const parent = node.superClass;
      const parentName = parent?.type === "MemberExpression" ? parent.property.name : parent?.name;
      if (!parent || /^((Pure)?Component|BaseBottomCommonModal)$/.test(parentName)) return;
      for (const member of node.body.body) {
        const name = member.key?.name ?? member.key?.value;
        if (lifecycle.test(name))
          context.report({ node: member.key, message: `${name} belongs to the base class: use its hooks.` });
      }
    };
    return { ClassDeclaration: check, ClassExpression: check };
  },
};

/** A function kept in a field hides from `super`, and replaces the inherited method only once the constructor is over. */
const overrideMethods = {
  create(context) {
    const check = (node) => {
      if (node.override && /Function/.test(node.value?.type ?? ""))
        context.report({ node: node.key, message: "Override with a method, not with a function in a field." });
    };
    return { PropertyDefinition: check, AccessorProperty: check };
  },
};

/** The system enlarges a text's lines with its letters: either height must take that back, or lines fall apart. */
const lineHeights = {
  create: (context) => ({
    Property({ key, value, shorthand }) {
      if (key.name === "lineHeight" && !shorthand && value.callee?.property?.name !== "setSpText")
        context.report({ node: value, message: "Lines grow with their text: dimens.setSpText, as for its size." });
    },
  }),
};

/** The phones' engine calls whatever `finally` is given, also nothing, and then loses the promise's value. */
const finallyFunctions = {
  create: (context) => ({
    CallExpression({ callee, arguments: [work] }) {
      if (callee.property?.name === "finally" && !/Function/.test(work?.type))
        context.report({ node: callee.property, message: "Write the function here: a variable may hold none." });
    },
  }),
};

export default {
  meta: { name: "house" },
  rules: {
    "finally-functions": finallyFunctions,
    layers,
    "lifecycle-hooks": lifecycleHooks,
    "line-heights": lineHeights,
    "override-methods": overrideMethods,
  },
};
