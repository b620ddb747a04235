import { MESH_GROUP_TYPE } from "../../../base/host/mesh";
import { ModalUtil } from "../../../base/dialog/ModalUtil";
import { BundlePlugin } from "../../../base/plugin/BundlePlugin";
import { getTestElement } from "../../../base/util/elements";
import { setKeyMode } from "../../key/setKeyMode";
import { showGroupChange } from "../../lampGroup/changeGroup";
import { findDevice } from "../../lampGroup/findDevice";
import { RoomChoice } from "../../lampGroup/RoomChoice";
import { dissolve, join, leave } from "../../lampGroup/steps";
import * as Api from "../Api";
import type { LampDetailStore } from "../LampDetailStore";

type Key = Api.BindableSwitchKey;

const BINDING = { doing: "开始绑定", failed: "绑定失败" };
const RELEASING = { doing: "开始解绑", failed: "解绑失败" };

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
    void this.lamp.getFaults();
    const reply = await Api.bindAbleSwitch(this.lamp.iotId).catch(() => undefined);
    if (!reply || visit.over) return undefined;
    const { rooms = [], groupAddress, lightGroupIotId } = reply.result;
    this.groupAddress = groupAddress;
    this.lightGroupIotId = lightGroupIotId;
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
    const { iotId, elementId } = lamp;
    const isBound = key.selected;
    if (isBound && this.isOfKeys && this.selected.length <= 2) return this.disLightGroup(key);
    const isDone = isBound ? await this.cancelBindSwitch(key) : await this.startBindSwitch(key);
    if (!isDone) return;
    if (!visit.over) this.select(key, !isBound);
    if (iotId === lamp.iotId) void lamp.initGetApiData(iotId, elementId);
  }

  private async startBindSwitch(key: Key): Promise<boolean> {
    const { visit, groupAddress, lamp } = this;
    const { iotId, deviceName, elementId, deviceNickName: nickName, isLightGroup } = lamp;
    // a lamp joins with its first key; the lamps of a light group are there already
    const joinsToo = !isLightGroup && this.selected.length === 0;
    const done = await showGroupChange(BINDING, lamp, {
      steps: [
        ...(joinsToo ? [join({ deviceName, elementId, nickName }, groupAddress, MESH_GROUP_TYPE.lamp)] : []),
        join(key, groupAddress, MESH_GROUP_TYPE.key),
        setKeyMode(key, 1),
      ],
      tellCloud: (cloudOnLine) =>
        Api.lampBindSwitch(iotId, {
          switchList: [{ switchIotId: key.iotId, switchElement: key.elementId }],
          groupAddress,
          cloudOnLine,
        }),
    });
    if (done && !visit.over) this.lightGroupIotId = done.result.iotId ?? this.lightGroupIotId;
    return done !== undefined;
  }

  private async cancelBindSwitch(key: Key): Promise<boolean> {
    const done = await showGroupChange(RELEASING, this.lamp, {
      steps: [leave(key, this.groupAddress), setKeyMode(key, 0)],
      tellCloud: this.tellReleased(key),
    });
    return done !== undefined;
  }

  /** Releases all keys. The panel closes with the group. */
  private async disLightGroup(key: Key): Promise<void> {
    const { iotId } = this.lamp;
    if (!(await ModalUtil.onTip("解散灯组", "您确定要解散灯组吗？"))) return;
    const isDissolved = await showGroupChange(RELEASING, this.lamp, {
      steps: [...this.selected.map((bound) => setKeyMode(bound, 0)), dissolve(this.groupAddress)],
      tellCloud: this.tellReleased(key),
    });
    if (isDissolved && iotId === this.lamp.iotId) BundlePlugin.closeBundle();
  }

  private tellReleased({ iotId, elementId }: Key) {
    const { lightGroupIotId } = this;
    return (cloudOnLine: boolean) => Api.remove(lightGroupIotId, iotId, elementId, { cloudOnLine });
  }
}
