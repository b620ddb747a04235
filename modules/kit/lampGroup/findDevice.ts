import type { ThingValue } from "../../base/host/types";
import { CommonModal } from "../../base/plugin/CommonModal";
import type { GroupAddress } from "../../base/plugin/meshCommands";
import { writeDevice } from "../../base/store/command";
import type { GroupLink } from "./changeGroup";

/** The property that makes a device show itself, and its value for that. */
export interface LookingProperty {
  name: string;
  value: ThingValue;
}

/** Makes a device, or all lamps of a group, blink or click. One that names no property for it can't be found. */
export async function findDevice(
  { isLinked }: Pick<GroupLink, "isLinked">,
  device: { iotId: string; deviceName: string; lightGroup?: boolean; groupAddress?: GroupAddress },
  property?: LookingProperty,
): Promise<void> {
  const { iotId, deviceName, lightGroup, groupAddress } = device;
  const target = { iotId, deviceName, isLinked, groupAddress: lightGroup ? groupAddress : undefined };
  const { ok } = await writeDevice(target, { [property?.name ?? ""]: property?.value ?? 0 });
  if (!ok) CommonModal.showShort("查找失败");
}
