// Rules for every panel whose controls are bound to something: the next binding starts from what the panel shows.
import { startPhone } from "../simulator/driver";
import { panelOf } from "../simulator/launcher";
import type { BundleName } from "./base/constant/bundleNames";

/**
 * The request whose answer tells a panel what it is bound to. One test delays it and the other
 * makes it fail.
 */
const RECORD = "GET /v3/devices/:iotId/purpose";

interface Binding {
  device: string;
  /** The control's card on the panel, and the taps that bind it. */
  card: string;
  /**
   * Texts tapped in this order once the card is open. The last tap makes the binding.
   */
  taps: string[];
  before: string;
  after: string;
  /**
   * Exactly the toasts expected, so an empty list demands that none appears.
   */
  toasts: string[];
  /** The choice stays open for the next one. */
  staysOpen?: boolean;
}

const bindings: Binding[] = [
  {
    device: "客厅旋钮",
    card: "旋转调节亮度",
    taps: ["儿童房", "儿童房吊灯", "关联"],
    before: "客餐厅灯组",
    after: "儿童房吊灯",
    toasts: ["关联成功"],
  },
  {
    device: "客厅旋钮",
    card: "场景键",
    taps: ["海边日落", "绑定"],
    before: "未绑定",
    after: "海边日落",
    toasts: ["绑定场景成功"],
  },
  {
    device: "主卧门口开关",
    card: "绑定智能灯",
    taps: ["客厅灯"],
    before: "主卧吊灯",
    after: "客厅灯",
    toasts: [],
    staysOpen: true,
  },
];

describe.each(bindings)("$device, $card", ({ device, card, taps, before, after, toasts, staysOpen }) => {
  /** The panel, and how to change what its control is bound to. */
  async function openPanel() {
    const phone = await startPhone();
    const { name, params } = panelOf(phone.home.device(device));
    await phone.open("mine"); // the first bundle never closes
    await phone.open(name as BundleName, params);
    await phone.pass(1000);
    // Looks for both targets at once: an old name left beside the new one fails the comparison,
    // and an empty list means that neither is on the screen.
    const shown = () => [before, after].filter((target) => phone.sees(target));
    expect(shown()).toEqual([before]);
    return { phone, shown, bind: () => phone.tapSlowly(card, ...taps) };
  }

  test("a binding is at work until the panel knows of it", async () => {
    const { phone, shown, bind } = await openPanel();
    // Held before the binding starts, so that its reading of the record can't finish early. Until
    // the release there must be a loading text and no toast.
    const record = phone.hold(RECORD);
    await bind();
    expect([phone.loading, phone.toasts]).toEqual([expect.any(String), []]);
    record.release();
    await phone.pass(1000);
    expect([phone.loading, phone.toasts]).toEqual([undefined, toasts]);
    if (staysOpen) await phone.back();
    expect(shown()).toEqual([after]);
  });

  test("a panel that couldn't learn of a binding offers a retry, not the old one; a refresh that fails changes nothing", async () => {
    const { phone, shown, bind } = await openPanel();
    let isDown = true;
    // Taken before the spy replaces the method. Calling `phone.cloud.request` inside the mock
    // would run the mock again without end.
    const request = phone.cloud.request.bind(phone.cloud);
    jest.spyOn(phone.cloud, "request").mockImplementation((method, path, ...sent) => {
      const fails = isDown && phone.cloud.patternOf(method, path) === RECORD;
      // The failure is an ordinary answer with an error code in its body, not a rejected promise.
      // `isDown` is looked up at each request, so clearing it lets the retry through.
      return fails ? Promise.resolve(JSON.stringify({ code: 400, message: "" })) : request(method, path, ...sent);
    });
    await bind();
    if (staysOpen) await phone.back();
    expect([phone.toasts, phone.sees("加载失败"), shown()]).toEqual([toasts, true, []]);
    isDown = false;
    await phone.tap("加载失败 重新加载");
    expect(shown()).toEqual([after]);

    // Coming back to the foreground with the record failing again must leave the new target in
    // place, also after a visit to another page.
    isDown = true;
    phone.background();
    phone.foreground();
    await phone.tapSlowly("更多", "返回");
    expect(shown()).toEqual([after]);
  });
});
