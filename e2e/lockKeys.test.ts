/*
 * Makes passwords and fingers in the app and tries them at the lock itself. The page's forms are
 * filled by addPassword and enrolFinger, which both journeys share and which expect the caller to
 * have brought up the right step. atDoor then goes round the app and presents the secret to the
 * lock object in window.phone. Each key is tried when it should open the door and, for the deleted
 * user and the one-time password, also when it should not.
 */
import type { Page } from "@playwright/test";
import { expect, expectNoStoredSecret, journey } from "./journey";

/**
 * Twelve digits, the longest password that the form's placeholder allows.
 */
const DIGITS = "318640275991";

const button = (page: Page, name: string) => page.getByRole("button", { name, exact: true });
/** Pages below the front one stay in the document, hidden. */
const text = (page: Page, words: string) => page.getByText(words, { exact: true }).filter({ visible: true }).last();

/** Not that of the main app below, which is a picture. */
const addButtons = (page: Page) => button(page, "添加").filter({ hasText: "添加" });

/** What a hand does at a lock; answers whether the door has opened. */
const atDoor = (page: Page, lock: string, act: "typePassword" | "presentFinger", secret: string) =>
  page.evaluate((it) => window.phone.lock(it.lock).hand[it.act](it.secret), { lock, act, secret });

/**
 * `start` is the label of the button that submits the two equal entries: 开始添加 on a user's page, 开始
 * in the wizard.
 */
async function addPassword(page: Page, start: string, name: string) {
  await button(page, "开始添加").tap();
  await page.getByPlaceholder("请输入6-12位密码").fill(DIGITS);
  await page.getByPlaceholder("请再次输入密码").fill(DIGITS);
  await button(page, start).tap();
  // last() takes whatever textbox comes last at that moment, so the naming step has to be there
  // before the name is filled in.
  await expect(text(page, "密码名称")).toBeVisible();
  await page.getByRole("textbox").last().fill(name);
  await button(page, "确定").last().tap();
}

async function enrolFinger(page: Page, lock: string, finger: string) {
  await button(page, "开始录入").tap();
  // The tap alone doesn't prove that the lock is enrolling; the finger waits until the lock itself
  // has a finger task.
  await expect.poll(() => page.evaluate((name) => window.phone.lock(name).task?.kind, lock)).toBe("finger");
  for (let i = 0; i < 6; i++) await atDoor(page, lock, "presentFinger", finger);
  await page.getByRole("radio", { name: "左手食指" }).tap();
  await button(page, "下一步").tap();
}

journey.afterEach(({ page }) => expectNoStoredSecret(page));

journey("a new user's password and finger open the door until he is deleted", async ({ page }) => {
  const lock = "入户门锁";
  // Tries the password, then the finger, and gives the answers in that order.
  const opens = async () => [
    await atDoor(page, lock, "typePassword", DIGITS),
    await atDoor(page, lock, "presentFinger", "阿姨的食指"),
  ];

  await page.goto("/");
  await page.getByRole("tab", { name: "设备" }).tap();
  await page.getByRole("tab", { name: "玄关" }).tap();
  await button(page, `${lock}详情`).tap();
  await button(page, "开锁").tap();
  await button(page, "确定").tap();
  await expect(page.getByText("已开锁")).toBeVisible();
  // The keys are refused before they exist, though the app has just unlocked the door; a later
  // true therefore comes from the new keys.
  expect(await opens()).toEqual([false, false]);

  await text(page, "用户管理").tap();
  await button(page, "添加用户").tap();
  await button(page, "阿姨").tap();
  await button(page, "保存").tap();
  await expect(page.getByPlaceholder("请输入名称")).toHaveCount(0);
  await text(page, "阿姨").tap();
  // The second of these buttons leads to the password form, the first, further down, to the
  // finger.
  await addButtons(page).nth(1).tap();
  await addPassword(page, "开始添加", "阿姨的密码");
  await expect(text(page, "阿姨的密码")).toBeVisible();
  await addButtons(page).first().tap();
  await enrolFinger(page, lock, "阿姨的食指");
  await expect(button(page, "左手食指的操作")).toBeVisible();
  expect(await opens()).toEqual([true, true]);

  await button(page, "删除").tap();
  await button(page, "确认").tap();
  // The text matches in part, so it would also find 阿姨的密码: nothing that bears the user's name may
  // remain, not even in a hidden page.
  await expect(page.getByText("阿姨")).toHaveCount(0);
  expect(await opens()).toEqual([false, false]);
});

journey("a new lock goes through the wizard, and its one-time password opens the door once", async ({ page }) => {
  const lock = "后门门锁";
  await page.goto("/");
  await page.getByRole("tab", { name: "设备" }).tap();
  // The lock is bound and put online from its own side, before the taps that look for it under the
  // 厨房 tab.
  await page.evaluate((name) => {
    const { device, records } = window.phone.lock(name);
    records.isBound = true;
    device.setOnline(true);
  }, lock);
  await page.getByRole("tab", { name: "厨房" }).tap();
  await button(page, `${lock}详情`).tap();
  await button(page, "免费领取").tap();
  await button(page, "确定").tap();

  await addPassword(page, "开始", "主人的密码");
  await enrolFinger(page, lock, "主人的食指");
  await expect(text(page, "录入人脸")).toBeVisible();
  await button(page, "跳过").tap();
  await expect(button(page, "去分享")).toBeVisible();
  await button(page, "跳过").tap();
  expect(await atDoor(page, lock, "typePassword", DIGITS)).toBe(true);

  await text(page, "分享密码").tap();
  await text(page, "一次性密码").tap();
  await addButtons(page).tap();
  await button(page, "点击生成").tap();
  // The password is made up by the app, so it has to be read from the page: the label that
  // consists of exactly six digits.
  const digits = (await page.getByLabel(/^\d{6}$/).getAttribute("aria-label"))!;
  // The same digits are tried twice; the first use opens the door and spends them, and the second
  // is refused.
  expect(await atDoor(page, lock, "typePassword", digits)).toBe(true);
  expect(await atDoor(page, lock, "typePassword", digits)).toBe(false);
});
