/*
 * Serves what the app asks of a gateway with a screen. Reads find the device with `deviceOf`,
 * whereas every POST goes through `onlineDeviceOf` before it touches the gateway. What lasts
 * between requests, such as the adaptive light setting, is held by the gateway object and not
 * here.
 */
import type { KeyElementInfo } from "../../modules/GatewayScreenPanel/Api";
import { CHECKS, gatewayOf } from "../home/Gateway";
import { nameOf } from "../home/KeyBindings";
import { type DeviceElement, keysOf } from "../home/MeshGroups";
import { picture } from "../pictures";
import { type Area, deviceOf, onlineDeviceOf } from "./area";
import { groupInfoOf } from "./keys";

const ADAPTIVE_LIGHT = "/v1/devices/:iotId/screen/adaptiveLight/status";
const CHECK = "/v1/device/:iotId/network_quality";

/** A gateway with a screen: its keys, its voice and its network check. */
export const screenGateways: Area = {
  "GET /v2/devices/:iotId/screen/elements": (request, world) => keysOf(deviceOf(request, world)).map(keyRecord),

  "POST /auth/device/:iotId/oauth/logout": (request, world) => onlineDeviceOf(request, world).report({ AiDeAuth: 0 }),

  "POST /v1/devices/:iotId/screen/data/sync": (request, world) =>
    gatewayOf(onlineDeviceOf(request, world)).takeHomeData(),

  // Returns the very object that the last POST to this route stored.
  [`GET ${ADAPTIVE_LIGHT}`]: (request, world) => gatewayOf(deviceOf(request, world)).adaptiveLight,
  [`POST ${ADAPTIVE_LIGHT}`]: (request, world) => {
    // The body takes the place of the old setting as a whole; fields it lacks are not carried
    // over.
    gatewayOf(onlineDeviceOf(request, world)).adaptiveLight = request.body as object;
  },

  // Lists what a check covers without looking at the request, so the answer is the same for every
  // gateway.
  [`GET ${CHECK}`]: () => CHECKS.map(({ checkItem, describeText, unit }) => ({ checkItem, describeText, unit })),
  [`POST ${CHECK}`]: (request, world) => {
    const gateway = gatewayOf(onlineDeviceOf(request, world));
    // Only the number 1 starts a check. Any other value, a missing one included, stops it.
    if ((request.body as { controlSwitch: number }).controlSwitch === 1) gateway.startCheck();
    else gateway.stopCheck();
  },
};

function keyRecord(key: DeviceElement): KeyElementInfo & { elementId: string } {
  const { device, elementId } = key;
  const element = device.element(elementId);
  // The assertion relies on `key` being a real key, as those from `keysOf` are.
  const { isExistLightGroup, isExistMultiControl, boundDeviceName } = groupInfoOf(key)!.groupInfo;
  // Just the first partner is taken; a key without partners leaves this undefined and gets null as
  // its partner's name.
  const [partner] = device.home.world.keyBindings.partnersOf(key);
  return {
    element: elementId,
    elementId,
    elementName: element.name,
    elementIcon: picture(`small/${device.picturesOf(element).close}`),
    elementRoom: device.home.room(element.roomId).name,
    elementRoomId: element.roomId,
    belongDeviceName: device.nickName,
    bindLightInfo: { bindLightName: boundDeviceName, hasBindLight: isExistLightGroup },
    existLightGroup: isExistLightGroup,
    existMultiControl: isExistMultiControl,
    multiControlFirstElementName: partner ? nameOf(partner) : null,
  };
}
