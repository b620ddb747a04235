/*
 * Groups the products that can be had into a two-level table, first by room of the shop, then by
 * shelf, each shelf holding an array of product definitions. It is plain data built once when the
 * module loads, and it makes no devices. The string keys keep the order in which they are written,
 * so going through the table meets rooms and shelves in that order. The keys are typed as plain
 * strings, so the compiler doesn't notice a misspelled room or shelf.
 */
import type { Product } from "./Product";
import { aircon } from "./products/aircon";
import { batteryCurtainPanel, curtainPanel, twoKeyCurtainPanel } from "./products/curtainPanel";
import { curtain, sheerCurtain } from "./products/curtainMotor";
import { batteryDimmer, dimmer } from "./products/dimmer";
import { screenGateway, socketGateway } from "./products/gateway";
import { lock } from "./products/lock";
import { fineRgbLamp, rgbLamp } from "./products/rgbLamp";
import { sceneSwitch, wiredSceneSwitch } from "./products/sceneSwitch";
import * as sensors from "./products/sensors";
import { pendant, singleLamp } from "./products/singleLamp";
import { cloudSocket, socket } from "./products/socket";
import { trackLight } from "./products/trackLight";
import { oneKeySwitch, threeKeySwitch, twoKeySwitch } from "./products/wallSwitch";

/**
 * Taken out of the namespace so that the shelves can name sensors like other products; a new
 * sensor needs a place here and on a shelf.
 */
const { doorSensor, motionSensor, climateSensor, gasSensor, smokeSensor, waterSensor, siren, sosButton } = sensors;

/** All that can be bought for a home: rooms of the shop, and what lies on their shelves. */
export const catalogue: Record<string, Record<string, Product[]>> = {
  照明: {
    白光灯: [singleLamp, pendant],
    彩光灯: [rgbLamp, fineRgbLamp],
    轨道灯: [trackLight],
  },
  "开关 · 插座": {
    墙壁开关: [oneKeySwitch, twoKeySwitch, threeKeySwitch],
    情景开关: [sceneSwitch, wiredSceneSwitch, dimmer, batteryDimmer],
    插座: [socket, cloudSocket],
  },
  "窗帘 · 空调": {
    窗帘: [curtain, sheerCurtain, curtainPanel, twoKeyCurtainPanel, batteryCurtainPanel],
    空调: [aircon],
  },
  安全: {
    门锁: [lock],
    门窗与人体: [doorSensor, motionSensor, sosButton],
    报警器: [gasSensor, smokeSensor, waterSensor, siren, climateSensor],
  },
  网关: { 网关: [screenGateway, socketGateway] },
};
