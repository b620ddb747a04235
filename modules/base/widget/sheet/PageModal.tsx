import { observer } from "mobx-react";
import * as React from "react";
import { StyleSheet } from "react-native";
import type { TwoAnswers } from "./Answer";
import { CardDialog } from "./CardDialog";
import { Ground } from "../layout/Ground";
import { ModalWindow } from "./ModalWindow";
import { useShown } from "./useShown";

export interface PageModalHandle {
  setShow: (shown: boolean) => void;
}

export interface PageModalProps extends TwoAnswers {
  ref?: React.Ref<PageModalHandle>;
  message?: string;
  /** Takes the place of the card. */
  customContent?: () => React.ReactNode;
}

/**
 * A dialog in the middle of the page. Its owner shows and hides it, through `visible` or through the handle.
 * A tap on anything that takes no touches itself cancels: the dimmed ground, the card and its texts.
 */
export const PageModal = observer(function PageModal({ ref, visible = false, customContent, ...card }: PageModalProps) {
  const [shown, setShown] = useShown(visible);
  React.useImperativeHandle(ref, () => ({ setShow: setShown }), [setShown]);
  return (
    <ModalWindow visible={shown} from="middle" onCancel={card.onCancel}>
      <Ground onPress={() => card.onCancel?.()} style={styles.window}>
        {customContent ? shown && customContent() : <CardDialog {...card} />}
      </Ground>
    </ModalWindow>
  );
});

const styles = StyleSheet.create({
  window: { flex: 1, alignItems: "center", justifyContent: "center" },
});
