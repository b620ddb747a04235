/*
 * Holds the template on show and carries out what the user does with its slots. initData sets the
 * heading, then a load turns each virtual device into a SlotGroup. Adding, retrying and removing
 * are left to the slot; a save sends the groups of all slots under the heading. A template with an
 * id is also saved whenever a slot reports a new group. When a visit ends, the lamps still at work
 * go into a queue named after the template, and its next load waits for that queue.
 */
import { listOf, recordOf } from "../../../base/cloud/answers";
import type { SlotDevice } from "../../../base/cloud/api/lightBox";
import {
  getSpaceDetail,
  getTempDetail,
  saveLightGroup,
  type TemplateDetail,
} from "../../../base/cloud/api/lightTemplate";
import type { Id } from "../../../base/cloud/records";
import { NORMAL_RGB_TYPE, SPECIAL_RGB_TYPE } from "../../../base/constant/light";
import { runAction } from "../../../base/dialog/runAction";
import { CommonModal } from "../../../base/plugin/CommonModal";
import { FaultTable } from "../../../base/store/FaultTable";
import { Loadable } from "../../../base/store/Loadable";
import { createStore, Store } from "../../../base/store/Store";
import { inQueue } from "../../../base/util/inQueue";
import { refuse } from "../../../base/util/Outcome";
import { DEVICE_STATUS } from "../../../base/constant/link";
import type { GroupLink } from "../../lampGroup/changeGroup";
import { elementKey } from "../../../base/store/Selection";
import { findSlotDevice } from "../slots";
import { SlotGroup } from "./SlotGroup";
import { strings } from "./strings";

/**
 * What a save sends besides the groups. Loads and saves hold on to the object they started with,
 * so it is replaced for a new visit and never emptied.
 */
interface Heading {
  /** A new template has none. */
  templateId?: Id;
  spaceId: Id;
  templateName: string;
}

/**
 * The part of the server's detail that the page draws, with its devices already wrapped as slots.
 */
interface Template {
  spaceRoomPictureVos: NonNullable<TemplateDetail["spaceRoomPictureVos"]>;
  virtualDeviceVos: readonly SlotGroup[];
}

/**
 * Names the queue shared by clearData and load, so both must build it here. Without an id
 * clearData queues nothing, so a new template has no earlier lamps to wait for.
 */
const joining = (templateId?: Id) => `lamps join template ${templateId}`;
/**
 * A lamp that sits in two slots comes out twice.
 */
const lampsOf = (slots: readonly SlotGroup[]): SlotDevice[] => slots.flatMap(({ groupMembers }) => groupMembers);

/**
 * Slots without a group are left out: of three slots with one group between them, one entry is
 * sent. The groups are read when this is called, so wait for the slots first if theirs should be
 * included.
 */
function send({ templateName, spaceId, templateId }: Heading, slots: readonly SlotGroup[]) {
  const virtualDeviceVos = slots.flatMap(({ group }) => group ?? []);
  return saveLightGroup({ templateName, spaceId, virtualDeviceVos, templateId });
}

/**
 * Fills the virtual devices of a template with lamps. `isLinked` is the phone's mesh link when the user acts, and holds
 * for all steps of that action.
 */
class CreateGroupTemplateSource extends Store {
  /**
   * Starts with two empty arrays, so the getters below can be read before the first load.
   */
  readonly template = new Loadable<Template>({ spaceRoomPictureVos: [], virtualDeviceVos: [] });

  /**
   * Fetched by initData without waiting. An action takes the value it finds when it starts.
   */
  private readonly faults = new FaultTable();
  /** A new record for each visit: the lamp at work when a visit ends is still saved with its own template. */
  private heading: Heading = { spaceId: "", templateName: "" };

  get templateId(): Id | undefined {
    return this.heading.templateId;
  }

  get spaceId(): Id {
    return this.heading.spaceId;
  }

  get templateName(): string {
    return this.heading.templateName;
  }

