/*
 * Builds a lamp's bundle from its LampDefinition: the name shapes the page names, and the whole
 * definition goes to the stores. The first page and the page table are named from the same
 * definition, so the panel opens on a page that is registered.
 */
import { defineBundle } from "../../base/bundle/defineBundle";
import { DeviceReplace } from "../../base/page/device/DeviceReplace";
import { DeviceReplaceResult } from "../../base/page/device/DeviceReplaceResult";
import { settingsPages } from "../../base/page/device/settingsPages";
import { routed } from "../../base/page/routes";
import type { LampDefinition } from "./definition";
import { GroupAddDevicePage } from "./group/GroupAddDevicePage";
import { LampGroupMorePage } from "./group/LampGroupMorePage";
import { BindSwitchPage } from "./keys/BindSwitchPage";
import { LampDetailPage } from "./LampDetailPage";
import { LightModalPage } from "./modes/LightModalPage";
import { LampManagePage } from "./settings/LampManagePage";
import { LampMorePage } from "./settings/LampMorePage";
import { lampStores } from "./stores";

/**
 * Three pages carry the bundle's name, so RGBLamp gets RGBLampDetailPage. The others keep fixed
 * names, so shared pages can navigate to LightModalPage, for one, whatever the lamp.
 */
const pagesOf = ({ name }: LampDefinition) => ({
  ...routed(`${name}DetailPage`, LampDetailPage),
  ...routed(`${name}MorePage`, LampMorePage),
  ...routed(`${name}ManagePage`, LampManagePage),
  BindSwitchPage,
  LampGroupMorePage,
  GroupAddDevicePage,
  LightModalPage,
  ...settingsPages,
  DeviceReplace,
  DeviceReplaceResult,
});

declare module "../../base/page/routes" {
  // Derived from pagesOf, so a page added there reaches the route types without a second list.
  interface RouteTables {
    lamp: ReturnType<typeof pagesOf>;
  }
}

/** The bundle of a kind of lamp, with stores of its own. */
export const defineLamp = (definition: LampDefinition) =>
  defineBundle({
    firstPage: `${definition.name}DetailPage`,
    pages: pagesOf(definition),
    stores: lampStores(definition),
    // wheel and sliders need the whole width
    gesturesEnabled: false,
  });
