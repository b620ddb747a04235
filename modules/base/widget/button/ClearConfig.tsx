/*
 * Joins the button and the dialog to the clearing object of a device's store. A press opens the
 * dialog, and only its confirmation starts the clearing. Whether the dialog shows, and its text,
 * are read from the store, so as an observer the component redraws when these observables change.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { StyleSheet } from "react-native";
import { scale } from "../../resource/dimens";
import type { ConfigClearing } from "../../store/ConfigClearing";
import { ClearModal } from "../sheet/ClearModal";
import { ClearBtn } from "./ClearBtn";

interface ClearConfigProps {
  /** The device's store. */
  of: { clearing: ConfigClearing; isVisitor(): boolean };
}

/** "清除配置数据" at the end of a device's settings, with its question. A visitor sees nothing. */
export const ClearConfig = observer(function ClearConfig({ of: store }: ClearConfigProps) {
  if (store.isVisitor()) return null;
  const { clearing } = store;
  return (
    <>
      <ClearBtn
        viewStyle={styles.button}
        onClick={() => {
          // The dialog opens without waiting for getClearConfig; its message is whatever clearMsg
          // holds at each redraw.
          clearing.setIsShowClear(true);
          void clearing.getClearConfig();
        }}
      />
      <ClearModal
        visible={clearing.isShowClear}
        message={clearing.clearMsg}
        onCancel={() => clearing.setIsShowClear(false)}
        onSure={() => {
          // Closes the dialog first, so it doesn't stay open while the clearing runs.
          clearing.setIsShowClear(false);
          void clearing.startClearConfig();
        }}
      />
    </>
  );
});

const styles = StyleSheet.create({ button: { marginVertical: scale(24) } });
