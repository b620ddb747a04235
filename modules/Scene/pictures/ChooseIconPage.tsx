/*
 * Shows a grid of pictures for a scene and hands the chosen one to the opener. On opening, the
 * scene type decides which list the store loads: icons for a manual scene, light effects for the
 * others. The grid reads that store and marks the picture whose address came with the route.
 */
import * as React from "react";
import { BasePage } from "../../base/page/BasePage";
import { createStore } from "../../base/store/Store";
import { PictureGrid } from "../../kit/scene/PictureGrid";
import { getSceneIconList, getSceneLightEffect, type ScenePicture, ScenePictures } from "../../kit/scene/pictures";
import { SCENE_TYPE } from "../model/constants";
import { strings } from "../resource";

export const IconListStore = createStore(ScenePictures);

interface Params {
  sceneType?: number;
  /** The address of the scene's present picture. */
  imageSrc?: string;
  callBack?: (picture: ScenePicture) => void;
}

export class ChooseIconPage extends BasePage<{ IconListStore: ScenePictures }, Params> {
  protected override readonly pageTitle = strings.choose_icon;

  override onOpen() {
    const { IconListStore: store, route } = this.props;
    const { sceneType = SCENE_TYPE.MANUAL } = route.params ?? {};
    this.holdStore(store, () => store.load(sceneType === SCENE_TYPE.MANUAL ? getSceneIconList : getSceneLightEffect));
  }

  override renderContent() {
    const { sceneType, imageSrc, callBack } = this.props.route.params ?? {};
    return (
      <PictureGrid
        pictures={this.props.IconListStore}
        chosen={imageSrc}
        asTiles={sceneType !== SCENE_TYPE.MANUAL}
        onChoose={(picture) => {
          // The opener gets the picture before the page leaves; without a `callBack` a choice just
          // closes the page.
          callBack?.(picture);
          this.goBackOnce();
        }}
      />
    );
  }
}
