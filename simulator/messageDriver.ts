import { startPhone } from "./driver";
import type { World } from "./home/World";

export const PAGE = "GET /messageCenter/message";
export const REMOVE = "POST /messageCenter/message";

/** Instead of the furnished messages: "通知1" on top, down to the given number. */
export const notices = (count: number) => (world: World) => {
  world.inbox.messages.clear();
  for (let i = count; i > 0; i--) world.inbox.notify("标题", `通知${i}`);
};

/** A phone that shows the message centre, or the list of one category. */
export async function openCentre(category?: string, furnish?: (world: World) => void) {
  const phone = await startPhone({ home: (_, world) => furnish?.(world) });
  await phone.open("main");
  await phone.open("mine", { firstPage: "MessageCenterPage" });
  if (category) await phone.tap(category);
  return {
    phone,
    inbox: phone.world.inbox,
    pages: () => phone.requests(PAGE).map(({ query }) => query.currentPage),
    shown: () => phone.texts.flatMap((text) => /^通知(\d+)$/.exec(text)?.[1] ?? []).map(Number),
    remove: async (content: string) => {
      await phone.tap(content);
      await phone.press("删除");
    },
  };
}
