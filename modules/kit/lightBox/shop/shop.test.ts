/*
 * Drives the shop on a simulated phone, from the catalogue to a scheme and on to the page that
 * follows, and checks the texts, routes, toasts, dialogs and requests. Each test starts its own
 * phone through startMain. phone.answer sets the reply of an endpoint, and phone.hold keeps
 * replies back until release, so that a test can act while a request is under way. Elements are
 * found by the text on the screen, so a change of wording breaks the tests.
 */
import { startPhone } from "../../../../simulator/driver";
import { setLargeScreens } from "../../../../simulator/home/furnishGateways";
import type { Home } from "../../../../simulator/home/Home";

/**
 * Endpoints are named by method and path, with :schemeId left as a pattern, both to set answers
 * and to count requests.
 */
const CATALOGUE = "GET /v2/lightbox/schemes";
const BANNERS = "GET /v1/lightbox/banners";
const DETAIL = "GET /v1/lightbox/schemes/:schemeId";
const MATCH = "GET /v1/lightbox/schemes/:schemeId/spaces";
const SCREENS = "GET /v1/lightbox/large_screen_gateway";
/**
 * The request itself succeeds; the refusal is the code in the body, where the good answers here
 * carry 200.
 */
const refused = { code: 400, message: "" };

/**
 * The optional function changes the simulated home, such as its number of large screens, and goes
 * to startPhone before any page opens.
 */
async function startMain(home?: (home: Home) => void) {
  const phone = await startPhone({ home });
  await phone.open("main");
  const openShop = () => phone.navigate("LightBoxListPage");
  // Opens the catalogue only when it is not on show, so a test that went back from one scheme can
  // open another within the same visit to the shop.
  const openScheme = async (subject: string, name: string) => {
    if (phone.route.name !== "LightBoxListPage") await openShop();
    await phone.tap(subject);
    await phone.tap(name);
  };
  return { phone, openShop, openScheme };
}

describe("the catalogue", () => {
  test("shows one subject at a time, folds a group for this visit, and leads to the templates", async () => {
    const { phone, openShop } = await startMain();
    await openShop();
    // The result keeps the order of this array, not that of the screen. The first text comes from
    // a banner and is therefore seen under either subject.
    const seen = () => ["把晚霞搬回家", "明亮会客", "卫浴", "霓虹都市"].filter((text) => phone.sees(text));
    expect(seen()).toEqual(["把晚霞搬回家", "明亮会客"]);
    // Folds the first group. It has to stay folded while another subject is shown, which is why
    // only the banner's text is left at the end.
    await phone.tap("客厅（4）");
    await phone.tap("情景光");
    expect([seen(), phone.value("情景光")]).toEqual([["把晚霞搬回家", "霓虹都市"], true]);
    await phone.tap("空间光");
    expect(seen()).toEqual(["把晚霞搬回家"]);

    await phone.tap("模板");
    expect(phone.route.name).toBe("GroupTemplateList");
    await phone.back();
    // Coming back from the templates must not ask for the catalogue again. Leaving the shop and
    // opening it anew does reset the fold.
    expect(phone.requests(CATALOGUE)).toHaveLength(1);
    await phone.back();
    await openShop();
    expect(phone.sees("明亮会客")).toBe(true);
  });

  test("subjects take the three layouts in turn, and a group counts by its number", async () => {
    const { phone, openShop } = await startMain();
    // The description has 13 characters, one more than the 12 that the third layout puts in its
    // first piece, so "丙" ends up alone.
    const scheme = {
      id: 1,
      name: "方案",
      desc: "一二三四五六七八九十甲乙丙",
      spaces: ["东", "西"],
      surfaceArea: "9㎡",
    };
    // One group with a count and a scheme, one with a count but no schemes, one with a scheme but
    // no count. The expected texts hold the first two: the number decides whether a group is
    // shown, not its schemes.
    const boxSubjectVos = [
      { secondarySubject: "有", sceneCount: 1, boxSceneBasicVos: [scheme] },
      { secondarySubject: "空", sceneCount: 2 },
      { secondarySubject: "无", boxSceneBasicVos: [scheme] },
    ];
    // Four subjects for three layouts, so that D has to look like A again.
    const titles = ["A", "B", "C", "D"];
    phone.answer(CATALOGUE, { code: 200, result: titles.map((firstSubject) => ({ firstSubject, boxSubjectVos })) });
    await openShop();
    const pages = [];
    for (const title of titles) {
      await phone.tap(title);
      // "D" is the last of the subject titles, so what follows it belongs to the subject on show.
      // Empty texts are dropped.
      pages.push(phone.texts.slice(phone.texts.indexOf("D") + 1).filter(Boolean));
    }
    const upright = ["有（1）", "东", "西", "方案", "9㎡", "空（2）"];
    expect(pages).toEqual([
      upright,
      ["有", "跨区域场景", "东·西", "方案", scheme.desc, "空"],
      ["有", "方案", "东", "西", "一二三四五六七八九十甲乙", "丙", "空"],
      upright,
    ]);
  });

  test("one that failed offers a retry; it waits for its banners, but does without them", async () => {
    const { phone, openShop } = await startMain();
    // An answer set this way serves one request: the retry further down gets the catalogue without
    // another call.
    phone.answer(CATALOGUE, refused);
    await openShop();
    // While the catalogue has failed, the banners are not asked for, and the page speaks of a
    // failure, not of an empty list.
    expect([phone.sees("加载失败"), phone.sees("暂无数据"), phone.requests(BANNERS)]).toEqual([true, false, []]);
    // Keeps the banners' reply back, so that the page can be caught still loading after the
    // catalogue has come. Once released, the refusal costs the page its banner and nothing else.
    const banners = phone.hold(BANNERS);
    phone.answer(BANNERS, refused);
    await phone.tap("重新加载");
    expect(phone.sees("加载中")).toBe(true);
    banners.release();
    await phone.pass(50);
    expect([phone.sees("明亮会客"), phone.sees("把晚霞搬回家")]).toEqual([true, false]);
  });
});