  get spaceRoomPictureVos(): Template["spaceRoomPictureVos"] {
    return this.template.value.spaceRoomPictureVos;
  }

  get virtualDeviceVos(): readonly SlotGroup[] {
    return this.template.value.virtualDeviceVos;
  }

  initData(heading: Heading): void {
    // A copy, since setName writes to it and must not change the caller's object. Work from an
    // earlier visit keeps its own heading with its own id.
    this.heading = { ...heading };
    this.faults.fetch();
  }

  setName(name: string): void {
    // Changes the heading in place: the slots' callbacks hold this same object, so a group formed
    // later is saved under the new name as well.
    this.heading.templateName = name;
  }

  /** For a new template. */
  getSpaceDetail(spaceId: Id): Promise<void> {
    return this.load(() => getSpaceDetail(spaceId));
  }

  getTempDetail(templateId: Id, templateSource: string | undefined, spaceId: Id): Promise<void> {
    return this.load(() => getTempDetail(templateId, { templateSource, spaceId }));
  }

  private async load(ask: () => Promise<{ result: TemplateDetail }>): Promise<void> {
    // Taken before the first wait. The callback below outlives the visit, and reading this.heading
    // there could save these slots under another template.
    const { heading } = this;
    await this.template.load(async () => {
      // An empty job that gets its turn after those already in the queue. Only then is the detail
      // asked for, so it includes what the last visit's lamps have saved.
      await inQueue(joining(heading.templateId), async () => {});
      const { spaceRoomPictureVos, virtualDeviceVos } = recordOf((await ask()).result);
      // a template that exists takes a new group at once: the user may leave without "保存"
      const onGrouped = async () =>
        heading.templateId && runAction({ failure: () => strings.saving.failed }, () => send(heading, slots));
      // The callback above uses `slots` before this line has set it. That holds because a slot
      // reports a group later; calling it from the SlotGroup constructor would throw.
      const slots: SlotGroup[] = listOf(virtualDeviceVos).map((device) => new SlotGroup(device, onGrouped));
      // Entries without an address are dropped here, so that the page's picture count covers real
      // pictures only.
      const pictures = listOf(spaceRoomPictureVos).filter(({ pictureUrl }) => pictureUrl);
      return { spaceRoomPictureVos: pictures, virtualDeviceVos: slots };
    });
  }

  /** The lamps of all slots. */
  getDevices(): SlotDevice[] {
    return lampsOf(this.virtualDeviceVos);
  }

  /** The lamps of one slot. */
  getNowDevices(virtualDeviceId: Id): SlotDevice[] {
    return lampsOf(this.virtualDeviceVos.filter((slot) => slot.virtualDeviceId === virtualDeviceId));
  }

  /** The lamps of all slots but those that may share theirs. */
  getNormalDevices(): SlotDevice[] {
    return lampsOf(this.virtualDeviceVos.filter((slot) => slot.virtualDeviceType !== SPECIAL_RGB_TYPE));
  }

  /** The lamps that can't be chosen for a slot. */
  takenFor({ virtualDeviceType: type, virtualDeviceId }: SlotGroup): SlotDevice[] {
    // Say a special slot holds lamp 1, a normal one lamp 2 and one of another type lamp 3. Lamp 1
    // is then closed to the special slot, 2 and 3 to the normal one, and all three to the third.
    // Special slots may thus reuse lamps from elsewhere, and normal slots may reuse those of
    // special ones.
    if (type === SPECIAL_RGB_TYPE) return this.getNowDevices(virtualDeviceId);
    return type === NORMAL_RGB_TYPE ? this.getNormalDevices() : this.getDevices();
  }

  async saveSelectDevice(isLinked: boolean, virtualDeviceId: Id, lamps: readonly SlotDevice[]): Promise<void> {
    // The choosing page knows the slot by its id alone. An id that is not in the template, or an
    // empty choice, ends here without a loading sign.
    const slot = this.virtualDeviceVos.find((one) => one.virtualDeviceId === virtualDeviceId);
    if (!slot || lamps.length === 0) return;
    await runAction({ loading: strings.binding.doing }, () => slot.add(this.linkOf(isLinked), lamps));
  }

