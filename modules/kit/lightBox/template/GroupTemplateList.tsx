/*
 * Lists the home's light group templates by space and starts the creation, opening or deletion of
 * one. Opening the page readies the mesh store, asks for the gateway status and loads the list,
 * while the text at the right of the title bar switches edit mode in the list store. Lamps count
 * as reachable through an online gateway or through the phone's own mesh link, and create, open
 * and delete go through needLink to secure one of the two. These steps wait, so the page checks
 * that it is still in front before it navigates.
 */
import * as React from "react";
import type { LightGroupTemplateEntry, TemplateSpace } from "../../../base/cloud/api/lightTemplate";
import { MESHBLUTOOTHLINKSTATUS } from "../../../base/constant/link";
import { confirm } from "../../../base/dialog/confirm";
import { BasePage } from "../../../base/page/BasePage";
import { CommonModal } from "../../../base/plugin/CommonModal";
import type { MeshConnectStore } from "../../../base/store/MeshConnectStore";
import { attempt } from "../../../base/util/Outcome";
import type { NavigationBarProps } from "../../../base/widget/layout/NavigationBar";
import { PageScroll } from "../../../base/widget/layout/PageScroll";
import { LoadView } from "../../../base/widget/state/LoadView";
import type { GroupTemplateListStore } from "./GroupTemplateListStore";
import { isDefault } from "./spaces";
import { SpaceSection } from "./SpaceSection";
import { strings } from "./strings";

export interface ListStores {
  GroupTemplateListStore: typeof GroupTemplateListStore;
  MeshConnectStore: typeof MeshConnectStore;
}

/** The templates of the home. Without a gateway it links the phone to the mesh, for itself and the pages above it. */
export class GroupTemplateList extends BasePage<ListStores> {
  override navigationOptions(): NavigationBarProps {
    return { title: strings.title, rightText: this.props.GroupTemplateListStore.isEdit ? strings.done : strings.edit };
  }

  override onRightPress(): void {
    const { GroupTemplateListStore: store } = this.props;
    store.setIsEdit(!store.isEdit);
  }

  override onOpen(): void {
    const { GroupTemplateListStore: store, MeshConnectStore: mesh } = this.props;
    // The link attempt follows getStatus because reachesLamps reads gatewayStatus, which is still
    // false before the first answer; started earlier, it would link the phone even where a gateway
    // is online. The list loads alongside and waits for neither.
    this.holdStore(mesh, () => mesh.initData());
    this.holdStore(store, () => Promise.all([store.getStatus().then(() => this.linkQuietly()), store.getList()]));
  }

  /** The user may come back from the phone's settings, with Bluetooth on. */
  override onAppActive(): void {
    this.linkQuietly();
  }

  override onClose(): void {
    const { MeshConnectStore: mesh } = this.props;
    // The link is cut only while this page still holds the mesh store.
    if (this.holds(mesh)) mesh.disConnectMesh();
  }

  /**
   * Read after a wait, since the user may have left or covered the page meanwhile; navigating then
   * would pull them away from where they are.
   */
  private get isInFront(): boolean {
    return this.holds(this.props.GroupTemplateListStore) && this.props.navigation.isFocused();
  }

  private get reachesLamps(): boolean {
    return this.props.GroupTemplateListStore.gatewayStatus || this.props.MeshConnectStore.linkSuccess;
  }

  /**
   * Starts a link only when the page is in front, nothing reaches the lamps yet and no link is
   * under way, so repeated calls from onOpen and onAppActive don't start a second one. The outcome
   * is dropped, so a failure shows no toast from here.
   */
  private linkQuietly(): void {
    const { MeshConnectStore: mesh } = this.props;
    const isLinking = mesh.meshBlutoothLink === MESHBLUTOOTHLINKSTATUS.link_linking;
    if (this.isInFront && !this.reachesLamps && !isLinking) void attempt(() => mesh.startLinkMeshBlutooth(false));
  }

  /** False when the link has failed. Who has gone to the phone's settings instead may go on. */
  private async needLink(): Promise<boolean> {
    if (this.reachesLamps) return true;
    const { ok } = await attempt(() => this.props.MeshConnectStore.startLinkMeshBlutooth());
    if (!ok) CommonModal.showShort(strings.linkFailed);
    return ok;
  }

  private async create({ spaceTemplateId: spaceId, spaceTemplateName }: TemplateSpace): Promise<void> {
    // Edit mode ends before the wait, so the list is back to normal even if the link then fails.
    this.props.GroupTemplateListStore.setIsEdit(false);
    if ((await this.needLink()) && this.isInFront)
      this.props.navigation.navigate("CreateGroupTemplate", { spaceId, lightGroupTemplateName: spaceTemplateName });
  }

  private async open(template: LightGroupTemplateEntry): Promise<void> {
    this.props.GroupTemplateListStore.setIsEdit(false);
    const canEdit = !isDefault(template);
    // needLink runs for a default template too, but its failure stops only an editable one. With a
    // failed link and canEdit false, the first half is false and the page still opens, read-only.
    // isInFront comes last so that it is read after the wait.
    if ((!(await this.needLink()) && canEdit) || !this.isInFront) return;
    this.props.navigation.navigate("CreateGroupTemplate", {
      spaceId: template.spaceTemplateId,
      templateId: template.lightGroupTemplateId,
      templateSource: template.source,
      isEdit: true,
      lightGroupTemplateName: template.lightGroupTemplateName,
      canEdit,
    });
  }

  private async delete({ lightGroupTemplateId, source }: LightGroupTemplateEntry): Promise<void> {
    const { GroupTemplateListStore: store, MeshConnectStore: mesh } = this.props;
    if (!(await confirm({ title: strings.deleteQuestion })) || !this.isInFront) return;
    // linkSuccess is read after needLink, so a link made just now counts. With a gateway and no
    // link, false is passed and the deletion is left to the cloud.
    if (await this.needLink()) await store.deleteTemp(mesh.linkSuccess, lightGroupTemplateId, source);
  }

  override renderContent(): React.ReactNode {
    const { GroupTemplateListStore: store } = this.props;
    return (
      <LoadView of={store.list}>
        {(spaces) => (
          <PageScroll>
            {spaces.map((space, index) => (
              <SpaceSection
                key={index}
                space={space}
                isEdit={store.isEdit}
                onAdd={() => void this.create(space)}
                onOpen={(template) => void this.open(template)}
                onDelete={(template) => void this.delete(template)}
              />
            ))}
          </PageScroll>
        )}
      </LoadView>
    );
  }
}
