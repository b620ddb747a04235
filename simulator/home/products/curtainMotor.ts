/*
 * Describes two curtain products that share one motor's behaviour. Their hooks hand the work to
 * the `motorOf` object of the device, which holds the chosen style, while position and calibration
 * are properties of the device. `recordOf` reads back for the cloud what `takePurpose` has stored.
 */
import { CONTROL } from "../../../modules/kit/curtain/properties";
import { SCHEDULE_KIND } from "../../../modules/kit/schedule/record";
import { motorOf } from "../Motor";
import { onOff, type Product } from "../Product";

/** The styles that the cloud offers, in the order of `curtainStyleType`. */
export const STYLES = [
  { purposeId: 101, purposeName: "双开" },
  { purposeId: 102, purposeName: "左开" },
  { purposeId: 103, purposeName: "右开" },
];

/**
 * Both products spread this object. A product with its own `properties` must spread these in
 * again, as the sheer curtain does, or it would lose them.
 */
const motor = {
  netType: "mesh",
  elements: ["CurtainPosition"],
  categoryId: 31,
  properties: {
    CurtainPosition: 0,
    CurtainConrtol: CONTROL.pause,
    CurtainTripStatus: 1,
    CurtainPull: 1,
    IndicatorLight: 1,
    CurtainOpenBorderSet: 0,
    Mode: 0,
    TestMode: 0,
  },
  command: (device, written) => motorOf(device).obey(written),
  onPower: (device) => motorOf(device).onPower(),
  onClean: (device) => motorOf(device).forget(),
  onUnpack(device) {
    motorOf(device).isStyleChosen = false;
    device.properties.set("CurtainTripStatus", 0);
  },
  takePurpose(device, purposeId) {
    // Styles count from 1: purpose 102 has index 1 and becomes style 2. An unknown purpose gives
    // 0, which leaves the style as it was but still marks it as chosen.
    const style = STYLES.findIndex((offered) => offered.purposeId === purposeId) + 1;
    Object.assign(motorOf(device), { isStyleChosen: true }, style > 0 && { style });
  },
  recordOf(device) {
    const { style, isStyleChosen } = motorOf(device);
    // Runs before the check below, so `style` must be from 1 to 3 even while none is chosen.
    const { purposeId, purposeName } = STYLES[style - 1]!;
    if (!isStyleChosen) return { setFlag: 1 };
    return { setFlag: 0, curtainStyleType: style, curtainStyleName: purposeName, purposeId };
  },
  describe({ CurtainPosition, CurtainConrtol, CurtainTripStatus }) {
    if (CurtainTripStatus === 1) return { content: "行程已校准" };
    // A moving curtain gets no text; one that pauses at 60 gives "窗帘开至60%".
    if (CurtainConrtol !== CONTROL.pause) return undefined;
    return { content: CurtainPosition ? `窗帘开至${Number(CurtainPosition)}%` : "窗帘已关闭" };
  },
  schedules: {
    tipKinds: [SCHEDULE_KIND.curtainCountdown],
    run(device, { percent = 100, flipAngle }) {
      // A plain curtain has no `FlipAngle`, so an angle in its schedule is dropped and only the
      // position is written. Without a percentage the position is 100.
      const turns = flipAngle !== undefined && device.properties.has("FlipAngle");
      device.write({ CurtainPosition: percent, ...(turns && { FlipAngle: flipAngle }) });
    },
  },
} satisfies Partial<Product>;

export const curtain: Product = {
  ...motor,
  name: "窗帘电机",
  model: "CM-20",
  productKey: "a1CurtainMesh",
  globalProductId: "10051",
  bundle: "qvCurtainMesh",
  pictures: onOff("curtain"),
};

/** Its vanes turn, too. */
export const sheerCurtain: Product = {
  ...motor,
  name: "梦幻帘",
  model: "CM-30F",
  productKey: "a1FantasyCurtain",
  globalProductId: "10052",
  bundle: "FantasyCurtain",
  properties: {
    ...motor.properties,
    FlipAngle: 90,
    MoveSpeed: 2,
    CurtainPowerOnStatus: 0,
    RemoteAlignment: 0,
    RecoveryMode: 0,
  },
  pictures: onOff("sheer"),
};
