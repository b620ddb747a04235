import dayjs from "dayjs";
import type { CloudStorageStatus } from "../../../modules/qvDozeZidu/cloud/records";
import type { Area } from "../area";
import { forLock } from "./forLock";

const FREE = { freeMonth: 6, freeDay: 7 };

/** Plans for keeping a lock's videos. */
export const lockStorage: Area = {
  "GET /payment/living/queryFreeStorageSet/v1": () => FREE,
  "GET /payment/living/checkStorageStatus/:iotId/v1": forLock(({ records }): CloudStorageStatus => {
    const { storageUntil: endTime, hasFreePlan } = records;
    const status = endTime === undefined ? 2 : endTime > Date.now() ? 0 : 1;
    return { status, endTime, hasFreeCloudStorage: hasFreePlan };
  }),
  // the IoT platform's answer, passed on as text
  "POST /v1/doorlocks/living/setFreeCloudStorage/:iotId": forLock(({ records }) => {
    if (!records.hasFreePlan) return JSON.stringify({ code: 400 });
    records.hasFreePlan = false;
    records.storageUntil = dayjs().add(FREE.freeMonth, "month").valueOf();
    return JSON.stringify({ code: 200 });
  }),
};
