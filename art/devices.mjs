/*
 * Names the drawings of the simulated devices and derives a second, closer set from them. The
 * table `panels` is the single source: whatever is added there also gets a card under small/,
 * without a further entry.
 */
import * as controls from "./draw/controls.mjs";
import * as lights from "./draw/lights.mjs";
import * as openings from "./draw/openings.mjs";
import { onOff, svg } from "./draw/pen.mjs";
import * as sensors from "./draw/sensors.mjs";

/** The simulated cloud serves these by address: /pictures/NAME.png for panels, /pictures/small/NAME.png for cards. */
export const folder = "public/pictures";
export const scales = { "": 2 };

/**
 * Devices with two states pass a function of the state to `onOff`, and its entries are spread into
 * the table. The others, such as lock or siren, are finished drawings under one name.
 * `wallSwitch(2)` and `airUnit(...)` are called here because they return such a function.
 */
const panels = {
  ...onOff("downlight", lights.downlight),
  ...onOff("pendant", lights.pendant),
  ...onOff("lamp-group", lights.lampGroup),
  ...onOff("strip", lights.strip),
  ...onOff("track", lights.track),
  ...onOff("switch-1", controls.wallSwitch(1)),
  ...onOff("switch-2", controls.wallSwitch(2)),
  ...onOff("switch-3", controls.wallSwitch(3)),
  ...onOff("switch-4", controls.wallSwitch(4)),
  ...onOff("dimmer", controls.dimmer),
  ...onOff("socket", controls.socket),
  "scene-switch": controls.sceneSwitch,
  "curtain-panel": controls.curtainPanel,
  "gateway-screen": controls.gatewayScreen,
  ...onOff("gateway-socket", controls.gatewaySocket),
  ...onOff("curtain", openings.curtain),
  ...onOff("sheer", openings.sheer),
  lock: openings.lock,
  "air-gateway": controls.airGateway,
  ...onOff("air-conditioner", openings.airUnit("cold", "#3f8cff", "snowflake")),
  ...onOff("fresh-air", openings.airUnit("fresh", "#22b594", "leaf")),
  ...onOff("floor-heating", openings.floorHeating),
  "sensor-gas": sensors.gas,
  "sensor-smoke": sensors.smoke,
  "sensor-water": sensors.water,
  "sensor-sos": sensors.sos,
  "sensor-door": sensors.door,
  "sensor-motion": sensors.motion,
  "sensor-climate": sensors.climate,
  siren: sensors.siren,
};

/** The middle of the round view: on a card the device itself needs all the room. */
const small = (panel) =>
  svg(
    80,
    80,
    `<clipPath id="middle"><circle cx="125" cy="125" r="98" /></clipPath><g clip-path="url(#middle)">${panel}</g>`,
    "27 27 196 196",
  );

/**
 * The view of `small` starts at 125 - 98 = 27 and is 2 * 98 = 196 wide, so the clipping circle
 * just touches its edges.
 */
export const pictures = {
  ...panels,
  ...Object.fromEntries(Object.entries(panels).map(([name, panel]) => [`small/${name}`, small(panel)])),
};
