import { action, observableRef } from "mobx";
import { withLoading } from "../../base/dialog/withLoading";
import { createStore, Store } from "../../base/store/Store";
import { whileOpen } from "../../base/store/Visit";
import { attempt, type Outcome } from "../../base/util/Outcome";
import { CMD, type LockIdentifier } from "../constant/commands";
import { bleCmd } from "../core/BleCmd";
import { DozeZiduBleStore } from "../core/DozeZiduBleStore";
import { LockDetailStore } from "../core/LockDetailStore";
import { SyncDataByBle } from "../core/synchronise";
import type { ChoiceRow, Hours } from "./rows";
import { strings } from "./strings";

const SETTINGS: LockIdentifier[] = [
  "Volume",
  "DoorbellVolume",
  "DoorOpenedAlarmVolume",
  "FrozenAlarmVolume",
  "DoubleVerification",
  "DismantleCheck",
  "AutoLockSet",
  "AntiTouchMode",
  "PowerSaveMode",
  "FaceRecognition",
  "FaceRecognitionTriggerMode",
  "FaceRecognitionSilentTime",
  "AdminAuthorize",
  "NightMode",
  "DoorOpenedAlarmTime",
  "DoorOpenedAlarm",
  "MotionDetectDistanceState",
  "StayDetectSwitch",
  "MotionDetectTimeState",
];

/** The settings page: which picker is open on it. The values live in the lock's own store. */
export class DozeZiduSetSource extends Store {
  @observableRef accessor choice: ChoiceRow | undefined = undefined;
  @observableRef accessor hours: Hours | undefined = undefined;

  /** Reads every setting from a linked lock, one at a time: the cloud's copy may be old. What doesn't come is passed over. */
  async getSetPageCmd(): Promise<void> {
    const { lock } = LockDetailStore;
    const { visit } = this;
    const goesOn = () => !visit.over && !lock.visit.over && DozeZiduBleStore.IsConnect && LockDetailStore.admits();
    const read = async () => {
      for (const identifier of SETTINGS) if (goesOn()) await SyncDataByBle(lock, identifier);
      if (!goesOn()) return;
      const { key, params } = CMD.GetNightModeStartAndEndTime;
      const hours = (await attempt(() => bleCmd(lock, key, params()))).value?.[key];
      if (hours) LockDetailStore.setProperties(lock, { NightModeStartAndEndTime: hours });
    };
    if (goesOn()) await withLoading(strings.reading, () => whileOpen(visit, whileOpen(lock.visit, read())));
  }

  /** Without either, the open picker goes. */
  @action showPicker({ choice, hours }: { choice?: ChoiceRow; hours?: Hours } = {}): void {
    this.choice = choice;
    this.hours = hours;
  }

  /** The picker stays while its change is under way, and when the administrator wasn't verified. */
  async hidePickerAfter(change: Promise<Outcome> | undefined): Promise<void> {
    const { visit } = this;
    if (!(await change)?.isDropped && !visit.over) this.showPicker();
  }
}

export const DozeZiduSetStore = createStore(DozeZiduSetSource);
