/*
 * Sets a curtain's command and opening on two wheels. The page's state starts from the device in
 * the route params and follows the wheels; the scene learns of it on confirming, when the state is
 * turned into actions for onChangeAction. Going back any other way leaves the device's actions as
 * they were.
 */
import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { BasePage } from "../../../../base/page/BasePage";
import { colors } from "../../../../base/resource/colors";
import { dimens, scale, scaleHeight } from "../../../../base/resource/dimens";
import type { NavigationBarProps } from "../../../../base/widget/layout/NavigationBar";
import { Wheel, type WheelProps } from "../../../../base/widget/wheel/Wheel";
import { confirmBar } from "../../confirmBar";
import { strings } from "../../resource/strings";
import type { ActionSheetProps } from "./ControlSwitchModal";
import { actionsOf, type SwitchSceneDevice, USUAL, valuesOf } from "./model";

const texts = strings.curtain;
/**
 * 101 entries, "0%" to "100%", so that the index equals the percentage: entry 30 reads "30%".
 */
const OPENINGS = Array.from({ length: 101 }, (_, percent) => `${percent}%`);

type Params = { device?: SwitchSceneDevice } & Partial<Pick<ActionSheetProps, "onChangeAction">>;
/** On both wheels, the place of an entry is its value. */
type Choice = Record<"CurtainConrtol" | "CurtainPosition", number>;

function choiceOf(device?: SwitchSceneDevice): Choice {
  // The device's values are spread last and win over the usual ones, which fill in for a missing
  // device or value.
  const { CurtainConrtol, CurtainPosition } = { ...USUAL, ...(device && valuesOf(device)) };
  return { CurtainConrtol, CurtainPosition };
}

/** What a curtain does in the scene. */
export class SceneCurtainProperty extends BasePage<object, Params, Choice> {
  override state = choiceOf(this.props.route.params.device);

  override navigationOptions(): NavigationBarProps {
    return confirmBar(this.props.route.params.device?.nickName || texts.motor);
  }

  override onRightPress(): void {
    const { device, onChangeAction } = this.props.route.params;
    // Both values are written, also when just one wheel was turned. Without a device there is
    // nothing to change, and the page simply closes.
    if (device) onChangeAction?.(device, actionsOf(device, this.state));
    this.goBackOnce();
  }

  override renderContent(): React.ReactNode {
    return (
      <>
        <WheelCard
          label={texts.control}
          items={texts.commands}
          index={this.state.CurtainConrtol}
          onTurn={(CurtainConrtol) => this.setState({ CurtainConrtol })}
        />
        <WheelCard
          label={texts.position}
          items={OPENINGS}
          index={this.state.CurtainPosition}
          onTurn={(CurtainPosition) => this.setState({ CurtainPosition })}
        />
      </>
    );
  }
}

/**
 * The wheel's props are spread first, so the height and styles set here win over any passed in.
 * Rounding down gives entries of a whole height on every screen scale.
 */
const WheelCard = (wheel: WheelProps) => (
  <View style={styles.card}>
    <Text accessibilityRole="header" style={styles.title}>
      {wheel.label}
    </Text>
    <Wheel {...wheel} itemHeight={Math.floor(scaleHeight(50))} itemTextStyle={styles.entry} style={styles.wheel} />
  </View>
);

/**
 * The card's height is fixed, and `flex: 1` gives the wheel what the title leaves of it.
 */
const styles = StyleSheet.create({
  card: {
    width: scale(343),
    height: scaleHeight(290),
    alignSelf: "center",
    marginTop: dimens.upAndDownSpacing,
    padding: dimens.innerEdgeDistance,
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
  },
  title: { fontSize: dimens.fontSize16, color: colors.colorFontMain },
  wheel: { flex: 1 },
  entry: { fontSize: dimens.fontSize20 },
});
