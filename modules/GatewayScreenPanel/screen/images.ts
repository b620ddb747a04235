import type { ImageSourcePropType } from "react-native";
import { images as shared } from "../../base/resource/images";
import type { Listed } from "./records";

export const images = {
  listEmpty: () => require("./images/list_empty.png"),
  trashCan: () => require("./images/trash_can.png"),
};

export const pictureOf = ({ icon }: Listed): ImageSourcePropType => (icon ? { uri: icon } : shared.default());
