import * as React from "react";
import { CardText } from "../../base/widget/row/CardText";
import { BottomSheetModal } from "./ChoiceSheet";

interface ActionCardProps {
  title: string;
  /** The action in words. */
  text: string;
  onOff: number;
  onChange: (onOff: number) => void;
}

/** A card that says what a timer does, and opens the on/off sheet. */
export function ActionCard({ title, text, onOff, onChange }: ActionCardProps) {
  const [isOpen, setOpen] = React.useState(false);
  return (
    <>
      <CardText size="middle" leftTitle={title} title={text} onPressEvent={() => setOpen(true)} />
      <BottomSheetModal
        visible={isOpen}
        initValue={onOff ? 1 : 0}
        onCancel={() => setOpen(false)}
        onSelect={(value) => {
          setOpen(false);
          onChange(value);
        }}
      />
    </>
  );
}
