import { act } from "@testing-library/react-native";
import { LIVE_PLAYER } from "../modules/base/host/livePlayer";
import { lockNamed, startAtLock, type TestPhone } from "./lockDriver";

/** Time in which a lock is woken and its picture plays. */
export const PLAYS = 3500;

/** The arguments of each such command to a video view, oldest first. */
export const commands = (phone: TestPhone, name: string) => phone.calls(`${LIVE_PLAYER}.${name}`);

/** The parameters of each call of the IoT platform whose path ends so. */
export const platformCalls = (phone: TestPhone, ending: string) =>
  phone.calls("Qvaliiot.request").flatMap(([path, , query]) => (String(path).endsWith(ending) ? [query] : []));

/** The user taps the phone's last notice. */
export async function tapNotice(phone: TestPhone): Promise<void> {
  await phone.pass(50);
  act(() => phone.notices.tap());
  await phone.pass(50);
}

/** The phone with a talk under way, on the live view or in a call. */
export async function startTalk(page: "live view" | "call", platform?: "ios") {
  const { phone, lock } = await startAtLock({ platform });
  if (page === "call") lock.hand.pressBell();
  else await phone.tap("实时查看");
  await phone.pass(PLAYS);
  await phone.tap(page === "call" ? "接听" : "通话");
  await phone.pass(1000);
  return { phone, lock };
}

/** The ways in which a page goes out of sight. */
export const LEAVINGS: Record<string, (phone: TestPhone) => Promise<void>> = {
  "the back key": (phone) => phone.back(),
  "the bar's button": (phone) => phone.tap("返回"),
  "a page above": (phone) => phone.navigate("DozeZiduVisitorPage", { fromLiveVideo: true }),
  "another bundle": (phone) => phone.open("mine"),
  "another lock": (phone) => phone.open("qvDozeZidu", { iotId: lockNamed(phone, "邻居家门锁").device.iotId }),
  "the background": async (phone) => act(() => phone.background()),
};

/** Each page with each way to leave it. */
export const TALK_ENDS = (["live view", "call"] as const).flatMap((page) =>
  Object.keys(LEAVINGS).map((way) => [page, way] as const),
);
