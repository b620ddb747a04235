import * as React from "react";
import { TouchableOpacity, type TouchableOpacityProps } from "react-native";
import { throttle } from "../../util/throttle";

export interface DebounceTouchableOpacityProps extends Omit<TouchableOpacityProps, "onPress"> {
  onPress?: () => void;
}

/** Lets one press through per second, so that a double tap doesn't send, open or pay twice. */
export function DebounceTouchableOpacity({ onPress, ...rest }: DebounceTouchableOpacityProps) {
  const [limit] = React.useState(() => throttle((press?: () => void) => press?.(), 1000));
  return <TouchableOpacity accessibilityRole="button" {...rest} onPress={() => limit(onPress)} />;
}
