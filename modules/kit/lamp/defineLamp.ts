import { defineBundle } from "../../base/bundle/defineBundle";
import { ChangeDeviceName } from "../../base/page/device/ChangeDeviceName";
import { H5Page } from "../../base/page/device/H5Page";
import { PlainPage } from "../../base/page/PlainPage";
import type { LampDefinition } from "./definition";
import { LampDetailPage } from "./LampDetailPage";
import { lampStores } from "./stores";

/** The bundle of a kind of lamp, with stores of its own. */
export const defineLamp = (definition: LampDefinition) =>
  defineBundle({
    firstPage: `${definition.name}DetailPage`,
    pages: {
      [`${definition.name}DetailPage`]: LampDetailPage,
      [`${definition.name}MorePage`]: PlainPage,
      [`${definition.name}ManagePage`]: PlainPage,
      BindSwitchPage: PlainPage,
      LampGroupMorePage: PlainPage,
      GroupAddDevicePage: PlainPage,
      LightModalPage: PlainPage,
      ChangeDeviceUseRoom: PlainPage,
      ChangeDeviceName,
      H5Page,
      OTAUpgradePage: PlainPage,
      ChangeGatewayPage: PlainPage,
      DeviceReplace: PlainPage,
      DeviceReplaceResult: PlainPage,
    },
    stores: lampStores(definition),
    // wheel and sliders need the whole width
    gesturesEnabled: false,
  });
