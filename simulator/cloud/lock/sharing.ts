/*
 * Plays both services that take part in sharing a device: lockSharing answers the product's cloud
 * and platformSharing the IoT platform. Both work on the same world.shares, so what is offered on
 * one side counts towards the limit on the other. The app first turns a phone number into an
 * identity, and the platform paths then name the receiver by that identity.
 */
import { SHARE_STATUS } from "../../../modules/qvDozeZidu/constant/options";
import type { World } from "../../home/World";
import { type Area, deviceOf, homeOf, Refusal } from "../area";
import { acceptDevice } from "../messages";

const MOST_SHARES = 20;

/** The product's cloud's side of sharing a device of the IoT platform. */
export const lockSharing: Area = {
  "POST /living/v1/devices/:mobileNo/queryIdentityId": ({ params: { mobileNo = "" } }, { user, shares }) => {
    // Accepts 1 and ten more digits, 886 and ten more, or 852 or 853 and eight more. The checks
    // run from the number itself to the lookup, so each failure gets its own code.
    if (!/^(1\d{10}|886\d{10}|85[23]\d{8})$/.test(mobileNo)) throw new Refusal(10100001, "手机号格式错误");
    if (user.hasNumber(mobileNo)) throw new Refusal(10100003, "不能分享给自己");
    // Counts the platform's shares as a whole, not per device: with 19 the next one passes, with
    // 20 it is refused.
    if (shares.onPlatform.length >= MOST_SHARES) throw new Refusal(10100005, "超过最大分享次数");
    const identity = shares.identityOf(mobileNo);
    if (!identity) throw new Refusal(10100002, "用户不存在");
    return identity;
  },
  "GET /living/v1/share": ({ query }, { shares }) => shares.records.filter(({ iotId }) => iotId === query.iotId),
  "POST /living/v1/share/:iotId": (request, world) => {
    const { params, body } = request;
    // The statuses waiting and cancelled are recorded as the owner's doing. Any other status is
    // taken as the receiver accepting, which needs a matching invitation in the inbox.
    const isOwners = [SHARE_STATUS.waiting, SHARE_STATUS.cancelled].some((status) => status === body.statusCode);
    if (isOwners) world.shares.record(deviceOf(request, world).iotId, body);
    else acceptDevice(world, params.iotId, body.batchId);
  },
  "POST /v1/devices/share/sendMsg": ({ body }, world) => {
    homeOf(body.familyId, world);
    world.shares.invited.push(body.mobileNo);
  },
};

interface ShareParameters {
  iotIdList?: string[];
  targetIdentityId?: string;
  batchId?: string;
  pageNo?: number;
  pageSize?: number;
}

/** The IoT platform's side, by path. */
export function platformSharing({ shares }: World): Record<string, (parameters: ShareParameters) => unknown> {
  // Collects the shares of the listed devices with this receiver, whatever their status. Without a
  // device list the result is empty.
  const sharedWith = ({ iotIdList = [], targetIdentityId }: ShareParameters) =>
    iotIdList.flatMap((iotId) => shares.of(iotId)).filter((share) => share.receiverIdentityId === targetIdentityId);
  return {
    "/uc/shareDevicesAndScenes": (parameters) => {
      // The first share found decides the code: 2087 if its status is -1, still waiting, and 2088
      // otherwise. One such share refuses the whole request, so no listed device is offered.
      const [known] = sharedWith(parameters);
      if (known) throw new Refusal(known.status === -1 ? 2087 : 2088, "share repeated");
      shares.offer(parameters.iotIdList ?? [], parameters.targetIdentityId ?? "");
    },
    "/uc/getShareNoticeList": ({ pageNo = 1, pageSize = 10 }) => ({
      data: shares.onPlatform.slice((pageNo - 1) * pageSize, pageNo * pageSize).map((share) => ({ ...share })),
    }),
    // only an invitation that still waits can be withdrawn
    "/uc/cancelShare": ({ batchId }) => {
      const share = shares.onPlatform.find((one) => one.batchId === batchId);
      // An unknown batch gives undefined here, which is not -1 either, so one test refuses both
      // missing and settled shares.
      if (share?.status !== -1) throw new Refusal(2081, "share not found");
      shares.end(share);
    },
    "/uc/unbindByManager": (parameters) => sharedWith(parameters).forEach((share) => shares.end(share)),
  };
}
