import type { ThingValue } from "../../base/host/types";
import { CommonModal } from "../../base/plugin/CommonModal";
import { writeDevice } from "../../base/store/command";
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
  const { ok } = await writeDevice({ iotId, deviceName, isLinked }, { [property?.name ?? ""]: property?.value ?? 0 });
  if (!ok) CommonModal.showShort("查找失败");
}
