import { picture } from "../../pictures";
import { elementIdOf, FITTED_UNITS, indoorUnitsOf, propertiesOf, UNIT_KINDS } from "../IndoorUnits";
import { onOff, type Product, still } from "../Product";

const option = (value: number, name: string, icon: string) => ({
  value,
  name,
  title: name,
  imageOnUrl: picture(`aircon/icon_ac_${icon}_on`),
  imageOffUrl: picture(`aircon/icon_ac_${icon}_off`),
});

/** The second unit is a smaller model, which has fewer modes and speeds. */
const ownLists: Record<string, object> = {
  PowerSwitch_2: {
    modeVos: [option(1, "制冷", "cold"), option(8, "制热", "heating"), option(2, "除湿", "deh")],
    speedVos: [option(0, "自动", "auto"), option(4, "微", "wind1"), option(1, "强", "wind3")],
  },
};

/** A gateway for the indoor units of a central air conditioner: each is an element, its properties carry its number. */
export const aircon: Product = {
  name: "空调网关",
  model: "AC-G1",
  productKey: "a1AirGateway",
  globalProductId: "190",
  bundle: "airCondition",
  netType: "mesh",
  cards: "device and elements",
  elements: FITTED_UNITS.map(elementIdOf),
  ownElement: "PowerSwitch",
  properties: Object.assign({}, ...FITTED_UNITS.map(propertiesOf)),
  recordOf(gateway, { id }) {
    const kind = indoorUnitsOf(gateway).kindOf(id);
    return kind ? { unitType: UNIT_KINDS.indexOf(kind), ...ownLists[id] } : {};
  },
  services: { DeviceTopoInfo: (gateway) => indoorUnitsOf(gateway).topology },
  pictures: still("air-gateway"),
  elementPictures: Object.fromEntries(FITTED_UNITS.map((unit) => [elementIdOf(unit), onOff(unit.kind)])),
};
