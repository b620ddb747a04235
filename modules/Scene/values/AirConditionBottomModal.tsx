import { observer } from "mobx-react";
import { ScrollView, StyleSheet } from "react-native";
import { colors } from "../../base/resource/colors";
import { dimens } from "../../base/resource/dimens";
import { UnitControls } from "../../kit/aircon/UnitControls";
import type { SheetProps } from "./drafts";
import { DraftSheet } from "./DraftSheet";
import type { SceneAirConditionPropertyStore } from "./SceneAirConditionPropertyStore";

/** The controls of an indoor unit, as on its panel. */
export const AirConditionBottomModal = observer(function AirConditionBottomModal(
  sheet: SheetProps<SceneAirConditionPropertyStore>,
) {
  const { unit } = sheet.draft;
  return (
    <DraftSheet {...sheet} height={dimens.scaleHeight(680)}>
      <ScrollView scrollEnabled={unit.scrollEnabled} showsVerticalScrollIndicator={false} style={styles.controls}>
        <UnitControls unit={unit} />
      </ScrollView>
    </DraftSheet>
  );
});

const styles = StyleSheet.create({ controls: { backgroundColor: colors.colorBackground } });
