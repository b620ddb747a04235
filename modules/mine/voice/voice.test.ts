/*
 * Leads the voice page through a failed load, a retry and a tap on a service.
 */
import { startPhone } from "../../../simulator/driver";

test("the skills come after a retry, say who has shared them, and open their own pages", async () => {
  const phone = await startPhone();
  // Spoils the first load only: the retry gets the real list.
  phone.answer("GET /v1/platform/voice/skills", { code: 400, message: "服务维护中" });
  await phone.open("mine", { firstPage: "VoiceManagementPage" });
  expect(phone.toasts).toEqual(["服务维护中"]);
  await phone.tap("重新加载");
  // Exactly one row may name a sharer.
  expect(phone.texts.filter((text) => text.includes("的分享"))).toEqual([expect.stringContaining("(来自爸爸的分享)")]);
  await phone.tap("客厅音箱助手");
  expect(phone.route).toMatchObject({
    name: "H5Page",
    params: { title: "客厅音箱助手", url: "https://voice.example.com/living" },
  });
});
