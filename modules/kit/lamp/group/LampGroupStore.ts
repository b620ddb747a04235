import { listOf } from "../../../base/cloud/answers";
import { deleteDevice } from "../../../base/cloud/api/device";
import type { ApiFailure } from "../../../base/cloud/HttpHelper";
import { confirm } from "../../../base/dialog/confirm";
import { withLoading } from "../../../base/dialog/withLoading";
import { BundlePlugin } from "../../../base/plugin/BundlePlugin";
import { CommonModal } from "../../../base/plugin/CommonModal";
import { Loadable } from "../../../base/store/Loadable";
import { Store } from "../../../base/store/Store";
import { setKeyMode } from "../../key/setKeyMode";
import { showGroupChange } from "../../lampGroup/changeGroup";
import { findDevice } from "../../lampGroup/findDevice";
import { type LampGroup, removing } from "../../lampGroup/members";
import { dissolve } from "../../lampGroup/steps";
import { type BindLampEntry, getDevicesInGroup, type LightGroupMembers } from "../Api";
import type { LampDetailStore } from "../LampDetailStore";

const REMOVING = { doing: "开始移除", failed: "移除失败" };
const REMOVED = "移除成功";
const DISSOLVING = { doing: "开始解绑", failed: "解绑失败" };
const DISSOLVED = "解绑成功";

/** A group of fewer has no use. */
export const LEAST_MEMBERS = 2;

export const DISSOLVE_QUESTION = { title: "解散灯组", message: "您确定要解散灯组吗？" };

interface Members {
  /** Of a track-light bus controller each loop by itself. */
  lamps: readonly BindLampEntry[];
  /** Wall keys that drive the group. */
  keys: NonNullable<LightGroupMembers["lightGroupSwitches"]>;
}

async function readMembers(iotId: string): Promise<Members> {
  const { rooms, lightGroupSwitches } = (await getDevicesInGroup(iotId)).result ?? {};
  const lamps = listOf(rooms)
    .flatMap(({ devices }) => listOf(devices))
    .flatMap((lamp) => (lamp.kelvo ? listOf(lamp.subSmartLamps) : [lamp]));
  return { lamps: lamps.filter(({ selected }) => selected), keys: listOf(lightGroupSwitches) };
}

/** The lamps of the light group that the panel shows, and its end. */
export class LampGroupStore extends Store {
  readonly members = new Loadable<Members>({ lamps: [], keys: [] });

  constructor(private readonly lamp: LampDetailStore) {
    super();
  }

  get group(): LampGroup {
    return { iotId: this.lamp.iotId, address: this.lamp.deviceName };
  }

  async getGroupMember(): Promise<void> {
    const { iotId } = this.group;
    await this.members.load(() => readMembers(iotId));
  }

  async find(member: BindLampEntry): Promise<void> {
    await findDevice(this.lamp, member, member.lookingDeviceThingProperty);
  }

  /** Without one of its last two the group goes altogether. */
  async remove(member: BindLampEntry): Promise<void> {
    if (this.members.value.lamps.length <= LEAST_MEMBERS) return this.disGroup();
    const { group } = this;
    const { device } = this.lamp;
    if (!(await confirm({ title: "是否要移除当前设备" }))) return;
    if (!(await showGroupChange(REMOVING, device, removing(member, group))) || device.visit.over) return;
    await withLoading(REMOVING.doing, () => this.members.reload());
    CommonModal.showShort(REMOVED);
  }

  /** Releases the keys, then the lamps. The panel closes with its group. */
  async disGroup(): Promise<void> {
    const { group } = this;
    const { device } = this.lamp;
    const keys = this.members.value.keys.map(({ element: elementId, ...key }) => ({ ...key, elementId }));
    if (!(await confirm(DISSOLVE_QUESTION))) return;
    const isDissolved = await showGroupChange(DISSOLVING, device, {
      steps: [...keys.map((key) => setKeyMode(key, 0)), dissolve(group.address)],
      tellCloud: () =>
        deleteDevice(group.iotId).catch(({ code }: ApiFailure) => ({ code, message: DISSOLVING.failed })),
    });
    if (!isDissolved || device.visit.over) return;
    CommonModal.showShort(DISSOLVED);
    BundlePlugin.closeBundle();
  }
}
