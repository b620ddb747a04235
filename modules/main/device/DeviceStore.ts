import { action, actionBound, observable, observableRef } from "mobx";
import { setDeviceProperties } from "../../base/cloud/api/device";
import type { ThingValue } from "../../base/host/types";
import type { MqttPropertyReport, MqttStatusReport } from "../../base/notice/messages";
import { MQTTNotice } from "../../base/notice/MQTTNotice";
import { Loadable } from "../../base/store/Loadable";
import { createStore, Store } from "../../base/store/Store";
import { Meanwhile } from "../../base/util/Meanwhile";
import { System } from "../../base/util/System";
import { readDeviceRooms } from "../answers";
import { type DeviceRoom, getApiDeviceList, type RoomDevice } from "../cloud";
import { BRIGHTNESS, DeviceCard, isPowerSwitch, STATUS } from "./DeviceCard";

/** Pushes are shown at most this often ... */
const QUIET_MS = 400;
/** ... and one that comes sooner this much later, with those that follow it. */
const DEFER_MS = 300;

const log = (subtag: string, payload: unknown) => System.SystemPrintf("DeviceStore", subtag, payload);

/** Cards of sensors, curtains and the like change only when the list is loaded. */
const followsPushes = ({ data: { elementIdentifier = "" } }: DeviceCard) =>
  isPowerSwitch(elementIdentifier) || elementIdentifier.toLowerCase().includes(BRIGHTNESS.toLowerCase());

/** A pushed value, or a device's status. */
interface CardNews {
  iotId: string;
  identifier: string;
  value: ThingValue;
}

/** The home's devices as cards by room, first the room of all devices. They follow what the cloud pushes. */
class DeviceListStore extends Store {
  /** Wants the pushes of every device. */
  readonly GETALLNOTICE = true;

  /** The rooms as the cloud listed them. */
  readonly list = new Loadable<readonly DeviceRoom[]>([]);
  /** Changes with a load alone; a push changes its device's cards. */
  @observableRef accessor roomList: readonly DeviceRoom<DeviceCard>[] = [];
  /** The card at which the first-use guide points. */
  @observableRef accessor guidedCard: DeviceCard | undefined;
  /** The user left to add something: a card that is new after that may be worth a first-use guide. */
  @observable accessor isAddShow = false;

  /** The first card that was new in the latest load which brought any. */
  private newCard?: DeviceCard;
  private cards = new Map<string, DeviceCard>();
  /** Cards that follow pushes, by device. */
  private refreshMap = new Map<string, DeviceCard[]>();
  /** Cards that have noted a push and don't show it yet. */
  private readonly withNews = new Set<DeviceCard>();
  private readonly news = new Meanwhile<CardNews>();
  private lastRefreshTime = 0;
  private stopRefreshTimer?: () => void;

  constructor() {
    super();
    MQTTNotice.addStoreNotice(this);
  }

  /** `onNewCard` runs when there are more cards than before. */
  getDeviceList(onNewCard?: () => void): void {
    let news: CardNews[] = [];
    const read = async () => {
      const { value, heard } = await this.news.during(getApiDeviceList);
      news = heard;
      return readDeviceRooms(value.result);
    };
    const onLoaded = (rooms: readonly DeviceRoom[]) => {
      const before = countCards(this.roomList);
      this.setRoomList(rooms);
      for (const each of news) this.note(each);
      this.showNews();
      if (countCards(rooms) > before) onNewCard?.();
    };
    void this.list.load(read, { onLoaded });
  }

  @action setRoomList(rooms: readonly DeviceRoom[]): void {
    this.clearTimer();
    const last = this.cards;
    this.cards = new Map();
    this.roomList = rooms.map((room) => ({
      ...room,
      deviceList: room.deviceList.map((device) => this.cardOf(device, last)),
    }));
    this.newCard = [...this.cards.values()].find(({ key }) => !last.has(key)) ?? this.newCard;
    this.refreshMap = new Map();
    for (const card of [...this.cards.values()].filter(followsPushes)) {
      const { iotId } = card.data;
      this.refreshMap.set(iotId, [...(this.refreshMap.get(iotId) ?? []), card]);
    }
    log("refreshMap", [...this.refreshMap.keys()]);
  }

  /** A device has one card in all its rooms, and keeps it when the list is loaded again. */
  private cardOf(device: RoomDevice, last: Map<string, DeviceCard>): DeviceCard {
    const key = [device.iotId, device.elementIdentifier, device.deviceEntity].join();
    const card = this.cards.get(key) ?? last.get(key) ?? new DeviceCard(key, device);
    if (!this.cards.has(key)) card.reload(device);
    this.cards.set(key, card);
    return card;
  }

  @actionBound guideToNewCard(): void {
    this.guidedCard = this.newCard;
  }

  @action setIsAddShow(isAddShow: boolean): void {
    this.isAddShow = isAddShow;
  }

  /** Turns the card's element over. What the card says changes when the device reports that it did so. */
  @actionBound async setSwitchProperty(card: DeviceCard): Promise<void> {
    const { iotId, elementIdentifier = "" } = card.data;
    if (card.isSwitching) return;
    const properties = { [elementIdentifier]: card.isOn ? 0 : 1 };
    log("setSwitchProperty---iotId", iotId);
    log("setSwitchProperty---params", properties);
    const { visit } = this;
    card.waitForReport(() => {
      // the report may have been lost on the way
      if (!visit.over) this.getDeviceList();
    });
    await setDeviceProperties(iotId, properties).catch(() => card.stopWaiting());
  }

  onMqttPropertiesNotice({ iotId, items }: MqttPropertyReport): void {
    const news = Object.entries(items ?? {}).flatMap(([identifier, item]) =>
      item?.value != null && (identifier === BRIGHTNESS || isPowerSwitch(identifier))
        ? { iotId, identifier, value: item.value }
        : [],
    );
    if (news.length > 0) this.take(...news);
  }

  onMqttStatusNotice({ iotId, online: value }: MqttStatusReport): void {
    this.take({ iotId, identifier: STATUS, value });
  }

  private take(...news: CardNews[]): void {
    for (const each of news) {
      this.news.add(each);
      this.note(each);
    }
    this.forceRefreshList();
  }

  private note({ iotId, identifier, value }: CardNews): void {
    for (const card of this.refreshMap.get(iotId) ?? []) {
      // another element of the device has a card of its own
      if (isPowerSwitch(identifier) && identifier !== card.data.elementIdentifier) continue;
      card.note(identifier, value);
      this.withNews.add(card);
    }
  }

  /** Shows what was pushed, now or soon: a home in which much happens doesn't keep the screen busy. */
  forceRefreshList(): void {
    this.clearTimer();
    const now = Date.now();
    if (now - this.lastRefreshTime < QUIET_MS)
      this.stopRefreshTimer = this.visit.after(DEFER_MS, () => this.showNews(now));
    else this.showNews(now);
  }

  @action private showNews(time = this.lastRefreshTime): void {
    this.lastRefreshTime = time;
    for (const card of this.withNews) card.show();
    this.withNews.clear();
  }

  clearTimer(): void {
    this.stopRefreshTimer?.();
  }
}

const countCards = (rooms: readonly DeviceRoom<unknown>[]) => rooms[0]?.deviceList.length ?? 0;

export const DeviceStore = createStore(DeviceListStore);
