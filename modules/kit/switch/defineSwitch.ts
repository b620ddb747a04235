import { type Bundle, defineBundle } from "../../base/bundle/defineBundle";
import type { Page } from "../../base/bundle/MainBundle";
import { ChangeDeviceUseInfo } from "../../base/page/device/ChangeDeviceUseInfo";
import { DeviceManage } from "../../base/page/device/panelPages";
import { settingsPages } from "../../base/page/device/settingsPages";
import { createStore } from "../../base/store/Store";
import { DeviceChooseScene } from "./binding/DeviceChooseScene";
import { SceneChooseRoom } from "./binding/SceneChooseRoom";
import type { SwitchDefinition } from "./definition";
import { DeviceMoreSet } from "./DeviceMoreSet";
import { DeviceCreateScene } from "./spare/ownScene/DeviceCreateScene";
import { DeviceEditButton } from "./spare/ownScene/DeviceEditButton";
import { SceneChooseDevice } from "./spare/ownScene/SceneChooseDevice";
import { SceneChooseIcon } from "./spare/ownScene/SceneChooseIcon";
import { SceneCurtainProperty } from "./spare/ownScene/SceneCurtainProperty";
import { type SwitchStores, switchStores } from "./stores";
import { SwitchPanel } from "./SwitchPanel";
import type { SwitchStore } from "./SwitchStore";

/** The routes of every switch. No control leads to "DeviceEditButton", nor to the editor behind it. */
const switchPages = {
  DeviceDetailPage: SwitchPanel,
  DeviceMoreSet,
  DeviceManage,
  DeviceChooseScene,
  SceneChooseRoom,
  DeviceEditButton,
  DeviceCreateScene,
  SceneChooseDevice,
  SceneChooseIcon,
  SceneCurtainProperty,
  ChangeDeviceUseInfo,
  ...settingsPages,
};

declare module "../../base/page/routes" {
  interface RouteTables {
    switch: typeof switchPages;
  }
}

/** What a kind of switch has beyond its keys. */
interface OwnParts<Panel extends SwitchStore, Own> {
  /** The class of its panel's store. */
  Store: new (definition: SwitchDefinition) => Panel;
  /** They come beside the shared stores, also within `bundleModal`. */
  stores?: (panel: Panel) => Own;
  /** A page with the name of a shared one takes its place. */
  pages?: Record<string, Page<SwitchStores<NoInfer<Panel>> & NoInfer<Own>>>;
}

/** The bundle of a kind of switch, with stores of its own. */
export function defineSwitch<Panel extends SwitchStore, Own extends { bundleModal?: object }>(
  definition: SwitchDefinition,
  { Store, stores, pages }: OwnParts<Panel, Own>,
): Bundle {
  const panel = createStore(Store, definition);
  const [shared, own] = [switchStores(panel), stores?.(panel)];
  return defineBundle({
    firstPage: "DeviceDetailPage",
    pages: { ...switchPages, ...pages },
    stores: { ...shared, ...own, bundleModal: { ...shared.bundleModal, ...own?.bundleModal } },
  });
}
