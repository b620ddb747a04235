/*
 * Answers for a single device: what its panel and settings show, the commands sent to it, its
 * names and room, its removal and its log. Writing properties and invoking a service look the
 * device up with onlineDeviceOf, the other calls with deviceOf. Two views are built from the same
 * helpers for rights, status and provider: purpose for one element with its room, pictures and
 * properties, and information for the device as a whole.
 */
import dayjs from "dayjs";
import { runInAction } from "mobx";
import type { DeviceInformation, DeviceLogRecord, DevicePurposeInfo } from "../../modules/base/cloud/records";
import type { ThingValue } from "../../modules/base/host/types";
import type { LockLogRecord } from "../../modules/qvDozeZidu/cloud/records";
import { isBus } from "../home/Bus";
import type { Device, LogEntry } from "../home/Device";
import { keysOf } from "../home/MeshGroups";
import { picture } from "../pictures";
import { type Area, deviceOf, onlineDeviceOf } from "./area";
import { HOW_TO_WAKE, providerOf, rights, statusOf } from "./facts";
import { groupInfoOf } from "./keys";

/** Devices as their panels and settings see and command them. */
export const devices: Area = {
  "GET /v3/devices/:iotId/purpose": (request, world) => purpose(deviceOf(request, world), request.query.elementId),
  "GET /v1/moduleVersionTips/getTips/:iotId": (request, world) => {
    const showTips = deviceOf(request, world).product.isLowPower ?? false;
    return { showTips, tips: showTips ? HOW_TO_WAKE : "" };
  },

  "PUT /v1/dc/setDeviceProperty/:iotId": (request, world) => {
    const device = onlineDeviceOf(request, world);
    const list = request.body as { identifier: string; value: ThingValue }[];
    // The list becomes one object, so a request with several properties is a single write. If an
    // identifier occurs twice, the later value wins.
    device.write(Object.fromEntries(list.map(({ identifier, value }) => [identifier, value])));
  },
  "PUT /v3/devices/:iotId/invokeThingService": async (request, world) => {
    const device = onlineDeviceOf(request, world);
    const { identifier, args } = request.body as { identifier: string; args: unknown };
    const output = await device.serve(identifier, args);
    // The result travels as JSON text inside the answer. The product may reshape the output for
    // the cloud; if it has no such hook or the hook gives nothing, the raw output is used. The
    // empty object at the end is needed because JSON.stringify(undefined) gives no string.
    return { data: { result: JSON.stringify(device.product.cloudOutput?.(identifier, output) ?? output ?? {}) } };
  },
  // the cloud's copy of a value that the phone has read over the mesh: nobody is told
  "POST /v1/dc/devices/:iotId/thing/property": (request, world) => {
    const { identifier, value } = request.body as { identifier: string; value: ThingValue };
    deviceOf(request, world).setCloudCopy(identifier, value);
  },

  "GET /v1/dc/deviceInfo/:iotId/get": (request, world) => information(deviceOf(request, world)),
  "PUT /v1/dc/deviceInfo/:iotId/set": (request, world) => {
    const device = deviceOf(request, world);
    const { nickName } = request.body as { nickName: string };
    if (device.hasOneName) device.rename(nickName);
    else device.nickName = nickName;
  },
  "PUT /v1/device_extras/:iotId/:elementId": (request, world) => {
    const device = deviceOf(request, world);
    const element = device.element(request.params.elementId);
    const { nickName, roomId, purposeId } = request.body as { nickName?: string; roomId?: string; purposeId?: unknown };
    if (nickName) device.rename(nickName, element);
    // Stores the id of the room that the home finds, not the value that was sent.
    if (roomId) element.roomId = device.home.room(String(roomId)).id;
    // A purpose counts only if neither a name nor a room came with it. The hook is optional, so a
    // product without one ignores the call; runInAction batches whatever observable state it
    // changes.
    if (!nickName && !roomId) runInAction(() => device.product.takePurpose?.(device, purposeId));
  },
  "DELETE /v3/devices/:iotId": (request, world) => {
    const device = deviceOf(request, world);
    // The bindings are held by the world and not by the home, hence a call of their own before the
    // device leaves its home.
    world.keyBindings.forget(device);
    device.home.remove(device);
  },

  "GET /v1/devices/:iotId/configs": (request, world) =>
    keysOf(deviceOf(request, world)).length > 0
      ? ["绑定的智能灯", "多控关联", "定时"]
      : ["灯光参数", "所在灯组", "关联的开关", ...(isBus(deviceOf(request, world)) ? ["收藏的光色"] : [])],
  "POST /v1/devices/:iotId/config/clean": (request, world) => {
    const device = deviceOf(request, world);
    world.keyBindings.forget(device);
    // remove takes the schedules one by one, so the device's own are collected first and spread.
    // The device stays in its home, unlike after the DELETE call.
    world.schedules.remove(...world.schedules.of(device));
    device.product.onClean?.(device);
  },

  "GET /v1/devices/:iotId/screen/clockSync": (request, world) => {
    // The answer holds nothing of the device, so this lookup matters only for what it may throw.
    deviceOf(request, world);
    return { timestamp: Date.now() };
  },

  "GET /v1/devices/:iotId/log": (request, world) => {
    const { pageNum, pageSize } = request.query;
    // Pages count from 1, and end is the index just after the page. Page 2 with 20 entries a page
    // gives end 40 and the slice from 20 to 40. Past the end of the log, slice gives a shorter or
    // an empty page. Query values are text, hence Number.
    const end = Number(pageNum) * Number(pageSize);
    return {
      data: deviceOf(request, world)
        .log.slice(end - Number(pageSize), end)
        .map(logRecord),
    };
  },
};

