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
  /** The last value of each property. */
  private known: ThingPropertyMap = {};
  private readonly meanwhile = new Meanwhile<News>();

  tell(news: News): void {
    Object.assign(this.known, news.properties);
    this.meanwhile.tell(news);
  }

  /** What `work` brings, and what was heard meanwhile. */
  during<Value>(work: () => Promise<Value>): Promise<{ value: Value; heard: News[] }> {
    return this.meanwhile.during(work);
  }

  /** The record with the news laid over it. */
  async bring<Record extends DevicePurposeInfo>(read: () => Promise<Record>): Promise<Record> {
    const { value: record, heard } = await this.during(read);
    const { status = record.status }: News = Object.assign({}, ...heard);
    // the cloud's copy of a device that it can't reach takes back nothing that the phone has heard
    const properties = record.status === "OFFLINE" ? [this.known] : heard.map((news) => news.properties);
    return { ...record, status, properties: Object.assign({}, record.properties, ...properties) };
  }
}
