import { CommonModal } from "../../base/plugin/CommonModal";
import { IconButton } from "../../base/widget/button/IconButton";
import { images } from "./resource/images";
import { strings } from "./resource/strings";

/** Leads to saving the light of now, unless that is a light mode already. */
export const HeartButton = ({ canSave, onSave }: { canSave: boolean; onSave: () => void }) => (
  <IconButton
    label={strings.saveLight}
    icon={canSave ? images.saveScene() : images.redHeart()}
    size={24}
    onPress={() => (canSave ? onSave() : CommonModal.showShort(strings.isSaved))}
  />
);
