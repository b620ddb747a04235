/*
 * Serves the inbox to the app: an overview by category, pages of messages, the devices that a
 * scene run missed, and deletion. Reading a page has a side effect, as it marks the whole kind as
 * read and so clears the red point in the overview. Scene runs are grouped by day through daysOf,
 * while other kinds go through record. The two exported functions find and accept invitations in
 * the same inbox and are used from the sharing side as well.
 */
import dayjs from "dayjs";
import { type Message, MESSAGE_KIND, type MessageKind } from "../home/Inbox";
import { INVITATION } from "../home/Invitation";
import type { World } from "../home/World";
import { picture } from "../pictures";
import { type Area, Refusal } from "./area";

/**
 * The overview lists the categories in this order, including those without messages.
 */
export const CATEGORIES: { type: MessageKind; title: string; icon: string }[] = [
  { type: MESSAGE_KIND.notice, title: "设备通知", icon: "notice" },
  { type: MESSAGE_KIND.homeInvitation, title: "家庭消息", icon: "home" },
  { type: MESSAGE_KIND.deviceInvitation, title: "设备分享", icon: "share" },
  { type: MESSAGE_KIND.sceneRun, title: "场景日志", icon: "scene" },
];

const moment = (time: number) => dayjs(time).format("YYYY-MM-DD HH:mm:ss");

/** The message centre. */
export const messages: Area = {
  "GET /messageCenter/category": (_, { inbox }) => ({
    redPointFlag: Number(inbox.unread.size > 0),
    data: CATEGORIES.map(({ type, title, icon }) => {
      // The first message stands for its category. With none, the date and content are left out of
      // the entry.
      const [newest] = inbox.of(type);
      return {
        type,
        title,
        icon: picture(`message/${icon}`),
        redPointFlag: Number(inbox.unread.has(type)),
        ...(newest && {
          dateTime: moment(newest.time),
          content: newest.missed ? `${newest.title} ${resultOf(newest)}` : newest.content,
        }),
      };
    }),
  }),
  "GET /messageCenter/message": ({ query }, world) => {
    const [kind, size] = [Number(query.messageType), Number(query.pageSize)];
    // Pages count from 1: currentPage 2 with pageSize 10 gives end 20 and the messages at 10 to
    // 19.
    const end = Number(query.currentPage) * size;
    const page = world.inbox.of(kind).slice(end - size, end);
    // Covers all messages of the kind, not only those on the page just taken.
    world.inbox.markRead(kind);
    return { data: kind === MESSAGE_KIND.sceneRun ? daysOf(page) : page.map((message) => record(message, world)) };
  },
  "GET /messageCenter/message/:messageId": ({ params }, { inbox }) => {
    // Only a message that carries a missed list has details. An empty list still counts and gives
    // an empty answer, while a missing message and one without a list both give 404.
    const missed = inbox.messages.find(({ id }) => id === params.messageId)?.missed;
    if (!missed) throw new Refusal(404, "消息不存在");
    return missed.map(({ deviceName, nickName }) => ({
      deviceName,
      nickName,
      configStatus: "失败",
      failReason: "设备离线",
    }));
  },
  "POST /messageCenter/message": ({ body }, { inbox }) => inbox.remove(body.messageIdList),
};

/** The invitation that is meant, as long as it can be accepted. */
export function validInvitation({ inbox }: World, isMeant: (message: Message) => boolean): Message {
  const invitation = inbox.messages.find(isMeant);
  // A missing and an expired invitation get the same refusal. Other statuses are let through, so
  // further conditions are up to the caller.
  if (!invitation || invitation.status === INVITATION.expired) throw new Refusal(10100005, "邀请已失效");
  return invitation;
}

/** The receiver's half of a device's share: the product's cloud records what the platform has confirmed. */
export function acceptDevice(world: World, iotId: string | undefined, batchId: string): void {
  // Batch and device must both match, so a batch id sent with another device's iotId finds
  // nothing.
  const invitation = validInvitation(world, ({ share }) => share?.batchId === batchId && share.device.iotId === iotId);
  // The order of the two sides matters: until the platform has confirmed the share, this refuses
  // and the invitation stays as it is.
  if (!invitation.share?.isConfirmedOnPlatform) throw new Refusal(10100006, "分享尚未确认");
  world.inbox.accept(invitation);
}

/**
 * The home and share parts are added only if present. Both set messageBody, and the share's would
 * win since it is spread last.
 */
const record = ({ id, kind, title, content, time, status, home, share }: Message, { user }: World) => ({
  messageId: id,
  messageType: kind,
  title,
  content,
  createTime: moment(time),
  statusCode: status,
  ...(home && { messageBody: { familyId: home.id, roleType: home.role } }),
  ...(share && {
    userPhoneNo: user.mobileNo,
    messageBody: { iotId: share.device.iotId, batchId: share.batchId, identityId: `identity-${share.batchId}` },
  }),
});

/**
 * A run counts as failed as soon as one device was missed. No list and an empty list both mean
 * success.
 */
const resultOf = ({ missed }: Message) => (missed?.length ? "执行失败" : "执行成功");

function daysOf(runs: Message[]) {
  const dateOf = ({ time }: Message) => dayjs(time).format("YYYY-MM-DD");
  // The set keeps each date once, in the order in which the runs bring them up. Only the runs
  // passed in are grouped, so a day that spans two pages appears on both.
  return [...new Set(runs.map(dateOf))].map((date) => ({
    date,
    dayOfWeek: `星期${"日一二三四五六"[dayjs(date).day()]}`,
    sceneLogDetails: runs
      .filter((run) => dateOf(run) === date)
      .map((run) => ({
        time: dayjs(run.time).format("HH:mm:ss"),
        sceneName: run.title,
        sceneType: run.content,
        successFlag: !run.missed?.length,
        result: resultOf(run),
        messageId: run.id,
      })),
  }));
}
