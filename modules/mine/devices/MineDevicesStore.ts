import { listOf } from "../../base/cloud/answers";
import type { Id } from "../../base/cloud/records";
import { runAction } from "../../base/dialog/runAction";
import { withLoading } from "../../base/dialog/withLoading";
import { MeshPlugin } from "../../base/plugin/MeshPlugin";
import { Loadable } from "../../base/store/Loadable";
import { createStore, Store } from "../../base/store/Store";
import { UserStore } from "../../base/store/UserStore";
import { selectFamily } from "../../kit/family/cloud";
import { reloadUserInNewHome, showRefusal } from "../../kit/family/family";
import { type DeviceEntry, getDevicemanagementlist } from "./cloud";
import { MineFamiliesStore } from "./MineFamiliesStore";
import { strings } from "./strings";

/** The devices of the current home, and the switch to another home. */
class MineDevicesSource extends Store {
  readonly deviceManagementList = new Loadable<readonly DeviceEntry[]>([]);
  /** A page shows the list. */
  private isShown = false;

  load(): void {
    this.isShown = true;
    void MineFamiliesStore.getFamilies();
    void this.getDeviceManagementList();
  }

  async getDeviceManagementList(): Promise<void> {
    await this.deviceManagementList.load(() =>
      withLoading(strings.loading_text, async () => {
        // what may be done to the devices depends on what the user is in their home
        await UserStore.home.need();
        return listOf((await getDevicemanagementlist()).result);
      }),
    );
  }

  /** Makes it the home in which the user acts; a refusal is told. Both lists are loaded anew in any case. */
  async selectFamily(familyId: Id, onSwitched?: () => unknown): Promise<void> {
    const options = { key: `selectFamily ${familyId}`, loading: strings.loading_text, failure: showRefusal };
    const { isDropped } = await runAction(options, async () => {
      const { result } = await selectFamily(familyId);
      onSwitched?.();
      MineFamiliesStore.setSelectFamilyId(result?.familyId ?? familyId);
      this.deviceManagementList.clearData();
      await reloadUserInNewHome();
    });
    if (!isDropped && this.isShown) this.load();
  }

  /** The switch of the list's own page, which stays open: the phone's mesh has to follow now. */
  switchFamily(familyId: Id): Promise<void> {
    return this.selectFamily(familyId, () => MeshPlugin.creatMeshNetWithOrderID(familyId));
  }

  takeName(iotId: string, deviceNickName: string): void {
    const list = this.deviceManagementList;
    list.set(list.value.map((entry) => (entry.iotId === iotId ? { ...entry, deviceNickName } : entry)));
  }

  /** The device goes at once, also if the list then fails to load. */
  takeDeletion(iotId: string): void {
    const list = this.deviceManagementList;
    list.set(list.value.filter((entry) => entry.iotId !== iotId));
    if (this.isShown) void this.getDeviceManagementList();
  }
}

export const MineDevicesStore = createStore(MineDevicesSource);
