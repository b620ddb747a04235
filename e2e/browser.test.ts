/*
 * Checks what a browser with mouse and keyboard does to the phone in its frame: focus, typing,
 * dragging, key presses, half-typed words and the address bar. Touch is off, so the journeys click
 * instead of tapping. Most actions go through the frame, while the state of the home and of the
 * dialogs is read or set through window.phone.
 */
import { codeBySms, expect, journey } from "./journey";

// wide enough for the desk, and high enough for the phone in full size: Playwright misses what lies in a scaled frame
journey.use({ viewport: { width: 1440, height: 900 }, hasTouch: false });

journey("who signs in clicks into the fields and types, with a code from the desk", async ({ page }) => {
  await page.goto("/");
  const phone = page.frameLocator("iframe");
  // The keys go to whatever has the focus, not to a given field as with fill. The text arrives
  // only if the click has focused the field inside the frame.
  const type = async (field: string, text: string) => {
    await phone.getByPlaceholder(field).click();
    await page.keyboard.type(text);
  };
  await page.getByRole("tab", { name: "Phone" }).click();
  await page.getByRole("switch", { name: "Signed in" }).click();
  await phone.getByRole("tab", { name: "设备" }).click();

  await type("请输入手机号码", "13800000000");
  await codeBySms(page, phone.getByRole("button", { name: "获取验证码" }));
  // The second getByText looks inside the first match and takes the element made of digits alone,
  // so the label is not typed with the code.
  const code = page.getByText("SMS code").getByText(/^\d+$/);
  await type("请输入验证码", await code.innerText());
  await phone.getByRole("checkbox", { name: "我已阅读并同意" }).click();
  await phone.getByRole("button", { name: "登录/注册" }).click();
  await expect(phone.getByRole("button", { name: "回家", exact: true })).toBeVisible();
});

journey("links, and boxes to be ticked, are pressed by keys alone", async ({ page }) => {
  await page.goto("/#main/CodeLogin");
  const phone = page.frameLocator("iframe");
  const box = phone.getByRole("checkbox", { name: "我已阅读并同意" });
  // press focuses the element and sends the key without the pointer, so the box and the links must
  // handle keys themselves.
  await box.press("Space");
  await expect(box).toBeChecked();
  await phone.getByRole("link", { name: "《用户协议》" }).press("Enter");
  await expect(phone.getByRole("heading", { name: "用户协议" })).toBeVisible();
  await page.keyboard.press("Escape");
  await phone.getByRole("link", { name: "密码登录" }).press("Enter");
  await expect(phone.getByRole("heading", { name: "密码登录" })).toBeVisible();
});

journey("a password is typed on at its end after it was shown", async ({ page }) => {
  await page.goto("/#main/PasswordLogin");
  const phone = page.frameLocator("iframe");
  const password = phone.getByPlaceholder("请输入密码");
  await password.click();
  await page.keyboard.type("home");
  await phone.getByRole("checkbox", { name: "显示密码" }).click();
  // The field is not clicked again. The focus must return to it with the caret at the end: a caret
  // at the start would give 2026home.
  await page.keyboard.type("2026");
  await expect(password).toHaveValue("home2026");
});

journey("the desk tells at once that the password is another", async ({ page }) => {
  await page.goto("/#main/ForgetPassword");
  const phone = page.frameLocator("iframe");
  await page.getByRole("tab", { name: "Account" }).click();
  // The old password is on show first, so the later message can be told from one that was there
  // from the start.
  await expect(page.getByText("Password home2026", { exact: true })).toBeVisible();
  await phone.getByPlaceholder("请输入手机号码").fill("13800000000");
  const code = await codeBySms(page, phone.getByRole("button", { name: "获取验证码" }));
  await phone.getByPlaceholder("请输入验证码").fill(code);
  await phone.getByPlaceholder("6-12位新密码").fill("24681357");
  await phone.getByRole("checkbox", { name: "我已阅读并同意" }).click();
  await phone.getByRole("button", { name: "登录" }).click();
  await expect(page.getByText("Password changed in the app")).toBeVisible();
});

