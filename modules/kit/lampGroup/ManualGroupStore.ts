import { partition } from "es-toolkit/array/partition";
import { action, observable } from "mobx";
import { listOf, recordOf } from "../../base/cloud/answers";
import { getDevicesInGroup, lightGroup } from "../../base/cloud/api/meshGroup";
import type { Id } from "../../base/cloud/records";
import { confirm } from "../../base/dialog/confirm";
import { runAction } from "../../base/dialog/runAction";
import { CommonModal } from "../../base/plugin/CommonModal";
import { FaultTable } from "../../base/store/FaultTable";
import { Loadable } from "../../base/store/Loadable";
import { createStore, Store } from "../../base/store/Store";
import { type RoomOfDevices, withAllRooms } from "../../base/store/withAllRooms";
import { refuse } from "../../base/util/Outcome";
import { DEVICE_STATUS } from "../../base/constant/link";
import { BINDING, BindLoop, type Bound } from "../../base/store/BindLoop";
import { changeGroup, type GroupLink } from "./changeGroup";
import { findDevice } from "./findDevice";
import { adding, LEAST_MEMBERS, type ListedLamp, nameGroup, needAddress, removing } from "./members";
import { elementKey, Selection } from "../../base/store/Selection";
import { dissolve } from "./steps";
import { strings } from "./strings";

const { NEED_BIND, BIND_SUCCESS, BIND_FAIL } = DEVICE_STATUS;

/** The group that is being made. The cloud knows it once its first lamp has joined. */
interface NewGroup {
  groupAddress?: Id;
  iotId: string;
  elementId: string;
}

const isController = ({ kelvo }: ListedLamp) => Boolean(kelvo);

/**
 * Makes a lamp group: the choice of its lamps, their joining one by one, and its name. `isLinked` is the phone's mesh link
 * when the user acts, and holds for all steps of that action.
 */
class ManualGroupSource extends Store {
  readonly deviceList = new Loadable<RoomOfDevices<ListedLamp>[]>([]);
  readonly selection = new Selection<ListedLamp>({
    keyOf: elementKey,
    membersOf: ({ kelvo, subSmartLamps }) => (kelvo && subSmartLamps ? listOf(subSmartLamps) : undefined),
  });
  @observable accessor lightGroupName = "";
  /** Unless it is "ONLINE", the phone must link to the mesh. */
  gatewayStatus: string | undefined = undefined;

  private readonly loop = new BindLoop<ListedLamp>();
  private readonly faults = new FaultTable();
  /** A new record for each visit, so that the lamp at work when a visit ends notes nothing in the next. */
  private group: NewGroup | undefined = undefined;

  /** This use of the store, which two pages share. */
  get flow(): { readonly over: boolean } {
    return this.visit;
  }

  /** The chosen lamps, once their binding has begun. */
  get addDevices(): readonly Bound<ListedLamp>[] {
    return this.loop.entries;
  }

  get SuccessDeviceLength(): number {
    return this.loop.having(BIND_SUCCESS).length;
  }

  get FailDeviceLength(): number {
    return this.loop.having(BIND_FAIL).length;
  }

  /** `onLoaded` also follows a retry. */
  getDeviceList(onLoaded: () => void): void {
    this.faults.fetch();
    let offer: { gatewayStatus?: string; groupAddress?: Id } = {};
    const read = async () => {
      const { rooms, ...rest } = recordOf((await getDevicesInGroup<ListedLamp>()).result);
      offer = rest;
      const sorted = listOf(rooms).map((room) => ({
        ...room,
        devices: partition(listOf(room.devices), isController).flat(),
      }));
      return withAllRooms(sorted, "devices", isController);
    };
    void this.deviceList.load(read, {
      onLoaded: () => {
        this.gatewayStatus = offer.gatewayStatus;
        this.group = { groupAddress: offer.groupAddress, iotId: "", elementId: "" };
        onLoaded();
      },
    });
  }

