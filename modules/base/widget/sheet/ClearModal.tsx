import * as React from "react";
import { StyleSheet, View } from "react-native";
import type { TwoAnswers } from "./Answer";
import { CardDialog } from "./CardDialog";
import { ModalWindow } from "./ModalWindow";

interface ClearModalProps extends TwoAnswers {
  /** The data that will be cleared. */
  message?: string;
}

/** Asks before a device's configuration is cleared. Only its two answers end it. */
export function ClearModal({ visible = false, title = "将清空该设备的如下数据", ...card }: ClearModalProps) {
  return (
    <ModalWindow visible={visible} from="middle" onCancel={card.onCancel}>
      <View style={styles.window}>
        <CardDialog {...card} title={title} scrolls />
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, alignItems: "center", justifyContent: "center" },
});
