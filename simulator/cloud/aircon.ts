/*
 * Keeps the list of indoor units last posted for each gateway and brings it together with the
 * gateway's elements. Posting adds elements for new units, still without cards; reading joins the
 * list with their names, rooms and pictures; syncing gives the listed units their cards. Until
 * something is posted, the units of `FITTED_UNITS` stand in.
 */
import { runInAction } from "mobx";
import type { Device, Element } from "../home/Device";
import { elementIdOf, FITTED_UNITS, UNIT_KINDS } from "../home/IndoorUnits";
import { onOff } from "../home/Product";
import { picture } from "../pictures";
import { type Area, deviceOf, Refusal } from "./area";

interface Unit {
  element: number;
  /** Number or text, as it was sent. */
  type: number | string;
}

/**
 * Indexed by unit type like `UNIT_KINDS`, so both must keep the same order.
 */
const NAMES = ["空调", "新风", "地暖"];

/** The units of each gateway as a phone has last told them. */
const told = new WeakMap<Device, Unit[]>();
const fitted = FITTED_UNITS.map(({ number, kind }) => ({ element: number, type: UNIT_KINDS.indexOf(kind) }));
/**
 * An empty list that was posted counts as told and does not bring the fitted units back.
 */
const unitsOf = (gateway: Device): Unit[] => told.get(gateway) ?? fitted;
const idOf = ({ element }: Unit) => elementIdOf({ number: element });

/**
 * The name joins type and number: type 1 at element 3 becomes "新风3". The unit starts in the room
 * of its gateway.
 */
const newElement = (gateway: Device, unit: Unit): Element => ({
  id: idOf(unit),
  name: `${NAMES[Number(unit.type)]}${unit.element}`,
  roomId: gateway.element().roomId,
  pictures: onOff(UNIT_KINDS[Number(unit.type)]!),
  lacksCard: true,
});

/** The indoor units behind an air-conditioner gateway. Their cards follow the list only when the user asks for it. */
export const airConditioners: Area = {
  "POST /v1/ac/:iotId/unit": (request, world) => {
    const gateway = deviceOf(request, world);
    const units = request.body as Unit[];
    // Checked before anything is stored, so a refused list changes nothing. Each unit needs a
    // property of its id on the gateway and a known type.
    if (!units.every((unit) => gateway.properties.has(idOf(unit)) && UNIT_KINDS[Number(unit.type)]))
      throw new Refusal(400, "网关的子设备不符");
    told.set(gateway, units);
    // Elements that exist already are left alone, and so keep their name and room when the list is
    // posted again.
    const added = units.filter((unit) => !gateway.elements.some(({ id }) => id === idOf(unit)));
    runInAction(() => gateway.elements.push(...added.map((unit) => newElement(gateway, unit))));
  },
  "GET /v1/ac/:iotId/unit": (request, world) => {
    const gateway = deviceOf(request, world);
    const master = { nickName: gateway.nickName, purposeIcon: picture(gateway.product.pictures.open) };
    const slaves = unitsOf(gateway).map((unit) => {
      const element = gateway.element(idOf(unit));
      const { open } = gateway.picturesOf(element);
      return {
        iotId: gateway.iotId,
        elementId: element.id,
        unitType: unit.type,
        nickName: element.name,
        purposeIcon: picture(open),
        listIcon: picture(`small/${open}`),
        roomName: gateway.home.room(element.roomId).name,
      };
    });
    return { master, slaves };
  },
  "POST /v1/ac/:iotId/sync": (request, world) => {
    const gateway = deviceOf(request, world);
    // Copies with the card switched on replace the whole list, so elements outside the unit list
    // drop out.
    const elements = unitsOf(gateway).map((unit) => ({ ...gateway.element(idOf(unit)), lacksCard: false }));
    runInAction(() => (gateway.elements = elements));
  },
};
