import { images as baseImages } from "../../base/resource/images";
import { images as scene } from "../../kit/scene/resource/images";

export const images = {
  ...baseImages,
  icon_delete: () => require("./image/icon_delete.png"),
  icon_scene_manual: scene.manual,
  icon_scene_timing: () => require("./image/icon_scene_timing.png"),
  /** The home lacks the devices for a recommended scene. */
  icon_default_no_scene: baseImages.noData,
};

/** A picture of the cloud; nothing where its address is missing. */
export const pictureAt = (uri: unknown) => (typeof uri === "string" && uri.trim() !== "" ? { uri } : undefined);
