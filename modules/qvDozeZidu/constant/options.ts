/** A page shows `name` and sends `value`. */
export interface Option {
  value: number;
  name: string;
}

const named = (first: number, ...names: string[]): Option[] => names.map((name, i) => ({ value: first + i, name }));
const seconds = (...values: number[]): Option[] => values.map((value) => ({ value, name: `${value}s` }));

export const LOCK_VOLUNE_LEVEL = named(0, "静音", "低音", "中音", "高音");
export const LOCK_AUTOLOCK_SET = [...named(0, "关闭"), ...seconds(5, 10, 15, 20)];
export const DISTANCE = named(1, "近", "中", "远");
export const STOPTIME = seconds(5, 10, 15, 20);
export const ALARMTIME = seconds(5, 10, 20);
export const FACE_TRIGGER_MODE = named(0, "手动", "自动");
/** What the camera records of an event. The cloud keeps the choice, not the lock. */
export const TRIGGERTYPE = named(0, "照片", "视频");
export const VIDEOQUALITY: Option[] = [
  { name: "超清", value: 2 },
  { name: "流畅", value: 0 },
];

/** The camera's events; the first entry means all. Events carry their type as a number, the query takes it as text. */
export const VISITORTYPE = [
  { name: "全部消息", value: "0", text: "全部消息" },
  { name: "按门铃", value: "10001", text: "有人按门铃" },
  { name: "有人在门口逗留", value: "5", text: "有人在门口逗留" },
  { name: "有人在撬锁", value: "1", text: "有人在撬锁" },
  { name: "有人多次验证失败", value: "3", text: "有人多次验证失败" },
];

export const SHARE_STATUS = { waiting: 100, accepted: 101, cancelled: 102, lost: 103 } as const;

/** The `AlarmType` of a press of the bell. */
export const DOORBELL = 10001;