  async retryAction(isLinked: boolean, slot: SlotGroup, lamp: SlotDevice): Promise<void> {
    // A member still waiting to be bound is not started again; the user is told that it is busy.
    if (slot.member(lamp)?.DEVICE_STATUS === DEVICE_STATUS.NEED_BIND) return CommonModal.showShort(strings.isBusy);
    const { doing: loading, done: success } = strings.binding;
    await runAction({ ...this.once("retry", slot, lamp), loading, success }, async () => {
      await slot.retry(this.linkOf(isLinked), lamp);
      // Looked up again after the retry, since the outcome is read from the member's status. Any
      // status but BIND_SUCCESS becomes a refusal with the member's reason, and so does a lamp no
      // longer in the slot; otherwise the success text would appear.
      const member = slot.member(lamp);
      if (member?.DEVICE_STATUS !== DEVICE_STATUS.BIND_SUCCESS) refuse(member?.failureReason);
    });
  }

  async removeAction(isLinked: boolean, slot: SlotGroup, lamp: SlotDevice): Promise<void> {
    const { doing: loading, done: success, failed: failure } = strings.removing;
    // No visit is given when saving, but it is here, along with a key of its own for each lamp.
    const options = { ...this.once("remove", slot, lamp), loading, success, failure };
    await runAction(options, () => slot.remove(this.linkOf(isLinked), lamp));
  }

  sendTest(isLinked: boolean, lamp: SlotDevice): Promise<void> {
    return findSlotDevice(lamp, isLinked);
  }

  /** Lamps that wait are bound first: they may bring a group. The outcome is told also when the page has closed. */
  async saveLightGroup(): Promise<boolean> {
    // Both are taken before the wait below, so a visit that starts in the meantime can't change
    // what is saved.
    const { heading, virtualDeviceVos: slots } = this;
    // Before the load is done there may be no slots yet, and a save would send the template
    // without its groups.
    if (!this.template.isLoaded) return false;
    const { doing: loading, done, failed: failure } = strings.saving;
    const key = `saveTemplate ${this.spaceId} ${this.templateId}`;
    // The server's message comes first. `||` makes an empty message fall back to the standard
    // text, which `??` would not.
    const success = (message?: string) => message || done;
    const { ok } = await runAction({ key, loading, success, failure }, async () => {
      // Has to come before send, which reads each slot's group: one formed during this wait is
      // then part of the save.
      await Promise.all(slots.map(({ settled }) => settled));
      return (await send(heading, slots)).message;
    });
    return ok;
  }

  override clearData(): void {
    // Id and slots are read before the base class clears the store, as the queued job still needs
    // them afterwards.
    const { templateId, virtualDeviceVos: slots } = this;
    // Slots are closed first; the job queued next then waits for what is still running in them.
    for (const slot of slots) slot.close();
    // opened again, the template waits for the lamps that still join
    if (templateId) void inQueue(joining(templateId), () => Promise.all(slots.map(({ settled }) => settled)));
    super.clearData();
  }

  /**
   * The verb, slot and lamp together make the key, so removing a lamp does not collide with
   * retrying it, nor with the same lamp in another slot.
   */
  private once(verb: string, { virtualDeviceId }: SlotGroup, lamp: SlotDevice) {
    return { key: `${verb} template lamp ${virtualDeviceId} ${elementKey(lamp)}`, visit: this.visit };
  }

  /**
   * Built anew for each action, so that it pairs the caller's link with the fault table as it is
   * at that moment.
   */
  private linkOf(isLinked: boolean): GroupLink {
    return { isLinked, faults: this.faults.value };
  }
}

/**
 * The class itself is not exported: other modules work with this one store, and the editor and the
 * lamp page share it.
 */
export const CreateGroupTemplateStore = createStore(CreateGroupTemplateSource);
