/*
 * Hands over one drawn picture, `nobody`, under the name it has in its folder.
 */
import { nobody } from "./draw/empty.mjs";

export const folder = "modules/family/resource/image";

export const pictures = {
  pic_default_no_sharing: nobody,
};
