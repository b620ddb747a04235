/*
 * Maps names to the pictures of the air conditioner controls, each behind a function, so that a
 * picture is required only when asked for. The constants call those for modes, speeds and header
 * backgrounds once, as they load; the header calls those for minus and plus whenever it draws.
 * These two are shared with the base images.
 */
import { images as base } from "../../../base/resource/images";

/**
 * Each path is written out in full because the bundler resolves require only from a literal
 * string.
 */
export const images = {
  /** A unit without a picture of its own. */
  iconAc: () => require("./images/icon_ac.png"),
  iconReduce: base.iconReduce,
  iconAdd: base.iconAdd,
  iconSwitchOn: () => require("./images/icon_switch_on.png"),
  /** Anti-freeze. */
  iconPrevent: () => require("./images/icon_prevent.png"),

  // Behind the header
  picBgOff: () => require("./images/pic_bg_off.png"),
  picBgOn: () => require("./images/pic_bg_on.png"),
  picBgAir: () => require("./images/pic_bg_air.png"),
  picBgDeh: () => require("./images/pic_bg_deh.png"),
  picBgHot: () => require("./images/pic_bg_hot.png"),
  picBgAirLeaf: () => require("./images/pic_bg_air_leaf.png"),

  // Modes and speeds. "Dry" is the fan alone; "Def" dehumidifies.
  iconAcColdOn: () => require("./images/icon_ac_cold_on.png"),
  iconAcColdOff: () => require("./images/icon_ac_cold_off.png"),
  iconAcHeatingOn: () => require("./images/icon_ac_heating_on.png"),
  iconAcHeatingOff: () => require("./images/icon_ac_heating_off.png"),
  iconAcDryOn: () => require("./images/icon_ac_dry_on.png"),
  iconAcDryOff: () => require("./images/icon_ac_dry_off.png"),
  // The key says "Def" and the file "deh"; both belong to the mode with value 2.
  iconAcDefOn: () => require("./images/icon_ac_deh_on.png"),
  iconAcDefOff: () => require("./images/icon_ac_deh_off.png"),
  iconAcAutoOn: () => require("./images/icon_ac_auto_on.png"),
  iconAcAutoOff: () => require("./images/icon_ac_auto_off.png"),
  // Wind 1 to 3 go from low to high, while their values in SPEEDLIST fall from 4 over 2 to 1.
  iconAcWind1On: () => require("./images/icon_ac_wind1_on.png"),
  iconAcWind1Off: () => require("./images/icon_ac_wind1_off.png"),
  iconAcWind2On: () => require("./images/icon_ac_wind2_on.png"),
  iconAcWind2Off: () => require("./images/icon_ac_wind2_off.png"),
  iconAcWind3On: () => require("./images/icon_ac_wind3_on.png"),
  iconAcWind3Off: () => require("./images/icon_ac_wind3_off.png"),
};
