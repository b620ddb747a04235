import { confirm } from "../../../base/dialog/confirm";
import { MESH_GROUP_TYPE } from "../../../base/host/mesh";
import { CommonModal } from "../../../base/plugin/CommonModal";
import { ownBundleOf } from "../../../base/store/ownBundle";
import { getTestElement } from "../../../base/util/elements";
import { setKeyMode } from "../../key/setKeyMode";
import { showGroupChange } from "../../lampGroup/changeGroup";
import { findDevice } from "../../lampGroup/findDevice";
import { RoomChoice } from "../../lampGroup/RoomChoice";
import { dissolve, joining, leaving } from "../../lampGroup/steps";
import { strings } from "../../lampGroup/strings";
import * as Api from "../Api";
import type { LampDetailStore } from "../LampDetailStore";
import type { LampDevice } from "../LampStore";

type Key = Api.BindableSwitchKey;

/** The wall keys that can drive the panel's lamp or light group; those that do are chosen. */
export class BindSwitchStore extends RoomChoice<Key> {
  /** Where the keys speak and the lamps listen. */
  private groupAddress = "";
  /** The group that the cloud keeps for the keys. */
  private lightGroupIotId = "";
  /** That group exists for its keys alone: it goes with the last two. */
  private isOfKeys = false;

  constructor(private readonly lamp: LampDetailStore) {
    super();
  }

  override load(): Promise<void> {
    const { isLightGroup, singleLightGroup } = this.lamp;
    this.isOfKeys = !isLightGroup || singleLightGroup;
    return super.load();
  }

  protected override async fetchRooms() {
    const { visit } = this;
    this.lamp.getFaults();
    const { rooms, groupAddress, lightGroupIotId } = (await Api.bindAbleSwitch(this.lamp.iotId)).result ?? {};
    if (!visit.over) {
      this.groupAddress = groupAddress ?? "";
      this.lightGroupIotId = lightGroupIotId ?? "";
    }
    return rooms;
  }

  async find(key: Key): Promise<void> {
    const { name, value } = key.lookingDeviceThingProperty ?? {};
    await findDevice(this.lamp, key, {
      name: name || getTestElement(key.elementId),
      value: Math.trunc(Number(value ?? 2)),
    });
  }

  async toggle(key: Key): Promise<void> {
    const { visit, lamp } = this;
    const { device } = lamp;
    const isBound = key.selected;
    if (!this.groupAddress || (isBound && !this.lightGroupIotId))
      return CommonModal.showShort((isBound ? strings.releasing : strings.binding).failed);
    if (isBound && this.isOfKeys && this.selected.length <= 2) return this.disLightGroup(device, key);
    const isDone = isBound ? await this.cancelBindSwitch(device, key) : await this.startBindSwitch(device, key);
    if (!isDone) return;
    if (!visit.over) this.select(key, !isBound);
    // opened again meanwhile, the list may tell of the time before; and a release needs the new group, which the answer to
    // the first binding didn't name
    if (visit.over || !this.lightGroupIotId) await this.list.reload();
  }

  private async startBindSwitch(device: LampDevice, key: Key): Promise<boolean> {
    const { visit, groupAddress } = this;
    // a lamp joins with its first key; the lamps of a light group are there already
    const joinsToo = !this.lamp.isLightGroup && this.selected.length === 0;
    const change = {
      steps: [
        ...(joinsToo ? [joining(device, groupAddress, MESH_GROUP_TYPE.lamp)] : []),
        joining(key, groupAddress, MESH_GROUP_TYPE.key),
        setKeyMode(key, 1),
      ],
      tellCloud: (cloudOnLine: boolean) =>
        Api.lampBindSwitch(device.iotId, {
          switchList: [{ switchIotId: key.iotId, switchElement: key.elementId }],
          groupAddress,
          cloudOnLine,
        }),
    };
    const done = await showGroupChange(strings.binding, device, change, () => this.lamp.reloadDevice(device));
    if (done && !visit.over) this.lightGroupIotId = done.result?.iotId ?? this.lightGroupIotId;
    return done !== undefined;
  }

  private async cancelBindSwitch(device: LampDevice, key: Key): Promise<boolean> {
    const change = {
      steps: [leaving(key, this.groupAddress), setKeyMode(key, 0)],
      tellCloud: this.tellReleased(key),
    };
    const done = await showGroupChange(strings.releasing, device, change, () => this.lamp.reloadDevice(device));
    return done !== undefined;
  }

  /** Releases all keys. The panel closes with the group. */
  private async disLightGroup(device: LampDevice, key: Key): Promise<void> {
    const bundle = ownBundleOf(this.lamp);
    const change = {
      steps: [...this.selected.map((bound) => setKeyMode(bound, 0)), dissolve(this.groupAddress)],
      tellCloud: this.tellReleased(key),
    };
    if (!(await confirm(strings.dissolve))) return;
    if (await showGroupChange(strings.releasing, device, change)) bundle?.closeBundle();
  }

  private tellReleased({ iotId, elementId }: Key) {
    const { lightGroupIotId } = this;
    return (cloudOnLine: boolean) => Api.remove(lightGroupIotId, iotId, elementId, { cloudOnLine });
  }
}
