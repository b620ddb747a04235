import { startPhone } from "../../../simulator/driver";
import { panelOf } from "../../../simulator/launcher";
import { HALL } from "../../../simulator/trackDriver";
import type { BundleName } from "../constant/bundleNames";

// A push opens a bundle above another, perhaps above itself.

const GROUP = "卧室灯组";

test.each([
  ["the same socket", "洗衣机插座", ["定时", "定时", "去创建"], "洗衣机插座", []],
  ["another lamp group", "客餐厅灯组", ["更多"], GROUP, ["更多"]],
  ["another scene switch", "床头情景开关", ["按键二", "回家"], "进门情景面板", []],
  ["another controller", "客厅轨道灯", ["更多", "光色模式", "回路 1"], HALL, ["更多", "光色模式", "回路 1"]],
])(
  "who comes back from %s finds the panel of his own device, and no page above it",
  async (_, below, taps, above, tapsAbove) => {
    const phone = await startPhone({
      home: (home) => home.addLightGroup([home.device("主卧吊灯"), home.device("儿童房吊灯")], { name: GROUP }),
    });
    const open = async (device: string) => {
      const { name, params } = panelOf(phone.home.device(device));
      await phone.open(name as BundleName, params);
      await phone.pass(1000);
    };
    await phone.open("mine"); // the first bundle never closes
    await open(below);
    const panel = { page: phone.route.name, texts: phone.texts };
    await phone.tapSlowly(...taps);
    await open(above);
    await phone.tapSlowly(...tapsAbove, ...tapsAbove.map(() => "返回"), "返回");
    expect({ page: phone.route.name, texts: phone.texts }).toEqual(panel);
  },
);
