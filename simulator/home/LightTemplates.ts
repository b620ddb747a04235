import { action, observable } from "mobx";
import { NORMAL_RGB_TYPE, SPECIAL_RGB_TYPE } from "../../modules/base/constant/light";
import { MESH_GROUP_TYPE } from "../../modules/base/host/mesh";
import type { Home } from "./Home";
import { type DeviceElement, isSame } from "./MeshGroups";

export interface VirtualDevice {
  id: string;
  name: string;
  type: string;
}

export interface Space {
  id: string;
  name: string;
  /** How many the cloud has of it. */
  pictures: number;
  devices: VirtualDevice[];
}

const space = (id: string, name: string, pictures: number, types: Record<string, string>): Space => ({
  id,
  name,
  pictures,
  devices: Object.entries(types).map(([device, type], i) => ({ id: `${id}-${i + 1}`, name: device, type })),
});

/** The kinds of room for which templates are made: the same for every home. */
export const SPACES = [
  space("living", "客厅", 2, {
    主照明: "light",
    背景灯带: NORMAL_RGB_TYPE,
    点缀彩光: SPECIAL_RGB_TYPE,
    窗帘: "curtain",
  }),
  space("bedroom", "卧室", 2, { 顶灯: "light", 床头氛围灯: NORMAL_RGB_TYPE }),
  space("dining", "餐厅", 1, { 餐桌照明: "light", 墙面彩光: NORMAL_RGB_TYPE, 点缀彩光: SPECIAL_RGB_TYPE }),
];

/** The `source` of a template that the user has made. */
export const OWN_SOURCE = "smart_app";

/** The lamps of one virtual device as the cloud has noted them. The mesh may hold more: nothing is rolled back. */
export interface TemplateGroup {
  id: string;
  address: number;
  members: DeviceElement[];
}

export interface Template {
  id: string;
  name: string;
  source: string;
  space: Space;
  /** By the id of the virtual device. */
  groups: Record<string, TemplateGroup>;
}

/** The light-group templates of a home. */
export class LightTemplates {
  readonly all = observable.array<Template>([], { deep: false });
  /** Also those of templates that were never saved. */
  readonly groups = new Map<string, TemplateGroup>();

  constructor(private readonly home: Home) {}

  /** By id or name. */
  find(key: unknown): Template | undefined {
    return this.all.find(({ id, name }) => id === key || name === key);
  }

  newGroup(address: number): TemplateGroup {
    const group = {
      id: this.home.world.newId("template-group"),
      address,
      members: observable.array([], { deep: false }),
    };
    this.groups.set(group.id, group);
    return group;
  }

  /** `overMesh`: the cloud tells the lamp too; else the phone has. */
  @action join({ address, members }: TemplateGroup, lamp: DeviceElement, overMesh = true): void {
    if (overMesh) this.home.world.meshGroups.join(address, lamp.device, lamp.elementId, MESH_GROUP_TYPE.templateLamp);
    if (!members.some((member) => isSame(member, lamp))) members.push(lamp);
  }

  @action leave({ address, members }: TemplateGroup, lamp: DeviceElement, overMesh: boolean): void {
    if (overMesh) this.home.world.meshGroups.leave(address, lamp.device, lamp.elementId);
    const index = members.findIndex((member) => isSame(member, lamp));
    if (index >= 0) members.splice(index, 1);
  }

  /** In place of the one with its id. */
  @action save(template: Template): void {
    const index = this.all.findIndex(({ id }) => id === template.id);
    this.all[index < 0 ? this.all.length : index] = template;
  }

  @action remove(template: Template, overMesh: boolean): void {
    this.all.remove(template);
    for (const { id, address } of Object.values(template.groups)) {
      this.groups.delete(id);
      if (overMesh) this.home.world.meshGroups.dissolve(address);
    }
  }
}

/** Every virtual device of a template, with those of its lamps that the home still has. Nothing for an unknown id. */
export function templateOf(home: Home, id: unknown) {
  const template = home.templates.find(id);
  return template?.space.devices.map((device) => {
    const group = template.groups[device.id];
    const members = group?.members.filter((member) => home.devices.includes(member.device)) ?? [];
    return { ...device, group, members };
  });
}
