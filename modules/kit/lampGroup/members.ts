import { addLight, removeLight } from "../../base/cloud/api/meshGroup";
import type { ElementRef } from "../../base/cloud/records";
import { addGroupWithType } from "../../base/plugin/meshCommands";
import type { GroupChange } from "./changeGroup";
import { leave } from "./steps";

/** A lamp that is or could be a member of a group; of a track-light bus controller each loop by itself. */
export interface Lamp extends ElementRef {
  deviceName: string;
  deviceNickName: string;
}

/** A group of lamps as the cloud knows it, and where it listens in the mesh. */
export interface LampGroup {
  iotId: string;
  address: string;
}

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
  steps: [leave({ deviceName, elementId, nickName: deviceNickName }, group.address)],
  tellCloud: (cloudOnLine) => removeLight(group.iotId, { memberIotIds: [iotId], force: 0, cloudOnLine, elementId }),
});
