import { panelPages } from "../../base/page/device/panelPages";
import { CurtainInit, CurtainIniting, CurtainInitResult } from "./calibration/pages";
import { CurtainPanelPage } from "./CurtainPanelPage";
import { CurtainPattern } from "./style/CurtainPattern";
import { TimingAction } from "./timing/TimingAction";
import { TimingCustomCycle } from "./timing/TimingCustomCycle";
import { TimingList } from "./timing/TimingList";

/** The routes of every curtain motor. A bundle adds its "DeviceMoreSet", and what only it has. */
export const curtainPages = {
  ...panelPages,
  DeviceDetailPage: CurtainPanelPage,
  CurtainInit,
  CurtainIniting,
  CurtainInitResult,
  CurtainPattern,
  TimingAction,
  TimingCustomCycle,
  TimingList,
};
