import { listOf } from "../../../base/cloud/answers";
import type { SlotDevice } from "../../../base/cloud/api/lightBox";
import {
  lightBindDevice,
  lightRemoveDevice,
  type TemplateGroup,
  type TemplateVirtualDevice,
} from "../../../base/cloud/api/lightTemplate";
import type { ApiFailure } from "../../../base/cloud/HttpHelper";
import type { Id } from "../../../base/cloud/records";
import type { FaultInfo, Refusal } from "../../../base/dialog/ErrorCode";
import { MESH_GROUP_TYPE } from "../../../base/host/mesh";
import { addGroupWithType } from "../../../base/plugin/meshCommands";
import { createStore } from "../../../base/store/Store";
import { attempt, refuse } from "../../../base/util/Outcome";
import { DEVICE_STATUS } from "../../../base/constant/link";
import { BINDING, BindLoop, type Bound } from "../../../base/store/BindLoop";
import { changeGroup, type GroupLink } from "../../lampGroup/changeGroup";
import { needAddress } from "../../lampGroup/members";
import { elementKey } from "../../../base/store/Selection";
import { leaving } from "../../lampGroup/steps";

const { NEED_BIND, BIND_SUCCESS } = DEVICE_STATUS;

export type TemplateMember = Bound<SlotDevice>;

/** The cloud's verdict is one record here, and without it nothing counts as done. */
function judge({ result }: ApiFailure): Refusal | undefined {
  const { detail } = (result ?? {}) as { detail?: Partial<FaultInfo> | null };
  const isDone = parseInt(String(detail?.statusCode), 10) === 0;
  return isDone ? undefined : { nickName: "", fault: detail?.faultTypeName ?? "" };
}

/** A virtual device of the template that is open, and the mesh group of its lamps. Each opening makes its own. */
export class SlotGroup implements TemplateVirtualDevice {
  readonly virtualDeviceId: Id;
  readonly virtualDeviceName: string;
  readonly virtualDeviceType: string;
  readonly virtualDeviceCode?: string;
  /** Both stay when the last lamp is removed. */
  groupId?: Id | null;
  multicastAddress?: Id | null;

  private readonly loop = createStore(BindLoop<SlotDevice>);
  /** Lamps join one at a time, whichever tap has asked for them: the first makes the group for the others. */
  private joining: Promise<void> = Promise.resolve();
  private leaving: Promise<unknown> = Promise.resolve();
  private atWork?: { key: string; run: Promise<unknown> };

  /** `onGrouped` follows the first lamp's success, before the next lamp begins. */
  constructor(
    device: TemplateVirtualDevice,
    private readonly onGrouped: () => Promise<unknown>,
  ) {
    this.virtualDeviceId = device.virtualDeviceId;
    this.virtualDeviceName = device.virtualDeviceName;
    this.virtualDeviceType = device.virtualDeviceType;
    this.virtualDeviceCode = device.virtualDeviceCode;
    this.groupId = device.groupId;
    this.multicastAddress = device.multicastAddress;
    this.loop.add(listOf(device.groupMembers), BIND_SUCCESS);
  }

  get groupMembers(): readonly TemplateMember[] {
    return this.loop.entries;
  }

  /** Nothing while no lamp has joined. */
  get group(): TemplateGroup | undefined {
    const { groupId, virtualDeviceName: groupName, multicastAddress, virtualDeviceId, virtualDeviceCode } = this;
    return groupId ? { groupId, groupName, multicastAddress, virtualDeviceId, virtualDeviceCode } : undefined;
  }

  /** Resolves when no lamp joins or leaves any more. */
  get settled(): Promise<unknown> {
    return Promise.all([this.joining, this.leaving]);
  }

  /** The lamp as it stands now; nothing once it has been removed. */
  member(lamp: SlotDevice): TemplateMember | undefined {
    return this.groupMembers.find((member) => elementKey(member) === elementKey(lamp));
  }

  add(link: GroupLink, lamps: readonly SlotDevice[]): Promise<void> {
    this.loop.add(lamps, NEED_BIND);
    for (const lamp of lamps) this.joining = this.joining.then(() => this.join(link, lamp));
    return this.joining;
  }

  retry(link: GroupLink, lamp: SlotDevice): Promise<void> {
    this.loop.mark(lamp, NEED_BIND);
    return this.add(link, [lamp]);
  }

  remove(link: GroupLink, lamp: SlotDevice): Promise<void> {
    const run = this.drop(link, lamp);
    this.leaving = Promise.all([this.leaving, attempt(() => run)]);
    return run;
  }

  /** One that waits or has failed only leaves the list. For the one at work, its answer decides. */
  private async drop(link: GroupLink, lamp: SlotDevice): Promise<void> {
    if (this.atWork?.key === elementKey(lamp)) await this.atWork.run;
    if (this.member(lamp)?.DEVICE_STATUS === BIND_SUCCESS) await this.release(link, lamp);
    this.loop.drop(lamp);
  }

  /** The lamp at work is finished, and no further one starts. */
  close(): void {
    this.loop.clearData();
  }

  private async join(link: GroupLink, lamp: SlotDevice): Promise<void> {
    if (this.member(lamp)?.DEVICE_STATUS !== NEED_BIND) return;
    const hadGroup = Boolean(this.groupId);
    this.atWork = { key: elementKey(lamp), run: this.loop.run([lamp], BINDING, () => this.bind(link, lamp)) };
    await this.atWork.run;
    this.atWork = undefined;
    if (this.groupId && !hadGroup) await this.onGrouped();
  }

  private async bind(link: GroupLink, { iotId, elementId, deviceName }: SlotDevice): Promise<void> {
    const multicastAddress = (this.multicastAddress = await needAddress(this.multicastAddress));
    const { virtualDeviceName: groupName, virtualDeviceType } = this;
    const groupId = this.groupId || undefined;
    const take = () => addGroupWithType(deviceName, elementId, multicastAddress, MESH_GROUP_TYPE.templateLamp);
    const answer = await changeGroup(link, {
      steps: [{ nickName: "", take }],
      tellCloud: (onlineFlag) =>
        lightBindDevice({ elementId, iotId, groupId, groupName, multicastAddress, onlineFlag, virtualDeviceType }),
      judge,
    });
    this.groupId = groupId ?? (answer.groupId || refuse());
  }

  private async release(link: GroupLink, { iotId, elementId, deviceName }: SlotDevice): Promise<void> {
    const groupId = this.groupId || refuse();
    await changeGroup(link, {
      steps: [leaving({ deviceName, elementId, nickName: "" }, this.multicastAddress || 0)],
      tellCloud: (cloudOnLine) => lightRemoveDevice(groupId, iotId, elementId, { onlineFlag: cloudOnLine ? 1 : 0 }),
      judge,
    });
  }
}
