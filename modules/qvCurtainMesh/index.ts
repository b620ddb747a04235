/*
 * Puts together the bundle of one curtain motor from the shared curtain pages and stores, with its
 * own settings page, schedule slider and button names.
 */
import { defineBundle } from "../base/bundle/defineBundle";
import { common } from "../base/store/common";
import { curtainPages } from "../kit/curtain/curtainPages";
import { curtainStores } from "../kit/curtain/stores";
import { MoreSetPage } from "./MoreSetPage";
import { OpeningSlider } from "./OpeningSlider";
import { strings } from "./strings";

/**
 * The order counts: the later key wins, so `MoreSetPage` replaces any `DeviceMoreSet` among the
 * shared pages.
 */
const pages = { ...curtainPages, DeviceMoreSet: MoreSetPage };

/**
 * Types only, with no effect at run time. `typeof pages` keeps the route table in step with the
 * object above.
 */
declare module "../base/page/routes" {
  interface RouteTables {
    qvCurtainMesh: typeof pages;
  }
}

const bundleModal = curtainStores({
  hasVanes: false,
  drag: { gain: 0.25, oneSidedGain: 0.25 / 1.5, addsUp: true },
  sendDelay: 0,
  trustsRun: true,
  buttonNames: strings.buttons,
  meshReads: ["CurtainPosition", "CurtainPull", "IndicatorLight", "CurtainTripStatus", "CurtainOpenBorderSet"],
  tellsTimers: false,
  timing: {
    asksByElement: false,
    betweenDays: " ",
    beforeAction: "   ",
    namesKind: true,
    ActionControls: OpeningSlider,
  },
});

/** A plain curtain motor. */
export const qvCurtainMesh = defineBundle({ firstPage: "DeviceDetailPage", pages, stores: { bundleModal, common } });
