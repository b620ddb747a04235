import { listOf } from "../../../base/cloud/answers";
import { resetGroupSetting } from "../../../base/plugin/meshCommands";
import type { Device } from "../../../base/store/command";
import { attempt } from "../../../base/util/Outcome";
import { setKeyMode } from "../../key/setKeyMode";
import { bindAbleSwitch } from "../Api";

/** Over the mesh, the wall keys that drive a lamp go back to their own loads. One that refuses doesn't hold up the rest. */
export async function releaseKeys({ iotId }: Device): Promise<void> {
  await attempt(async () => {
    const { rooms, groupAddress } = (await bindAbleSwitch(iotId)).result ?? {};
    const keys = listOf(rooms).flatMap(({ devices }) => listOf(devices).filter(({ selected }) => selected));
    if (keys.length > 0 && groupAddress) resetGroupSetting(groupAddress);
    for (const key of keys) await setKeyMode(key, 0).take();
  });
}
