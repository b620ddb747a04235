/*
 * Checks when a first-use guide appears. Each test leaves a tab through its "+", changes the
 * simulated home while away and comes back, as `addFrom` does; the last one skips that trip on
 * purpose. What the phone has stored links the visits, since a guide that was shown must not come
 * again.
 */
import { startPhone } from "../../../simulator/driver";
import type { Home } from "../../../simulator/home/Home";
import { singleLamp } from "../../../simulator/home/products/singleLamp";
import { NewGuideStore } from "./NewGuideStore";
import { SceneSavedNotice } from "../../base/notice/SceneSavedNotice";

/** Leaves a tab through its "+" for the scene editor, and comes back when `happen` is over. */
async function addFrom(place: string, happen: (home: Home) => void) {
  const phone = await startPhone();
  await phone.open("main");
  // "场景 · 自定义" means two taps, the tab and then the page within it.
  for (const tab of place.split(" · ")) await phone.tap(tab);
  // Returned to the tests as well, so that they can make the same trip again on the same phone.
  const add = async () => {
    await phone.tap("添加");
    await phone.tap("创建场景");
    happen(phone.home);
    await phone.back();
    await phone.pass(200);
  };
  await add();
  return { phone, add };
}

/**
 * Also emits the notice of a saved scene, which the two below do without.
 */
const saveScene = (home: Home) => {
  home.addScene({ name: "下班", icon: "relax" });
  SceneSavedNotice.emitEvent("1");
};

const saveLighting = (home: Home) => home.addScene({ name: "浪漫", icon: "romance", mode: 4 });
const saveAutomation = (home: Home) => home.addScene({ name: "天黑开灯", icon: "night", mode: 3 });

// The keys are written out, not imported: if a constant changed, phones would no longer find what
// they stored and would show the guide again.
test.each<[string, string, (home: Home) => void, string, string]>([
  ["家庭", "scene, though the tab shows no more than before", saveScene, "执行下班场景", "NEWGUIDEMAINMAULASCENE"],
  ["家庭", "lighting", saveLighting, "执行浪漫场景", "NEWGUIDEMAINLIGHTSCENE"],
  ["设备", "device", (home) => home.add(singleLamp), "精细化调控", "NEWGUIDEDEVICE"],
  ["场景 · 自定义", "scene", saveScene, "执行下班场景", "NEWGUIDEMAULASCENE"],
  ["场景 · 自定义", "lighting", saveLighting, "执行浪漫场景", "NEWGUIDELIGHTSCENE"],
  ["场景 · 自定义", "automation", saveAutomation, "开启/关闭自动化", "NEWGUIDEAUTOSCENE"],
])("%s: the first new %s, gets its guide, and no other does", async (tab, _, happen, advice, key) => {
  const { phone, add } = await addFrom(tab, happen);
  expect(phone.sees(advice)).toBe(true);
  // Checked before the guide is closed, so it must be remembered as soon as it is shown.
  expect(phone.stored.get(key)).toBe("1");
  await phone.tap("知道了");
  expect(phone.sees(advice)).toBe(false);
  await add();
  expect(phone.sees("知道了")).toBe(false);
});

test("a guide to a card on the other page waits for the next one", async () => {
  const { phone, add } = await addFrom("场景", saveAutomation);
  expect(phone.sees("知道了")).toBe(false);
  await phone.tap("自定义");
  // The first automation used up nothing, as its card was out of view; the second one, added from
  // the right page, gets the guide.
  await add();
  expect(phone.sees("开启/关闭自动化")).toBe(true);
});

test("once they are forgotten, all guides are shown again", async () => {
  const { phone, add } = await addFrom("场景 · 自定义", saveAutomation);
  await phone.tap("知道了");
  // Overwrites each key with an empty string, which has to count as not shown.
  NewGuideStore.delCacheNewGuide();
  await add();
  expect(phone.sees("开启/关闭自动化")).toBe(true);
});

test("who adds nothing gets no guide", async () => {
  const { phone } = await addFrom("家庭", () => {});
  expect(phone.sees("知道了")).toBe(false);
});

test("nor does who didn't leave the tab to add what is new", async () => {
  const phone = await startPhone();
  await phone.open("main");
  saveScene(phone.home);
  await phone.tap("设备");
  await phone.tap("家庭");
  await phone.pass(200);
  // The scene is on screen, so the list did load, and the guide isn't missing merely for want of a
  // card.
  expect(phone.sees("下班")).toBe(true);
  expect(phone.sees("知道了")).toBe(false);
});
