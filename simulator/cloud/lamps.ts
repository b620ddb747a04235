/*
 * Lists, adds, replaces and deletes the entries of a device's savedLights. Replacing and deleting
 * first look the entry up by the id in the path, so an unknown id is refused before anything
 * changes.
 */
import type { SavedLight } from "../home/Device";
import type { World } from "../home/World";
import { picture } from "../pictures";
import { type Area, type CloudRequest, deviceOf, Refusal } from "./area";

const savedLight = (request: CloudRequest, world: World): SavedLight => {
  const found = deviceOf(request, world).savedLights.find(({ id }) => id === request.params.id);
  if (!found) throw new Refusal(404, "该收藏不存在");
  return found;
};

/**
 * The icons are added to a copy on the way out and are not stored with the entry.
 */
export const withIcons = (saved: SavedLight) => ({
  ...saved,
  selectedIcon: picture("lighting/saved-on"),
  unSelectIcon: picture("lighting/saved-off"),
});

/** Light modes that the user has saved. */
export const lamps: Area = {
  "GET /v1/devices/:iotId/color/record": (request, world) => deviceOf(request, world).savedLights.map(withIcons),
  "PUT /v1/devices/:iotId/color/record": (request, world) => {
    const id = world.newId("light");
    // The id stands after the spread, so the new one wins over any id in the body.
    deviceOf(request, world).savedLights.push({ ...(request.body as SavedLight), id });
    return { id };
  },
  "POST /v1/devices/:iotId/color/record/:id": (request, world) => {
    const { savedLights } = deviceOf(request, world);
    // Looked up for the refusal as much as for the id: without it, an unknown id would pass
    // silently, as the map below would match nothing.
    const { id } = savedLight(request, world);
    savedLights.replace(savedLights.map((one) => (one.id === id ? { ...(request.body as SavedLight), id } : one)));
  },
  "DELETE /v1/devices/:iotId/color/record/:id": (request, world) => {
    deviceOf(request, world).savedLights.remove(savedLight(request, world));
  },
};
