/*
 * Maps the route names of a switch to the components that draw them. The keys are the very names
 * that navigation uses, so renaming one breaks its callers. `settingsPages` is spread last, so an
 * entry there would replace one of the same name above it.
 */
import { ChangeDeviceUseInfo } from "../../base/page/device/ChangeDeviceUseInfo";
import { DeviceManage } from "../../base/page/device/panelPages";
import { settingsPages } from "../../base/page/device/settingsPages";
import { DeviceChooseScene } from "./binding/DeviceChooseScene";
import { SceneChooseRoom } from "./binding/SceneChooseRoom";
import { DeviceMoreSet } from "./DeviceMoreSet";
import { DeviceCreateScene } from "./ownScene/DeviceCreateScene";
import { DeviceEditButton } from "./ownScene/DeviceEditButton";
import { SceneChooseDevice } from "./ownScene/SceneChooseDevice";
import { SceneChooseIcon } from "./ownScene/SceneChooseIcon";
import { SceneCurtainProperty } from "./ownScene/SceneCurtainProperty";
import { SwitchPanel } from "./SwitchPanel";

/** The routes of every switch. No control leads to "DeviceEditButton", nor to the editor behind it. */
export const switchPages = {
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

/**
 * Merges into the shared interface, for the type checker only; it changes nothing at run time.
 */
declare module "../../base/page/routes" {
  interface RouteTables {
    switch: typeof switchPages;
  }
}
