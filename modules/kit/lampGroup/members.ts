import { setDeviceUseExtras } from "../../base/cloud/api/device";
import { addLight, getAddress, removeLight } from "../../base/cloud/api/meshGroup";
import type { ElementRef, Id } from "../../base/cloud/records";
import { runAction } from "../../base/dialog/runAction";
import { addGroupWithType } from "../../base/plugin/meshCommands";
import { attempt, refuse } from "../../base/util/Outcome";
import type { GroupChange } from "./changeGroup";
import type { LookingProperty } from "./findDevice";
import { leaving } from "./steps";
import { strings } from "./strings";

/** A lamp that is or could be a member of a group; of a track-light bus controller each loop by itself. */
export interface Lamp extends ElementRef {
  deviceName: string;
  deviceNickName: string;
}

/** A lamp as the cloud's lists describe it. */
export interface ListedLamp extends Lamp {
  /** Address of its picture. */
  icon?: string;
  roomName?: string;
  lookingDeviceThingProperty?: LookingProperty;
  /** A track-light bus controller, or one of its loops. */
  kelvo?: boolean;
  subSmartLamps?: this[];
  /** Lights on a loop. */
  kelvoLightNum?: number;
}

/** A group of lamps as the cloud knows it, and where it listens in the mesh. */
export interface LampGroup {
  iotId: string;
  address: Id;
}

/** A group of fewer has no use. */
export const LEAST_MEMBERS = 2;

export const adding = (lamp: Lamp, group: LampGroup): GroupChange => ({
  steps: [
    {
      nickName: lamp.deviceNickName,
      take: () => addGroupWithType(lamp.deviceName, lamp.elementId, group.address),
    },
  ],
  tellCloud: (cloudOnLine) =>
    addLight(group.iotId, {
      groupAddress: group.address,
      devices: [{ iotId: lamp.iotId, elementId: lamp.elementId }],
      cloudOnLine,
    }),
});

export const removing = ({ iotId, elementId, deviceName, deviceNickName }: Lamp, group: LampGroup): GroupChange => ({
  steps: [leaving({ deviceName, elementId, nickName: deviceNickName }, group.address)],
  tellCloud: (cloudOnLine) => removeLight(group.iotId, { memberIotIds: [iotId], force: 0, cloudOnLine, elementId }),
});

/** The address that a list has brought along, else a new one. Fails the action that asked when there is none. */
export async function needAddress(known?: Id | null): Promise<Id> {
  if (known) return known;
  const { value: reply } = await attempt(getAddress);
  return reply?.result?.groupAddress || refuse(strings.getAddressFail);
}

/** "保存" on a page that names a group; `group` is nothing while it has no lamp. True when the name is saved. */
export async function nameGroup(
  group: ElementRef | undefined,
  nickName: string,
  visit: { readonly over: boolean },
): Promise<boolean> {
  const { ok } = await runAction({ key: `nameGroup ${group?.iotId}`, failure: strings.nameNotSaved, visit }, () => {
    if (!group) refuse(strings.chooseFirst);
    if (!nickName) refuse(strings.nameTip);
    if (!group.iotId) refuse();
    return setDeviceUseExtras(group.iotId, group.elementId, { nickName });
  });
  return ok;
}
