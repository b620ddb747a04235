/*
 * Builds the linked stores of one curtain bundle. The curtain's own store has to come first, since
 * the style, list and action stores take it in their constructors. Pages reach them all through
 * `bundleModal`, whose type is derived from the function's return value, so a store added there is
 * typed for the pages as well.
 */
import { APPStateNotice } from "../../base/notice/AppNotices";
import { MeshNotice } from "../../base/notice/MeshNotice";
import { MQTTNotice } from "../../base/notice/MQTTNotice";
import { panelStores } from "../../base/store/panelStores";
import { createStore } from "../../base/store/Store";
import { CalibrationStore } from "./calibration/CalibrationStore";
import { CurtainStore } from "./CurtainStore";
import type { CurtainDefinition } from "./definition";
import { StyleStore } from "./style/StyleStore";
import { TimingActionSource } from "./timing/TimingActionStore";
import { TimingListSource } from "./timing/TimingListStore";

/** The stores of one bundle, which it offers its pages under "bundleModal". */
export function curtainStores(definition: CurtainDefinition) {
  const curtain = createStore(CurtainStore, definition);
  const CurtainInitingStore = createStore(CalibrationStore);
  for (const hub of [MQTTNotice, MeshNotice, APPStateNotice]) hub.addStoreNotice(CurtainInitingStore);
  // One instance serves the list page and the action store: a change made in the editor has to
  // reach the very list that the page shows.
  const TimingListStore = createStore(TimingListSource, curtain);
  return {
    ...panelStores(curtain),
    CurtainInitingStore,
    CurtainPatternStore: createStore(StyleStore, curtain),
    TimingListStore,
    TimingActionStore: createStore(TimingActionSource, curtain, TimingListStore),
  };
}

export interface CurtainStores {
  bundleModal: ReturnType<typeof curtainStores>;
}
