/*
 * Supplies the panel's pictures and their styles. An item without an icon, or with an empty one,
 * gets the shared default picture.
 */
import type { ImageSourcePropType } from "react-native";
import { scale } from "../../base/resource/dimens";
import { images as shared } from "../../base/resource/images";
import { sceneCover } from "../../kit/scene/sceneCover";
import { type Listed, MANUAL_SENCE_COMPONENT_TYPE } from "./records";

export const images = {
  listEmpty: () => require("./images/list_empty.png"),
  trashCan: () => require("./images/trash_can.png"),
};

export const pictureOf = ({ icon }: Listed): ImageSourcePropType => (icon ? { uri: icon } : shared.default());

const square = { borderRadius: scale(8) };
/**
 * Manual scenes take the shared cover style; other types get rounded corners.
 */
export const pictureStyleOf = ({ componentType }: { componentType: number }) =>
  componentType === MANUAL_SENCE_COMPONENT_TYPE ? sceneCover : square;
