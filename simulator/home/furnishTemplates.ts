import { GROUPSOURCE } from "../../modules/base/constant/light";
import type { Home } from "./Home";
import { OWN_SOURCE, SPACES, type Template } from "./LightTemplates";

/** The id of the furnished home's default template. */
export const DEFAULT_TEMPLATE = "living-default";

/** A default template, one of the user's with an empty slot, and a space without any. */
export function furnishTemplates(home: Home): void {
  const [living, bedroom] = SPACES;
  add(home, { id: DEFAULT_TEMPLATE, name: "客厅标准布光", source: GROUPSOURCE.electric_app, space: living! }, [
    ["客厅灯", "餐厅吊灯"],
    ["电视灯带"],
    ["阳台洗墙灯"],
    ["客厅梦幻帘"],
  ]);
  add(home, { id: "bedroom-own", name: "主卧夜色", source: OWN_SOURCE, space: bedroom! }, [["主卧吊灯"]]);
}

/** `lamps`: their names, slot by slot. */
function add(home: Home, template: Omit<Template, "groups">, lamps: string[][]): void {
  const groups = lamps.map((names, i) => {
    const group = home.templates.newGroup(home.world.meshGroups.newAddress());
    for (const device of names.map((name) => home.device(name)))
      home.templates.join(group, { device, elementId: device.element().id });
    return [template.space.devices[i]!.id, group] as const;
  });
  home.templates.save({ ...template, groups: Object.fromEntries(groups) });
}
