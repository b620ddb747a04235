import * as React from "react";
import { scale } from "../../../base/resource/dimens";
import { CardText } from "../../../base/widget/row/CardText";
import { Sheet } from "../../../base/widget/sheet/Sheet";
import { confirmAngle, type CurtainAction } from "../angle";
import type { CurtainDefinition } from "../definition";
import { strings } from "../resource/strings";
import { showTimingAction } from "./action";

interface ActionProps {
  definition: CurtainDefinition;
  action: CurtainAction;
  onChangeAction: (action: CurtainAction) => void;
}

/** The card that says what a schedule or countdown does, and opens the sheet in which that is chosen. */
export function ActionRow(props: ActionProps) {
  // each opening gets a sheet of its own, which starts from the present action
  const [sheet, setSheet] = React.useState({ key: 0, visible: false });
  return (
    <>
      <CardText
        leftTitle={strings.curtainTiming.specifyTime}
        title={showTimingAction(props.action, props.definition)}
        onPressEvent={() => setSheet({ key: sheet.key + 1, visible: true })}
      />
      <CurtainActionModal
        {...props}
        key={sheet.key}
        visible={sheet.visible}
        closeFunc={() => setSheet({ ...sheet, visible: false })}
      />
    </>
  );
}

function CurtainActionModal(props: ActionProps & { visible: boolean; closeFunc: () => void }) {
  const { definition, visible, onChangeAction, closeFunc } = props;
  const { ActionControls } = definition.timing;
  const [draft, setDraft] = React.useState(props.action);
  // the question about the angle may be answered when the sheet has long gone
  const isOpen = React.useRef(false);
  React.useEffect(() => {
    isOpen.current = visible;
    return () => void (isOpen.current = false);
  }, [visible]);

  const finish = async () => {
    const chosen = definition.hasVanes ? await confirmAngle(draft) : draft;
    if (!chosen || !isOpen.current) return;
    onChangeAction(chosen);
    closeFunc();
  };
  return (
    <Sheet
      ruled
      visible={visible}
      title={strings.curtainTiming.action}
      rightText={strings.confirm}
      size={definition.hasVanes ? SIZE : undefined}
      onCancel={closeFunc}
      onBack={closeFunc}
      onSure={() => void finish()}
    >
      <ActionControls {...draft} onChange={(change) => setDraft((before) => ({ ...before, ...change }))} />
    </Sheet>
  );
}

const SIZE = { minHeight: scale(342) };
