/*
 * Shows a scheme from its store and sends every change back to it. Opening hands the route's
 * parameters to the store and then loads; `LoadView` draws the spaces once `config` is there,
 * while the bar follows the store on its own. Each slot's card reports back with a position, and a
 * single `ParamEditModal` serves them all. Saving splits in two: a scene leads on to its result
 * page, a light effect first asks for a name and then goes back. Whatever waits for an answer
 * checks `isInUse` before it goes on.
 */
import { Observer } from "mobx-react";
import * as React from "react";
import { StyleSheet, View } from "react-native";
import { listOf } from "../../../base/cloud/answers";
import type { LightBoxSpace, VirtualDeviceAction } from "../../../base/cloud/api/lightBox";
import type { Id } from "../../../base/cloud/records";
import { confirm } from "../../../base/dialog/confirm";
import { BasePage } from "../../../base/page/BasePage";
import { CommonModal } from "../../../base/plugin/CommonModal";
import { colors } from "../../../base/resource/colors";
import { scale } from "../../../base/resource/dimens";
import { HeaderTabView } from "../../../base/widget/layout/HeaderTabView";
import { LoadView } from "../../../base/widget/state/LoadView";
import { FootButton } from "../../../base/widget/button/FootButton";
import { ParamEditModal } from "../values/ParamEditModal";
import { BAR_HEIGHT, ConfigBar } from "./ConfigBar";
import { DeviceSelect } from "./DeviceSelect";
import { EffectPictures, PICTURES_HEIGHT } from "./EffectPictures";
import type { LightBoxConfigSource, SchemeParams } from "./LightBoxConfigStore";
import { strings } from "./strings";

/** From here on the pictures have left the title bar. */
const PAST_PICTURES = PICTURES_HEIGHT - scale(50);

/** A scheme, space by space: the user changes its devices and values, and saves it as a scene or a light effect. */
export class LightBoxConfigPage extends BasePage<{ LightBoxConfigStore: LightBoxConfigSource }, SchemeParams> {
  private readonly store = this.props.LightBoxConfigStore;
  /**
   * One dialog for all slots: `setParam` gives it the parameters and the callback that knows which
   * value to write.
   */
  private readonly EditDyRef = React.createRef<ParamEditModal>();

  override onOpen(): void {
    this.holdStore(this.store, () => {
      // Must come before `load`, which has only the store to learn from which scheme is meant.
      this.store.initData(this.props.route.params);
      return this.store.load();
    });
  }

  override getInitProps() {
    return this.store.config.isLoaded ? { SafeAreaViewBackgroundColor: colors.white } : undefined;
  }

  override navigationOptions() {
    // The page draws its own `ConfigBar` over the pictures.
    return { hidden: true };
  }

  /** A dialog may be answered when the page has gone, or the store holds another scheme. */
  private get isInUse(): boolean {
    return this.holds(this.store) && this.props.navigation.isFocused();
  }

  private showPush(sceneId?: Id | false): void {
    // A falsy id, as after a failed save, leaves the user here. `replace` takes this page off the
    // stack, so the way back from the result doesn't lead into it again.
    if (sceneId && this.isInUse) this.props.navigation.replace("LightBoxConfigResultPage", { sceneId });
  }

  private async save(): Promise<void> {
    const { store } = this;
    // Stops before any request if no slot has a device.
    if (store.getSlotDevices().length === 0) return CommonModal.showShort(strings.chooseDevicesFirst);
    // `store.sceneId` decides between changing a scene and creating one; both yield the id for
    // `showPush`.
    if (!store.isTrendScene()) return this.showPush(await (store.sceneId ? store.edit() : store.save()));
    const saveAs = (name: string) => void this.saveEffect(name);
    CommonModal.showSinglePrompt(store.lightEffectName, strings.askEffectName, strings.sure_string, saveAs);
  }

