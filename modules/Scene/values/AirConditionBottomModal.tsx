import { observer } from "mobx-react";
import { ScrollView, StyleSheet } from "react-native";
import { colors } from "../../base/resource/colors";
import { scaleHeight } from "../../base/resource/dimens";
import { useFoot } from "../../base/widget/layout/PageScroll";
import { UnitControls } from "../../kit/aircon/UnitControls";
import type { SheetProps } from "./drafts";
import { DraftSheet } from "./DraftSheet";
import type { SceneAirConditionPropertyStore } from "./SceneAirConditionPropertyStore";

/** The controls of an indoor unit, as on its panel. */
export const AirConditionBottomModal = observer(function AirConditionBottomModal(
  sheet: SheetProps<SceneAirConditionPropertyStore>,
) {
  const { unit } = sheet.draft;
  // the grey reaches down over the sheet's white strip, to the edge of the screen
  const foot = useFoot();
  return (
    <DraftSheet {...sheet} height={scaleHeight(680)}>
      <ScrollView
        scrollEnabled={unit.scrollEnabled}
        showsVerticalScrollIndicator={false}
        style={[styles.controls, { marginBottom: -foot }]}
        contentContainerStyle={{ paddingBottom: foot }}
      >
        <UnitControls unit={unit} />
      </ScrollView>
    </DraftSheet>
  );
});

const styles = StyleSheet.create({ controls: { backgroundColor: colors.colorBackground } });
