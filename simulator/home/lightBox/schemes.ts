// What the light shop offers. Slots and pictures both follow from this table, so a cover shows the light that one gets.
// The art script reads it too: it must not import anything.

export type SchemeRoom = "living" | "bedroom" | "dining" | "study" | "balcony";
export type Tint = readonly [hue: number, saturation: number];

export interface Scheme {
  id: string;
  name: string;
  desc: string;
  rooms: readonly SchemeRoom[];
  /** What the pictures show behind the window. */
  sky: "day" | "dawn" | "dusk" | "night" | "city" | "sea" | "forest" | "snow" | "aurora";
  white: readonly [kelvin: number, percent: number];
  /** The light of the strips. Without it they shine white. */
  tints?: readonly [Tint, Tint];
  /** How far the curtains open, in percent. */
  curtain: number;
  /** A light effect: how its white lamps end. */
  moves?: "brighter" | "out";
}

type Light = Omit<Scheme, "id" | "name" | "desc">;
const scheme = (number: number, name: string, desc: string, light: Light): Scheme => ({
  id: `template-${number}`,
  name,
  desc,
  ...light,
});

const white = (room: SchemeRoom, sky: Light["sky"], kelvin: number, percent: number, curtain: number): Light => ({
  rooms: [room],
  sky,
  white: [kelvin, percent],
  curtain,
});

/** Two colours, as hue and saturation, beside a white that is warm and dim. */
const tinted = (rooms: SchemeRoom[], sky: Light["sky"], first: Tint, second: Tint, more?: Partial<Light>): Light => ({
  rooms,
  sky,
  white: [3000, 30],
  tints: [first, second],
  curtain: 80,
  ...more,
});

interface Subject {
  name: string;
  groups: { name: string; desc?: string; schemes: Scheme[] }[];
}

