import * as React from "react";
import { Animated, type StyleProp, type ViewStyle } from "react-native";
import { useNativeDriver } from "./nativeDriver";

interface FadeInProps {
  /** In ms: what is gone again by then was never seen. */
  after: number;
  style?: StyleProp<ViewStyle>;
  children: React.ReactNode;
}

/** Comes softly, and not at once: for what is often needed for a moment only. */
export function FadeIn({ after, style, children }: FadeInProps) {
  const [opacity] = React.useState(() => new Animated.Value(0));
  React.useEffect(() => {
    const fade = Animated.timing(opacity, { toValue: 1, delay: after, duration: 200, useNativeDriver });
    fade.start();
    return () => fade.stop();
  }, [opacity, after]);
  return <Animated.View style={[style, { opacity }]}>{children}</Animated.View>;
}