  private async saveEffect(name: string): Promise<void> {
    // Checked before the name is set, because the prompt may be answered long after it was opened
    // and the store may serve another scheme by then.
    if (!this.isInUse) return;
    this.store.setLightEffectName(name);
    if (await this.store.saveLightEffect(name, this.store.isEdit)) this.goBackOnce();
  }

  private async delete(): Promise<void> {
    const isSure = await confirm({ title: strings.askDelete, sure: strings.sure });
    // The order matters: `isInUse` is read after the dialog's answer and before the deletion, and
    // the page closes only if the store reports success.
    if (isSure && this.isInUse && (await this.store.delete())) this.goBackOnce();
  }

  private renderSlot(space: LightBoxSpace, slot: VirtualDeviceAction) {
    const { store, EditDyRef } = this;
    // A tuple, so that it can be spread as the first two arguments of the store's methods.
    const at = [space.spaceId, slot.virtualDeviceId] as const;
    const choose = () => {
      // Devices of the other slots go along as `disableDevices`, so that the list can lock them.
      const params = { data: space, item: slot, disableDevices: store.getOtherDevices(slot.virtualDeviceId) };
      this.props.navigation.navigate("LightBoxDeviceList", params);
    };
    return (
      <DeviceSelect
        key={slot.virtualDeviceId}
        data={slot}
        isTrend={store.isTrendScene()}
        onClick={choose}
        onFind={(device) => void store.sendTest(false, device)}
        onRemove={(device) => store.removeDevice(...at, device)}
        onChange={(position, params) =>
          EditDyRef.current?.setParam(params, false, (value: number) => store.updateAttributes(...at, position, value))
        }
        onChangeDy={(segment, position, params) =>
          EditDyRef.current?.setParam(params, true, (values: Record<string, number>) =>
            store.updateDyAttributes(...at, segment, position, values),
          )
        }
      />
    );
  }

  /**
   * An arrow property, because `LoadView` calls it without the page as `this`. Scrolling reports
   * only whether the offset is below `PAST_PICTURES`; at exactly that offset the bar already gets
   * its ground.
   */
  private readonly renderScheme = () => {
    const { sceneConfig: spaces, effectPictures } = this.store;
    return (
      <>
        <HeaderTabView
          look="theme"
          header={<EffectPictures addresses={effectPictures} />}
          titles={spaces.map(({ spaceName }) => spaceName ?? "")}
          topOffset={BAR_HEIGHT}
          onScroll={(offset) => this.store.setHiddenBg(offset < PAST_PICTURES)}
        >
          {(tab) => listOf(spaces[tab]?.virtualDeviceActions).map((slot) => this.renderSlot(spaces[tab]!, slot))}
        </HeaderTabView>
        <FootButton isOnWhite title={strings.save} onPress={() => void this.save()} />
      </>
    );
  };

  /**
   * Run by `Observer`, so a change of `hiddenBg` redraws the bar without the rest of the page.
   * While nothing is loaded there is no picture, and the bar keeps its ground. The result page is
   * offered only for an existing scene, deletion for an existing light effect too.
   */
  private readonly renderBar = () => {
    const { store } = this;
    const { isEdit, sceneId } = store;
    return (
      <ConfigBar
        isOnPicture={store.config.isLoaded && store.hiddenBg}
        onBack={this.onLeftPress}
        onPushStatus={isEdit && !store.isTrendScene() ? () => this.showPush(sceneId) : undefined}
        onDelete={isEdit ? () => void this.delete() : undefined}
      />
    );
  };

  /**
   * The bar comes after the content so that it lies on top of it.
   */
  override renderContent(): React.ReactNode {
    return (
      <View style={styles.page}>
        <LoadView of={this.store.config}>{this.renderScheme}</LoadView>
        <Observer>{this.renderBar}</Observer>
        <ParamEditModal ref={this.EditDyRef} />
      </View>
    );
  }
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.colorBackground } });
