import { setDeviceProperties } from "../base/cloud/api/device";
import { runAction } from "../base/dialog/runAction";
import { hasCode } from "../base/host/reply";
import { type Failure, refuse } from "../base/util/Outcome";
import { type DeviceFields, textOf } from "./model/items";
import { strings } from "./resource";

const failure = (reason: Failure) =>
  hasCode(reason, 9017) ? strings.searcheDeviceOffLine : reason.message || strings.searcheDeviceFail;

/** "查找": makes the device of an entry or an item, or all lamps of a group, show itself. */
export function sendSearch({ iotId, lightGroupId, searchProperty }: DeviceFields): void {
  const target = textOf(iotId || lightGroupId);
  void runAction({ success: strings.searcheDeviceSuccess, failure }, () => {
    if (!target || !searchProperty?.identifier) refuse();
    return setDeviceProperties(target, { [searchProperty.identifier]: searchProperty.value ?? null });
  });
}
