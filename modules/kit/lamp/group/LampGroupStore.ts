import { listOf } from "../../../base/cloud/answers";
import { deleteDevice } from "../../../base/cloud/api/device";
import { confirm } from "../../../base/dialog/confirm";
import { withLoading } from "../../../base/dialog/withLoading";
import { CommonModal } from "../../../base/plugin/CommonModal";
import { Loadable } from "../../../base/store/Loadable";
import { ownBundleOf } from "../../../base/store/ownBundle";
import { Store } from "../../../base/store/Store";
import { setKeyMode } from "../../key/setKeyMode";
import { showGroupChange } from "../../lampGroup/changeGroup";
import { findDevice } from "../../lampGroup/findDevice";
import { type LampGroup, LEAST_MEMBERS, removing } from "../../lampGroup/members";
import { dissolve } from "../../lampGroup/steps";
import { strings } from "../../lampGroup/strings";
import { type BindLampEntry, getDevicesInGroup, type LightGroupMembers } from "../Api";
import type { LampDetailStore } from "../LampDetailStore";

const REMOVING = { doing: "开始移除", failed: "移除失败" };
const REMOVED = "移除成功";
const DISSOLVED = "解绑成功";

interface Members {
  /** Each loop of a track-light controller counts as a lamp, and the controller itself doesn't. */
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

/** The members of the light group that the panel shows: finds and removes them, and dissolves the group. */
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
    // a stale list would let the last but one lamp leave by itself
    await this.members.load(() => readMembers(iotId), { forgetsOnFailure: true });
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
    const bundle = ownBundleOf(this.lamp);
    // the page that adds lamps may be open over a list that has failed, and the keys must be known
    if (!this.members.isLoaded) await withLoading(strings.releasing.doing, () => this.getGroupMember());
    if (device.visit.over) return;
    if (!this.members.isLoaded) return CommonModal.showShort(strings.releasing.failed);
    const keys = this.members.value.keys.map(({ element: elementId, ...key }) => ({ ...key, elementId }));
    if (!(await confirm(strings.dissolve))) return;
    const isDissolved = await showGroupChange(strings.releasing, device, {
      steps: [...keys.map((key) => setKeyMode(key, 0)), dissolve(group.address)],
      tellCloud: () => deleteDevice(group.iotId).catch(() => ({ code: 100, message: strings.releasing.failed })),
    });
    if (!isDissolved || device.visit.over) return;
    CommonModal.showShort(DISSOLVED);
    bundle?.closeBundle();
  }
}
