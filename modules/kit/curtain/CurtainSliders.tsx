import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { CommonModal } from "../../base/plugin/CommonModal";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import { angleLimits, canTurn, type CurtainAction, MAX_ANGLE } from "./angle";
import { CurtainSlider } from "./CurtainSlider";
import { strings } from "./resource/strings";

interface CurtainSlidersProps extends CurtainAction {
  /** The end of a drag, or a press of minus or plus: the one value that was set, as a whole number. */
  onChange: (change: Partial<CurtainAction>) => void;
  /** A finger has come down on a bar, or has gone: meanwhile a page had better not scroll. */
  onHold?: (isHeld: boolean) => void;
  /** Each slider on a card of its own; else a line parts them. */
  asCards?: boolean;
}

const showFlipTip = () => CommonModal.showLong(strings.flipTip);

/** The sliders for opening and angle. The opening sets the angle's limits; `confirmAngle` checks the pair before a save. */
export function CurtainSliders({ percent, flipAngle, onChange, onHold, asCards }: CurtainSlidersProps) {
  const { min, max } = angleLimits(percent);
  const settingOf = (name: keyof CurtainAction, whole: number) => {
    const report = (fraction: number) => onChange({ [name]: Math.round(fraction * whole) });
    return {
      whole,
      step: 5 / whole,
      btnStep: 1 / whole,
      onStart: () => onHold?.(true),
      onAbort: () => onHold?.(false),
      onBtnPressed: report,
      onSliderRelease: (fraction: number) => {
        onHold?.(false);
        report(fraction);
      },
    };
  };
  return (
    <>
      <Block title={strings.opening} value={strings.openedBy(Math.round(percent))} isCard={asCards}>
        <CurtainSlider
          {...settingOf("percent", 100)}
          accessibilityLabel={strings.opening}
          initProgress={percent / 100}
          unit="%"
          enable
        />
      </Block>
      {!asCards && <View style={styles.line} />}
      <Block title={strings.angle} value={strings.degrees(Math.round(flipAngle))} isCard={asCards}>
        <CurtainSlider
          {...settingOf("flipAngle", MAX_ANGLE)}
          accessibilityLabel={strings.angle}
          initProgress={flipAngle / MAX_ANGLE}
          unit="°"
          enable={canTurn(percent)}
          min={min / MAX_ANGLE}
          max={max / MAX_ANGLE}
          overTipFunc={showFlipTip}
        />
      </Block>
    </>
  );
}

type BlockProps = React.PropsWithChildren<{ title: string; value: string; isCard?: boolean }>;

const Block = ({ title, value, isCard, children }: BlockProps) => (
  <View style={[styles.block, isCard ? styles.card : styles.roomy]}>
    <View style={styles.heading}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.value}>{value}</Text>
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  block: { width: scale(343), alignSelf: "center", gap: scale(12), padding: dimens.innerEdgeDistance },
  card: { marginTop: dimens.upAndDownSpacing, borderRadius: dimens.borderRadius, backgroundColor: colors.white },
  roomy: { paddingVertical: scale(28) },
  line: { width: scale(311), height: dimens.hairlineWidth, alignSelf: "center", backgroundColor: colors.colorBorder },
  heading: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  title: { fontSize: dimens.fontSize16, color: colors.colorFontMain },
  value: { fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
});
