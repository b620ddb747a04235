import * as React from "react";
import { ModalWindow } from "../../../base/widget/sheet/ModalWindow";
import { useShown } from "../../../base/widget/sheet/useShown";

/** Nothing but the veil of a sheet, which the back key takes away: curtains are set on a page. No page draws it. */
export function ControlCurtainModal({ visible }: { visible: boolean }) {
  const [shown, setShown] = useShown(visible);
  return (
    <ModalWindow visible={shown} from="bottom" underStatusBar onBack={() => setShown(false)}>
      {null}
    </ModalWindow>
  );
}
