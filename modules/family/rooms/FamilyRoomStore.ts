import { action, observable, observableRef } from "mobx";
import type { ApiFailure } from "../../base/cloud/HttpHelper";
import type { Id } from "../../base/cloud/records";
import { showMessage } from "../../base/dialog/askName";
import { hasCode } from "../../base/host/reply";
import { CommonModal } from "../../base/plugin/CommonModal";
import { Visit } from "../../base/store/Visit";
import { addRoom, deleteRoom, type FamilyRoom, getRooms, updateRoom } from "../cloud";
import { strings } from "../resource";

const NAME_TAKEN = 100700001;
const TOO_MANY = 100700003;

const { editName, familyManagement, roomManagement } = strings.Family;

/** The rooms of a home. Each change goes to the cloud at once, and then the list is loaded anew. */
class RoomsStore {
  @observable accessor familyId: Id = "";
  @observableRef accessor roomList: readonly FamilyRoom[] = [];
  /** A press on a line asks to delete that room. */
  @observable accessor showRoomDelCheck = false;
  @observable accessor isLoading = true;
  private visit = new Visit();

  async getFamiliyRooms(): Promise<void> {
    const { visit } = this;
    const reply = await getRooms({ familyId: String(this.familyId) }).catch(showMessage);
    if (visit.over) return;
    this.setRoomList(reply?.result ?? []);
    this.setIsLoading(false);
  }

  addRoom(roomName: string, onSuccess?: () => void, onFail?: () => void): Promise<void> {
    const refusals = { [NAME_TAKEN]: familyManagement.repeatedName, [TOO_MANY]: familyManagement.addRoomlimit };
    return this.change(addRoom({ familyId: this.familyId, roomName }), refusals, onSuccess, onFail);
  }

  updateRoom({ id }: FamilyRoom, roomName: string, onSuccess?: () => void, onFail?: () => void): Promise<void> {
    const refusals = { [NAME_TAKEN]: editName.roomNameAlreadyExist };
    return this.change(updateRoom(id, { roomName }), refusals, onSuccess, onFail);
  }

  deleteRoom({ id }: FamilyRoom, onSuccess?: () => void, onFail?: () => void): Promise<void> {
    const finish = () => {
      CommonModal.showShort(roomManagement.delRoomSuccess);
      onSuccess?.();
    };
    return this.change(deleteRoom(id), {}, finish, onFail);
  }

  /** `refusals`: what the user is told in place of the cloud's own words, by code. */
  private async change(
    request: Promise<unknown>,
    refusals: Record<number, string>,
    onSuccess?: () => void,
    onFail?: () => void,
  ): Promise<void> {
    const { visit } = this;
    try {
      await request;
    } catch (failure) {
      const known = Object.entries(refusals).find(([code]) => hasCode(failure as ApiFailure, Number(code)));
      showMessage(known ? { message: known[1] } : (failure as ApiFailure));
      return onFail?.();
    }
    onSuccess?.();
    if (!visit.over) await this.getFamiliyRooms();
  }

  @action setFamilyId(familyId: Id): void {
    this.familyId = familyId;
  }

  @action setRoomList(rooms: readonly FamilyRoom[]): void {
    this.roomList = rooms;
  }

  @action setIsLoading(isLoading: boolean): void {
    this.isLoading = isLoading;
  }

  @action setShowRoomDelCheck(): void {
    this.showRoomDelCheck = !this.showRoomDelCheck;
  }

  @action clearData(): void {
    this.visit = this.visit.next();
    this.familyId = "";
    this.roomList = [];
    this.showRoomDelCheck = false;
    this.isLoading = true;
  }
}

export const FamilyRoomStore = new RoomsStore();
