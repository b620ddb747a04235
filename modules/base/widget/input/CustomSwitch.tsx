import * as React from "react";
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from "react-native";
import { colors } from "../../resource/colors";
import { scale } from "../../resource/dimens";

type SwitchValue = number | boolean;

export interface CustomSwitchProps {
  viewStyle?: StyleProp<ViewStyle>;
  value?: SwitchValue;
  /** Turns by itself. The owner must then take the reported value, or its next redraw turns the switch back. */
  isAutoChange?: boolean;
  /** Gets the new value if the switch turns by itself, else the value shown, in the owner's form. */
  onPressEvent?: (value: SwitchValue) => void;
  /** What the switch turns on, for screen readers. */
  accessibilityLabel?: string;
}

interface State {
  open: SwitchValue;
  /** The properties that `open` last followed. */
  followed: CustomSwitchProps;
}

export class CustomSwitch extends React.Component<CustomSwitchProps, State> {
  override state: State = { open: this.props.value ?? 0, followed: this.props };

  /** Follows the owner at each of its redraws, but not when the switch has turned itself. */
  static getDerivedStateFromProps(props: CustomSwitchProps, state: State): Partial<State> | null {
    if (props === state.followed) return null;
    const value = props.value ?? 0;
    return Boolean(value) === Boolean(state.open) ? { followed: props } : { open: value, followed: props };
  }

  private readonly handlePress = () => {
    const { isAutoChange, onPressEvent } = this.props;
    if (!isAutoChange) return onPressEvent?.(this.state.open);
    const open = !this.state.open;
    this.setState({ open });
    onPressEvent?.(open);
  };

  override render() {
    const isOn = Boolean(this.state.open);
    return (
      <TouchableOpacity
        accessibilityRole="switch"
        accessibilityLabel={this.props.accessibilityLabel || "开关"}
        aria-checked={isOn}
        activeOpacity={1}
        onPress={this.handlePress}
        style={[styles.touchArea, this.props.viewStyle]}
      >
        <View style={[styles.track, isOn && styles.trackOn]}>
          <View style={[styles.knob, isOn ? styles.knobOn : styles.knobOff]} />
        </View>
      </TouchableOpacity>
    );
  }
}

/** At the right end of a line: the track ends where texts and arrows end, and the touch area reaches into the margin. */
export const flushRight = { marginRight: -scale(11) };
const styles = StyleSheet.create({
  touchArea: { width: scale(60), height: scale(46), alignItems: "center", justifyContent: "center" },
  track: { width: scale(38), height: scale(22), borderRadius: scale(19), backgroundColor: colors.colorFontRemark },
  trackOn: { backgroundColor: colors.colorTheme },
  knob: {
    position: "absolute",
    top: scale(4),
    width: scale(14),
    height: scale(14),
    borderRadius: scale(7),
    borderWidth: scale(1),
    borderColor: colors.colorBorder,
    backgroundColor: colors.white,
  },
  knobOn: { right: scale(4) },
  knobOff: { left: scale(4) },
});
