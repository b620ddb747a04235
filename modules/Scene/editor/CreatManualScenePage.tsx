/*
 * Edits a scene without conditions of its own to choose: the rule is a fixed card, and a row for
 * the picture is added below the name. A successful save announces itself through
 * `SceneSavedNotice` and then gives way to the page that shows the state of the scene.
 */
import * as React from "react";
import { StyleSheet } from "react-native";
import { SceneSavedNotice } from "../../base/notice/SceneSavedNotice";
import { IconButton } from "../../base/widget/button/IconButton";
import { CardText } from "../../base/widget/row/CardText";
import { SCENE_TYPE } from "../model/constants";
import { images, pictureAt, scale, strings } from "../resource";
import { BaseCreatNewScenePage } from "./BaseCreatNewScenePage";
import { ManualCard } from "./ConditionCards";
import type { ManualSceneStore } from "./stores";

/** The editor of scenes that are run by hand, and of lightings. */
export class CreatManualScenePage extends BaseCreatNewScenePage<{ CreatManualSceneStore: ManualSceneStore }> {
  protected readonly store = this.props.CreatManualSceneStore;

  protected async onSavePressEvent() {
    // Read before the request, so that the notice names the kind that was sent.
    const { sceneType } = this.store;
    const { ok, value: sceneId } = await this.store.saveDataToApi();
    if (!ok) return;
    SceneSavedNotice.emitEvent(sceneType);
    // `replace` takes the editor off the stack. Its store accepts no further save once one has
    // succeeded, so there must be no way back to it.
    this.props.navigation.replace("SceneSaveStatePage", { sceneId, closeBundle: true });
  }

  protected override renderDetailButton() {
    // The base page draws this button just for a saved scene, so the empty default only satisfies
    // the type.
    const { sceneId = "" } = this.params;
    const open = () => this.props.navigation.navigate("SceneSaveStatePage", { sceneId, closeBundle: false });
    return <IconButton label={strings.sceneDetail} icon={images.icon_scene_detail()} size={22} onPress={open} />;
  }

  protected override renderPictureRow() {
    const { store } = this;
    const { sceneType, iconSrc: imageSrc } = store;
    // Without a picture the row shows a text in its place, and the style falls away as well.
    const picture = pictureAt(imageSrc);
    return (
      <CardText
        size="big"
        leftTitle={strings.sceneImg}
        title={picture ? undefined : strings.noSceneImg}
        rightIcon={picture}
        rightIconStyle={picture && (sceneType === SCENE_TYPE.LIGHT ? styles.sign : styles.banner)}
        onPressEvent={() =>
          this.props.navigation.navigate("ChooseIconPage", {
            sceneType,
            imageSrc,
            // Address and id of the picture are set together in the store, so they can't drift
            // apart.
            callBack: (chosen) => store.setPicture(chosen),
          })
        }
      />
    );
  }

  protected renderRuleView() {
    return <ManualCard title={strings.CreatManualScene.actionRule} />;
  }
}

const styles = StyleSheet.create({
  banner: { width: scale(112), height: scale(44), borderRadius: scale(8) },
  sign: { width: scale(40), height: scale(40) },
});
