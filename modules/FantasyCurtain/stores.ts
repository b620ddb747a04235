/*
 * Assembles the stores of this curtain: the shared curtain stores, set up by one block of options,
 * and two countdown stores of its own.
 */
import { createStore } from "../base/store/Store";
import { CurtainSliders } from "../kit/curtain/CurtainSliders";
import { curtainStores } from "../kit/curtain/stores";
import { CountDownSource } from "./countdown/CountDownStore";
import { SetCountDownSource } from "./countdown/SetCountDownStore";
import { strings } from "./strings";

/**
 * Kept in a constant because both countdown stores below are created with its DeviceDetailStore
 * and must get the same one.
 */
const shared = curtainStores({
  hasVanes: true,
  drag: { gain: 1.5, oneSidedGain: 1.5, addsUp: false },
  sendDelay: 800,
  trustsRun: false,
  buttonNames: strings.buttons,
  meshReads: [
    "CurtainPosition",
    "FlipAngle",
    "CurtainPull",
    "IndicatorLight",
    "CurtainTripStatus",
    "CurtainOpenBorderSet",
    "CurtainPowerOnStatus",
    "MoveSpeed",
  ],
  tellsTimers: true,
  timing: { asksByElement: true, betweenDays: "", beforeAction: " ", namesKind: false, ActionControls: CurtainSliders },
});

export const bundleModal = {
  ...shared,
  CountDownStore: createStore(CountDownSource, shared.DeviceDetailStore),
  SetCountDownStore: createStore(SetCountDownSource, shared.DeviceDetailStore),
};

export interface SheerStores {
  /**
   * Taken from the value, so a store added above is known to the type as well.
   */
  bundleModal: typeof bundleModal;
}
