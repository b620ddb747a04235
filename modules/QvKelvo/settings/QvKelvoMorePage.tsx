/*
 * Shows the fades and memories of a track-light controller and sends changes through the detail
 * store. The base page supplies the frame; the methods here fill in the store, the way to device
 * management, the setting cards and the clearing of the configuration.
 */
import type * as React from "react";
import { BaseMore } from "../../base/page/device/BaseMore";
import { ClearConfig } from "../../base/widget/button/ClearConfig";
import { CardSwitch } from "../../base/widget/row/CardSwitch";
import { LightSettingCards } from "../../kit/light/LightSettingCards";
import type { Setting } from "../commands";
import type { QvKelvoDetailSource } from "../QvKelvoDetailStore";
import type { QvKelvoStores } from "../stores";
import { strings } from "../strings";

/** What a fade lasts until the controller says otherwise. */
const USUAL_FADE_MS = 2000;

/** The settings of a track-light controller. They hold for all its loops. */
export class QvKelvoMorePage extends BaseMore<QvKelvoStores, QvKelvoDetailSource> {
  override initData(): QvKelvoDetailSource {
    return this.props.QvKelvoStore.QvKelvoDetailStore;
  }

  override gotoDeviceManage(): void {
    this.props.navigation.navigate("QvKelvoManagePage");
  }

  override renderContentOne(): React.ReactNode {
    const store = this.initData();
    // A visitor gets neither the cards nor, with them, the way to the light modes.
    if (store.isVisitor()) return null;
    // The fallback replaces a missing value but not 0, so a fade that is turned off shows 0
    // seconds; 2500 gives 2.5, and an unknown fade 2.
    const seconds = (fade: Setting) => (store.getProperties(fade) ?? USUAL_FADE_MS) / 1000;
    const memory = (setting: Setting) => {
      // An unknown memory counts as off, so a press sends 1. The press sends the opposite of what
      // was drawn.
      const isOn = !!store.getProperties(setting);
      return { switchValue: isOn, switchOnPressEvent: () => void store.sendSetting(setting, isOn ? 0 : 1) };
    };
    return (
      <LightSettingCards
        goModes={() => this.props.navigation.navigate("SceneListPage")}
        seconds={{ OnRampTime: seconds("OnRampTime"), OffRampTime: seconds("OffRampTime") }}
        onFade={(fade, ms) => void store.sendSetting(fade, ms)}
      >
        <CardSwitch leftTitle={strings.switchMemory} {...memory("PowerSwitchSave")} />
        <CardSwitch leftTitle={strings.lightMemory} {...memory("PowerDownSave")} />
      </LightSettingCards>
    );
  }

  override bottomContentView(): React.ReactNode {
    return <ClearConfig of={this.initData()} />;
  }
}
