/*
 * Shows one proposed scene and lets the user choose its devices before saving it. The route's
 * parameters start the load, and `LoadView` stands in until the template is there. The store then
 * decides between two views: the scene with its tickable conditions and actions, or a hint that
 * devices are missing, with a button to the bundle that adds them. Ticks live in the store and the
 * page only passes taps on; a successful save closes the whole bundle.
 */
import * as React from "react";
import { Image, ScrollView, StyleSheet, Text } from "react-native";
import { openBundle } from "../../base/bundle/openBundle";
import { BasePage } from "../../base/page/BasePage";
import type { FromLaunch } from "../../base/page/routes";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardTick } from "../../base/widget/row/CardTick";
import { EmptyView } from "../../base/widget/state/EmptyView";
import { LoadView } from "../../base/widget/state/LoadView";
import { FootButton } from "../../base/widget/button/FootButton";
import type { RecommendSceneTemplate } from "../cloud";
import { BlockTitle } from "../editor/blocks";
import { ManualCard } from "../editor/ConditionCards";
import { textOf } from "../model/items";
import { colors, dimens, images, pictureAt, scale, strings } from "../resource";
import type { Offer, RecommendStart, RecommendStore } from "./SceneRecommendEditStore";

const texts = strings.RecommendSceneEdit;

/**
 * `icon` is the address of the picture on top; it comes with the route and not with the loaded
 * template.
 */
type Params = FromLaunch<RecommendStart & { icon?: string }>;

/** One of the cloud's four ideas for a scene, made of the home's own devices. */
export class SceneRecommendEditPage extends BasePage<{ SceneRecommendEditStore: RecommendStore }, Params> {
  private readonly store = this.props.SceneRecommendEditStore;

  /**
   * An arrow function, so that it keeps its `this` when `holdStore` calls it. The same parameters
   * serve for the first load and for each later one.
   */
  private readonly load = () => this.store.getRecommendSceneDevice(this.props.route.params ?? {});

  override onOpen() {
    this.holdStore(this.store, this.load);
  }

  /** Perhaps with the device that was missing. */
  override onReturn() {
    // Loading again sets the ticks back to their defaults, so it happens only while the view of
    // missing devices is shown, where there are none to lose. A list that is still loading or has
    // failed is left alone.
    if (this.store.showNewSceneItem.isLoaded && this.store.showAddDeviceView) this.load();
  }

  private async save() {
    // `createScene` answers false when no action is ticked, when the cloud refuses, and once the
    // scene has been saved; the page then stays as it is.
    if (await this.store.createScene()) this.props.navigation.closeBundle();
  }

  override renderContent() {
    // The store's lists are empty before the first answer, which would read as missing devices.
    // Rendering only what has loaded keeps that hint from appearing too early.
    return <LoadView of={this.store.showNewSceneItem}>{(scene) => this.renderLoaded(scene)}</LoadView>;
  }

  private renderLoaded(scene: RecommendSceneTemplate) {
    const { showAddDeviceView, idea } = this.store;
    const picture = pictureAt(this.props.route.params?.icon);
    return (
      <>
        <ScrollView showsVerticalScrollIndicator={false}>
          {!!scene.name && picture && <Image source={picture} style={styles.picture} />}
          <Text accessibilityRole="header" style={styles.name}>
            {textOf(scene.name)}
          </Text>
          {showAddDeviceView ? (
            <EmptyView
              picture={images.icon_default_no_scene()}
              text={idea?.text}
              above={scale(80)}
              between={scale(12)}
            />
          ) : (
            this.renderScene(scene)
          )}
        </ScrollView>
        {showAddDeviceView ? (
          <FootButton title={texts.addDevice} onPress={() => openBundle("SmartConfig")} />
        ) : (
          <FootButton title={texts.addDeviceToScene} onPress={() => void this.save()} />
        )}
      </>
    );
  }

  /**
   * A template without `conditions` is run by hand and gets the manual card in their place.
   * Tapping a condition moves the choice to its device, while tapping an action turns just that
   * tick over.
   */
  private renderScene({ desc, conditions }: RecommendSceneTemplate) {
    const { store } = this;
    return (
      <>
        <Text style={styles.description}>{textOf(desc)}</Text>
        <BlockTitle text={store.idea?.conditionTitle ?? ""} />
        {!conditions && <ManualCard title={texts.handTitle} />}
        <Offers offers={store.conditionDevices} onPress={(offer) => store.updateConditionsItem(offer)} />
        <BlockTitle text={store.idea?.actionsTitle ?? ""} />
        <Offers offers={store.actionDevices} onPress={(offer) => store.updateRecommendSceneItem(offer)} />
      </>
    );
  }
}

/**
 * The place in the list can serve as the key, because a tap replaces offers where they stand and
 * never moves them. The `iotId` would not do, since several offers may belong to one device.
 */
const Offers = ({ offers, onPress }: { offers: readonly Offer[]; onPress: (offer: Offer) => void }) => (
  <CardGroup>
    {offers.map((offer, i) => (
      <CardTick
        key={i}
        size="big"
        leftIcon={pictureAt(offer.params.purposeImageUrl) ?? images.default()}
        leftTitle={textOf(offer.params.purposeName)}
        leftRemarkText={textOf(offer.params.roomName)}
        isTick={offer.deviceState}
        onPressEvent={() => onPress(offer)}
      />
    ))}
  </CardGroup>
);

const styles = StyleSheet.create({
  picture: { width: scale(164), height: scale(64), alignSelf: "center", borderRadius: dimens.borderRadius },
  name: { marginTop: scale(12), textAlign: "center", fontSize: dimens.fontSize24, color: colors.colorFontMain },
  description: {
    marginTop: scale(8),
    marginHorizontal: scale(32),
    textAlign: "center",
    fontSize: dimens.fontSize14,
    color: colors.colorFontSubMain,
  },
});
