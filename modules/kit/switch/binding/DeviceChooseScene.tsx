/*
 * Lists the home's scenes with a tick on the chosen one and binds that scene to the key named in
 * the route params. The page keeps no choice of its own: list and tick live in
 * DeviceChooseSceneStore, the cards read and change them there, and the button below the list
 * starts the binding. The page closes after a successful outcome and otherwise stays as it was,
 * tick included.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { FlatList, StyleSheet } from "react-native";
import type { Id } from "../../../base/cloud/records";
import { BasePage } from "../../../base/page/BasePage";
import { dimens, scale } from "../../../base/resource/dimens";
import { images } from "../../../base/resource/images";
import { CardTick } from "../../../base/widget/row/CardTick";
import { ListEmpty } from "../../../base/widget/state/ListEmpty";
import { LoadView } from "../../../base/widget/state/LoadView";
import { FootButton } from "../../../base/widget/button/FootButton";
import type { KeyRef, SwitchSceneSummary } from "../cloud";
import { strings } from "../resource/strings";
import { sceneCover } from "../../scene/sceneCover";
import type { SwitchStores } from "../stores";
import type { DeviceChooseSceneStore } from "./DeviceChooseSceneStore";

const texts = strings.deviceChooseScene;

interface Params extends Partial<KeyRef> {
  /** What the key runs now. */
  sceneId?: Id | null;
  /** Comes with the launch. */
  globalProductId?: Id;
}

/** "选择场景" for a key. */
export class DeviceChooseScene extends BasePage<SwitchStores, Params> {
  protected override readonly pageTitle = texts.title;

  /**
   * Reading the props in a field initializer works because the base constructor has run by then.
   */
  private readonly store = this.props.bundleModal.DeviceChooseSceneStore;

  override onOpen(): void {
    this.holdStore(this.store, () => this.store.initData(this.props.route.params.sceneId));
  }

  private async bind(): Promise<void> {
    const { iotId, identifier, globalProductId } = this.props.route.params;
    // The params are partial, so gaps are filled to give the store the complete key that its type
    // asks for.
    const key = { iotId: iotId ?? "", identifier: identifier ?? "", pId: globalProductId ?? "" };
    if ((await this.store.bindSinkScene(key)).ok) this.goBackOnce();
  }

  override renderContent(): React.ReactNode {
    const { store } = this;
    // List and button come from the same function, so there is no button to press until LoadView
    // has scenes to show.
    return (
      <LoadView of={store.sinkSceneList} empty={<ListEmpty noDataText={texts.noSceneData} />}>
        {(scenes) => (
          <>
            <FlatList
              data={scenes}
              keyExtractor={({ id }) => String(id)}
              renderItem={({ item }) => <SceneCard store={store} scene={item} />}
              showsVerticalScrollIndicator={false}
            />
            <FootButton title={texts.bindSceneBtnText} onPress={() => void this.bind()} />
          </>
        )}
      </LoadView>
    );
  }
}

interface SceneCardProps {
  store: DeviceChooseSceneStore;
  scene: SwitchSceneSummary;
}

/**
 * FlatList renders the rows outside the page's own render, and the scenes array stays the same
 * when the tick moves. As an observer that calls `isTicked` itself, a card still redraws; without
 * that the old tick would stay visible.
 */
const SceneCard = observer(function SceneCard({ store, scene }: SceneCardProps) {
  // A tap on the card just moves the tick, while the button runs the scene at once and leaves the
  // choice alone.
  return (
    <CardTick
      size="big"
      viewStyle={styles.card}
      leftIcon={scene.icon ? { uri: scene.icon } : images.scene()}
      leftIconStyle={styles.cover}
      leftTitle={scene.name}
      leftTitleLines={2}
      isTick={store.isTicked(scene)}
      onPressEvent={() => store.onCardTickPress(scene.id)}
      buttonText={strings.test}
      buttonOnPressEvent={() => void store.onCardTestPress(scene.id)}
    />
  );
});

const styles = StyleSheet.create({
  card: { alignSelf: "center", marginTop: dimens.upAndDownSpacing },
  cover: { ...sceneCover, marginRight: scale(12) },
});
