/*
 * Builds a manual scene from a light strip, a switch key, a curtain and an air conditioner, runs
 * it, and opens it again in the editor. Values are set by touching the controls and checked twice:
 * on the devices after the run, and on the sliders and cards after reopening. Between saving and
 * running, the devices are given other values, so that the run has something to change. The action
 * cards are told apart by position alone, which follows the order in which the devices are ticked.
 */
import { expect, journey } from "./journey";

journey(
  "a scene of four kinds of device is made, runs from the Home tab, and comes back as it was",
  async ({ page }) => {
    const button = (name: string) => page.getByRole("button", { name }).last();
    const sheet = page.getByRole("dialog");
    const slider = (name: string) => sheet.getByRole("slider", { name });
    const actions = page.getByRole("button", { name: /^动作/ });
    /** Touches a control at fractions of its width and height. */
    const touch = async (name: string, x: number, y = 0.5) => {
      const { width, height } = (await slider(name).boundingBox())!;
      // The box is measured at each touch: on a slider 300 wide, x = 0.9 lands 270 from its left
      // edge.
      await slider(name).tap({ position: { x: x * width, y: y * height } });
    };
    // Waits until the sheet is gone, since the next sheet has the same role and could be mistaken
    // for this one.
    const confirm = async () => {
      await sheet.getByRole("button", { name: "确认" }).tap();
      await expect(sheet).toHaveCount(0);
    };
    // Reads the devices behind the names in the list: 客厅筒灯 is a key of 玄关开关, and 客厅空调 a unit of
    // 中央空调. ColorHSV packs several parts into one number; shifting it right by 16 bits leaves the
    // part that the 颜色 slider sets.
    const home = () =>
      page.evaluate(() => {
        const read = (name: string, id: string) => Number(window.phone.home.device(name).properties.get(id));
        return {
          lamp: [read("电视灯带", "PowerSwitch"), read("电视灯带", "ColorMode"), read("电视灯带", "ColorHSV") >> 16],
          key: read("玄关开关", "PowerSwitch_2"),
          curtain: [read("客厅梦幻帘", "CurtainPosition"), read("客厅梦幻帘", "FlipAngle")],
          unit: [read("中央空调", "PowerSwitch_1"), read("中央空调", "DeviceMode_1")],
        };
      });

    await page.goto("/");
    await page.getByRole("button", { name: "添加", exact: true }).tap();
    await page.getByText("创建场景").tap();
    await button("手动场景").tap();
    await button("场景名称").tap();
    await page.getByPlaceholder("请输入场景名称").fill("周末");
    await button("确认").tap();

    await button("添加设备").tap();
    await page.getByRole("tab", { name: "客厅" }).last().tap();
    await expect(page.getByText("客厅设备列表")).toBeVisible();
    for (const name of ["电视灯带", "客厅筒灯", "客厅梦幻帘", "客厅空调"])
      await page.getByRole("checkbox", { name }).tap();
    await button("确认").tap();
    const [lamp, key, curtain, unit] = [actions.nth(0), actions.nth(1), actions.nth(2), actions.nth(3)];

    await lamp.tap();
    await button("切换到彩色盘").tap();
    await touch("颜色", 0.9);
    await confirm();
    await key.tap();
    // This sheet closes on the choice itself, without 确认, hence no call of confirm.
    await sheet.getByRole("checkbox", { name: "关闭" }).tap();
    await expect(sheet).toHaveCount(0);
    await curtain.tap();
    await touch("开合度", 0.3);
    // A third of the width has to come out as 60, so this scale spans 180, while 0.3 on the one
    // above gives 30 out of 100.
    await touch("旋转角度", 1 / 3);
    await confirm();
    await unit.tap();
    await sheet.getByRole("switch", { name: "开关" }).tap();
    await sheet.getByRole("radio", { name: "制热" }).tap();
    await confirm();
    // Kept to compare with the reopened editor, which must show the same texts in the same order.
    const cards = await actions.allTextContents();

    await button("保存").tap();
    await expect(page.getByText("配置成功！")).toBeVisible();
    await button("返回").tap();
    await button("知道了").tap();

    await page.evaluate(() => {
      const { home } = window.phone;
      // ColorHSV 100 becomes 0 after the shift, far from the 90 that the scene has to bring back.
      home.device("电视灯带").report({ PowerSwitch: 0, ColorMode: 0, ColorHSV: 100 });
      home.device("玄关开关").report({ PowerSwitch_2: 1 });
      home.device("客厅梦幻帘").write({ CurtainPosition: 50 });
      home.device("中央空调").report({ PowerSwitch_1: 0, DeviceMode_1: 1 });
    });
    await page.getByRole("button", { name: "周末", exact: true }).tap();
    await expect.poll(home).toEqual({ lamp: [1, 1, 90], key: 0, curtain: [30, 60], unit: [1, 8] });

    await button("编辑周末").tap();
    await expect(actions).toHaveText(cards);
    await lamp.tap();
    await expect(slider("颜色")).toHaveAttribute("aria-valuenow", "90");
    await confirm();
    await curtain.tap();
    await expect(slider("开合度")).toHaveAttribute("aria-valuenow", "30");
    await expect(slider("旋转角度")).toHaveAttribute("aria-valuenow", "60");
    await confirm();
    await unit.tap();
    await expect(sheet.getByRole("radio", { name: "制热" })).toBeChecked();
    await confirm();
    await button("返回").tap();
    // Nothing was altered, so 返回 leads to the main app without a question in between.
    await expect.poll(() => page.evaluate(() => window.phone.front)).toBe("main");
  },
);
