import type * as React from "react";
import { Sheet } from "../../base/widget/sheet/Sheet";
import type { Draft, SheetProps } from "./drafts";

type DraftSheetProps = SheetProps<Draft> & { height?: number; children: React.ReactNode };

/** The frame around a device's controls: its name between "取消" and "确认". */
export const DraftSheet = ({ draft, height, ...sheet }: DraftSheetProps) => (
  <Sheet
    {...sheet}
    title={draft.element.title}
    onOutside={sheet.onCancel}
    onBack={sheet.onCancel}
    underStatusBar
    ruled
    size={{ height }}
  />
);
