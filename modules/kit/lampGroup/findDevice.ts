import { setDeviceProperties } from "../../base/cloud/api/device";
import { isSuccess } from "../../base/host/reply";
import type { ThingValue } from "../../base/host/types";
import { CommonModal } from "../../base/plugin/CommonModal";
import { setByMesh } from "../../base/plugin/meshCommands";
import type { MeshLink } from "./changeGroup";

/** The property that makes a device show itself, and its value for that. */
export interface LookingProperty {
  name: string;
  value: ThingValue;
}

/** Makes a device blink or click. One that names no property for it can't be found. */
export async function findDevice(
  { isLinked }: Pick<MeshLink, "isLinked">,
  { iotId, deviceName }: { iotId: string; deviceName: string },
  property?: LookingProperty,
): Promise<void> {
  const send = (properties: Record<string, ThingValue>) =>
    isLinked ? setByMesh(deviceName, properties) : setDeviceProperties(iotId, properties).catch(() => undefined);
  if (!property?.name || !isSuccess(await send({ [property.name]: property.value }))) CommonModal.showShort("查找失败");
}
