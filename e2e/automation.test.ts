/*
 * Builds an automation in the phone's frame, with a door sensor as condition and a lamp as action,
 * then sets the sensor off from the desk and watches the lamp. The two halves meet in the
 * simulated home: what is saved on the phone must act on devices handled outside the frame.
 */
import { expect, journey } from "./journey";

// wide enough for the desk
journey.use({ viewport: { width: 1440, height: 900 } });

journey("an automation is made on the door sensor, and the door switches the lamp on", async ({ page }) => {
  await page.goto("/");
  const phone = page.frameLocator("iframe");
  const button = (name: string) => phone.getByRole("button", { name });

  await expect(phone.getByRole("tab", { name: "场景" })).toBeVisible();
  // Frame 0 is the page itself and frame 1 the phone. The wait for a tab above makes sure that the
  // phone has loaded before its window is used.
  await page.frames()[1]!.evaluate(() => window.phone.openBundle("Scene", {}));
  await button("设备状态变化时").tap();
  await phone.getByRole("tab", { name: "玄关" }).tap();
  await phone.getByRole("checkbox", { name: /^入户门\s*玄关/ }).tap();
  await button("确认").tap();
  await phone.getByRole("dialog").getByRole("button", { name: "确认" }).tap();
  await expect(button("玄关入户门门窗打开")).toBeVisible();

  // the page of the first condition lies below the editor, and shares its store with this picker
  await button("添加设备").tap();
  await phone.getByRole("tab", { name: "餐厅" }).tap();
  await phone.getByRole("checkbox", { name: /^餐厅吊灯/ }).tap();
  await button("确认").tap();
  await expect(button("继续添加")).toBeVisible();
  await button("保存").tap();
  // The save must have gone through before the sensor is triggered, or there would be no
  // automation to run.
  await expect(button("保存")).toBeHidden();

  await page.getByRole("button", { name: "餐厅吊灯" }).click();
  const power = page.getByRole("switch", { name: "Switch", exact: true });
  await expect(power).not.toBeChecked();
  // The lookahead leaves out 入户门锁, whose name starts with the same three characters.
  await page.getByRole("button", { name: /^入户门(?!锁)/ }).click();
  await page.getByRole("button", { name: "Trigger" }).click();
  await page.getByRole("button", { name: "餐厅吊灯" }).click();
  await expect(power).toBeChecked();

  await page.getByRole("tab", { name: "Scenes" }).click();
  // Matches "ran", a word and a digit, so the scene's entry must tell of a run.
  await expect(page.getByRole("listitem").filter({ hasText: "(no name)" })).toContainText(/ran \w+ \d/);
});
