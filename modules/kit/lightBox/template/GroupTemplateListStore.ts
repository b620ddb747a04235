/*
 * Holds the template list, the edit mode and the gateway status for the list page, and carries out
 * deletions. A deletion asks the cloud for permission, dissolves the mesh groups over the phone if
 * it is linked, and then has the cloud delete the template. Only after success does the card leave
 * the list, followed by a fresh load.
 */
import { action, observable } from "mobx";
import { listOf, recordOf } from "../../../base/cloud/answers";
import {
  deleteTempGroup,
  getGatWayStatus,
  getTempStatus,
  type TemplateDeleteStatus,
  type TemplateSpace,
  type TemplateVirtualDevice,
} from "../../../base/cloud/api/lightTemplate";
import type { Id } from "../../../base/cloud/records";
import { runAction } from "../../../base/dialog/runAction";
import { resetGroupSetting } from "../../../base/plugin/meshCommands";
import { Loadable } from "../../../base/store/Loadable";
import { createStore, Store } from "../../../base/store/Store";
import { attempt, refuse } from "../../../base/util/Outcome";
import { loadSpaces } from "./spaces";
import { strings } from "./strings";

/** The user's templates, space by space. */
class GroupTemplateListSource extends Store {
  readonly list = new Loadable<TemplateSpace[]>([]);
  @observable accessor isEdit = false;
  /** A gateway is online, so that the cloud reaches the lamps. */
  gatewayStatus = false;

  @action setIsEdit(isEdit: boolean): void {
    this.isEdit = isEdit;
  }

  async getList(): Promise<void> {
    await this.list.load(loadSpaces);
  }

  /** A failure counts as no gateway. */
  async getStatus(): Promise<boolean> {
    // The visit is taken before the wait, so the check below concerns the one that asked. An
    // answer that comes after its end leaves gatewayStatus alone, though the caller still gets the
    // value.
    const { visit } = this;
    const { value: reply } = await attempt(getGatWayStatus);
    const isOnline = Boolean(reply?.result?.hasOnlineGateway);
    if (!visit.over) this.gatewayStatus = isOnline;
    return isOnline;
  }

  async getTempStatus(templateId: Id, templateSource: string): Promise<TemplateDeleteStatus> {
    return recordOf((await getTempStatus(templateId, { templateSource })).result);
  }

  /** Dissolves the groups over the phone's link; nobody answers. */
  deleteMeshGroup(slots: readonly TemplateVirtualDevice[]): void {
    for (const { multicastAddress } of slots) resetGroupSetting(multicastAddress || 0);
  }

  /** Groups that the phone has dissolved stay so when the cloud then refuses. */
  async deleteTemp(isLinked: boolean, templateId: Id, templateSource: string): Promise<boolean> {
    const { doing: loading, done, failed: failure } = strings.deleting;
    // The key carries the template's id, so deletions of two templates have different keys.
    const key = `deleteTemplate ${templateId}`;
    const success = (message?: string) => message || done;
    const { ok } = await runAction({ key, loading, success, failure, visit: this.visit }, async () => {
      const status = await this.getTempStatus(templateId, templateSource);
      // This check must precede the mesh step: refuse ends the action here, before any group is
      // dissolved, and dissolving can't be undone by a later refusal.
      if (!status.canBeDeleted) refuse({ message: status.canNotDeleteMsg });
      if (isLinked) this.deleteMeshGroup(listOf(status.virtualDeviceVos));
      // onlineFlag is 0 when the phone has done the mesh part itself and 1 when it is left to the
      // gateway.
      return (await deleteTempGroup(templateId, { templateSource, onlineFlag: isLinked ? 0 : 1 })).message;
    });
    // After a refusal or failure the card stays, since the template may still exist in the cloud.
    if (ok) this.forget(templateId);
    return ok;
  }

  /** Its card goes at once, whatever becomes of the load. */
  private forget(templateId: Id): void {
    // Builds new space objects rather than changing the old ones. With templates 7 and 8 in a
    // space, forgetting 7 leaves [8]; a space without a template array keeps it undefined.
    this.list.set(
      this.list.value.map((space) => ({
        ...space,
        lightGroupTemplateVos: space.lightGroupTemplateVos?.filter((one) => one.lightGroupTemplateId !== templateId),
      })),
    );
    // Not awaited, so deleteTemp returns its result without waiting for the reload.
    void this.getList();
  }
}

export const GroupTemplateListStore = createStore(GroupTemplateListSource);
