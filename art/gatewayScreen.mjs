/*
 * Pairs a pale dustbin with the shared drawing for a list without widgets.
 */
import { noWidgets } from "./draw/empty.mjs";
import { icon, pale } from "./draw/pen.mjs";

export const folder = "modules/GatewayScreenPanel/screen/images";

export const pictures = {
  trash_can: icon("trash", { color: pale, stroke: 1.6 }),
  list_empty: noWidgets,
};
