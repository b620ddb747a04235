/*
 * Shows a template's pictures and a card for each of its slots, where lamps are added, retried,
 * removed or found. The route's params decide whether the detail of an existing template or that
 * of a bare space is loaded. Lamps are chosen on a second page, which writes to the same editor
 * store, so no result travels back through navigation. Saving asks for a name, sends the template,
 * has the list reloaded and closes the page.
 */
import * as React from "react";
import { Image, StyleSheet } from "react-native";
import type { Id } from "../../../base/cloud/records";
import { ErrorCode } from "../../../base/dialog/ErrorCode";
import { ModalUtil } from "../../../base/dialog/ModalUtil";
import { BasePage } from "../../../base/page/BasePage";
import { CommonModal } from "../../../base/plugin/CommonModal";
import { colors } from "../../../base/resource/colors";
import { dimens, scale } from "../../../base/resource/dimens";
import { Carousel } from "../../../base/widget/layout/Carousel";
import type { NavigationBarProps } from "../../../base/widget/layout/NavigationBar";
import { PageScroll } from "../../../base/widget/layout/PageScroll";
import { LoadView } from "../../../base/widget/state/LoadView";
import { FootButton } from "../../../base/widget/button/FootButton";
import type { CreateGroupTemplateStore } from "./CreateGroupTemplateStore";
import type { ListStores } from "./GroupTemplateList";
import type { SlotGroup } from "./SlotGroup";
import { strings } from "./strings";
import { VirtualDeviceCard } from "./VirtualDeviceCard";

/**
 * The list's stores come along because a save reloads that list. The page that chooses lamps
 * builds on this type in turn, to reach the editor's store.
 */
export interface EditorStores extends ListStores {
  CreateGroupTemplateStore: typeof CreateGroupTemplateStore;
}

interface Params {
  spaceId: Id;
  /** For a new template the name of its space. */
  lightGroupTemplateName?: string;
  /** These three for a template that exists. */
  isEdit?: boolean;
  templateId?: Id;
  templateSource?: string;
  /** False for a default template. */
  canEdit?: boolean;
}

/** Shows a template, and fills it with lamps. The mesh link is that of the list below it. */
export class CreateGroupTemplate extends BasePage<EditorStores, Params> {
  override navigationOptions(): NavigationBarProps {
    // Stays the name the page was opened with: a name entered on saving goes to the store, not to
    // the route.
    return { title: this.props.route.params.lightGroupTemplateName };
  }

  override onOpen(): void {
    const { CreateGroupTemplateStore: store, route } = this.props;
    const { spaceId, templateId, templateSource, isEdit, lightGroupTemplateName } = route.params;
    this.holdStore(store, () => {
      // Has to run before either load, because a load takes the heading it finds at its start and
      // keeps to it.
      store.initData({ templateId, spaceId, templateName: lightGroupTemplateName ?? "" });
      return isEdit ? store.getTempDetail(templateId ?? "", templateSource, spaceId) : store.getSpaceDetail(spaceId);
    });
  }

  private get canEdit(): boolean {
    // A missing value counts as true, so only an explicit false takes the save button away and
    // makes the cards read-only.
    return this.props.route.params.canEdit ?? true;
  }

  private addDevices(slot: SlotGroup): void {
    const { CreateGroupTemplateStore: store, navigation } = this.props;
    const { virtualDeviceType, virtualDeviceId } = slot;
    // Worked out at the tap, from the lamps the slots hold at that moment. The slot's own lamps
    // are among them for any type, so the next page can start with nothing added and offer new
    // lamps only.
    const disableDevices = store.takenFor(slot);
    navigation.navigate("CreateGroupDeviceList", {
      virtualDeviceType,
      virtualDeviceId,
      addDevices: [],
      disableDevices,
    });
  }

  private async save(): Promise<void> {
    const { CreateGroupTemplateStore: store, GroupTemplateListStore } = this.props;
    const name = await ModalUtil.onInputTip(store.templateName, strings.nameHint, strings.sure);
    // The page may have closed while the name was being typed. Without this check the name would
    // go into the heading of a later visit.
    if (!this.holds(store)) return;
    if (ErrorCode.isNull(name)) return CommonModal.showShort(strings.nameIsEmpty);
    store.setName(name);
    // A save that fails leaves the page open, with the entered name kept in the store for the next
    // try. After a good one the list reloads in the background while this page closes.
    if (!(await store.saveLightGroup())) return;
    void GroupTemplateListStore.getList();
    this.goBackOnce();
  }

  /**
   * An arrow function in a field, because it is given to map by itself and would lose its `this`
   * as a method. The callbacks pass on the slot object, and each reads the mesh link when it is
   * called.
   */
  private readonly renderSlot = (slot: SlotGroup, index: number) => {
    const { CreateGroupTemplateStore: store, MeshConnectStore: mesh } = this.props;
    return (
      <VirtualDeviceCard
        key={index}
        slot={slot}
        canEdit={this.canEdit}
        onAddDevice={() => this.addDevices(slot)}
        retryDevice={(lamp) => void store.retryAction(mesh.linkSuccess, slot, lamp)}
        deleteDevice={(lamp) => void store.removeAction(mesh.linkSuccess, slot, lamp)}
        findDevice={(lamp) => void store.sendTest(mesh.linkSuccess, lamp)}
      />
    );
  };

  /**
   * The button is `false` when the template can't be edited, which leaves the page without one.
   * The indicator appears from two pictures on.
   */
  override renderContent(): React.ReactNode {
    const { template, spaceRoomPictureVos: pictures, virtualDeviceVos } = this.props.CreateGroupTemplateStore;
    return (
      <LoadView of={template}>
        {() => (
          <PageScroll
            bounces={false}
            contentContainerStyle={styles.content}
            button={this.canEdit && <FootButton title={strings.save} onPress={() => void this.save()} />}
          >
            <Carousel showIndicator={pictures.length > 1}>
              {pictures.map(({ pictureUrl: uri }, index) => (
                <Image key={index} source={{ uri }} style={styles.picture} />
              ))}
            </Carousel>
            {virtualDeviceVos.map(this.renderSlot)}
          </PageScroll>
        )}
      </LoadView>
    );
  }
}

const { upAndDownSpacing } = dimens;
/**
 * The background colour fills the picture's frame until the picture has been loaded.
 */
const styles = StyleSheet.create({
  content: { paddingVertical: upAndDownSpacing },
  picture: {
    width: scale(343),
    height: scale(188),
    alignSelf: "center",
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.colorBorder,
  },
});
