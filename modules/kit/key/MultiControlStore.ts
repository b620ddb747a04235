import { action } from "mobx";
import { listOf, recordOf } from "../../base/cloud/answers";
import * as Api from "../../base/cloud/api/meshGroup";
import type { ApiResult } from "../../base/cloud/HttpHelper";
import type { ElementRef, Id } from "../../base/cloud/records";
import { runAction } from "../../base/dialog/runAction";
import { MESH_GROUP_TYPE } from "../../base/host/mesh";
import { CommonModal } from "../../base/plugin/CommonModal";
import { writeDevice } from "../../base/store/command";
import { FaultTable } from "../../base/store/FaultTable";
import { Loadable } from "../../base/store/Loadable";
import { createStore, Store } from "../../base/store/Store";
import { changeGroup, type GroupLink, type MeshStep } from "../lampGroup/changeGroup";
import type { LookingProperty } from "../lampGroup/findDevice";
import { needAddress } from "../lampGroup/members";
import { elementKey, Selection } from "../../base/store/Selection";
import { joining, leaving } from "../lampGroup/steps";
import { isLinked, isSameKey, type Key, meshElementOf } from "./Key";
import { strings } from "./strings";

const texts = strings.multiControl;
const MOST_PARTNERS = 3;
/** Linked keys all listen, as lamps do. */
const ROLE = MESH_GROUP_TYPE.lamp;

/** A key of another switch. */
export interface MultiControlSwitchEntry extends ElementRef {
  deviceName: string;
  nickName: string;
  roomName?: string;
  image?: string;
  /** It is linked with the edited key. */
  selected?: boolean;
  lookingDeviceThingProperty?: LookingProperty;
}
type Entry = MultiControlSwitchEntry;

interface Association {
  /** Nothing until the key has partners, or a save has asked for an address. */
  groupAddress?: Id | null;
  keys: Entry[];
}

/** The keys that switch together with one key, and the user's marks: on a linked key for removal, on another for adding. */
class MultiControlSource extends Store {
  readonly list = new Loadable<Association>({ keys: [] });
  readonly marks = new Selection<Entry>({ keyOf: elementKey });

  private key: Key | undefined = undefined;
  private readonly faults = new FaultTable();

  get associatedDevice(): Entry[] {
    return this.list.value.keys.filter(({ selected }) => selected);
  }

  get notAssociatedDevice(): Entry[] {
    return this.list.value.keys.filter(({ selected }) => !selected);
  }

  initData(key: Key): void {
    this.key = key;
    this.faults.fetch();
    void this.list.load(async () => {
      const { result } = await Api.getDevicesAssociateControlList<Entry>(key.iotId, key.elementId);
      const { groupAddress, rooms } = recordOf(result);
      return { groupAddress, keys: listOf(rooms).flatMap(({ devices }) => listOf(devices)) };
    });
  }

  /** Nothing tells whether the switch has heard it. */
  sendTest({ iotId, deviceName, lookingDeviceThingProperty: property }: Entry): void {
    if (this.key && property)
      void writeDevice({ iotId, deviceName, isLinked: isLinked(this.key) }, { [property.name]: property.value });
  }

  async save(): Promise<void> {
    const { key, visit, associatedDevice } = this;
    if (!key) return;
    const marked = (entries: Entry[]) => entries.filter((entry) => this.marks.isChosen(entry));
    const [removed, added] = [marked(associatedDevice), marked(this.notAssociatedDevice)];
    const staying = associatedDevice.length - removed.length;
    if (staying + added.length > MOST_PARTNERS) return CommonModal.showShort(texts.tooMany);
    if (removed.length + added.length === 0) return CommonModal.showShort(strings.tickFirst);
    const link = { isLinked: isLinked(key), faults: this.faults.value };
    const association = this.list.value;
    await runAction(
      {
        key: `multiControl ${key.iotId} ${key.elementId}`,
        loading: texts.saving,
        success: (message: string) => message || texts.saved,
        failure: texts.notSaved,
        visit,
      },
      async () => {
        const address = (association.groupAddress = await needAddress(association.groupAddress));
        const message = await relink(link, key, address, { removed, added, staying });
        if (!visit.over) await this.showSaved([...removed, ...added]);
        return message;
      },
    );
    // the lists were opened again meanwhile, and may tell of the time before
    if (visit.over && isSameKey(this.key, key)) await this.list.reload();
  }

  /** The lists are right also when the cloud fails to send them again. */
  @action private showSaved(changed: Entry[]): Promise<unknown> {
    const { groupAddress, keys } = this.list.value;
    const flipped = keys.map((entry) => (changed.includes(entry) ? { ...entry, selected: !entry.selected } : entry));
    this.list.set({ groupAddress, keys: flipped });
    this.marks.clearData();
    return this.list.reload();
  }
}

/** The key itself, then the removals, then the additions. Answers the cloud's last message. */
async function relink(
  link: GroupLink,
  key: Key,
  groupAddress: Id,
  { removed, added, staying }: { removed: Entry[]; added: Entry[]; staying: number },
): Promise<string> {
  const self = meshElementOf(key);
  const own = staying > 0 ? [] : [added.length > 0 ? joining(self, groupAddress, ROLE) : leaving(self, groupAddress)];
  let message = "";
  const change = async (steps: MeshStep[], post: (cloudOnLine: boolean) => Promise<ApiResult>) => {
    const tellCloud = async (cloudOnLine: boolean) => {
      // the cloud's own words for a refusal are not for this page
      const reply: Partial<ApiResult> = await post(cloudOnLine).catch(() => ({}));
      message = reply.message ?? "";
      return reply;
    };
    await changeGroup(link, { steps, tellCloud }, { namesDevice: true });
    // the key may be free after the removals, whatever becomes of the additions
    await key.callBack();
  };
  const whole = (entries: Entry[]) => entries.map((entry) => ({ ...entry, select: true }));

  if (removed.length > 0)
    await change([...own, ...removed.map((entry) => leaving(entry, groupAddress))], (cloudOnLine) =>
      Api.delAssociateControl(key.iotId, key.elementId, { devices: whole(removed), cloudOnLine }),
    );
  const joins = added.map((entry) => joining(entry, groupAddress, ROLE));
  if (added.length > 0)
    await change(removed.length > 0 ? joins : [...own, ...joins], (cloudOnLine) =>
      Api.saveAssociateControl(key.iotId, key.elementId, { groupAddress, devices: whole(added), cloudOnLine }),
    );
  return message;
}

export const MultiControlStore = createStore(MultiControlSource);
