import type * as React from "react";
import { Account } from "./account";
import { Bars } from "./bars";
import { Buttons } from "./buttons";
import { Cards } from "./cards";
import { Carousels } from "./carousel";
import { Curtain } from "./curtain";
import { Home } from "./home";
import { Inputs } from "./inputs";
import { Light } from "./light";
import { Lists } from "./lists";
import { Pickers } from "./pickers";
import { Rows } from "./rows";
import { Choosers } from "./choosers";
import { Scene } from "./scene";
import { Schedule } from "./schedule";
import { Sheets } from "./sheets";
import { Status } from "./status";
import { Switches } from "./switch";
import { Tabs } from "./tabs";
import { Touch } from "./touch";
import { Video } from "./video";

/** A family's name is also its address: `#gallery/cards`. */
export const families: Readonly<Record<string, React.ComponentType>> = {
  bars: Bars,
  account: Account,
  rows: Rows,
  cards: Cards,
  home: Home,
  inputs: Inputs,
  buttons: Buttons,
  sheets: Sheets,
  pickers: Pickers,
  status: Status,
  touch: Touch,
  lists: Lists,
  tabs: Tabs,
  light: Light,
  schedule: Schedule,
  curtain: Curtain,
  scene: Scene,
  switch: Switches,
  carousel: Carousels,
  choosers: Choosers,
  video: Video,
};
