import { confirm } from "../../base/dialog/confirm";
import type { Loadable } from "../../base/store/Loadable";
import type { Outcome } from "../../base/util/Outcome";
import { parseRecord } from "../../base/util/parseRecord";
import type { LockExtendInfo } from "../cloud/records";
import type { LockIdentifier, TimeWindow } from "../constant/commands";
import * as options from "../constant/options";
import { LockDetailStore as store } from "../core/LockDetailStore";
import { strings as common } from "../resource";
import { wholeNumber } from "../util/values";
import { sendCmd, setAdminAuthorize, setNightMode, switchDouble } from "./changeSetting";
import { strings } from "./strings";

/** What must have been loaded from the cloud before a row can say anything. */
export type Source = Pick<Loadable<unknown>, "value" | "isLoading" | "hasFailed" | "reload">;

/** Hours that are chosen when a switch is turned on. */
export interface Hours {
  /** Where the wheels start. */
  from: number;
  to: number;
  current(): Partial<TimeWindow> | undefined;
  save(hours: TimeWindow): Promise<Outcome>;
}

export interface SwitchRow {
  title: string;
  remark?: string;
  source?: Source;
  isOn(): boolean;
  /** 0 or 1. */
  save(value: number): unknown;
  hours?: Hours;
}

export interface ChoiceRow {
  title: string;
  source?: Source;
  options: options.Option[];
  value(): unknown;
  save(value: number): Promise<Outcome>;
  /** A volume is chosen on a page of its own, anything else on a wheel. */
  volume?: LockIdentifier;
}

export type Row = SwitchRow | ChoiceRow;

/** One with a title can be folded. */
export interface Section {
  title?: string;
  source?: Source;
  rows: Row[];
}

const lockSwitch = (title: string, identifier: LockIdentifier, more?: Partial<SwitchRow>): SwitchRow => ({
  title,
  isOn: () => store.isOn(identifier),
  save: (value) => sendCmd(identifier, value),
  ...more,
});

const appSwitch = (title: string, field: keyof LockExtendInfo, more?: Partial<SwitchRow>): SwitchRow => ({
  title,
  isOn: () => !!wholeNumber(store.extendInfo[field]),
  save: (value) => store.saveExtendInfo({ [field]: value }),
  ...more,
});

/** The first option stands for a value that the lock hasn't reported. */
const choice = (title: string, identifier: LockIdentifier, list: options.Option[]): ChoiceRow => ({
  title,
  options: list,
  value: () => store.getProperties(identifier) ?? list[0]!.value,
  save: (value) => sendCmd(identifier, value),
});

const volume = (title: string, identifier: LockIdentifier): ChoiceRow => ({
  ...choice(title, identifier, options.LOCK_VOLUNE_LEVEL),
  volume: identifier,
});

async function saveRealVideo(realTimeVideo: number): Promise<void> {
  const { visit } = store.lock;
  const agrees = realTimeVideo === 1 || (await confirm({ title: strings.askCloseVideo, sure: common.sure }));
  if (agrees && !visit.over) await store.saveExtendInfo({ realTimeVideo });
}

const nightHours: Hours = {
  from: 22,
  to: 6,
  current() {
    // the cloud may deliver them as JSON text
    const hours = store.getProperties("NightModeStartAndEndTime");
    return typeof hours === "string" ? parseRecord<TimeWindow>(hours) : (hours as TimeWindow | undefined);
  },
  save: setNightMode,
};

const pushHours: Hours = {
  from: 0,
  to: 23,
  current: () => ({ StartTime: store.extendInfo.messagePushStartTime, EndTime: store.extendInfo.messagePushEndTime }),
  save: ({ StartTime, EndTime }) =>
    store.saveExtendInfo({ messagePush: 1, messagePushStartTime: StartTime, messagePushEndTime: EndTime }),
};

const triggerType: ChoiceRow = {
  title: strings.house_keep_alarm,
  source: store.trigger,
  options: options.TRIGGERTYPE,
  value: () => store.triggerType,
  save: (type) => store.saveTriggerType(type),
};

/** The settings page, from top to bottom. */
export const SECTIONS: Section[] = [
  { source: store.extend, rows: [appSwitch(strings.realVideo, "realTimeVideo", { save: saveRealVideo })] },
  {
    title: strings.sound,
    rows: [
      volume(strings.volume, "Volume"),
      volume(strings.doorbellVolume, "DoorbellVolume"),
      volume(strings.doorOpenedAlarmVolume, "DoorOpenedAlarmVolume"),
      lockSwitch(strings.doorAlarm, "DoorOpenedAlarm"),
      choice(strings.doorAlarmTime, "DoorOpenedAlarmTime", options.ALARMTIME),
      volume(strings.frozenAlarmVolume, "FrozenAlarmVolume"),
    ],
  },
  {
    rows: [
      lockSwitch(strings.double_verify, "DoubleVerification", { remark: strings.doubleVerifyTip, save: switchDouble }),
      lockSwitch(strings.dismantle_check_mode, "DismantleCheck"),
      lockSwitch(strings.requestAdmin, "AdminAuthorize", { save: setAdminAuthorize }),
      choice(strings.auto_lock, "AutoLockSet", options.LOCK_AUTOLOCK_SET),
      lockSwitch(strings.anti_touchMode, "AntiTouchMode"),
      lockSwitch(strings.savePower, "PowerSaveMode"),
      lockSwitch(strings.nightMode, "NightMode", { remark: strings.nightModeTip, hours: nightHours }),
    ],
  },
  {
    title: strings.faceSet,
    rows: [
      choice(strings.faceSetWidth, "MotionDetectDistanceState", options.DISTANCE),
      lockSwitch(strings.staySwitch, "StayDetectSwitch"),
      triggerType,
      choice(strings.house_keep_motion_time, "MotionDetectTimeState", options.STOPTIME),
    ],
  },
  {
    title: strings.face,
    rows: [
      lockSwitch(strings.face, "FaceRecognition"),
      choice(strings.faceTrigger, "FaceRecognitionTriggerMode", options.FACE_TRIGGER_MODE),
      choice(strings.faceSilence, "FaceRecognitionSilentTime", options.LOCK_AUTOLOCK_SET),
    ],
  },
  {
    title: strings.notices,
    source: store.extend,
    rows: [
      appSwitch(strings.messagePush, "messagePush", { hours: pushHours }),
      appSwitch(strings.doorbellMessage, "doorbellMessage"),
      appSwitch(strings.stayVideo, "stayVideo"),
      appSwitch(strings.abnormalMessage, "abnormalMessage"),
    ],
  },
];