  sendSearch(isLinked: boolean, lamp: ListedLamp): Promise<void> {
    return findDevice({ isLinked }, lamp, lamp.lookingDeviceThingProperty);
  }

  async startBind(isLinked: boolean): Promise<void> {
    if (this.loop.isRunning) return;
    this.loop.add(this.selection.chosen, NEED_BIND);
    const count = await this.bind(isLinked, this.loop.having(NEED_BIND), strings.creating);
    if (!count) return;
    const { done, failed } = count;
    CommonModal.showShort(done === 0 ? strings.notCreated : failed === 0 ? strings.created : strings.partlyCreated);
  }

  async retryBind(isLinked: boolean, lamp: ListedLamp): Promise<void> {
    if (!this.refuseWhileBusy()) await this.bind(isLinked, [lamp], strings.retrying);
  }

  async allRetry(isLinked: boolean): Promise<void> {
    if (!this.refuseWhileBusy()) await this.bind(isLinked, this.loop.having(BIND_FAIL), strings.retrying);
  }

  private refuseWhileBusy(): boolean {
    if (this.loop.isRunning) CommonModal.showShort(strings.isBusy);
    return this.loop.isRunning;
  }

  /** Until one lamp has succeeded, each in turn tries to make the group. */
  private async bind(isLinked: boolean, lamps: readonly ListedLamp[], loading: string) {
    const { group, visit } = this;
    if (!group) return undefined;
    const bindOne = (lamp: ListedLamp) => {
      const link = this.linkOf(isLinked);
      if (this.SuccessDeviceLength === 0) return addFirstLamp(link, lamp, group);
      return changeGroup(link, adding(lamp, { iotId: group.iotId, address: group.groupAddress! }));
    };
    return (await runAction({ loading, visit }, () => this.loop.run(lamps, BINDING, bindOne))).value;
  }

  /** True when that ends the flow: with the only lamp, which has failed, or with the group. */
  async remove(isLinked: boolean, lamp: Bound<ListedLamp>): Promise<boolean> {
    const { group, visit } = this;
    if (!group || this.refuseWhileBusy()) return false;
    if (lamp.DEVICE_STATUS === BIND_FAIL) {
      if (this.addDevices.length <= 1) return true;
      this.loop.drop(lamp);
      return false;
    }
    const link = this.linkOf(isLinked);
    const address = group.groupAddress!;
    const removal = removing(lamp, { iotId: group.iotId, address });
    const dissolves = this.SuccessDeviceLength <= LEAST_MEMBERS && this.FailDeviceLength === 0;
    if (dissolves && !(await confirm(strings.dissolve))) return false;
    const { ok } = await runAction(
      {
        key: `removeLamp ${group.iotId}`,
        loading: dissolves ? strings.releasing.doing : strings.removing,
        failure: strings.releasing.failed,
        visit,
      },
      () => changeGroup(link, dissolves ? { ...removal, steps: [dissolve(address)] } : removal),
    );
    if (ok && !dissolves) this.loop.drop(lamp);
    return ok && dissolves;
  }

  @action setLightName(name: string): void {
    this.lightGroupName = name;
  }

  saveName(): Promise<boolean> {
    return nameGroup(this.SuccessDeviceLength > 0 ? this.group : undefined, this.lightGroupName, this.visit);
  }

  private linkOf(isLinked: boolean): GroupLink {
    return { isLinked, faults: this.faults.value };
  }
}

async function addFirstLamp(link: GroupLink, lamp: ListedLamp, group: NewGroup): Promise<void> {
  const groupAddress = (group.groupAddress = await needAddress(group.groupAddress));
  const devices = [{ iotId: lamp.iotId, elementId: lamp.elementId }];
  const made = await changeGroup(link, {
    steps: adding(lamp, { iotId: "", address: groupAddress }).steps,
    tellCloud: (cloudOnLine) => lightGroup({ cloudOnLine, groupAddress, devices }),
  });
  group.iotId = made?.iotId || refuse();
  group.elementId = made.elementId || "PowerSwitch";
}

export const ManualGroupStore = createStore(ManualGroupSource);
