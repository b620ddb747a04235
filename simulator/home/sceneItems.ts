import type { Item } from "../../modules/Scene/model/items";
import type { Device } from "./Device";

/** The scene editor's item for one property of a device. */
export const setTo = ({ iotId }: Device, propertyName: string, propertyValue: number): Item => ({
  uri: "a_device",
  params: { iotId, propertyName, propertyValue },
});