// prettier-ignore
export const SUBJECTS: Subject[] = [
  { name: "空间光", groups: [
    { name: "客厅", schemes: [
      scheme(1, "明亮会客", "通透明亮，宾主尽欢", white("living", "day", 4500, 100, 100)),
      scheme(2, "家庭影院", "压低主灯，只留一抹背光", tinted(["living"], "night", [222, 80], [258, 65], { white: [2700, 10], curtain: 20 })),
      scheme(4, "午后小憩", "纱帘半掩，光线柔和", white("living", "forest", 3500, 60, 50)),
      scheme(5, "归家暖光", "推开门就是一屋暖意", white("living", "city", 2900, 45, 90)),
    ] },
    { name: "卧室", schemes: [
      scheme(6, "睡前阅读", "刚好照亮一本书", white("bedroom", "night", 3000, 40, 70)),
      scheme(7, "起夜微光", "看得清路，不惊扰睡意", tinted(["bedroom"], "night", [28, 85], [230, 55], { white: [2700, 5], curtain: 40 })),
      scheme(8, "慵懒周末", "在柔光里多躺一会儿", white("bedroom", "day", 4000, 80, 80)),
    ] },
    { name: "餐厅", schemes: [
      scheme(9, "团圆家宴", "让每道菜都更有食欲", white("dining", "dusk", 3200, 65, 90)),
      scheme(10, "烛光晚餐", "只属于两个人的餐桌", tinted(["dining"], "city", [345, 70], [24, 85], { white: [2700, 20] })),
      scheme(11, "元气早餐", "清爽的一天从这里开始", white("dining", "forest", 5000, 95, 100)),
    ] },
    { name: "书房", schemes: [
      scheme(12, "专注工作", "冷白光，帮你保持清醒", white("study", "day", 5500, 100, 90)),
      scheme(13, "深夜灵感", "四周安静，桌面明亮", tinted(["study"], "city", [190, 75], [235, 60], { white: [4000, 35] })),
      scheme(14, "一盏清茶", "放下工作，歇一歇眼睛", white("study", "dusk", 3000, 50, 70)),
    ] },
    { name: "卫浴", schemes: [] },
  ] },
  { name: "情景光", groups: [
    { name: "浪漫时刻", desc: "用一点颜色，把平常的夜晚变成值得记住的那一个", schemes: [
      scheme(3, "海边日落", "橙红的晚霞从阳台一直漫进客厅", tinted(["living", "balcony"], "sea", [20, 85], [335, 65])),
      scheme(15, "樱花微醺", "淡粉与浅紫交织，像春夜里的一场花雨", tinted(["bedroom", "living"], "dusk", [332, 50], [282, 45], { white: [3200, 40] })),
      scheme(16, "蓝调爵士", "深蓝里的一点琥珀色，适合一张老唱片", tinted(["dining", "living"], "city", [220, 85], [36, 85], { white: [2700, 15] })),
    ] },
    { name: "欢聚派对", desc: "朋友到齐，灯光先热闹起来", schemes: [
      scheme(17, "霓虹都市", "品红撞上电光蓝，客厅就是今晚的舞池", tinted(["living", "dining", "balcony"], "city", [312, 85], [188, 90], { white: [5000, 10] })),
      scheme(18, "围炉夜话", "炉火一样的暖色，聊到多晚都可以", tinted(["balcony", "living"], "night", [26, 90], [8, 80], { white: [2700, 25] })),
    ] },
    { name: "动态光效", desc: "由中控大屏带动一组灯具，让光随时间缓缓流动", schemes: [
      scheme(21, "流动极光", "青绿与紫色的光带在墙面上交替起伏", tinted(["living", "bedroom"], "aurora", [152, 80], [272, 70], { white: [4000, 20], moves: "out" })),
      scheme(22, "深海漫游", "一层层的蓝，慢慢沉入安静的海底", tinted(["bedroom", "study"], "night", [196, 90], [228, 80], { white: [5500, 15], moves: "out" })),
    ] },
  ] },
  { name: "自然光", groups: [
    { name: "清晨", desc: "跟着太阳的节奏醒来", schemes: [
      scheme(19, "森林清晨", "阳光穿过树叶，带着露水的清新", tinted(["living", "balcony"], "forest", [105, 50], [52, 55], { white: [4500, 60], curtain: 100 })),
      scheme(23, "日出唤醒", "由暗到亮，自然醒来", tinted(["bedroom"], "dawn", [18, 65], [44, 60], { white: [3500, 50], curtain: 100, moves: "brighter" })),
    ] },
    { name: "白昼", desc: "把窗外最好的天气留在屋里", schemes: [
      scheme(20, "雪后初晴", "清冽透亮的冬日阳光", tinted(["study", "living"], "snow", [205, 35], [190, 20], { white: [5700, 90], curtain: 100 })),
      scheme(26, "金色麦田", "秋日午后四点钟，饱满的金色光线", tinted(["dining"], "dawn", [42, 70], [30, 60], { white: [3500, 70], curtain: 100 })),
    ] },
    { name: "入夜", desc: "光线一点点变暖变暗，身体也跟着放松下来", schemes: [
      scheme(24, "落日余晖", "从金黄到绛紫，陪你看完一场日落", tinted(["balcony", "living"], "sea", [32, 85], [300, 55], { white: [2700, 40], moves: "out" })),
      scheme(25, "月光如水", "一地清辉，伴你入眠", tinted(["bedroom", "balcony"], "night", [215, 45], [245, 40], { white: [5700, 10] })),
    ] },
  ] },
];

export const SCHEMES = SUBJECTS.flatMap(({ groups }) => groups.flatMap(({ schemes }) => schemes));

export const BANNERS = [
  { scheme: "template-3", title: "把晚霞搬回家", desc: "本周精选 · 海边日落" },
  { scheme: "template-22", title: "会流动的光", desc: "动态光效 · 深海漫游" },
  { scheme: "template-16", title: "今晚，在家小酌", desc: "情景光 · 蓝调爵士" },
];

export function schemeNamed(id: string | undefined): Scheme | undefined {
  return SCHEMES.find((each) => each.id === id);
}
