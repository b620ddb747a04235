import type { Loadable } from "../../base/store/Loadable";
import { PillButton } from "../../base/widget/button/PillButton";
import { Caption } from "../../base/widget/row/Caption";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import { LoadView } from "../../base/widget/state/LoadView";
import type { BuiltInMode, CustomModal } from "./modes";
import { images } from "./resource/images";
import { strings } from "./resource/strings";
import { perToNum } from "./scales";

/** The light modes that a device brings along: they are as they are. */
export const BuiltInModes = ({
  modes,
}: {
  modes: readonly Pick<BuiltInMode, "lightModeId" | "name" | "details">[];
}) => (
  <CardGroup>
    {modes.map(({ lightModeId, name, details: { ColorTemperature, BrightValue } }) => (
      <CardText
        key={lightModeId}
        leftTitle={name}
        title={strings.kelvinAndBrightness(ColorTemperature.value, perToNum(BrightValue.value))}
        hiddenRightRowIcon
      />
    ))}
  </CardGroup>
);

interface SavedModesProps {
  of: Loadable<CustomModal[]>;
  /** A tap on a mode deletes it; else it opens it. */
  isDelete: boolean;
  /** "编辑" */
  onEdit: () => void;
  onOpen: (mode: CustomModal) => void;
  onDelete: (mode: CustomModal) => void;
}

/** The light modes that the user has saved, under their heading; nothing when there are none. */
export const SavedModes = ({ of, isDelete, onEdit, onOpen, onDelete }: SavedModesProps) => (
  <LoadView of={of} empty={null} compact>
    {(modes) => (
      <>
        <Caption text={strings.savedModes}>
          <PillButton title={strings.edit} onPress={onEdit} />
        </Caption>
        <CardGroup>
          {modes.map((mode) => (
            <CardText
              key={mode.id}
              leftTitle={mode.name}
              rightIcon={isDelete ? images.deleteScene() : images.rightRowIcon()}
              onPressEvent={() => (isDelete ? onDelete(mode) : onOpen(mode))}
            />
          ))}
        </CardGroup>
      </>
    )}
  </LoadView>
);
