/*
 * Draws a captioned card for the left and for the right key, and opens an editor for the one that
 * is pressed. What the cards show comes from the route params, whose names are put together from
 * the side. The switch's definition decides where a press leads and which remark stands beside the
 * caption. Picture and name are settled in lookOfKey, which needs nothing of the page.
 */
import * as React from "react";
import { StyleSheet, Text } from "react-native";
import { BasePage } from "../../../../base/page/BasePage";
import { colors } from "../../../../base/resource/colors";
import { dimens } from "../../../../base/resource/dimens";
import { Caption } from "../../../../base/widget/row/Caption";
import { CardGroup } from "../../../../base/widget/row/CardGroup";
import { CardText } from "../../../../base/widget/row/CardText";
import type { SwitchKeyRecord } from "../../keys";
import { images } from "../../resource/images";
import { strings } from "../../resource/strings";
import { sceneCover } from "../../../scene/sceneCover";
import type { SwitchStores } from "../../stores";

const texts = strings.deviceEditButton;

/** A key with the picture of its scene. */
type KeyScene = SwitchKeyRecord & { icon?: string };

/**
 * The page reads these fields as `${side}BtnScene` and `${side}BtnSceneHasConfigured`, so both
 * sides have to keep the same pattern of names.
 */
export interface TwoKeys {
  leftBtnSceneHasConfigured?: boolean;
  leftBtnScene?: KeyScene;
  rightBtnSceneHasConfigured?: boolean;
  rightBtnScene?: KeyScene;
}

/** What stands for a key: its scene, or that it has none. */
export const lookOfKey = (hasScene?: boolean, key?: KeyScene) => ({
  picture: hasScene && key?.icon ? { uri: key.icon } : images.setting(),
  isCover: !!(hasScene && key?.icon),
  name: hasScene ? key?.name : strings.noSetting,
});

/** "编辑按键": the left and the right key, each with its scene. */
export class DeviceEditButton extends BasePage<SwitchStores, TwoKeys> {
  protected override readonly pageTitle = texts.title;

  private get editsOwnScenes(): boolean {
    return this.props.bundleModal.DeviceDetailStore.definition.editsOwnScenes;
  }

  private edit(side: "left" | "right"): void {
    const { navigation, route } = this.props;
    // A side without a record still opens its page, with undefined ids.
    const { id, localSceneId, iotId, identifier } = route.params[`${side}BtnScene`] ?? {};
    // With own scenes both keys share one editor. Otherwise the left key is passed on by its scene
    // ids and the right one by device and identifier.
    if (this.editsOwnScenes) navigation.navigate("DeviceCreateScene", { isEdit: false, iotId, identifier });
    else if (side === "left") navigation.navigate("SceneChooseRoom", { id, localSceneId });
    else navigation.navigate("DeviceChooseScene", { iotId, identifier });
  }

  override renderContent(): React.ReactNode {
    const { params } = this.props.route;
    // `as const` keeps the sides as literal types, so the names built from them are checked
    // against TwoKeys.
    return (["left", "right"] as const).map((side) => {
      const hasScene = params[`${side}BtnSceneHasConfigured`];
      const { picture, isCover, name } = lookOfKey(hasScene, params[`${side}BtnScene`]);
      // Just the left key can carry the default remark, and not on a switch that edits its own
      // scenes.
      const isDefault = side === "left" && !this.editsOwnScenes;
      return (
        <React.Fragment key={side}>
          <Caption text={texts[`${side}Btn`]}>
            <Text style={styles.remark}>{isDefault ? texts.defaultScene : texts.customScene}</Text>
          </Caption>
          <CardGroup>
            <CardText
              size="big"
              leftIcon={picture}
              leftIconStyle={isCover ? sceneCover : undefined}
              leftTitle={name}
              title={hasScene ? strings.edit : strings.create}
              onPressEvent={() => this.edit(side)}
            />
          </CardGroup>
        </React.Fragment>
      );
    });
  }
}

const styles = StyleSheet.create({
  remark: { fontSize: dimens.fontSize12, color: colors.colorFontRemark },
});
