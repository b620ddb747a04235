import { action } from "mobx";
import { listOf } from "../../../base/cloud/answers";
import type {
  LightBoxSpace,
  LightEffectFunction,
  SchemeConfig,
  SlotDevice,
  ThingPropertyValue,
  VirtualDeviceAction,
} from "../../../base/cloud/api/lightBox";
import type { Id, SceneItem } from "../../../base/cloud/records";
import { Loadable } from "../../../base/store/Loadable";
import { Store } from "../../../base/store/Store";
import { elementKey } from "../../../base/store/Selection";
import { deviceActions, getProperty, getPropertyByElement, propertyMap } from "./actions";

type Slot = VirtualDeviceAction;

const devicesOf = (slots: Slot[]) => slots.flatMap(({ slotDevices }) => listOf(slotDevices));

/** A copy of the list with one entry changed. */
const changeAt = <Item>(list: Item[] | undefined, position: number, change: (item: Item) => Item) =>
  listOf(list).map((item, index) => (index === position ? change(item) : item));

/** A scheme while the user fits it to the home. Nothing of it reaches the cloud before it is saved. */
export class SchemeDraft extends Store {
  readonly config = new Loadable<SchemeConfig>({});

  readonly getProperty = getProperty;
  readonly getPropertyByElement = getPropertyByElement;
  readonly getKelvoThingProperties = propertyMap;
  readonly getDeviceThingProperties = (values?: readonly ThingPropertyValue[]) => propertyMap(values);
  readonly getDeviceAction = deviceActions;

  get sceneConfig(): LightBoxSpace[] {
    return this.config.value.spaceVos ?? [];
  }

  get effectPictures(): string[] {
    return this.config.value.effectPictures ?? [];
  }

  @action setSceneConfig(spaceVos: LightBoxSpace[]): void {
    this.config.set({ ...this.config.value, spaceVos });
  }

  /** The slots of all spaces. */
  getAllConfig(): Slot[] {
    return this.sceneConfig.flatMap(({ virtualDeviceActions }) => listOf(virtualDeviceActions));
  }

  getSlotDevices(): SlotDevice[] {
    return devicesOf(this.getAllConfig());
  }

  /** Those that this slot can't have: a device fills one slot only. */
  getOtherDevices(slotId: Id): SlotDevice[] {
    return devicesOf(this.getAllConfig().filter(({ virtualDeviceId }) => virtualDeviceId !== slotId));
  }

  /** Every value on every device of its slot, also the values that no tile shows. */
  getActions(): SceneItem[] {
    return this.getAllConfig().flatMap((slot) =>
      devicesOf([slot]).flatMap((device) => deviceActions(slot.virtualDeviceId, device, slot.deviceThingProperties)),
    );
  }

  saveSelectDevice(spaceId: Id, slotId: Id, slotDevices: SlotDevice[]): void {
    this.changeSlot(spaceId, slotId, () => ({ slotDevices }));
  }

  removeDevice(spaceId: Id, slotId: Id, device: SlotDevice): void {
    this.changeSlot(spaceId, slotId, (slot) => ({
      slotDevices: devicesOf([slot]).filter((other) => elementKey(other) !== elementKey(device)),
    }));
  }

  /** `position` counts all the values of the slot, also a hidden one. */
  updateAttributes(spaceId: Id, slotId: Id, position: number, value: number): void {
    this.changeSlot(spaceId, slotId, (slot) => ({
      deviceThingProperties: changeAt(slot.deviceThingProperties, position, (property) => ({ ...property, value })),
    }));
  }

  /** `values` by identifier; one that the segment doesn't have is left out. */
  updateDyAttributes(
    spaceId: Id,
    slotId: Id,
    segment: LightEffectFunction,
    position: number,
    values: Record<string, number>,
  ): void {
    const deviceThingProperties = listOf(segment.deviceThingProperties).map((property) => ({
      ...property,
      value: values[property.identifier] ?? property.value,
    }));
    this.changeSlot(spaceId, slotId, (slot) => ({
      deviceFunctions: changeAt(slot.deviceFunctions, position, () => ({ ...segment, deviceThingProperties })),
    }));
  }

  private changeSlot(spaceId: Id, slotId: Id, change: (slot: Slot) => Partial<Slot>): void {
    const spaces = this.sceneConfig;
    const spaceIndex = spaces.findIndex((space) => space.spaceId === spaceId);
    const slots = listOf(spaces[spaceIndex]?.virtualDeviceActions);
    const slotIndex = slots.findIndex((slot) => slot.virtualDeviceId === slotId);
    if (slotIndex < 0) return;
    const virtualDeviceActions = changeAt(slots, slotIndex, (slot) => ({ ...slot, ...change(slot) }));
    this.setSceneConfig(changeAt(spaces, spaceIndex, (space) => ({ ...space, virtualDeviceActions })));
  }
}
