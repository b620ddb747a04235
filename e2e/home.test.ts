/*
 * Plays one long journey in which every part starts from the state the last one left. A scene and
 * a room's switch turn lamps on, a finger on a lamp's slider first scrolls and then dims, and a
 * gas alarm changes its room and its firmware. Results are read from the simulated devices as well
 * as from the screen.
 */
import { drag, expect, expectToast, journey } from "./journey";

journey(
  "a day at home: a scene, a room's lamps, a lamp by finger; a device moves, and is upgraded",
  async ({ page }) => {
    await page.goto("/");
    const lamp = (name: string) =>
      page.evaluate((key) => Object.fromEntries(window.phone.home.device(key).properties), name);

    await page.getByRole("button", { name: "回家", exact: true }).tap();
    await expectToast(page, "执行成功");
    expect(await lamp("餐厅吊灯")).toMatchObject({ PowerSwitch: 1, BrightValue: 800 });

    await page.getByRole("switch", { name: "主卧" }).tap();
    // Only the first lamp is polled; the second is read at once, so the room's switch has to reach
    // both together.
    await expect.poll(() => lamp("主卧吊灯")).toMatchObject({ PowerSwitch: 1 });
    expect(await lamp("床头灯带")).toMatchObject({ PowerSwitch: 1 });

    const slider = page.getByRole("slider", { name: "主卧吊灯" });
    // Measures the slider anew on each call, because scrolling moves it; the function returned
    // turns offsets from the middle into points on the page.
    const middle = async () => {
      const { x, y, width, height } = (await slider.boundingBox())!;
      return (across: number, down: number) => ({ x: x + width / 2 + across, y: y + height / 2 + down });
    };
    const before = await lamp("主卧吊灯");
    const first = await middle();
    // a finger that goes up scrolls the page, wherever it came down
    await drag(page, first(0, 0), first(2, -20), first(4, -60), first(4, -100));
    // The page must have followed the finger for more than 50 of its 100 px, which tells a scroll
    // from a small jerk.
    await expect.poll(async () => (await middle())(0, 0).y).toBeLessThan(first(0, -50).y);
    expect(await lamp("主卧吊灯")).toEqual(before);
    await slider.tap({ trial: true }); // once the page has come to rest
    const second = await middle();
    // Sideways by 90 px but down by only 30, so this counts as a move along the slider and not as
    // a scroll.
    await drag(page, second(0, 0), second(-20, 5), second(-60, 20), second(-90, 30));
    await expect.poll(async () => (await lamp("主卧吊灯")).BrightValue).toBeLessThan(300);

    await page.getByRole("tab", { name: "设备" }).tap();
    await page.getByRole("tab", { name: "厨房" }).tap();
    await page.getByRole("button", { name: "燃气报警器详情" }).last().tap();
    await page.getByRole("button", { name: "更多" }).tap();
    // The label carries the present room, so the same button answers to 餐厅 after saving.
    await page.getByRole("button", { name: "所在房间 厨房" }).tap();
    await page.getByRole("checkbox", { name: "餐厅" }).tap();
    await page.getByRole("button", { name: "保存" }).tap();
    await expect(page.getByRole("button", { name: "所在房间 餐厅" })).toBeVisible();

    await page.getByRole("button", { name: "固件升级 1.0.2" }).tap();
    await page.getByRole("button", { name: "升级" }).first().tap();
    await page.getByRole("button", { name: "确定" }).tap();
    await expectToast(page, "升级成功");
    expect(await page.evaluate(() => window.phone.home.device("燃气报警器").firmwareVersion)).toBe("1.0.3");
  },
);
