import { action, observable, runInAction } from "mobx";
import { listOf, recordOf } from "../../base/cloud/answers";
import type { Id } from "../../base/cloud/records";
import { runAction } from "../../base/dialog/runAction";
import { writeDevice } from "../../base/store/command";
import { FaultTable } from "../../base/store/FaultTable";
import { createStore } from "../../base/store/Store";
import { attempt, refuse } from "../../base/util/Outcome";
import { changeGroup, type GroupChange, type GroupLink, type MeshStep } from "../lampGroup/changeGroup";
import { findDevice } from "../lampGroup/findDevice";
import { type ListedLamp, nameGroup, needAddress } from "../lampGroup/members";
import { RoomChoice } from "../lampGroup/RoomChoice";
import type { leaving } from "../lampGroup/steps";
import * as Api from "./Api";
import { bindingSteps, type Rebinding } from "./bindingSteps";
import { isLinked, isSameKey, type Key, meshElementOf } from "./Key";
import { strings } from "./strings";

type Entry = Api.BindLampEntry;

/** The element under which the group of a binding takes its name. */
const GROUP_ELEMENT = "PowerSwitch";

/** A key, and what its device does in another way than a wall switch. */
export interface BindLampParams extends Key {
  /** The step by which an element leaves a group over the mesh. */
  leave?: typeof leaving;
  /** Leads on from "保存" on "编辑灯组"; without it the bundle closes. */
  onSaved?: () => void;
}

/** Where the key speaks to a single lamp, and the cloud's id of its binding. */
interface Binding {
  groupAddress?: Id;
  lightGroupIotId?: string;
}

/** The lamps, loops and lamp groups that a key can drive; the one that it does is chosen. */
class BindLampSource extends RoomChoice<Entry> {
  @observable accessor lightGroupName = "";
  key: BindLampParams | undefined = undefined;

  private readonly faults = new FaultTable();
  /** A new record for each list, so that a change which outlives its visit notes nothing in the next. */
  private binding: Binding | undefined = undefined;

  /** The bound entry as a list of one, or none. */
  get SelectedDevices(): Entry[] {
    return this.selected.slice(0, 1);
  }

  initData(key: BindLampParams): void {
    this.key = key;
    this.faults.fetch();
    void this.load();
  }

  protected override async fetchRooms() {
    const { key, visit } = this;
    const { rooms, groupAddress, lightGroupIotId } = recordOf(
      (await Api.getBindAble(key!.iotId, key!.elementId)).result,
    );
    if (!visit.over) this.binding = { groupAddress, lightGroupIotId };
    return rooms;
  }

  protected override comesFirst({ lightGroup }: Entry): boolean {
    return Boolean(lightGroup);
  }

  /** In silence: the next opening of the group asks again. */
  async getGroupMember(group: Entry): Promise<void> {
    if (group.subDevices) return;
    await attempt(async () => {
      const lamps = listOf((await Api.getLampMember(group.iotId)).result);
      const members = lamps.flatMap((lamp) => (lamp.kelvo ? listOf(lamp.subSmartLamps) : [lamp]));
      runInAction(() => (group.subDevices = members));
    });
  }

  /** Binds the entry in place of what is bound, or releases it if that is itself. */
  async startAddDevice(entry: Entry): Promise<void> {
    const { key, binding, visit } = this;
    if (!key || !binding) return;
    const { elements } = this;
    const isGone = (name: string) => name !== key.deviceName && !elements.some(({ deviceName }) => deviceName === name);
    const link = { isLinked: isLinked(key), faults: this.faults.value, isGone };
    const [before] = this.SelectedDevices;
    const releases = entry.selected;
    const { doing: loading, failed: failure } = releases ? strings.releasing : strings.binding;
    const options = { key: `bind ${key.iotId} ${key.elementId}`, loading, failure, visit };
    const { ok } = await runAction(options, async () => {
      await (releases ? release(link, key, binding, entry) : bind(link, key, binding, entry, before));
      // the key's panel stays open when the user leaves this page
      await key.callBack();
    });
    if (ok) this.setBound(releases ? undefined : entry);
    // the list was opened again meanwhile: the next steps over the mesh must start from what is bound now
    else if (visit.over && isSameKey(this.key, key)) await this.load();
  }

