/*
 * Gives the shared settings page its lamp, and adds the light's settings with two memory switches.
 * The switches show what the store holds and send the opposite, so a refused command leaves them
 * as they were. Light modes and device management are pages of their own, reached by route name.
 */
import type * as React from "react";
import { BaseMore } from "../../../base/page/device/BaseMore";
import { CardSwitch } from "../../../base/widget/row/CardSwitch";
import { ClearConfig } from "../../../base/widget/button/ClearConfig";
import type { LampDetailStore } from "../LampDetailStore";
import { strings } from "../resource";
import type { LampStores } from "../stores";
import { LightSettings } from "./LightSettings";

/** The settings of a lamp. */
export class LampMorePage extends BaseMore<LampStores, LampDetailStore> {
  override initData(): LampDetailStore {
    return this.props.lamp.LampDetailStore;
  }

  /**
   * The route is put together from the definition's name, so a bundle has to register its
   * management page under exactly that name, followed by ManagePage.
   */
  override gotoDeviceManage(): void {
    this.props.navigation.navigate(`${this.initData().definition.name}ManagePage`);
  }

  override renderContentOne(): React.ReactNode {
    const lamp = this.initData();
    if (lamp.isVisitor()) return null;
    return (
      <LightSettings lamp={lamp} goModes={() => this.props.navigation.navigate("LightModalPage")}>
        <CardSwitch
          leftTitle={strings.switchMemory}
          switchValue={lamp.PowerSwitchSave}
          switchOnPressEvent={() => void lamp.sendCmd("PowerSwitchSave", lamp.PowerSwitchSave ? 0 : 1)}
        />
        <CardSwitch
          leftTitle={strings.lightMemory}
          // the property counts the other way round
          switchValue={lamp.threeDimmerEnable === 0}
          switchOnPressEvent={() => void lamp.sendCmd("ThreeDimmerEnable", lamp.threeDimmerEnable ? 0 : 1)}
        />
      </LightSettings>
    );
  }

  override bottomContentView(): React.ReactNode {
    return <ClearConfig of={this.initData()} />;
  }
}
