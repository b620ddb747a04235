import { action, actionBound, observable, observableRef } from "mobx";
import { setDeviceProperties } from "../../base/cloud/api/device";
import type { MqttPropertyReport, MqttStatusReport } from "../../base/notice/messages";
import { MQTTNotice } from "../../base/notice/MQTTNotice";
import { Visit } from "../../base/store/Visit";
import { System } from "../../base/util/System";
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

/** The home's devices as cards by room, first the room of all devices. They follow what the cloud pushes. */
class DeviceListStore {
  /** Wants the pushes of every device. */
  readonly GETALLNOTICE = true;

  @observable accessor isLoading = true;
  /** The last load failed: an empty list then doesn't mean an empty home. */
  @observable accessor hasFailed = false;
  /** Changes with a load alone; a push changes its device's cards. */
  @observableRef accessor roomList: readonly DeviceRoom<DeviceCard>[] = [];
  /** The first of those that came last. */
  @observableRef accessor newCard: DeviceCard | undefined;
  /** The user left to add something: a card that is new after that may be worth a first-use guide. */
  @observable accessor isAddShow = false;

  private cards = new Map<string, DeviceCard>();
  /** Cards that follow pushes, by device. */
  private refreshMap = new Map<string, DeviceCard[]>();
  private lastRefreshTime = 0;
  private refreshTimer?: ReturnType<typeof setTimeout>;
  private visit = new Visit();

  constructor() {
    MQTTNotice.addStoreNotice(this);
  }

  /** True when there are more cards than before. */
  async getDeviceList(): Promise<boolean> {
    const visit = (this.visit = this.visit.next());
    const before = countCards(this.roomList);
    const reply = await getApiDeviceList().catch(() => undefined);
    if (visit.over) return false;
    if (!reply) {
      this.setHasFailed();
      return false;
    }
    this.setRoomList(reply.result);
    return countCards(this.roomList) > before;
  }

  @action setRoomList(rooms: readonly DeviceRoom[] | null): void {
    this.clearTimer();
    const last = this.cards;
    this.cards = new Map();
    this.roomList = (rooms ?? []).map((room) => ({
      ...room,
      deviceList: (room.deviceList ?? []).map((device) => this.cardOf(device, last)),
    }));
    this.newCard = [...this.cards.values()].find(({ key }) => !last.has(key)) ?? this.newCard;
    this.refreshMap = new Map();
    for (const card of [...this.cards.values()].filter(followsPushes)) {
      const { iotId } = card.data;
      this.refreshMap.set(iotId, [...(this.refreshMap.get(iotId) ?? []), card]);
    }
    log("refreshMap", [...this.refreshMap.keys()]);
    this.isLoading = false;
    this.hasFailed = false;
  }

  /** A device has one card in all its rooms, and keeps it when the list is loaded again. */
  private cardOf(device: RoomDevice, last: Map<string, DeviceCard>): DeviceCard {
    const key = [device.iotId, device.elementIdentifier, device.deviceEntity].join();
    const card = this.cards.get(key) ?? last.get(key) ?? new DeviceCard(key, device);
    if (!this.cards.has(key)) card.reload(device);
    this.cards.set(key, card);
    return card;
  }

  @action private setHasFailed(): void {
    this.hasFailed = true;
    this.isLoading = false;
  }

  @action setIsLoading(isLoading: boolean): void {
    this.isLoading = isLoading;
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
      if (!visit.over) void this.getDeviceList();
    });
    await setDeviceProperties(iotId, properties).catch(() => card.stopWaiting());
  }

  onMqttPropertiesNotice({ iotId, items }: MqttPropertyReport): void {
    const news = Object.entries(items).filter(([identifier]) => identifier === BRIGHTNESS || isPowerSwitch(identifier));
    if (news.length === 0) return;
    for (const card of this.refreshMap.get(iotId) ?? []) {
      for (const [identifier, item] of news) {
        const isShown = identifier === BRIGHTNESS || identifier === card.data.elementIdentifier;
        if (item && isShown) card.note(identifier, item.value);
      }
    }
    this.forceRefreshList();
  }

  onMqttStatusNotice({ iotId, online }: MqttStatusReport): void {
    for (const card of this.refreshMap.get(iotId) ?? []) card.note(STATUS, online);
    this.forceRefreshList();
  }

  /** Shows what was pushed, now or soon: a home in which much happens doesn't keep the screen busy. */
  forceRefreshList(): void {
    this.clearTimer();
    const now = Date.now();
    if (now - this.lastRefreshTime < QUIET_MS) this.refreshTimer = setTimeout(() => this.showNews(now), DEFER_MS);
    else this.showNews(now);
  }

  @action private showNews(time: number): void {
    this.lastRefreshTime = time;
    for (const cards of this.refreshMap.values()) for (const card of cards) card.show();
  }

  clearTimer(): void {
    clearTimeout(this.refreshTimer);
  }

  @action clearData(): void {
    this.visit = this.visit.next();
    this.clearTimer();
    this.isLoading = true;
    this.hasFailed = false;
    this.roomList = [];
    this.newCard = undefined;
    this.cards = new Map();
    this.refreshMap = new Map();
    this.lastRefreshTime = 0;
    this.isAddShow = false;
  }
}

const countCards = (rooms: readonly DeviceRoom<unknown>[] | null) => rooms?.[0]?.deviceList?.length ?? 0;

export const DeviceStore = new DeviceListStore();