  @action private setBound(entry?: Entry): void {
    for (const other of this.selected) this.select(other, false);
    if (entry) this.select(entry, true);
    this.lightGroupName = entry?.deviceNickName ?? "";
  }

  async sendTest(entry: ListedLamp): Promise<void> {
    if (this.key) await findDevice({ isLinked: isLinked(this.key) }, entry, entry.lookingDeviceThingProperty);
  }

  /** All that the key drives shows itself. Nobody confirms it. */
  groupTest(): void {
    const { key, binding } = this;
    if (!key || !binding) return;
    const [bound] = this.SelectedDevices;
    const { groupAddress } = bound?.lightGroup ? bound : binding;
    const group = { iotId: binding.lightGroupIotId ?? "", deviceName: "", groupAddress, isLinked: isLinked(key) };
    void writeDevice(group, { TestMode: 1 });
  }

  @action setGroupName(name: string): void {
    this.lightGroupName = name;
  }

  saveName(): Promise<boolean> {
    const group = { iotId: this.binding?.lightGroupIotId ?? "", elementId: GROUP_ELEMENT };
    return nameGroup(this.SelectedDevices.length > 0 ? group : undefined, this.lightGroupName, this.visit);
  }
}

/** Over the mesh nobody joins or leaves a lamp group whose address is unknown. */
function needGroupAddresses({ isLinked }: GroupLink, ...entries: (Entry | undefined)[]): void {
  if (isLinked && entries.some((entry) => entry?.lightGroup && !entry.groupAddress)) refuse(strings.getAddressFail);
}

/**
 * For each key whose last change over the mesh the cloud hasn't accepted: how those leave who have joined in it. The next
 * change begins with that, or the key would command them too.
 */
const unsettled = new Map<string, Set<MeshStep>>();

async function rebind<Result>(
  link: GroupLink,
  key: BindLampParams,
  change: Omit<Rebinding, "key">,
  tellCloud: GroupChange<Result>["tellCloud"],
): Promise<Result> {
  const id = `${key.iotId} ${key.elementId}`;
  const isUnsettled = unsettled.has(id);
  const leftovers = unsettled.get(id) ?? new Set();
  const steps = bindingSteps({ ...change, key: meshElementOf(key), isUnsettled }, key.leave);
  if (link.isLinked) unsettled.set(id, leftovers);
  const result = await changeGroup(link, { steps, leftovers, tellCloud }, { namesDevice: true });
  if (link.isLinked) unsettled.delete(id);
  return result;
}

async function bind(
  link: GroupLink,
  key: BindLampParams,
  binding: Binding,
  after: Entry,
  bound?: Entry,
): Promise<void> {
  needGroupAddresses(link, bound, after);
  // at a new address the key begins afresh
  const before = binding.groupAddress || bound?.lightGroup ? bound : undefined;
  const keyAddress = await needAddress(binding.groupAddress);
  const result = await rebind(link, key, { keyAddress, before, after }, (isCloudOnLine) =>
    Api.bind(key.iotId, key.elementId, {
      iotIds: [after.iotId],
      groupAddress: keyAddress,
      isCloudOnLine,
      elementId: after.elementId,
    }),
  );
  binding.groupAddress = keyAddress;
  binding.lightGroupIotId = result?.iotId || binding.lightGroupIotId;
}

async function release(link: GroupLink, key: BindLampParams, binding: Binding, before: Entry): Promise<void> {
  const { groupAddress: keyAddress = "", lightGroupIotId } = binding;
  if (!lightGroupIotId) refuse();
  needGroupAddresses(link, before);
  if (link.isLinked && !before.lightGroup && !keyAddress) refuse(strings.getAddressFail);
  await rebind(link, key, { keyAddress, before }, (isCloudOnLine) =>
    Api.remove(lightGroupIotId, before.iotId, {
      powerswitchIotId: key.iotId,
      powerswitchElementId: key.elementId,
      isCloudOnLine,
      elementId: before.elementId,
    }),
  );
}

export const BindLampStore = createStore(BindLampSource);
