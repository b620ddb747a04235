/*
 * Works the desk and the phone side by side and checks that each follows the other: devices
 * handled by hand, the app put to sleep, pages opened from outside and cloud answers replaced.
 * Locators on page reach the desk, those on phone reach into the frame. The starting page is
 * mostly chosen by the address, as a device's name with an inner page after a slash.
 */
import { expect, expectToast, journey } from "./journey";

// wide enough for the desk, and high enough for the phone in full size: Playwright misses what lies in a scaled frame
journey.use({ viewport: { width: 1440, height: 900 } });

journey(
  "on the desk a lamp is switched by hand and unplugged, and its panel on the phone follows",
  async ({ page }) => {
    await page.goto("/");
    const phone = page.frameLocator("iframe");
    await page.getByRole("button", { name: "客厅灯" }).click();
    await page.getByRole("button", { name: "Open its panel" }).click();
    const panel = phone.getByRole("switch", { name: "开关" });
    await expect(panel).not.toBeChecked();

    const power = page.getByRole("switch", { name: "Switch", exact: true });
    await power.click();
    await expect(panel).toBeChecked();
    // The other direction: a tap on the phone must turn the desk's switch back off.
    await panel.tap();
    await expect(power).not.toBeChecked();

    await page.getByRole("switch", { name: "Plugged in" }).click();
    await expect(phone.getByText("设备未连接")).toBeVisible();
  },
);

journey("in half a laptop's window the phone still lies on the desk", async ({ page }) => {
  await page.setViewportSize({ width: 720, height: 800 });
  await page.goto("/");
  await expect(page.frameLocator("iframe").getByRole("tab", { name: "设备" })).toBeVisible();
  await expect(page.getByRole("button", { name: "Open its panel" })).toBeVisible();
});

journey("while the phone sleeps the home goes on, and the panel follows when it wakes", async ({ page }) => {
  await page.goto("/#主卧窗帘");
  const phone = page.frameLocator("iframe");
  // The panel shows 0 before the app goes to sleep, so the 100 at the end has to come from the
  // time in between.
  await expect(phone.getByRole("slider", { name: "窗帘", exact: true })).toHaveAttribute("aria-valuenow", "0");
  await page.getByRole("tab", { name: "Phone" }).click();
  // The app leaves the front here, and the curtain is pulled open while the panel cannot be seen.
  await page.getByRole("switch", { name: "App in front" }).click();
  await page.getByRole("button", { name: "主卧窗帘" }).click();
  await page.getByRole("button", { name: "Pull it open" }).click();
  const position = page.getByLabel("CurtainPosition");
  await expect(position).toHaveValue("100");
  // A text that is no number must be marked as invalid. That it does not reach the device shows
  // below, where the panel still reads 100.
  await position.fill("half");
  await position.press("Enter");
  await expect(position).toHaveAttribute("aria-invalid", "true");
  // Brings the app to the front again, after which the panel has to catch up with the home.
  await phone.getByRole("button", { name: "智能家居" }).tap();
  await expect(phone.getByRole("slider", { name: "窗帘", exact: true })).toHaveAttribute("aria-valuenow", "100");
});

journey("from the desk any page opens, and the cloud can be made to refuse", async ({ page }) => {
  await page.goto("/#燃气报警器");
  const phone = page.frameLocator("iframe");
  await expect(phone.getByText("燃气报警器").first()).toBeVisible();
  await page.getByRole("tab", { name: "Cloud" }).click();
  await page.getByRole("button", { name: "GET /v3/devices/:iotId/purpose" }).click();
  await page.getByLabel("code").fill("403");
  // The refusal holds for one answer. The first Open uses it up and ends in a toast, so the second
  // one can reach its page.
  await page.getByRole("button", { name: "Answer so once" }).click();

  await page.getByRole("tab", { name: "Pages" }).click();
  await page.getByLabel("Bundle").selectOption("Sensor");
  const open = page.getByRole("button", { name: "Open", exact: true });
  await open.click();
  await expectToast(page, "当前已没有权限");

  await page.getByLabel("Page").selectOption("DeviceMoreSet");
  await open.click();
  await expect(phone.getByRole("heading", { name: "更多设置" })).toBeVisible();
});

journey("an inner page opens above its loaded panel, and a prompt above the indicator takes taps", async ({ page }) => {
  await page.goto("/#燃气报警器/DeviceMoreSet");
  const phone = page.frameLocator("iframe");
  await expect(phone.getByRole("heading", { name: "更多设置" })).toBeVisible();

  // Sets the loading indicator first and then shows the prompt, so both are up together. The
  // button's toast tells whether the prompt was answered or merely closed.
  const ask = () =>
    page.evaluate(() => {
      const { screen } = window.phone;
      const buttons = [{ text: "好", press: () => screen.toast("answered") }];
      screen.loading = "请稍候";
      screen.show({ kind: "prompt", title: "名称", message: "", buttons });
    });
  await ask();
  // The point lies beside the dialog. force skips the check that the body itself would receive the
  // click, since something else covers it.
  await phone.locator("body").click({ position: { x: 20, y: 100 }, force: true });
  await expect(phone.getByRole("alertdialog")).toHaveCount(0);
  // Closing the prompt from outside must not count as pressing its button.
  expect(await page.evaluate(() => window.phone.toasts)).toEqual([]);
  await ask();
  await phone.getByRole("button", { name: "好" }).tap();
  await expectToast(page, "answered");

  // Takes the indicator away before the page below the prompt is used again.
  await page.evaluate(() => void (window.phone.screen.loading = undefined));
  await phone.getByRole("button", { name: "返回" }).last().tap();
  // The address named only the inner page, yet the device's panel must lie beneath it.
  await expect(phone.getByRole("heading", { name: "燃气报警器" })).toBeVisible();
});
