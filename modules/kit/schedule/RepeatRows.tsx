/*
 * Lists the entries of `REPEAT` as option rows and ticks the one whose key equals `chosen`; a tap
 * only hands the entry to `onChoose`, so the tick moves when the owner passes another key.
 */
import * as React from "react";
import { Caption } from "../../base/widget/row/Caption";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { type Repeat, REPEAT, type RepeatKey } from "../../base/util/days";
import { strings } from "./resource/strings";
import { OptionRow } from "../../base/widget/row/OptionRow";

interface RepeatRowsProps {
  /** The chosen repeat in words, for the heading. */
  name?: string;
  chosen: RepeatKey;
  /**
   * Gets the custom entry too, for which the owner has to ask the days.
   */
  onChoose: (repeat: Repeat) => void;
}

/** The five repeat choices under their heading. */
export const RepeatRows = ({ name, chosen, onChoose }: RepeatRowsProps) => (
  <>
    <Caption text={name === undefined ? strings.repeat : `${strings.repeat}：${name}`} />
    <CardGroup>
      {REPEAT.map((repeat) => (
        <OptionRow
          key={repeat.key}
          name={repeat.name}
          isTicked={repeat.key === chosen}
          onPress={() => onChoose(repeat)}
        />
      ))}
    </CardGroup>
  </>
);
