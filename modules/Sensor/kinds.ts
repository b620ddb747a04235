/** The identifiers of each kind of sensor; the kind is the product's `globalProductId`. The phone reads them in this order. */
export const PROPERTYCONFIG: Readonly<Record<string, Readonly<Record<string, string>>>> = {
  61: { GASSTATUS: "GasStatus", POSITION: "Position" },
  62: {
    SOUNDLIGHTSWITCH: "SoundLightSwitch",
    VOLUMELEVEL: "VolumeLevel",
    DISMANTLESTATUS: "DismantleStatus",
    POSITION: "Position",
  },
  63: { WATERVOLUMESTATUS: "WatervolumeStatus", BATTERYPERCENT: "BatteryPercent", POSITION: "Position" },
  64: {
    SMOKESTATUS: "SmokeStatus",
    DISMANTLESTATUS: "DismantleStatus",
    BATTERYPERCENT: "BatteryPercent",
    POSITION: "Position",
  },
  65: { BATTERYPERCENT: "BatteryPercent", POSITION: "Position" },
  66: { HUMANACTIVITY: "HumanActivity", BATTERYPERCENT: "BatteryPercent", POSITION: "Position" },
  67: { TEMPERATURE: "Temperature", HUMIDITY: "Humidity", BATTERYPERCENT: "BatteryPercent", POSITION: "Position" },
  68: {
    DISMANTLESTATUS: "DismantleStatus",
    DOORSTATUS: "DoorStatus",
    BATTERYPERCENT: "BatteryPercent",
    POSITION: "Position",
  },
};

/**
 * `as const` keeps the literal keys and values, so a lookup such as EVENT[65].SOS is checked by
 * the compiler. That one also serves as a status rule's identifier below.
 */
export const EVENT = {
  61: { ABNORMALSTATE: "AbnormalState", GASALARM: "GasAlarm" },
  62: { ANTIDISMANTLE: "AntiDismantle" },
  63: { LOWPOWERALARM: "LowpowerAlarm", WATERALARM: "WaterAlarm" },
  64: {
    ABNORMALSTATE: "AbnormalState",
    SMOKEALARM: "SmokeAlarm",
    LOWPOWERALARM: "LowpowerAlarm",
    ANTIDISMANTLE: "AntiDismantle",
  },
  65: { LOWPOWERALARM: "LowpowerAlarm", SOS: "SOS" },
  66: { LOWPOWERALARM: "LowpowerAlarm", BODYSENSINGALARM: "BodySensingAlarm" },
  67: { LOWPOWERALARM: "LowpowerAlarm" },
  68: { DOORALARM: "DoorAlarm", LOWPOWERALARM: "LowpowerAlarm", ANTIDISMANTLE: "AntiDismantle" },
} as const;

/**
 * Kinds 61 and 64 are silenced by a service. Kind 62 isn't listed, as its rule names its own
 * property, SoundLightSwitch, for that.
 */
export const SERVICE = { 61: { VOCALREMOVE: "VocalRemove" }, 64: { VOCALREMOVE: "VocalRemove" } } as const;

export const NORMAL = 1;
export const ALARM = 2;

/**
 * What the panel shows of a sensor's state, and whether it counts as an alarm.
 */
export interface StatusLine {
  /** An empty text shows nothing. */
  text: string;
  type: typeof NORMAL | typeof ALARM;
}

/**
 * Puts the common prefix before the text: alarm("触发警报") gives "当前状态：触发警报" with type ALARM.
 */
const line = (text: string, type: StatusLine["type"]): StatusLine => ({ text: `当前状态：${text}`, type });
const normal = (text: string) => line(text, NORMAL);
const alarm = (text: string) => line(text, ALARM);
/**
 * Made without `line`, since the prefix alone would already be a text. A value with this entry is
 * known but silent, which differs from a value without an entry.
 */
const nothing: StatusLine = { text: "", type: NORMAL };

/** What a property's value says of the sensor. */
interface StatusRule {
  /**
   * Names a property or, for kind 65, the SOS event.
   */
  identifier: string;
  /**
   * Need not cover each value. For kind 68, DismantleStatus has a line for 1 but none for 0, so a
   * 0 leaves the word to the rule for DoorStatus.
   */
  lines: Readonly<Record<number, StatusLine>>;
  /** The owner may silence the alarm with this identifier. */
  removedBy?: string;
}

/** The first rule that knows its property's value speaks. */
export const STATUS_RULES: Readonly<Record<string, readonly StatusRule[]>> = {
  61: [
    {
      identifier: "GasStatus",
      lines: { 1: alarm("触发警报"), 0: normal("设备正常") },
      removedBy: SERVICE[61].VOCALREMOVE,
    },
  ],
  62: [{ identifier: "SoundLightSwitch", lines: { 1: alarm("触发警报"), 0: nothing }, removedBy: "SoundLightSwitch" }],
  63: [{ identifier: "WatervolumeStatus", lines: { 1: alarm("检测到漏水"), 0: normal("无水状态") } }],
  64: [{ identifier: "SmokeStatus", lines: { 1: alarm("触发报警"), 0: nothing }, removedBy: SERVICE[64].VOCALREMOVE }],
  65: [{ identifier: EVENT[65].SOS, lines: { 1: alarm("触发按钮"), 0: nothing } }],
  66: [{ identifier: "HumanActivity", lines: { 1: normal("有人移动"), 0: normal("无人移动") } }],
  68: [
    { identifier: "DismantleStatus", lines: { 1: alarm("触发防拆报警") } },
    { identifier: "DoorStatus", lines: { 1: normal("打开"), 0: normal("关闭") } },
  ],
};

/** Kinds whose line tells of tampering while their own alarm is silent. */
export const TELLS_TAMPERING: readonly string[] = ["62", "64"];
/**
 * Keyed by DismantleStatus. The 0 here supplies the normal line that the rules of kinds 62 and 64
 * leave empty: SmokeStatus 0 with DismantleStatus 0 reads "设备正常".
 */
export const TAMPER_LINES: StatusRule["lines"] = { 1: alarm("触发防拆报警"), 0: normal("设备正常") };
