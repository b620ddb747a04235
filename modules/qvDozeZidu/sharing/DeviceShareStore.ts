import { action, observable } from "mobx";
import { listOf } from "../../base/cloud/answers";
import { saveShareStatus } from "../../base/cloud/api/share";
import { checkMobile } from "../../base/cloud/api/user";
import { AREACODELIST, AREACODENORMAL, fullNumber } from "../../base/constant/account";
import { confirm } from "../../base/dialog/confirm";
import { hasCode, isSuccess } from "../../base/host/reply";
import { CommonModal } from "../../base/plugin/CommonModal";
import { FyPlugin } from "../../base/plugin/FyPlugin";
import { createStore, Store } from "../../base/store/Store";
import { UserStore } from "../../base/store/UserStore";
import { whileOpen } from "../../base/store/Visit";
import { attempt, type Failure, refuse } from "../../base/util/Outcome";
import * as Api from "../cloud/Api";
import { SHARE_STATUS } from "../constant/options";
import { LockDetailStore } from "../core/LockDetailStore";
import { runForLock } from "../core/sight";
import { strings } from "./strings";

const texts = strings.MobileNumShare;
const NO_ACCOUNT = [10100002, 20001];

/** What the platform keeps of a share. */
interface ShareNotice {
  batchId?: string;
  /** -1 until the receiver has answered. */
  status?: number | string;
  isReceiver?: number | string;
  receiverIdentityId?: string | number;
}

/** Shares the lock with the owner of a phone number. */
export class DeviceShareSource extends Store {
  @observable accessor phoneNumber = "";
  @observable accessor areaCodeNum = AREACODENORMAL;

  get isCanClick(): boolean {
    return this.phoneNumber.length === AREACODELIST[this.areaCodeNum]?.length;
  }

  @action setPhoneNumber(phoneNumber: string): void {
    this.phoneNumber = phoneNumber;
  }

  /** A number of one area is none of another. */
  @action setAreaCode(areaCode: string): void {
    if (areaCode !== this.areaCodeNum) this.phoneNumber = "";
    this.areaCodeNum = areaCode;
  }

  /** Answers what has come of it, if the user is still there to see it. Somebody without an account may be invited. */
  async startShare(): Promise<"shared" | "invited" | undefined> {
    const { iotId, visit } = LockDetailStore.lock;
    const page = this.visit;
    const mobileNo = fullNumber(this.areaCodeNum, this.phoneNumber);
    if (!iotId) return undefined;
    const options = { key: `share ${iotId}`, success: texts.sentSuccess, visit };
    const { ok, failure } = await runForLock(iotId, { ...options, loading: texts.sharing }, () =>
      whileOpen(visit, share(iotId, mobileNo)),
    );
    if (page.over) return undefined;
    if (ok) return "shared";
    if (!hasCode(failure, ...NO_ACCOUNT) || !(await confirm({ message: texts.unregistered }))) return undefined;
    const invitation = await runForLock(iotId, { ...options, failure: () => texts.sentFail }, () =>
      invite(iotId, mobileNo),
    );
    return invitation.ok && !page.over ? "invited" : undefined;
  }
}

/** Fails with the text for the user. Nothing is undone: a share stays on the platform when its record fails. */
async function share(iotId: string, userPhoneNo: string): Promise<void> {
  await needNewApp(userPhoneNo);
  const { value: found, failure } = await attempt(() => Api.queryIdentityId(userPhoneNo));
  const identityId = found?.result || refuse(whyNobody(failure ?? {}));

  const shared = await attempt(() => FyPlugin.shareALBBDevices({ iotIdList: [iotId], targetIdentityId: identityId }));
  const answer = shared.value ?? shared.failure;
  if (!isSuccess(answer)) refuse(texts.FYDeviceShareErrorCodeContrast[String(answer?.code)] ?? texts.deviceShareError);

  const recorded = await attempt(async () => {
    const batchId = await getFeiYanShareId(identityId);
    await saveShareStatus(iotId, { statusCode: SHARE_STATUS.waiting, batchId, identityId, userPhoneNo });
  });
  if (!recorded.ok) refuse(texts.deviceShareError);
}

/** The receiver's app must be new enough. A check that fails stops nobody. */
async function needNewApp(mobileNo: string): Promise<void> {
  const { value: refusal } = await attempt(() => checkMobile({ mobileNo }));
  if (!refusal?.result || Object.keys(refusal.result).length === 0) return;
  CommonModal.showShareTip(refusal.message, refusal.result);
  refuse();
}

function whyNobody(failure: Failure): Failure {
  const { code } = failure;
  if (hasCode(failure, ...NO_ACCOUNT)) return { code };
  // these say nothing about the number
  if (hasCode(failure, 500, 1004)) return failure;
  return { message: texts.sentErrorCodeContrast[String(code)] ?? texts.sentFailByNumber };
}

/** The platform doesn't name the share that it has made: it is the newest that waits for this receiver. */
async function getFeiYanShareId(identityId: string): Promise<string> {
  const answer = await FyPlugin.getALBBShareNoticeList<ShareNotice>({ pageNo: 1, pageSize: 10 });
  const notice = listOf(isSuccess(answer) ? answer.result?.data : undefined).find(
    ({ status, isReceiver, receiverIdentityId }) =>
      String(status) === "-1" && String(isReceiver) === "0" && String(receiverIdentityId) === String(identityId),
  );
  return notice?.batchId || refuse();
}

async function invite(iotId: string, mobileNo: string): Promise<void> {
  if (!UserStore.UserExtrasInfo.familyId) await UserStore.getUserInfo();
  await Api.shareSendMsg({ iotId, familyId: UserStore.UserExtrasInfo.familyId || refuse(), mobileNo });
}

export const DeviceShareStore = createStore(DeviceShareSource);
