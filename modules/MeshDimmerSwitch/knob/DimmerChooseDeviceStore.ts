/*
 * Loads the rooms with their lamps, keeps the ticked lamp, and on the bottom button makes the knob
 * dim it. `initData` has to run first, because without an opening the button binds nothing. Over a
 * mesh link the old lamp is released, knob and new lamp join, and only then does the cloud get the
 * binding; without a link the mesh steps are skipped. `unsettled` lies outside the class, so a
 * lamp that joined in a failed try is still known to a later instance of the store.
 */
import { action, computed, observable, observableRef } from "mobx";
import { listOf } from "../../base/cloud/answers";
import type { Id } from "../../base/cloud/records";
import { isSuccess } from "../../base/host/reply";
import type { DeviceSource } from "../../base/page/device/BaseSelectDeviceList";
import { CommonModal } from "../../base/plugin/CommonModal";
import { joinGroup } from "../../base/plugin/meshCommands";
import { MeshPlugin } from "../../base/plugin/MeshPlugin";
import type { Device } from "../../base/store/command";
import { Loadable } from "../../base/store/Loadable";
import { Store } from "../../base/store/Store";
import { refuse } from "../../base/util/Outcome";
import { hasLeftGroup, needTransport, programSwitch, sendTest, stop } from "../../kit/switch/program";
import { dimmerBindLight, type DimmerLamp, type FindableLamp, getDimmerLightList, type KnobBinding } from "../cloud";
import type { BoundLamp, DimmerStore } from "../DimmerStore";
import { strings } from "../resource/strings";

const texts = strings.dimmerChooseDevice;

export interface KnobParams {
  /** What the knob dims now. */
  bindDevices?: readonly BoundLamp[];
  dimmerIotId?: string;
  dimmerElementId?: string;
}

interface Opening extends KnobParams {
  /** The switch with the link that it had when the page opened: that transport holds while the page stands. */
  device: Device;
  onDone: () => void;
}

/** For each knob the lamp that has joined over the mesh, until the cloud has accepted it. */
const unsettled = new Map<string, string>();

/** Ties the knob to one lamp or one lamp group. */
export class DimmerChooseDeviceStore extends Store implements DeviceSource<DimmerLamp> {
  readonly pageTitle = texts.title;
  readonly rightText = texts.creteLightGroup;
  readonly bottomBtnText = texts.associate;

  readonly rooms = new Loadable<{ id: Id; name: string; lamps: DimmerLamp[] }[]>([]);
  /** No room is chosen at first. */
  @observable accessor selectRoomId: Id = -1;
  @observableRef accessor selectDeviceIotIdList: readonly string[] = [];
  private opening: Opening | undefined = undefined;

  constructor(private readonly panel: DimmerStore) {
    super();
  }

  @action initData(knob: KnobParams, onDone: () => void): void {
    this.opening = { ...knob, device: this.panel.device, onDone };
    // An entry without an id yields `[]`, which `flatMap` drops, so the list never holds an
    // undefined id.
    this.selectDeviceIotIdList = (knob.bindDevices ?? []).flatMap(({ iotId }) => iotId || []);
    this.getDeviceList();
  }

  getDeviceList(): void {
    const read = async () =>
      listOf((await getDimmerLightList()).result).map(({ roomId, roomName, devices }) => ({
        id: roomId,
        name: roomName,
        lamps: listOf(devices).map((lamp) => ({ ...lamp, lightMembers: listOf(lamp.lightMembers), isFold: false })),
      }));
    void this.rooms.load(read, { forgetsOnFailure: true });
  }

  get isLoading(): boolean {
    return this.rooms.isLoading;
  }

  get retry(): (() => void) | undefined {
    return this.rooms.hasFailed ? () => this.getDeviceList() : undefined;
  }

  get roomList() {
    return this.rooms.value;
  }

  @computed get deviceList(): DimmerLamp[] {
    return this.roomList.flatMap(({ lamps }) => lamps);
  }

  get roomFilterDeviceList(): DimmerLamp[] {
    // No room matches the initial -1, so this stays empty until a room is chosen, while
    // `deviceList` already has the lamps of every room.
    return this.roomList.find(({ id }) => id === this.selectRoomId)?.lamps ?? [];
  }

  @action onRoomClick(roomId: Id): void {
    this.selectRoomId = roomId;
  }

  @action onDeviceTickClick(iotId: string): void {
    // Replaces the list instead of adding to it, which keeps one lamp ticked; a second tick on the
    // same lamp doesn't clear it.
    this.selectDeviceIotIdList = [iotId];
  }

