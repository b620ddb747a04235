/*
 * Answers for a lock's video storage: its present state, the free plan, the plans on sale, and
 * orders for them. The state is worked out from storageUntil and hasFreePlan in the lock's
 * records, which taking the free plan changes. Orders are handed to the world's checkout, which is
 * also asked for their status.
 */
import dayjs from "dayjs";
import type { CloudStorageStatus } from "../../../modules/qvDozeZidu/cloud/records";
import { PLANS } from "../../home/Checkout";
import { picture } from "../../pictures";
import { type Area, Refusal } from "../area";
import { forLock } from "./forLock";

/**
 * Sent to the app as it stands, and freeMonth also sets how long the free plan runs once taken.
 */
const FREE = { freeMonth: 6, freeDay: 7 };

/** Plans for keeping a lock's videos. */
export const lockStorage: Area = {
  "GET /payment/living/queryFreeStorageSet/v1": () => FREE,
  "GET /payment/living/checkStorageStatus/:iotId/v1": forLock(({ records }): CloudStorageStatus => {
    const { storageUntil: endTime, hasFreePlan } = records;
    // Gives 2 if there never was an end time, 0 while the end lies ahead, and 1 once it is
    // reached: an end one hour ago gives 1.
    const status = endTime === undefined ? 2 : endTime > Date.now() ? 0 : 1;
    return { status, endTime, hasFreeCloudStorage: hasFreePlan };
  }),
  // the IoT platform's answer, passed on as text
  "POST /v1/doorlocks/living/setFreeCloudStorage/:iotId": forLock(({ records }) => {
    // The failure goes back as text with a code inside, in the same form as success, instead of as
    // a Refusal.
    if (!records.hasFreePlan) return JSON.stringify({ code: 400 });
    // Clearing the flag makes the free plan a one-time offer, as a second request stops at the
    // test above.
    records.hasFreePlan = false;
    // Six calendar months count from now, not from an earlier end time.
    records.storageUntil = dayjs().add(FREE.freeMonth, "month").valueOf();
    return JSON.stringify({ code: 200 });
  }),
  "GET /payment/order/queryStorageLifecycle/:iotId/v1": forLock(({ camera }) => camera.storageDays),
  "GET /payment/living/queryComboList/:deviceType/v1/": () =>
    PLANS.map(({ id, months }) => ({
      id,
      months,
      selectedPic: picture(`plan/${id}-on`),
      unselectedPic: picture(`plan/${id}-off`),
    })),
  "POST /payment/order/createOrder/v1": forLock((lock, { body }) => {
    const plan = PLANS.find(({ id }) => id === body.comboId);
    if (!plan) throw new Refusal(400, "套餐不存在");
    return lock.device.home.world.checkout.order(lock, plan);
  }),
  "GET /payment/order/queryOrderStatus/:outTradeNo/v1": ({ params }, { checkout }) => {
    const status = checkout.statusOf(params.outTradeNo);
    if (!status) throw new Refusal(400, "订单不存在");
    return status;
  },
};
