import { observer } from "mobx-react";
import { CommonModal } from "../../../base/plugin/CommonModal";
import { IconButton } from "../../../base/widget/button/IconButton";
import type { LampDetailStore } from "../LampDetailStore";
import { images, strings } from "../resource";

/** Asks for a name for the light of now, unless that is a light mode already. */
export const SaveButton = observer(function SaveButton({ lamp }: { lamp: LampDetailStore }) {
  if (!lamp.isOn || lamp.isVisitor()) return null;
  const { canSave } = lamp;
  return (
    <IconButton
      label={strings.saveLight}
      icon={canSave ? images.saveScene() : images.redHeart()}
      size={24}
      onPress={() => (canSave ? lamp.setIsSaveLightModal(true) : CommonModal.showShort(strings.isSaved))}
    />
  );
});
