import { action, observable, observableRef } from "mobx";
import { deleteDevice } from "../../../base/cloud/api/device";
import type { ApiFailure } from "../../../base/cloud/HttpHelper";
import { ModalUtil } from "../../../base/dialog/ModalUtil";
import { withLoading } from "../../../base/dialog/withLoading";
import { BundlePlugin } from "../../../base/plugin/BundlePlugin";
import { CommonModal } from "../../../base/plugin/CommonModal";
import { Visit } from "../../../base/store/Visit";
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

/** The lamps of the light group that the panel shows, and its end. */
export class LampGroupStore {
  /** Of a track-light bus controller each loop by itself. */
  @observableRef accessor groupList: readonly BindLampEntry[] = [];
  @observable accessor isLoading = false;
  /** Wall keys that drive the group. */
  private lightGroupSwitches: NonNullable<LightGroupMembers["lightGroupSwitches"]> = [];
  private visit = new Visit();

  constructor(private readonly lamp: LampDetailStore) {}

  get group(): LampGroup {
    return { iotId: this.lamp.iotId, address: this.lamp.deviceName };
  }

  /** `showLoading`: the list gives way to an indicator meanwhile. */
  async getGroupMember(showLoading = true): Promise<void> {
    const { visit } = this;
    if (showLoading) this.setIsLoading(true);
    const reply = await getDevicesInGroup(this.group.iotId).catch(() => undefined);
    if (visit.over) return;
    if (reply) this.setMembers(reply.result);
    if (showLoading) this.setIsLoading(false);
  }

  @action private setIsLoading(isLoading: boolean): void {
    this.isLoading = isLoading;
  }

  @action private setMembers({ rooms = [], lightGroupSwitches }: LightGroupMembers): void {
    const lamps = rooms.flatMap(({ devices }) => devices ?? []);
    this.groupList = lamps
      .flatMap((lamp) => (lamp.kelvo ? (lamp.subSmartLamps ?? []) : [lamp]))
      .filter(({ selected }) => selected);
    this.lightGroupSwitches = lightGroupSwitches ?? [];
  }

  async find(member: BindLampEntry): Promise<void> {
    await findDevice(this.lamp, member, member.lookingDeviceThingProperty);
  }

  /** Without one of its last two the group goes altogether. */
  async remove(member: BindLampEntry): Promise<void> {
    if (this.groupList.length <= LEAST_MEMBERS) return this.disGroup();
    const { group } = this;
    if (!(await ModalUtil.onTip("是否要移除当前设备"))) return;
    if (!(await showGroupChange(REMOVING, this.lamp, removing(member, group)))) return;
    await withLoading(REMOVING.doing, () => this.getGroupMember(false));
    CommonModal.showShort(REMOVED);
  }

  /** Releases the keys, then the lamps. The panel closes with its group. */
  async disGroup(): Promise<void> {
    const { group } = this;
    if (!(await ModalUtil.onTip("解散灯组", "您确定要解散灯组吗？"))) return;
    const keys = this.lightGroupSwitches.map(({ element: elementId, ...key }) => ({ ...key, elementId }));
    const isDissolved = await showGroupChange(DISSOLVING, this.lamp, {
      steps: [...keys.map((key) => setKeyMode(key, 0)), dissolve(group.address)],
      tellCloud: () =>
        deleteDevice(group.iotId).catch(({ code }: ApiFailure) => ({ code, message: DISSOLVING.failed })),
    });
    if (!isDissolved) return;
    CommonModal.showShort(DISSOLVED);
    if (group.iotId === this.lamp.iotId) BundlePlugin.closeBundle();
  }

  @action clearData(): void {
    this.visit = this.visit.next();
    this.groupList = [];
    this.lightGroupSwitches = [];
    this.isLoading = false;
  }
}
