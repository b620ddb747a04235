import dayjs from "dayjs";
import { action, observable } from "mobx";
import type { DeviceShareRecord } from "../../modules/qvDozeZidu/cloud/sharing";
import { SHARE_STATUS } from "../../modules/qvDozeZidu/constant/options";
import type { Device } from "./Device";
import type { World } from "./World";

/** A share as the IoT platform keeps it. */
export interface Share {
  batchId: string;
  iotIdList: string[];
  receiverIdentityId: string;
  isReceiver: 0;
  /** -1 until the receiver has answered, 0 once he has accepted. */
  status: -1 | 0;
}

/** The user's own devices that he shares with others. The platform makes a share; the product's cloud is told of it. */
export class Shares {
  /** Newest first. */
  readonly onPlatform = observable.array<Share>([]);
  /** The cloud's, one for each share; newest first. */
  readonly records: (DeviceShareRecord & { iotId: string })[] = [];
  /** The numbers that have been invited by text message. */
  readonly invited: string[] = [];
  private readonly identities = new Map<string, string>();

  constructor(private readonly world: World) {}

  /** Everybody has an account, but for the numbers that end in 9999. */
  identityOf(mobileNo: string): string | undefined {
    this.world.secrets.add(mobileNo);
    if (mobileNo.endsWith("9999")) return undefined;
    if (!this.identities.has(mobileNo)) this.identities.set(mobileNo, this.world.newId("identity"));
    return this.identities.get(mobileNo);
  }

  of(iotId: string): Share[] {
    return this.onPlatform.filter(({ iotIdList }) => iotIdList.includes(iotId));
  }

  @action offer(iotIdList: string[], receiverIdentityId: string): Share {
    const batchId = this.world.newId("share");
    this.onPlatform.unshift({ batchId, iotIdList, receiverIdentityId, isReceiver: 0, status: -1 });
    return this.onPlatform[0]!;
  }

  record(iotId: string, record: DeviceShareRecord): void {
    const known = this.records.find(({ batchId }) => batchId === record.batchId);
    if (known) known.statusCode = record.statusCode;
    else this.records.unshift({ ...record, iotId, dateTime: dayjs().format("YYYY-MM-DD HH:mm:ss") });
  }

  /** All that the app does for a share. */
  add({ iotId }: Device, userPhoneNo: string): Share {
    const identityId = this.identityOf(userPhoneNo) ?? "";
    const share = this.offer([iotId], identityId);
    this.record(iotId, { batchId: share.batchId, identityId, userPhoneNo, statusCode: SHARE_STATUS.waiting });
    return share;
  }

  /** What the receiver's app does. */
  @action accept(share: Share): void {
    share.status = 0;
    for (const record of this.records) if (record.batchId === share.batchId) record.statusCode = SHARE_STATUS.accepted;
  }

  @action end(share: Share): void {
    this.onPlatform.remove(share);
  }
}
