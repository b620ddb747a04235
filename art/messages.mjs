import { room as sign } from "./draw/signs.mjs";

/** What the simulated cloud serves for the categories of messages. */
export const folder = "public/pictures/message";
export const scales = { "": 1.5 };

export const pictures = {
  notice: sign("bell", "amber"),
  home: sign("users", "mint"),
  share: sign("share", "blue"),
  scene: sign("sparkles", "violet"),
};
