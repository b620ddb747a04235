import { observer } from "mobx-react";
import * as React from "react";
import { scaleHeight } from "../../resource/dimens";
import type { TwoAnswers } from "./Answer";
import { Sheet } from "./Sheet";

interface BottomModalProps extends TwoAnswers {
  /** Content below the title row. */
  renderContent?: () => React.ReactNode;
  /** Takes the place of the white sheet, title row included. */
  customContent?: () => React.ReactNode;
}

/** A bottom sheet that its owner shows and hides; the back key does nothing. */
export const BottomModal = observer(function BottomModal({
  visible = false,
  renderContent,
  customContent,
  ...sheet
}: BottomModalProps) {
  return (
    <Sheet
      {...sheet}
      visible={visible}
      onOutside={sheet.onCancel}
      size={{ minHeight: scaleHeight(325) }}
      custom={customContent && <>{visible && customContent()}</>}
    >
      {visible && renderContent?.()}
    </Sheet>
  );
});
