import { showGroupChange } from "../../lampGroup/changeGroup";
import { findDevice } from "../../lampGroup/findDevice";
import { adding, LEAST_MEMBERS, removing } from "../../lampGroup/members";
import { RoomChoice } from "../../lampGroup/RoomChoice";
import { strings } from "../../lampGroup/strings";
import { type BindLampEntry, getDevicesInGroup } from "../Api";
import type { LampDetailStore } from "../LampDetailStore";
import type { LampGroupStore } from "./LampGroupStore";

/** The lamps that can belong to the panel's light group; those that do are chosen. */
export class GroupAddDeviceStore extends RoomChoice<BindLampEntry> {
  constructor(
    private readonly lamp: LampDetailStore,
    private readonly members: LampGroupStore,
  ) {
    super();
  }

  protected override async fetchRooms() {
    this.lamp.getFaults();
    return (await getDevicesInGroup(this.lamp.iotId)).result?.rooms;
  }

  async find(lamp: BindLampEntry): Promise<void> {
    await findDevice(this.lamp, lamp, lamp.lookingDeviceThingProperty);
  }

  /** Adds a lamp to the group, or takes it out. Without one of its last two the group goes altogether. */
  async toggle(lamp: BindLampEntry): Promise<void> {
    const { visit, members } = this;
    const { group } = members;
    const { device } = this.lamp;
    const isMember = lamp.selected;
    if (isMember && this.selected.length <= LEAST_MEMBERS) return members.disGroup();
    const isDone = isMember
      ? await showGroupChange(strings.releasing, device, removing(lamp, group))
      : await showGroupChange(strings.binding, device, adding(lamp, group));
    if (!isDone) return;
    // a list that was opened again meanwhile may tell of the time before
    if (visit.over) void this.list.reload();
    else this.select(lamp, !isMember);
    // the user may have gone back to the settings, which count the members
    if (device.visit.over) return;
    this.lamp.singleLightGroup = false;
    await members.getGroupMember();
  }
}
