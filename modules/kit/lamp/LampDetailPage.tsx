import type * as React from "react";
import { BaseMeshDeviceDetail } from "../../base/page/device/BaseMeshDeviceDetail";
import { BigButton } from "../../base/widget/BigButton";
import { ColorCircle } from "../../base/widget/ColorCircle";
import { LightSlider } from "../../base/widget/LightSlider";
import { getColorStep, SLIDER_LIGHT } from "../light/scales";
import type { LampDetailStore } from "./LampDetailStore";
import { strings } from "./resource";
import type { LampStores } from "./stores";

/** The panel of a lamp or a light group. */
export class LampDetailPage extends BaseMeshDeviceDetail<LampStores, LampDetailStore> {
  override initData(): LampDetailStore {
    return this.props.lamp.LampDetailStore;
  }

  override getInitPageProps() {
    return { hideUseImage: true, hideOnOffSwitch: true, scrollEnabled: this.initData().scrollEnable };
  }

  override onRightPress(): void {
    const { isLightGroup, definition } = this.initData();
    this.props.navigation.navigate(isLightGroup ? "LampGroupMorePage" : `${definition.name}MorePage`);
  }

  override renderMeshChildRenView(): React.ReactNode {
    const lamp = this.initData();
    return (
      <>
        <ColorCircle
          enable={lamp.isOn}
          initProgress={lamp.initColorPer}
          step={getColorStep(lamp.kelvinRange)}
          onEnd={(progress) => lamp.onTemperature(progress)}
        />
        <LightSlider
          enabled={lamp.isOn}
          initProgress={lamp.initLightPer}
          step={SLIDER_LIGHT}
          onRelease={(progress) => lamp.onLightSlider(progress)}
        />
        <BigButton
          title={lamp.isOn ? strings.turnOff : strings.turnOn}
          onPressEvent={() => lamp.sendCmd("PowerSwitch", lamp.isOn ? 0 : 1)}
        />
      </>
    );
  }
}