describe("a scheme", () => {
  test("lists what it needs apart from the rest; a failed load can be repeated", async () => {
    const { phone, openScheme } = await startMain();
    phone.answer(DETAIL, refused);
    await openScheme("空间光", "明亮会客");
    // Index and count are the same number. Lamps 1 and 3 (true and 1) must land among the needed,
    // 0 and 2 (0 and undefined) among the others; lamp 0 also shows that a count of 0 is printed.
    const involveProducts = [0, true, undefined, 1].map((necessary, i) => ({
      productName: `灯${i}`,
      count: i,
      necessary,
    }));
    phone.answer(DETAIL, { code: 200, result: { name: "会客", spaces: ["客厅"], involveProducts } });
    await phone.tap("重新加载");
    expect(phone.texts.join(" ")).toBe(
      "客厅 会客 0次下载 设备列表 配置详情 必备设备 灯1 X1 灯3 X3 其他设备 灯0 X0 灯2 X2 自动匹配",
    );
  });

  test("can be left while it loads", async () => {
    const { phone, openScheme } = await startMain();
    // Never released: the page has to let the user go while its request is still open.
    phone.hold(DETAIL);
    await openScheme("空间光", "明亮会客");
    await phone.tap("返回");
    expect(phone.route.name).toBe("LightBoxListPage");
  });

  test("is matched once, tells a refusal, and gives its place to the configuration", async () => {
    const { phone, openScheme } = await startMain();
    await openScheme("空间光", "明亮会客");
    phone.answer(MATCH, refused);
    await phone.tap("自动匹配");
    expect([phone.dialog?.message, phone.loading]).toEqual(["匹配失败", undefined]);
    await phone.press("确定");
    // This tap follows the first too closely and sends nothing, so there is still one request.
    // After another 1000 the same tap works.
    await phone.tap("自动匹配");
    expect(phone.requests(MATCH)).toHaveLength(1);

    await phone.pass(1000);
    await phone.tap("自动匹配");
    expect(phone.route).toMatchObject({ name: "LightBoxConfigPage", params: { templateSceneId: "template-1" } });
    // Going back from the configuration skips the scheme's page, because the configuration has
    // replaced it.
    await phone.back();
    expect(phone.route.name).toBe("LightBoxListPage");
  });

  test("a matching that ends after the user has left says nothing", async () => {
    const { phone, openScheme } = await startMain();
    await openScheme("空间光", "明亮会客");
    // Held before the tap, so that the refusal arrives when the user is already on the list.
    // Neither a dialog nor a loading sign may appear there.
    const late = phone.hold(MATCH);
    phone.answer(MATCH, refused);
    await phone.tap("自动匹配");
    await phone.navigate("LightBoxListPage");
    late.release();
    await phone.pass(50);
    expect([phone.route.name, phone.dialog, phone.loading]).toEqual(["LightBoxListPage", undefined, undefined]);
  });

  // Number of screens, page expected, toasts expected. Without a screen the user stays and gets a
  // toast, one screen leads straight to the templates, and with two the user chooses a screen
  // first.
  test.each([
    [0, "LightBoxDetailPage", ["用户暂无中控大屏设备"]],
    [1, "SelectGroupTemplate", []],
    [2, "SelectLargeScreen", []],
  ])("that moves, in a home with %i large screens, leads to %s", async (count, page, toasts) => {
    const { phone, openScheme } = await startMain((home) => setLargeScreens(home, count));
    await openScheme("情景光", "流动极光");
    await phone.tap("下一步");
    expect([phone.route.name, phone.toasts]).toEqual([page, toasts]);
    // For a home without screens this compares with an empty object, so it checks the params only
    // when the page has changed.
    expect(phone.route.params).toMatchObject(count > 0 ? { sceneId: "template-21", sceneType: 3 } : {});
  });

  test("takes no screen from an earlier visit, says a failure as one, and waits for the answer", async () => {
    const { phone, openScheme } = await startMain();
    // The first visit finds a screen. Were it kept, the second scheme would move on with "old"
    // where a toast is expected.
    phone.answer(SCREENS, { code: 200, result: [{ iotId: "old" }] });
    await openScheme("情景光", "流动极光");
    await phone.tap("返回");
    phone.answer(SCREENS, refused);
    await openScheme("情景光", "深海漫游");
    // Set a second time because opening the page has used up the refusal above, and the tap asks
    // again.
    phone.answer(SCREENS, refused);
    await phone.tap("下一步");
    expect(phone.toasts).toEqual(["获取中控大屏失败，请重试"]);

    // Lets enough time go by for the same button to take another tap.
    await phone.pass(1000);
    const late = phone.hold(SCREENS);
    phone.answer(SCREENS, { code: 200, result: [{ iotId: "new" }] });
    await phone.tap("下一步");
    late.release();
    await phone.pass(50);
    // The tap has waited for the held answer and gone on with its screen. The one toast is still
    // that of the earlier failure.
    expect([phone.route.params.largeScreenIotId, phone.toasts.length]).toEqual(["new", 1]);
  });
});