/**
 * The order of the spreads decides which value wins. product.record and then recordOf may replace
 * any field above them. properties is put together after both, so the record's fixed properties
 * join the cloud's copy and win over it where a name is the same. A change of gateway is offered
 * only to a device that has a gateway now, in a home with at least two.
 */
function purpose(device: Device, elementId?: string): DevicePurposeInfo & { iotId: string } {
  const { home, product, gateway } = device;
  const element = device.element(elementId);
  const room = home.room(element.roomId);
  const pictures = device.picturesOf(element);
  return {
    ...rights(device),
    iotId: device.iotId,
    elementId: element.id,
    status: statusOf(device),
    deviceName: device.deviceName,
    purposeName: element.name,
    roomName: room.name,
    roomId: room.id,
    deviceNickName: device.nickName,
    controlPanelImages: { open: picture(pictures.open), close: picture(pictures.close) },
    owningGateway: gateway ? { iotId: gateway.iotId, nickName: gateway.nickName } : null,
    supportChangeGateway: gateway !== undefined && home.gateways.length > 1,
    firmwareVersion: device.firmwareVersion,
    upgradePrompt: device.newFirmware !== "",
    product: {
      productKey: product.productKey,
      globalProductId: product.globalProductId,
      categoryId: product.categoryId,
      provider: providerOf(device),
      productImage: picture(product.pictures.open),
      lowPower: product.isLowPower ? 1 : 0,
    },
    ...product.record,
    ...product.recordOf?.(device, element),
    properties: { ...Object.fromEntries(device.cloudCopy), ...product.record?.properties },
    ...groupInfoOf({ device, elementId: element.id }),
    positionId: "Position",
  };
}

/**
 * Replacing is offered for a lamp only, and not for one that somebody shares with the user.
 */
const information = (device: Device): DeviceInformation => ({
  ...rights(device),
  iotId: device.iotId,
  pk: device.product.productKey,
  status: statusOf(device),
  nickName: device.nickName,
  productName: device.product.name,
  modelName: device.product.model,
  deviceName: device.deviceName,
  firmwareVersion: device.firmwareVersion,
  upgradePrompt: device.newFirmware !== "",
  provider: providerOf(device),
  isSupportReplace: device.product.part === "lamp" && !device.isShared,
});

function logRecord({ time, content, isAlarm, who }: LogEntry): DeviceLogRecord & LockLogRecord {
  // dayjs formats in the local time zone, so the date of an entry near midnight depends on where
  // this runs.
  const moment = dayjs(time);
  return {
    dateStr: moment.format("YYYY-MM-DD"),
    timeStr: moment.format("HH:mm:ss"),
    content,
    type: isAlarm ? 1 : 0,
    // as a lock's page reads them
    recordType: isAlarm ? 3 : 1,
    virtualUserNickname: who?.name,
    avatar: who?.avatar,
  };
}
