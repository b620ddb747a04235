import { action, observableRef } from "mobx";
import { listOf } from "../../base/cloud/answers";
import type { Id } from "../../base/cloud/records";
import { Loadable } from "../../base/store/Loadable";
import { Store } from "../../base/store/Store";
import { getConditionOrActionList } from "../cloud";
import { FLOWTYPE, type FlowType } from "../model/constants";
import { isWholeHome, type SceneDevice } from "../model/devices";
import type { Item } from "../model/items";

// No page takes these yet: the pickers go by room, and have no filter.

/** A `specifiedIdentifier` without an element's number means the whole device. */
const isAbout = ({ params: { iotId, specifiedIdentifier: element } }: Item, device: SceneDevice) =>
  iotId === device.iotId && (element?.includes("_") === false || element === device.specifiedIdentifier);

/** The devices of the home in one list, with a mark on those that a scene uses. */
export class SceneIntelligentListStore extends Store {
  readonly mList = new Loadable<(SceneDevice & { isChoosed: boolean })[]>([]);

  getmListApi(flow: FlowType = FLOWTYPE.CONDITION, sceneType?: string, iotId = "", familyId = "", chosen: Item[] = []) {
    const read = async () => {
      const { result } = await getConditionOrActionList(flow, sceneType, iotId, familyId);
      const devices = listOf(listOf(result).find(isWholeHome)?.normalDevices);
      return devices.map((device) => ({ ...device, isChoosed: chosen.some((item) => isAbout(item, device)) }));
    };
    return this.mList.load(read, { failure: "", onFailed: () => this.mList.set([]) });
  }

  getIncorderDeviceDetail(iotId: string, identifier: string): SceneDevice | undefined {
    return this.mList.value.find((device) => device.iotId === iotId && device.identifier === identifier);
  }
}

type Room = { roomName: string; roomId: Id };
const ALL_ROOMS: Room[] = [{ roomName: "全部", roomId: "" }];

/** The rooms and the kinds of device that a filter can offer. */
export class FilterListSource extends Store {
  @observableRef accessor hasRoomList = ALL_ROOMS;
  @observableRef accessor hasCategoryList: object[] = [];

  @action setmHasRoomAndCategoryList(rooms: Room[] = [], categories: object[] = []): void {
    this.hasRoomList = rooms.length + categories.length === 0 ? ALL_ROOMS : rooms;
    this.hasCategoryList = categories;
  }
}
