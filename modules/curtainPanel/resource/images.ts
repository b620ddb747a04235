export const images = {
  /** A motor in the plain list. */
  iconAddCurtain: () => require("./images/icon_add_curtain.png"),
};
