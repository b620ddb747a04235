/*
 * Offers the pictures in a grid, passes it the present one as chosen, and gives the address of the
 * pressed one to the callback from the route.
 */
import * as React from "react";
import { BasePage } from "../../../../base/page/BasePage";
import { PictureGrid } from "../../../scene/PictureGrid";
import type { ScenePicture } from "../../../scene/pictures";
import { strings } from "../../resource/strings";
import type { SwitchStores } from "../../stores";

interface Params {
  sceneIconUrl?: string;
  chooseIconCallback?: (url: string) => void;
}

/** "选择图标" for a key's own scene. */
export class SceneChooseIcon extends BasePage<SwitchStores, Params> {
  protected override readonly pageTitle = strings.sceneChooseIcon.title;

  /** The list of the last visit stands until the new one has come. */
  override onOpen(): void {
    void this.props.bundleModal.SceneChooseIconStore.load();
  }

  /**
   * An arrow function in a field keeps `this` when the grid calls it, and stays the same function
   * from one drawing to the next. A press chooses and leaves at once, without a confirm step.
   */
  private readonly choose = ({ url }: ScenePicture): void => {
    this.props.route.params.chooseIconCallback?.(url);
    this.goBackOnce();
  };

  override renderContent(): React.ReactNode {
    const { bundleModal, route } = this.props;
    return (
      <PictureGrid
        pictures={bundleModal.SceneChooseIconStore}
        chosen={route.params.sceneIconUrl}
        onChoose={this.choose}
      />
    );
  }
}