  findDevice({ iotId, deviceName = "", groupAddress, thingProperty }: FindableLamp): void {
    const isLinked = !!this.opening?.device.isLinked;
    // For a group, `deviceName` is the address as text, so it serves as `groupAddress` too. A
    // single lamp leaves that field undefined.
    const target = {
      iotId,
      deviceName,
      isLinked,
      groupAddress: groupAddress ? deviceName : undefined,
      visit: this.visit,
    };
    void sendTest(target, thingProperty ? { [thingProperty.name]: thingProperty.value } : {});
  }

  onBottomBtnPressed(): void {
    const [iotId] = this.selectDeviceIotIdList;
    if (!iotId) CommonModal.showShort(texts.tickFirst);
    else if (this.opening) void this.dimmerBindLight(iotId, this.opening);
  }

  private async dimmerBindLight(iotId: string, opening: Opening): Promise<void> {
    const { panel, visit, deviceList } = this;
    const { bindDevices, dimmerIotId: sceneIotId = "", dimmerElementId: sceneElementId = "" } = opening;
    const binding = { sceneIotId, sceneElementId, iotId, multicastAddress: panel.multicastAddress };
    // Searches all rooms, not just the chosen one, since the old lamp may be in another. An id
    // that isn't in the list gives undefined.
    const lampOf = (id?: string) => deviceList.find((lamp) => lamp.iotId === id);
    const options = {
      name: "bindKnob",
      device: opening.device,
      visit,
      success: texts.done,
      failure: () => texts.failed,
    };

    const { ok } = await programSwitch(panel, options, async (device) => {
      needTransport(device);
      // Looked up before the mesh is touched: if a reload has dropped the ticked lamp, the run
      // ends here with the old binding intact.
      const lamp = lampOf(iotId) ?? refuse();
      if (device.isLinked) {
        const bound = bindDevices?.[0]?.iotId;
        // Two lamps may still listen at the switch's address: the bound one, and one that joined
        // in a try that didn't finish. With A bound and B unsettled both are released; if both are
        // A, the `Set` releases it once. An undefined id finds no lamp and is passed over.
        for (const old of new Set([bound, unsettled.get(sceneIotId)])) await this.release(lampOf(old), binding);
        await this.join(device, lamp, binding);
      }
      // Comes after the mesh steps, so a failed release or join leaves the cloud's record as it
      // was.
      await dimmerBindLight(binding);
      // A run without a link has released nothing, so the entry must stay for the next linked one.
      if (device.isLinked) unsettled.delete(sceneIotId);
      await panel.reloadDevice(device);
    });
    // After a failure the opening keeps the old `bindDevices`, so another try releases the same
    // lamp again.
    if (!ok) return;
    // the page stays while another one lies above it
    this.opening = { ...opening, bindDevices: [{ iotId }] };
    opening.onDone();
  }

  /** A lamp group has never listened at the switch's address, so there is nothing to undo. */
  private async release(old: DimmerLamp | undefined, { multicastAddress }: KnobBinding): Promise<void> {
    if (!old || old.groupAddress) return;
    const answer = await MeshPlugin.groupDeleteDevice(old.deviceName ?? "", multicastAddress, old.element ?? "");
    this.panel.log("groupDeleteDevice", answer);
    // Ends the run before the new lamp joins; otherwise the old one would go on following the knob
    // at the switch's address.
    if (!hasLeftGroup(answer)) stop(texts.notReleased);
  }

  /** The knob sends to a group's address. A single lamp has none, and comes to the switch's own. */
  private async join({ deviceName }: Device, lamp: DimmerLamp, binding: KnobBinding): Promise<void> {
    const { multicastAddress, sceneIotId, sceneElementId } = binding;
    // The knob itself joins first. For a group this is the only join; for a single lamp, whose
    // address is empty or 0, `||` falls back to the switch's own, and the lamp joins there next.
    const answers = [await joinGroup(deviceName, lamp.groupAddress || multicastAddress, sceneElementId, true)];
    if (!lamp.groupAddress) {
      const answer = await joinGroup(lamp.deviceName ?? "", multicastAddress, "", false);
      // Noted before the answers are judged: if the knob's join failed but the lamp's succeeded,
      // the lamp is already listening, and the next try has to release it.
      if (isSuccess(answer)) unsettled.set(sceneIotId, lamp.iotId);
      answers.push(answer);
    }
    this.panel.log("groupAddDevice", answers);
    if (!answers.every(isSuccess)) refuse();
  }
}
