import * as React from "react";
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from "react-native";
import { scaleHeight } from "../../resource/dimens";
import type { TwoAnswers } from "../sheet/Answer";
import { Sheet } from "../sheet/Sheet";
import { useShown } from "../sheet/useShown";
import { Wheel } from "./Wheel";

export interface WheelPickerHandle {
  setVisible: (shown: boolean) => void;
}

interface WheelPickerProps extends Omit<TwoAnswers, "onSure"> {
  ref?: React.Ref<WheelPickerHandle>;
  /** What the wheel chooses, for those who can't see it; else the title. */
  label?: string;
  data?: readonly string[];
  /** The entry shown at each opening. */
  index?: number;
  /** Receives the entry in the wheel's band. */
  onSure?: (index: number) => void;
  itemHeight?: number;
  itemTextStyle?: StyleProp<TextStyle>;
  selectedIndicatorStyle?: StyleProp<ViewStyle>;
}

/** A bottom sheet with one wheel. Its owner shows and hides it, through `visible` or through the handle. */
export function WheelPicker({
  ref,
  label,
  data = [],
  index = 0,
  visible = false,
  onSure,
  itemHeight = scaleHeight(50),
  itemTextStyle,
  selectedIndicatorStyle,
  ...sheet
}: WheelPickerProps) {
  const [shown, setShown] = useShown(visible);
  const wheel = React.useRef<Wheel>(null);
  React.useImperativeHandle(ref, () => ({ setVisible: setShown }), [setShown]);
  return (
    <Sheet
      {...sheet}
      visible={shown}
      onSure={() => onSure?.(wheel.current?.index ?? index)}
      onOutside={sheet.onCancel}
      size={{ height: scaleHeight(325) }}
    >
      <Wheel
        ref={wheel}
        label={label ?? sheet.title}
        items={data}
        index={index}
        itemHeight={itemHeight}
        style={styles.wheel}
        itemTextStyle={itemTextStyle}
        bandStyle={selectedIndicatorStyle}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  wheel: { flex: 1 },
});
