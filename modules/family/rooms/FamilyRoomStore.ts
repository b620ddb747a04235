import { action, observable } from "mobx";
import { listOf } from "../../base/cloud/answers";
import type { Id } from "../../base/cloud/records";
import { type ActionOptions, runAction } from "../../base/dialog/runAction";
import { Loadable } from "../../base/store/Loadable";
import { createStore, Store } from "../../base/store/Store";
import type { Failure } from "../../base/util/Outcome";
import { addRoom, deleteRoom, type FamilyRoom, getRooms, updateRoom } from "../cloud";
import { strings } from "../resource";

const NAME_TAKEN = 100700001;
const TOO_MANY = 100700003;

const { editName, familyManagement, roomManagement } = strings.Family;

/** Our own words for some codes; the cloud's for the others. */
const worded = (texts: Record<string, string>) => (failure: Failure) => texts[String(failure.code)] ?? failure.message;

/** The rooms of a home. Each change goes to the cloud at once, and then the list is loaded anew. */
class RoomsStore extends Store {
  familyId: Id = "";
  readonly roomList = new Loadable<FamilyRoom[]>([]);
  /** A press on a line asks to delete that room. */
  @observable accessor showRoomDelCheck = false;

  getFamiliyRooms(familyId: Id) {
    this.familyId = familyId;
    const read = async () =>
      listOf((await getRooms({ familyId: String(familyId) })).result).filter(({ id }) => id != null);
    return this.roomList.load(read, { failure: "", forgetsOnFailure: true });
  }

  addRoom(familyId: Id, roomName: string): Promise<void> {
    const failure = worded({ [NAME_TAKEN]: familyManagement.repeatedName, [TOO_MANY]: familyManagement.addRoomlimit });
    return this.change({ key: `addRoom ${familyId} ${roomName}`, failure }, () => addRoom({ familyId, roomName }));
  }

  updateRoom({ id }: FamilyRoom, roomName: string): Promise<void> {
    const failure = worded({ [NAME_TAKEN]: editName.roomNameAlreadyExist });
    return this.change({ failure }, () => updateRoom(id, { roomName }));
  }

  deleteRoom({ id }: FamilyRoom): Promise<void> {
    return this.change({ key: `deleteRoom ${id}`, success: roomManagement.delRoomSuccess }, () => deleteRoom(id));
  }

  private async change(options: ActionOptions<unknown>, request: () => Promise<unknown>): Promise<void> {
    const { familyId } = this;
    const { ok } = await runAction(options, request);
    // the page may have been closed and opened again meanwhile
    if (ok && this.familyId === familyId) await this.roomList.reload();
  }

  @action setShowRoomDelCheck(): void {
    this.showRoomDelCheck = !this.showRoomDelCheck;
  }
}

export const FamilyRoomStore = createStore(RoomsStore);
