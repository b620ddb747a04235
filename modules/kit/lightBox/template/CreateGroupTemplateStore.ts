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
import { refuse } from "../../../base/util/Outcome";
import { DEVICE_STATUS } from "../../lampGroup/BindLoop";
import type { MeshLink } from "../../lampGroup/changeGroup";
import { elementKey } from "../../lampGroup/Selection";
import { findSlotDevice } from "../slots";
import { SlotGroup } from "./SlotGroup";
import { strings } from "./strings";

interface Heading {
  /** A new template has none. */
  templateId?: Id;
  spaceId: Id;
  templateName: string;
}

interface Template {
  pictures: string[];
  slots: SlotGroup[];
}

function send({ templateName, spaceId, templateId }: Heading, slots: readonly SlotGroup[]) {
  const virtualDeviceVos = slots.flatMap(({ group }) => group ?? []);
  return saveLightGroup({ templateName, spaceId, virtualDeviceVos, templateId });
}

/**
 * Fills the virtual devices of a template with lamps. `isLinked` is the phone's mesh link when the user acts, and holds
 * for all steps of that action.
 */
class CreateGroupTemplateSource extends Store {
  readonly template = new Loadable<Template>({ pictures: [], slots: [] });

  private readonly faults = new FaultTable();
  /** A new record for each visit: the lamp at work when a visit ends is still saved with its own template. */
  private heading: Heading = { spaceId: "", templateName: "" };

  get templateName(): string {
    return this.heading.templateName;
  }

  private get slots(): readonly SlotGroup[] {
    return this.template.value.slots;
  }

  initData(heading: Heading): void {
    this.heading = { ...heading };
    this.faults.fetch();
  }

  setName(name: string): void {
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
    const { heading } = this;
    await this.template.load(async () => {
      const { spaceRoomPictureVos, virtualDeviceVos } = recordOf((await ask()).result);
      // a template that exists takes a new group at once: the user may leave without "保存"
      const onGrouped = async () =>
        heading.templateId && runAction({ failure: () => strings.saving.failed }, () => send(heading, slots));
      const slots: SlotGroup[] = listOf(virtualDeviceVos).map((device) => new SlotGroup(device, onGrouped));
      return { pictures: listOf(spaceRoomPictureVos).flatMap(({ pictureUrl }) => pictureUrl || []), slots };
    });
  }

  /** The lamps that can't be chosen for a slot. */
  takenFor(slot: SlotGroup): SlotDevice[] {
    const type = slot.device.virtualDeviceType;
    const isRival = (other: SlotGroup) => {
      if (type === SPECIAL_RGB_TYPE) return other === slot;
      return type !== NORMAL_RGB_TYPE || other.device.virtualDeviceType !== SPECIAL_RGB_TYPE;
    };
    return this.slots.filter(isRival).flatMap(({ members }) => members);
  }

  async saveSelectDevice(isLinked: boolean, virtualDeviceId: Id, lamps: readonly SlotDevice[]): Promise<void> {
    const slot = this.slots.find(({ device }) => device.virtualDeviceId === virtualDeviceId);
    if (!slot || lamps.length === 0) return;
    await runAction({ loading: strings.binding.doing }, () => slot.add(this.linkOf(isLinked), lamps));
  }

  async retryAction(isLinked: boolean, slot: SlotGroup, lamp: SlotDevice): Promise<void> {
    if (slot.member(lamp)?.DEVICE_STATUS === DEVICE_STATUS.NEED_BIND) return CommonModal.showShort(strings.isBusy);
    const { doing: loading, done: success } = strings.binding;
    await runAction({ ...this.once("retry", slot, lamp), loading, success }, async () => {
      await slot.retry(this.linkOf(isLinked), lamp);
      const member = slot.member(lamp);
      if (member?.DEVICE_STATUS !== DEVICE_STATUS.BIND_SUCCESS) refuse(member?.failureReason);
    });
  }

  async removeAction(isLinked: boolean, slot: SlotGroup, lamp: SlotDevice): Promise<void> {
    const { doing: loading, done: success, failed: failure } = strings.removing;
    const options = { ...this.once("remove", slot, lamp), loading, success, failure };
    await runAction(options, () => slot.remove(this.linkOf(isLinked), lamp));
  }

  sendTest(isLinked: boolean, lamp: SlotDevice): Promise<void> {
    return findSlotDevice(lamp, isLinked);
  }

  /** True when it is saved, and its page still open. Lamps that wait are bound first: they may bring a group. */
  async saveLightGroup(): Promise<boolean> {
    const { heading, slots, visit } = this;
    if (!this.template.isLoaded) return false;
    const { doing: loading, done, failed: failure } = strings.saving;
    const key = `saveTemplate ${heading.spaceId} ${heading.templateId}`;
    const success = (message?: string) => message || done;
    const { ok } = await runAction({ key, loading, success, failure, visit }, async () => {
      await Promise.all(slots.map(({ settled }) => settled));
      return (await send(heading, slots)).message;
    });
    return ok;
  }

  override clearData(): void {
    for (const slot of this.slots) slot.close();
    super.clearData();
  }

  private once(verb: string, { device }: SlotGroup, lamp: SlotDevice) {
    const key = `${verb} template lamp ${device.virtualDeviceId} ${elementKey(lamp)}`;
    return { key, outlastsDoubleTap: true, visit: this.visit };
  }

  private linkOf(isLinked: boolean): MeshLink {
    return { isLinked, faults: this.faults.value };
  }
}

export const CreateGroupTemplateStore = createStore(CreateGroupTemplateSource);
