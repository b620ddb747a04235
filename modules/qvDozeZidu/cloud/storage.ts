import { HttpHelper } from "../../base/cloud/HttpHelper";
import { path } from "../../base/cloud/path";
import type { ComboDeviceType } from "../../base/constant/order";
import type { CloudStorageStatus, StorageCombo, StorageOrderRequest, StorageOrderStatus } from "./records";

// Plans for keeping the camera's videos in the cloud.

const { BASEGET, BASEPOST } = HttpHelper;

export const FreeStoragePlan = {
  enableDefaultPlan: true,
  immediateUse: true,
  preRecordDuration: 5,
  recordDuration: 15,
  quota: 3,
  eventRecordProlong: false,
};

/** The terms of the free plan. */
export const getFreeTime = () =>
  BASEGET<{ freeDay?: number | null; freeMonth?: number | null } | null>("/payment/living/queryFreeStorageSet/v1");

/** `result` is a JSON text with a `code` of its own: 200 if the plan was claimed. */
export const setStorage = (iotId: string, plan: typeof FreeStoragePlan) =>
  BASEPOST<string | null>(path`/v1/doorlocks/living/setFreeCloudStorage/${iotId}`, plan);

export const getStorageStatus = (iotId: string) =>
  BASEGET<CloudStorageStatus | null>(path`/payment/living/checkStorageStatus/${iotId}/v1`);

export const getStorageList = (deviceType: ComboDeviceType) =>
  BASEGET<StorageCombo[] | null>(path`/payment/living/queryComboList/${deviceType}/v1/`);

/** With an empty `orderStr` there is nothing to pay, and the answer is the order's status. */
export const createOrder = (request: StorageOrderRequest) =>
  BASEPOST<({ orderStr?: string | null; outTradeNo?: string } & Partial<StorageOrderStatus>) | null>(
    "/payment/order/createOrder/v1",
    request,
  );

export const getOrderStatus = (outTradeNo: string) =>
  BASEGET<StorageOrderStatus | null>(path`/payment/order/queryOrderStatus/${outTradeNo}/v1`);

/** For how many days recordings are kept. */
export const storageDays = (iotId: string) =>
  BASEGET<number | string | null>(path`/payment/order/queryStorageLifecycle/${iotId}/v1`);
