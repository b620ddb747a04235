import { defineBundle } from "../base/bundle/defineBundle";
import { common } from "../base/store/common";
import { curtainPages } from "../kit/curtain/curtainPages";
import { CountDownPage } from "./countdown/CountDownPage";
import { SetCountDown } from "./countdown/SetCountDown";
import { DeviceDetailPage } from "./DeviceDetailPage";
import { CurtainMoveSpeed, CurtainPowerStatus } from "./settings/choicePages";
import { CurtainRemoteControl } from "./settings/CurtainRemoteControl";
import { MoreSetPage } from "./settings/MoreSetPage";
import { bundleModal } from "./stores";

const pages = {
  ...curtainPages,
  DeviceDetailPage,
  DeviceMoreSet: MoreSetPage,
  CountDownPage,
  SetCountDown,
  CurtainRemoteControl,
  CurtainPowerStatus,
  CurtainMoveSpeed,
};

declare module "../base/page/routes" {
  interface RouteTables {
    FantasyCurtain: typeof pages;
  }
}

/** The motor of a sheer curtain, whose vanes turn. */
export const FantasyCurtain = defineBundle({ firstPage: "DeviceDetailPage", pages, stores: { bundleModal, common } });
