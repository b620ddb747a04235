/*
 * Keeps the loops of a track-light controller and the favourite colours of lights. Loop data lives
 * on the device's bus and favourites in its `savedLights`, so both outlast a request. Some routes
 * carry the `iotId` in the body instead of the path; these wrap it in a small request object so
 * that `deviceOf` can serve them as well.
 */
import { ALLCOLOSESCENE } from "../../modules/kit/light/scales";
import { KELVIN_RANGE, type LoopEntry, transformData } from "../../modules/kit/trackLight/loops";
import { busOf, LOOP_NUMBERS, loopNumOf, nameOfLight } from "../home/Bus";
import type { SavedLight } from "../home/Device";
import { modesOf } from "../home/products/lamp";
import { picture } from "../pictures";
import { type Area, deviceOf, Refusal } from "./area";
import { withIcons } from "./lamps";

type ColorBody = Omit<SavedLight, "id"> & { iotId: string };

/** What hangs on a track-light controller, and the light modes of its loops. */
export const subdevices: Area = {
  "POST /v1/kelvo/saveLoopInfo": ({ body }, world) => {
    const { iotId, loopInfo } = body as { iotId: string; loopInfo: LoopEntry[] };
    // Saving replaces the whole list of loops, so the app has to send all of them.
    busOf(deviceOf({ params: { iotId } }, world)).savedLoops = loopInfo;
  },
  "GET /v1/kelvo/getLoopInfo/:iotId": (request, world) => {
    const device = deviceOf(request, world);
    const bus = busOf(device);
    // of a furnished controller the cloud knows what the app would have saved when it was added
    bus.savedLoops ??= LOOP_NUMBERS.map((loopNum) => transformData(bus.recordOf(loopNum)));
    // The names and the icon come after the spread, so the current name from the bus wins over one
    // stored with the loop.
    return bus.savedLoops.map((loop) => ({
      ...loop,
      name: bus.nameOf(loop.loopNum),
      icon: picture(device.product.pictures.open),
      lightInfo: loop.lightInfo.map((light) => ({
        ...light,
        name: nameOfLight({ LightType: light.lightType, LightId: light.lightId }),
      })),
    }));
  },
  "POST /v1/kelvo/updateLoopInfo": ({ body }, world) => {
    const { iotId, loopNum, name } = body as { iotId: string; loopNum: number; name: string };
    // Checked before the rename, so that no name is stored for a loop number that does not exist.
    if (!LOOP_NUMBERS.includes(loopNum)) throw new Refusal(404, "该回路不存在");
    busOf(deviceOf({ params: { iotId } }, world)).rename(loopNum, name);
  },

  "GET /v1/kelvo/getLoopLightModel/:iotId/:elementId": (request, world) => {
    deviceOf(request, world);
    // Ids are shifted by 100: the mode with `lightModeId` 3 goes out with id 103. The
    // `ALLCOLOSESCENE` mode is held back.
    return modesOf(KELVIN_RANGE)
      .filter(({ lightModeId }) => lightModeId !== ALLCOLOSESCENE)
      .map(({ iconSel, iconUnSel, ...mode }) => ({
        ...mode,
        id: 100 + mode.lightModeId,
        icon: iconSel,
        iconClose: iconUnSel,
      }));
  },
  "GET /v1/devices/color/record/:iotId/:elementId": (request, world) =>
    deviceOf(request, world)
      .savedLights.filter(({ elementId }) => elementId === request.params.elementId)
      .map(withIcons),
  "GET /v1/devices/color/recordNum/:iotId": (request, world) => {
    const device = deviceOf(request, world);
    // Counts the favourites of each lit loop; a loop without any is still listed, with 0. A
    // favourite saved without an element is read as an empty string, which keeps `loopNumOf` from
    // getting undefined.
    return busOf(device).litLoops.map((index) => ({
      index,
      num: device.savedLights.filter(({ elementId = "" }) => loopNumOf(elementId) === index).length,
    }));
  },
  "POST /v1/devices/color/record": ({ body }, world) => {
    // `iotId` only addresses the device and is split off so that it is not stored with the colour.
    const { iotId, ...color } = body as ColorBody;
    const id = world.newId("light");
    deviceOf({ params: { iotId } }, world).savedLights.push({ ...color, id });
    return { id };
  },
  "PUT /v1/devices/color/record": ({ body }, world) => {
    const { iotId, recordId: id, ...color } = body as ColorBody & { recordId: string };
    const { savedLights } = deviceOf({ params: { iotId } }, world);
    // Without this check an unknown id would change nothing below and still look like a success.
    if (!savedLights.some((one) => one.id === id)) throw new Refusal(404, "该收藏不存在");
    // The new record is not merged with the old one: a field missing from the body is lost. The id
    // and the place in the list stay.
    savedLights.replace(savedLights.map((one) => (one.id === id ? { ...color, id } : one)));
  },
};
