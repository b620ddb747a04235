import { omit } from "es-toolkit/object/omit";
import type { DevicePurposeInfo } from "../cloud/records";
import type { ThingPropertyMap } from "../host/types";
import { Meanwhile } from "../util/Meanwhile";
import { Store } from "./Store";

interface News {
  properties?: ThingPropertyMap;
  /** "ONLINE" or "OFFLINE" */
  status?: string;
}

/**
 * What the phone hears of a device while a store shows it, by whichever road: pushes, reports, accepted commands. All that
 * has come since a record was asked for is newer than that record.
 */
export class DeviceNews extends Store {
  /** What the device itself has told the phone, until the cloud tells it too. */
  firstHand: ThingPropertyMap = {};
  private readonly meanwhile = new Meanwhile<News>();

  /** By the cloud. */
  tell(news: News): void {
    this.firstHand = omit(this.firstHand, Object.keys(news.properties ?? {}));
    this.meanwhile.tell(news);
  }

  /** By the device itself, over the phone's own link. */
  hear(properties: ThingPropertyMap): void {
    this.firstHand = { ...this.firstHand, ...properties };
    this.meanwhile.tell({ properties });
  }

  /** What `work` brings, and what was heard meanwhile. */
  during<Value>(work: () => Promise<Value>): Promise<{ value: Value; heard: News[] }> {
    return this.meanwhile.during(work);
  }

  /** The record with the news laid over it. */
  async bring<Record extends DevicePurposeInfo>(read: () => Promise<Record>): Promise<Record> {
    const { value: record, heard } = await this.during(read);
    const { status = record.status }: News = Object.assign({}, ...heard);
    // the cloud's copy of a device that it can't reach takes back nothing that the phone has heard from the device itself
    const firstHand = record.status === "OFFLINE" && this.firstHand;
    const since = heard.map((news) => news.properties);
    return { ...record, status, properties: Object.assign({}, record.properties, firstHand, ...since) };
  }
}
