/** The rows that lead to a key's lamp and to its partners. */
export const images = {
  lampBinding: () => require("./images/lamp_binding.png"),
  multiControl: () => require("./images/multi_control.png"),
};
