/*
 * Fills a world's inbox with notices, invitations and scene runs, dated back from now. The first
 * home must have its devices and scenes by then, since they are looked up by name.
 */
import { MESSAGE_KIND } from "./Inbox";
import type { World } from "./World";

const HOUR = 3_600_000;

const NOTICES = [
  ["电量提醒", "入户门锁的电量低于20%，请及时更换电池"],
  ["设备离线", "书房吊灯已离线，请检查它的电源，以及附近的网关是否在线"],
  ["固件更新", "客厅中控屏有新的固件，可在“一键升级”中更新"],
  ["设备报警", "水槽漏水传感器检测到漏水"],
] as const;

/** Notices for three pages, invitations in every state, those to devices for exactly one page, and a week of scenes. */
export function furnishInbox({ inbox, homes: [home, parents] }: World): void {
  const ago = (hours: number) => Date.now() - Math.round(hours * HOUR);

  // Counts down so that the oldest goes in first: i = 24 lies 2 + 24 × 17.3 = 417.2 hours back, i
  // = 0 two hours.
  for (let i = 24; i >= 0; i--) {
    const [title, content] = NOTICES[i % NOTICES.length]!;
    inbox.notify(title, content, ago(2 + i * 17.3));
  }

  inbox.accept(inbox.inviteToHome("妈妈", parents!, ago(900)));
  inbox.expire(inbox.inviteToHome("老陈", "老陈的茶室", ago(300)));
  inbox.inviteToHome("姐姐", "湖畔小院", ago(5));

  inbox.accept(inbox.inviteToDevice("邻居老王", home!.device("车库灯"), ago(800)));
  for (const [i, lamp] of ["前台灯", "走廊灯", "会议室灯", "茶水间灯", "仓库灯", "展厅灯", "楼梯灯"].entries())
    inbox.expire(inbox.inviteToDevice("小周", lamp, ago(700 - i * 61.7)));
  inbox.inviteToDevice("姐姐", "露台灯", ago(30));
  inbox.inviteToDevice("邻居老王", "花园灯", ago(3));

  const scenes = ["离家", "回家", "有人开门就开灯", "观影"].flatMap((name) =>
    home!.scenes.filter((scene) => scene.name === name),
  );
  // At least one of the names must have matched, or i % 0 is NaN and noteRun gets undefined.
  for (let i = 23; i >= 0; i--) inbox.noteRun(scenes[i % scenes.length]!, ago(1 + i * 6.7));
  inbox.markRead(MESSAGE_KIND.sceneRun);
}
