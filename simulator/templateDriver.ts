import { startPhone } from "./driver";
import type { Home } from "./home/Home";
import { nameOf } from "./home/KeyBindings";
import { templateOf } from "./home/LightTemplates";

export const withoutGateway = (home: Home) => home.gateways.forEach((gateway) => (gateway.online = false));

/** A phone in the main bundle, and what its user does with light-group templates. */
export async function startTemplates(prepare?: (home: Home) => void) {
  const phone = await startPhone({ home: prepare });
  await phone.open("main");
  return {
    phone,
    /** Lets a link to the mesh come about, if one is needed. */
    async openList() {
      await phone.navigate("GroupTemplateList");
      await phone.pass(1000);
    },
    async add(slot: string, ...lamps: string[]) {
      await phone.in(slot).tap("添加设备");
      for (const lamp of lamps) await phone.tap(lamp);
      await phone.tap("下一步");
    },
    /** The names of a template's lamps in the cloud, slot by slot. */
    lampsOf: (template: string) => templateOf(phone.home, template)?.map(({ members }) => members.map(nameOf)),
    /** Who listens at the address of one of its slots. */
    meshOf(template: string, slot: number) {
      const { address } = templateOf(phone.home, template)![slot]!.group!;
      return { address, names: () => phone.world.meshGroups.members(address).map(nameOf) };
    },
  };
}
