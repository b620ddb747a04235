import * as React from "react";
import { Image, Modal, Pressable, StyleSheet, Text, View } from "react-native";
import { useShown } from "../../../base/widget/sheet/useShown";
import { colors, dimens, images, scale, strings } from "../resource";

interface RGBGuideModalProps {
  visible: boolean;
  /** The button at which it points. */
  button: React.RefObject<View | null>;
  /** It has been tapped away. */
  onTouch: () => void;
}

/** Shows once that the wheel has a second face. A tap anywhere hides it, whatever `visible` still says. */
export function RGBGuideModal({ visible, button, onTouch }: RGBGuideModalProps) {
  const [shown, setShown] = useShown(visible);
  const [place, setPlace] = React.useState<{ left: number; top: number }>();
  React.useEffect(() => {
    if (!shown) return;
    const follow = () =>
      button.current?.measureInWindow((x, y, width, height) =>
        setPlace({ left: x + (width - RING) / 2, top: y + (height - RING) / 2 }),
      );
    follow();
    // the page beneath still grows as its data come in, and no event tells that a view has moved
    const timer = setInterval(follow, 200);
    return () => clearInterval(timer);
  }, [shown, button]);

  const hide = () => {
    setShown(false);
    onTouch();
  };
  return (
    <Modal visible={shown} transparent animationType="none">
      <Pressable accessibilityRole="button" onPress={hide} style={styles.window}>
        <View style={[styles.pointer, place ?? styles.unplaced]}>
          <View style={styles.words}>
            {strings.guide.map((line) => (
              <Text key={line} style={styles.line}>
                {line}
              </Text>
            ))}
          </View>
          <Image source={images.icon_oval()} style={styles.ring} />
          <Image source={images.icon_gesture()} style={styles.hand} />
        </View>
      </Pressable>
    </Modal>
  );
}

const RING = scale(40);

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: colors.modalBackgroundColor },
  pointer: { position: "absolute", width: RING, height: RING },
  unplaced: { opacity: 0 },
  words: {
    position: "absolute",
    right: RING + scale(12),
    width: scale(120),
  },
  line: { textAlign: "right", color: colors.white, fontSize: dimens.fontSize14, lineHeight: dimens.setSpText(20) },
  ring: { width: RING, height: RING },
  hand: { position: "absolute", left: scale(6), top: scale(20), width: scale(43), height: scale(43) },
});
