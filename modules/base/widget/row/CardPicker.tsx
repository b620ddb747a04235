import * as React from "react";
import { CardText } from "./CardText";
import { WheelPicker } from "../wheel/WheelPicker";

interface CardPickerProps {
  title: string;
  /** What is chosen now, to be read on the card. */
  value?: string;
  data: readonly string[];
  /** Where the wheel begins. Outside the list nothing is chosen until the user turns it. */
  index?: number;
  /** The entry that the user has confirmed. */
  onChoose: (index: number) => void;
}

/** A card that opens a wheel of choices. */
export function CardPicker({ title, value, data, index, onChoose }: CardPickerProps) {
  const [isOpen, setOpen] = React.useState(false);
  return (
    <>
      <CardText leftTitle={title} title={value} onPressEvent={() => setOpen(true)} />
      <WheelPicker
        title={title}
        visible={isOpen}
        data={data}
        index={index}
        onCancel={() => setOpen(false)}
        onSure={(chosen) => {
          setOpen(false);
          if (chosen in data) onChoose(chosen);
        }}
      />
    </>
  );
}
