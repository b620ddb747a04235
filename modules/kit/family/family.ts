import type { Id } from "../../base/cloud/records";
import { showFailure } from "../../base/dialog/runAction";
import { hasCode } from "../../base/host/reply";
import { CommonModal } from "../../base/plugin/CommonModal";
import { UserStore } from "../../base/store/UserStore";
import type { Failure } from "../../base/util/Outcome";
import type { Family } from "./cloud";

/** Somebody repairs the home's devices: until they are done, the home is closed. */
const UNDER_REPAIR = 10300009;

/** Somebody else's home, where the user is a guest or member. */
export const isShared = ({ type }: Pick<Family, "type">): boolean => type === 3 || type === 4;

/** What lists say of a home under its name. */
export function aboutFamily(family: Family): string {
  if (isShared(family)) return "分享家庭";
  if (family.type !== 1 && family.type !== 2) return "";
  return `${family.roomCount ?? 0}个房间  |  ${family.deviceCount ?? 0}个设备`;
}

export const isPresentHome = (familyId: Id) => String(UserStore.UserExtrasInfo.familyId) === String(familyId);

/** The user acts in another home now. If the load fails: better no home than the last one, with the rights held there. */
export async function reloadUserInNewHome(): Promise<void> {
  await UserStore.home.fetch();
  if (UserStore.home.failure) UserStore.home.clearData();
}

/** Why the cloud lets the user neither enter nor leave a home. Fits the `failure` of `runAction`. */
export function showRefusal(failure: Failure): undefined {
  if (hasCode(failure, UNDER_REPAIR)) CommonModal.singleAlert("工单维修提醒", failure.message ?? "", "切换家庭");
  else showFailure(failure);
}
