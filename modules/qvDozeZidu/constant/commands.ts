import type { ThingValue } from "../../base/host/types";

/** A key as the lock names it. Slot 0 holds the administrator's password, slot 1 his fingerprint. */
export type LockKeyRef = { KeyType: number; KeyID: number };

/** Hours as "HH:00". A start after the end means over midnight. */
export type TimeWindow = { StartTime: string; EndTime: string };

const single = (value: ThingValue) => value;
const nothing = () => ({});
const hours = (StartTime: string, EndTime: string): TimeWindow => ({ StartTime, EndTime });
/** `flagStartExit`: 0 starts, 1 stops. */
const enrolment = (KeyRole: number, flagStartExit: 0 | 1) => ({ KeyRole, flagStartExit });

/** Identifier: [label, what builds its payload]. */
const PROTOCOL = {
  StreamVideoQuality: ["视频清晰度设置", single],
  Volume: ["提示音量", single],
  DoorbellVolume: ["门铃音音量", single],
  DoorOpenedAlarmVolume: ["门未关告警音量", single],
  FrozenAlarmVolume: ["冻结报警音量", single],
  DoubleVerification: ["双重验证", single],
  DismantleCheck: ["防撬检测", single],
  StayDetectSwitch: ["逗留侦测", single],
  AutoLockSet: ["自动上锁设置", single],
  AntiTouchMode: ["防误触模式", single],
  MotionDetectSwitch: ["移动侦测开关", single],
  MotionDetectDistanceState: ["移动侦测触发距离", single],
  MotionDetectTimeState: ["移动侦测触发时间", single],
  Remoteunlock: ["远程开锁", nothing],
  GetKeyList: ["获取钥匙列表", (GetKeyList: number) => ({ GetKeyList })],
  SetDoubleVerification: ["双重验证", (SetDV: number) => ({ SetDV })],
  SetAdminAuthorize: ["操作设备需要验证管理员密码", (SetAdminAuth: number) => ({ SetAdminAuth })],
  WakeUp: ["低功耗唤醒", nothing],
  PowerSaveMode: ["省电模式", single],
  FaceRecognition: ["人脸识别", single],
  FaceRecognitionTriggerMode: ["人脸识别触发方式", single],
  FaceRecognitionSilentTime: ["人脸识别防误开时长", single],
  AdminAuthorize: ["操作设备需要验证管理员密码", single],
  DoorbellMessage: ["门铃消息", single],
  StayVideo: ["逗留录像", single],
  AbnormalMessage: ["异常消息", single],
  NightMode: ["夜间模式", single],
  NightModeStartAndEndTime: ["夜间模式起止时间", hours],
  SetNightModeStartAndEndTime: ["夜间模式起止时间", hours],
  DoorOpenedAlarm: ["门未关告警", single],
  MessagePush: ["消息推送", single],
  MessagePushStartAndEndTime: ["消息推送起始时间", hours],
  RealTimeVideo: ["实时视频", single],
  LockState: ["门锁状态", single],
  BatteryReport: ["电量上报", single],
  UnixTime: ["同步时间", single],
  DeleteKey: ["删除钥匙", (KeyType: number, KeyID: number) => ({ DeleteKeyItem: [{ KeyType, KeyID }] })],
  AddFace: ["添加人脸", enrolment],
  AddFp: ["添加指纹", enrolment],
  AddPassword: [
    "添加密码",
    (KeyRole: number, Password: string, PasswordLen: number) => ({ KeyRole, Password, PasswordLen }),
  ],
  AddCyclePassword: [
    "添加周期密码",
    (
      KeyRole: number,
      StartHour: number,
      StartMinute: number,
      EndHour: number,
      EndMinute: number,
      Repeat: number,
      Enable: number,
      PasswordLen: number,
      Password: string,
    ) => ({ KeyRole, StartHour, StartMinute, EndHour, EndMinute, Repeat, Password, PasswordLen, Enable }),
  ],
  RequestAdminAuthorize: ["操作设备需要验证管理员密码", nothing],
  DoorOpenedAlarmTime: ["门未关告警时长", single],
  /** `TimeStamp`: whole seconds since 1970, as text. */
  SetTempPassword: ["一次性密码", (TimeStamp: string) => ({ TimeStamp })],
  GetNightModeStartAndEndTime: ["夜间模式起止时间", nothing],
} as const;

export type LockIdentifier = keyof typeof PROTOCOL;

/** Every property, Bluetooth command and cloud service of the lock. `params` builds what travels under the identifier. */
export const CMD = Object.fromEntries(
  Object.entries(PROTOCOL).map(([key, [name, params]]) => [key, { key, identifier: key, name, params }]),
) as { [Id in LockIdentifier]: { key: Id; identifier: Id; name: string; params: (typeof PROTOCOL)[Id][1] } };

/** Sent over Bluetooth in place of a setting's value, it only asks for the value. */
export const READ_ONLY = 255;

/** The lock reports the number 0 when it is awake. */
export const LowPowerState = "LowPowerState";

export const LOCK_STATE = { LOCKOPEN: 0, LOCKCLOSE: 1, DOOROPEN: 2 } as const;
