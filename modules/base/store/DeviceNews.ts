import { omit } from "es-toolkit/object/omit";
import { isEqual } from "es-toolkit/predicate/isEqual";
import type { DevicePurposeInfo } from "../cloud/records";
import type { ThingPropertyMap } from "../host/types";
import { Meanwhile } from "../util/Meanwhile";
import { Store } from "./Store";

interface News {
  properties?: ThingPropertyMap;
  /** "ONLINE" or "OFFLINE" */
  status?: string;
  /** Of the device itself: the cloud's copy need not hold it. */
  isFirstHand?: boolean;
}

/** All that several news tell of the device's properties. */
export const propertiesOf = (news: News[]): ThingPropertyMap =>
  Object.assign({}, ...news.map(({ properties }) => properties));

/**
 * What the phone hears of a device while a store shows it, by either transport: pushes, reports, accepted commands. All that
 * has come since a record was asked for is newer than that record.
 */
export class DeviceNews extends Store {
  /** What the device itself has told the phone, until the cloud tells it too. */
  firstHand: ThingPropertyMap = {};
  /** The cloud's copy, as the phone last saw it. */
  private copy: ThingPropertyMap = {};
  private readonly meanwhile = new Meanwhile<News>();

  /** By the cloud. */
  fromCloud(news: News): void {
    this.copy = { ...this.copy, ...news.properties };
    this.firstHand = omit(this.firstHand, Object.keys(news.properties ?? {}));
    this.meanwhile.add(news);
  }

  /** By the device itself, over the phone's own link. */
  fromDevice(properties: ThingPropertyMap): void {
    this.firstHand = { ...this.firstHand, ...properties };
    this.meanwhile.add({ properties, isFirstHand: true });
  }

  /** What `work` brings, and what was heard meanwhile. */
  during<Value>(work: () => Promise<Value>): Promise<{ value: Value; heard: News[] }> {
    return this.meanwhile.during(work);
  }

  /** The record with the news laid over it. */
  async bring<Record extends DevicePurposeInfo>(read: () => Promise<Record>): Promise<Record> {
    const { visit } = this;
    const { value: record, heard } = await this.during(read);
    // the news are another device's by now
    if (visit.over) return record;
    const { status = record.status }: News = Object.assign({}, ...heard);
    const { copy } = this;
    const since = propertiesOf(heard);
    // a value that has changed in the copy is newer than what the phone had heard from the device itself
    const isOutdated = (name: string) =>
      name in copy && !(name in since) && !isEqual(copy[name], record.properties[name]);
    this.firstHand = omit(this.firstHand, Object.keys(this.firstHand).filter(isOutdated));
    this.copy = { ...record.properties, ...propertiesOf(heard.filter(({ isFirstHand }) => !isFirstHand)) };
    // while the cloud can't reach the device, all else that the device itself has told the phone is newer than the record
    const firstHand = record.status === "OFFLINE" && this.firstHand;
    return { ...record, status, properties: { ...record.properties, ...firstHand, ...since } };
  }

  /**
   * `show` passes a loaded record on as if the cloud had pushed its values. That mustn't count as news from the cloud, so
   * `firstHand` and `copy` stay as they were.
   */
  keep(show: () => void): void {
    const { firstHand, copy } = this;
    show();
    Object.assign(this, { firstHand, copy });
  }
}
