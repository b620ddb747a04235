import * as React from "react";
import { Animated, Easing, Modal, Platform, StyleSheet } from "react-native";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { colors } from "../../resource/colors";
import { dimens } from "../../resource/dimens";
import { useNativeDriver } from "../layout/nativeDriver";

/** iOS shows neither a host dialog nor another window over one that is about to go: there a window goes at once. */
const canLinger = Platform.OS !== "ios";

/** What cancels each window of a bundle: it may outlast the user's right to what he has begun in it. */
export const OpenWindows = React.createContext(new Set<() => void>());

export interface ModalWindowProps {
  visible: boolean;
  /** A sheet slides in from the bottom edge, a card grows in the middle. */
  from: "bottom" | "middle";
  /** Hides it without doing anything. */
  onCancel?: () => void;
  /** The system's back key; without this it does nothing. */
  onBack?: () => void;
  /** The system has opened the window. */
  onShow?: () => void;
  underStatusBar?: boolean;
  /** It stands there without coming in. It still fades as it goes, and so takes the second half of a double tap. */
  opensAtOnce?: boolean;
  children: React.ReactNode;
}

/** A window over the page, on a dimmed ground. What it holds is built anew at each opening. */
export function ModalWindow(props: ModalWindowProps) {
  const { visible } = props;
  const [was, setWas] = React.useState(visible);
  const [leaving, setLeaving] = React.useState(false);
  const [opening, setOpening] = React.useState(0);
  if (was !== visible) {
    setWas(visible);
    setLeaving(!visible && canLinger);
    if (visible) setOpening(opening + 1);
  }
  return visible || leaving ? <OpenWindow key={opening} {...props} onGone={() => setLeaving(false)} /> : null;
}

function OpenWindow({
  visible,
  from,
  onCancel,
  onBack,
  onShow,
  underStatusBar,
  opensAtOnce,
  children,
  onGone,
}: ModalWindowProps & { onGone: () => void }) {
  const [progress] = React.useState(() => new Animated.Value(opensAtOnce ? 1 : 0));
  const gone = React.useEffectEvent(onGone);
  React.useEffect(() => {
    const motion = Animated.timing(progress, {
      toValue: visible ? 1 : 0,
      duration: visible ? 300 : 220,
      easing: visible ? Easing.out(Easing.cubic) : Easing.in(Easing.quad),
      useNativeDriver,
    });
    motion.start(({ finished }) => {
      if (finished && !visible) gone();
    });
    return () => motion.stop();
  }, [visible, progress]);

  const windows = React.useContext(OpenWindows);
  const cancel = React.useEffectEvent(() => visible && onCancel?.());
  React.useEffect(() => {
    const close = () => void cancel();
    windows.add(close);
    return () => void windows.delete(close);
  }, [windows]);

  const between = (...outputRange: [number, number]) => progress.interpolate({ inputRange: [0, 1], outputRange });
  const motion =
    from === "bottom"
      ? { transform: [{ translateY: between(dimens.screenHeight, 0) }] }
      : { opacity: progress, transform: [{ scale: between(0.9, 1) }] };

  return (
    <Modal
      visible
      transparent
      animationType="none"
      statusBarTranslucent={underStatusBar}
      onShow={onShow}
      onRequestClose={() => visible && onBack?.()}
    >
      {/* a window is no part of the page: gestures in it need a root of their own */}
      <GestureHandlerRootView style={styles.fill}>
        <Animated.View style={[StyleSheet.absoluteFill, styles.dimmed, { opacity: progress }]} />
        {/* a second tap on an answer must not count */}
        <Animated.View accessibilityViewIsModal pointerEvents={visible ? "auto" : "none"} style={[styles.fill, motion]}>
          <Still leaving={!visible}>{children}</Still>
        </Animated.View>
      </GestureHandlerRootView>
    </Modal>
  );
}

/** An owner may clear what it showed as it hides the window: what leaves keeps its last look. */
const Still = React.memo(
  ({ children }: { leaving: boolean; children: React.ReactNode }) => children,
  (_, { leaving }) => leaving,
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  dimmed: { backgroundColor: colors.modalBackgroundColor },
});