journey(
  "a panel that is loaded anew leads back to the Home tab, and so does an address that names nothing",
  async ({ page }) => {
    await page.goto("/#客厅灯");
    const phone = page.frameLocator("iframe");
    await phone.getByRole("heading", { name: "客厅灯" }).waitFor();
    // After the reload no earlier page is left to go back to, so the back button has to lead to
    // the Home tab.
    await page.reload();
    await phone.getByRole("button", { name: "返回" }).click();
    const scene = phone.getByRole("button", { name: "回家", exact: true });
    await expect(scene).toBeVisible();

    // Each address is paired with the toast it must raise: an unknown device, an unknown page, and
    // a percent sign with no hex digits after it, which cannot be decoded.
    for (const [address, reason] of [
      ["客厅登", "我的家 has no device 客厅登"],
      ["main/Nope", "main has no Nope"],
      ["100%", "URI malformed"],
    ]) {
      await page.goto("about:blank"); // else only the address changes, and the Home tab stays
      await page.goto(`/#${address}`);
      await expect(scene).toBeVisible();
      // evaluate on a locator runs in the window of its element, here the phone's frame. The list
      // must hold this one toast and no other.
      await expect.poll(() => scene.evaluate(() => window.phone.toasts)).toEqual([reason]);
    }
  },
);

journey("the mouse draws a lamp's light modes aside without a tap, and reaches the last one", async ({ page }) => {
  await page.goto("/#客厅灯");
  const phone = page.frameLocator("iframe");
  const mode = () => page.evaluate(() => window.phone.home.device("客厅灯").properties.get("Lighting"));
  await phone.getByRole("switch", { name: "开关" }).click();
  // Each pass draws the row 200 pixels to the left, from x + 50 to x - 150. The button is measured
  // anew each time because the first pass has moved it.
  for (let i = 0; i < 2; i++) {
    const { x, y } = (await phone.getByRole("button", { name: "温馨" }).boundingBox())!;
    await page.mouse.move(x + 50, y + 30);
    await page.mouse.down();
    await page.mouse.move(x - 150, y + 30, { steps: 10 });
    await page.mouse.up();
  }
  // Both draws began on a mode's button, so a value other than 0 would mean that one of them
  // counted as a tap.
  expect(await mode()).toBe(0);
  // a locator's own click would scroll the row by itself
  const { x, y } = (await phone.getByRole("button", { name: "全关" }).boundingBox())!;
  // Clicks a bare point of the window, which hits the last mode only if the draws have brought it
  // into view.
  await page.mouse.click(x + 50, y + 30);
  await expect.poll(mode).toBe(11);
});

journey(
  "a field keeps the focus beside its cross, and Enter and Escape belong to a half-typed word",
  async ({ page }) => {
    await page.goto("/#入户门锁/DozeZiduUserNamePage");
    const phone = page.frameLocator("iframe");
    const name = phone.getByRole("textbox");
    await name.click();
    await page.keyboard.type("wang");
    await phone.getByRole("button", { name: "清空" }).click();
    // Typed without a new click: the cross must have emptied the field and left the focus in it.
    await page.keyboard.type("zhang");
    await expect(name).toHaveValue("zhang");
    // a word is marked by drawing the mouse over it, also when that ends beyond the field
    const { x, y, height } = (await name.boundingBox())!;
    // Marks from right to left and lets go 10 pixels outside the field. If the marking were lost
    // there, "li" would be added to "zhang" instead of replacing it.
    await page.mouse.move(x + 100, y + height / 2);
    await page.mouse.down();
    await page.mouse.move(x - 10, y + height / 2, { steps: 3 });
    await page.mouse.up();
    await page.keyboard.type("li");
    await expect(name).toHaveValue("li");

    const chromium = await page.context().newCDPSession(page);
    // Sets a word that is still being composed, as an input method does before the user picks the
    // characters. An empty text drops it again.
    const spell = (text: string) =>
      chromium.send("Input.imeSetComposition", { text, selectionStart: text.length, selectionEnd: text.length });
    await spell("ming");
    // Escape goes down while the word is half typed and comes up after it is dropped. Neither half
    // may close the page or change the field.
    await page.keyboard.down("Escape");
    await spell("");
    await page.keyboard.up("Escape");
    await expect(name).toHaveValue("li");

    await page.evaluate(() =>
      window.phone.screen.show({
        kind: "prompt",
        title: "名称",
        message: "",
        buttons: [{ text: "好", press: () => {} }],
      }),
    );
    const prompt = phone.getByRole("alertdialog");
    await prompt.getByRole("textbox").click();
    await spell("deng");
    // This Enter falls within the composition and must leave the prompt open. The same key closes
    // it once the composition is dropped.
    await page.keyboard.press("Enter");
    expect(await page.evaluate(() => Boolean(window.phone.dialog))).toBe(true);
    await spell("");
    await page.keyboard.press("Enter");
    await expect(prompt).toHaveCount(0);
  },
);
