import type * as React from "react";
import { Buttons } from "./buttons";
import { Cards } from "./cards";
import { Status } from "./status";
import { Touch } from "./touch";

/** A family's name is also its address: `#gallery/cards`. */
export const families: Readonly<Record<string, React.ComponentType>> = {
  cards: Cards,
  buttons: Buttons,
  status: Status,
  touch: Touch,
};
