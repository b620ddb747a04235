/*
 * Stacks the knob's card, the keys that the base panel draws and a switch button. One store feeds
 * it all, so a low-power switch loses the ruler and the button together. Turning the ruler asks
 * the store for brighter or darker steps, while a press on the card opens the lamp chooser with
 * the present binding.
 */
import * as React from "react";
import { View } from "react-native";
import { CardGroup } from "../base/widget/row/CardGroup";
import { SwitchButton } from "../kit/switch/buttons";
import { KeyCard } from "../kit/switch/KeyCard";
import { SwitchPanel } from "../kit/switch/SwitchPanel";
import type { DimmerStore } from "./DimmerStore";
import { DimmerSlider } from "./knob/DimmerSlider";

/** The knob above the keys. A switch that sleeps on its battery would hear neither the ruler nor the switch button. */
export class DeviceDetailPage extends SwitchPanel<DimmerStore> {
  override renderMeshChildRenView(): React.ReactNode {
    const store = this.initData();
    return (
      <>
        {this.renderKnob()}
        {super.renderMeshChildRenView()}
        {!store.isLowPower && <SwitchButton onPress={() => store.onSwitchPressed()} />}
      </>
    );
  }

  private renderKnob(): React.ReactNode {
    const store = this.initData();
    const { knob, bindDevices, isLowPower } = store;
    // A visitor can't choose a lamp, and low power takes the ruler away, so for both at once the
    // card would offer nothing to do.
    if (!knob || (store.isVisitor() && isLowPower)) return null;
    // With nothing bound, `lamp` is undefined and the card gets no duty; a bound lamp without a
    // name gives it an empty text instead.
    const [lamp] = bindDevices;
    const params = { bindDevices, dimmerIotId: knob.iotId, dimmerElementId: knob.identifier };
    const chooseLamp = () => this.props.navigation.navigate("DimmerChooseDevice", params);
    return (
      <CardGroup>
        {/* one child, so that no line parts the knob from its ruler */}
        <View>
          <KeyCard
            of={knob}
            duty={lamp && (lamp.nickName ?? "")}
            onPress={store.isVisitor() ? undefined : chooseLamp}
          />
          {lamp && !isLowPower && (
            <DimmerSlider
              onAdd={(steps) => void store.changeDimmerLight(steps)}
              onReduce={(steps) => void store.changeDimmerLight(-steps)}
            />
          )}
        </View>
      </CardGroup>
    );
  }
}
