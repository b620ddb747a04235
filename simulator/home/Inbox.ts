import { action, observable } from "mobx";
import type { Device } from "./Device";
import { Home } from "./Home";
import { INVITATION } from "./Invitation";
import { pendant } from "./products/singleLamp";
import type { Scene } from "./Scene";
import type { World } from "./World";

export const MESSAGE_KIND = { deviceInvitation: 2, homeInvitation: 3, notice: 5, sceneRun: 8 } as const;
export type MessageKind = (typeof MESSAGE_KIND)[keyof typeof MESSAGE_KIND];

export interface Message {
  id: string;
  kind: MessageKind;
  title: string;
  content: string;
  time: number;
  /** Of an invitation: one of `INVITATION`, and what it offers. */
  status?: number;
  home?: Home;
  share?: { device: Device; batchId: string; isConfirmedOnPlatform: boolean };
  /** Of a scene's run: the devices that it didn't reach. */
  missed?: Device[];
}

const SCENE_TYPES = { 1: "手动", 2: "开关", 3: "自动", 4: "照明" };

/** The user's messages, invitations and scene log. */
export class Inbox {
  /** Newest first. */
  readonly messages = observable.array<Message>([], { deep: false });
  readonly unread = observable.set<MessageKind>();

  constructor(private readonly world: World) {}

  of(kind: number): Message[] {
    return this.messages.filter((message) => message.kind === kind);
  }

  get waiting(): Message[] {
    return this.messages.filter(({ status }) => status === INVITATION.waiting);
  }

  notify(title: string, content: string, time?: number): Message {
    return this.add({ kind: MESSAGE_KIND.notice, title, content }, time);
  }

  /** To one of the user's homes, or by its name to a new one with a lamp. */
  inviteToHome(sender: string, to: string | Home, time?: number): Message {
    const home = typeof to === "string" ? this.foreignHome(to, `${to}吊灯`) : to;
    const content = `${sender}邀请你加入“${home.name}”`;
    return this.add(
      { kind: MESSAGE_KIND.homeInvitation, title: "家庭邀请", content, status: INVITATION.waiting, home },
      time,
    );
  }

  /** To one of the user's devices, or by its name to a new lamp. */
  inviteToDevice(sender: string, to: string | Device, time?: number): Message {
    const device = typeof to === "string" ? this.foreignHome(sender, to, true).device(to) : to;
    const content = `${sender}向你分享了“${device.nickName}”`;
    const share = { device, batchId: this.world.newId("share"), isConfirmedOnPlatform: false };
    return this.add(
      { kind: MESSAGE_KIND.deviceInvitation, title: "设备分享", content, status: INVITATION.waiting, share },
      time,
    );
  }

  /** A run's title is the name of its scene, its content the scene's type. */
  noteRun(scene: Scene, time?: number): Message {
    const missed = scene.devices.filter((device) => !device.canBeReachedByCloud);
    return this.add({ kind: MESSAGE_KIND.sceneRun, title: scene.name, content: SCENE_TYPES[scene.mode], missed }, time);
  }

  /** Brings the user the home or the device. */
  @action accept(invitation: Message): void {
    const { home, share } = invitation;
    this.settle(invitation, INVITATION.accepted);
    if (home && !this.world.homes.includes(home)) this.world.homes.push(home);
    if (share && !this.world.device(share.device.iotId)) share.device.moveTo(this.world.home);
  }

  confirmOnPlatform({ share }: Message): void {
    if (share) share.isConfirmedOnPlatform = true;
  }

  expire(invitation: Message): void {
    this.settle(invitation, INVITATION.expired);
  }

  @action private settle(invitation: Message, status: number): void {
    this.messages[this.messages.indexOf(invitation)] = { ...invitation, status };
  }

  @action remove(ids: string[]): void {
    this.messages.replace(this.messages.filter(({ id }) => !ids.includes(id)));
  }

  @action markRead(kind: number): void {
    this.unread.delete(kind as MessageKind);
  }

  @action private add(message: Omit<Message, "id" | "time">, time = Date.now()): Message {
    this.messages.unshift({ ...message, id: this.world.newId("message"), time });
    this.unread.add(message.kind);
    return this.messages[0]!;
  }

  private foreignHome(name: string, lamp: string, isShared = false): Home {
    const home = new Home(this.world, this.world.newId("home"), name, 1);
    home.add(pendant, { name: lamp, isShared });
    return home;
  }
}
