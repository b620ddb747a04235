import { observer } from "mobx-react";
import { confirmAngle } from "../../kit/curtain/angle";
import { CurtainSliders } from "../../kit/curtain/CurtainSliders";
import type { SheetProps } from "./drafts";
import { DraftSheet } from "./DraftSheet";
import type { SceneFantasyCurtainPropertyStore } from "./SceneFantasyCurtainPropertyStore";

/** Opening and angle of a sheer curtain. It stays open when the user declines the angle that the opening needs. */
export const FantasyCurtainBottomModal = observer(function FantasyCurtainBottomModal(
  sheet: SheetProps<SceneFantasyCurtainPropertyStore>,
) {
  const { draft: curtain, onSure } = sheet;
  const confirm = async () => {
    const allowed = await confirmAngle(curtain.values);
    if (!allowed) return;
    curtain.setDifferentValue(allowed);
    onSure();
  };
  return (
    <DraftSheet {...sheet} onSure={() => void confirm()}>
      <CurtainSliders {...curtain.values} onChange={(change) => curtain.setDifferentValue(change)} />
    </DraftSheet>
  );
});
