import { colors as base } from "../../base/resource/colors";

export const colors = {
  ...base,
  cardLightOffBg: "#DEDEE0",
  cardLightOffTitle: "rgba(23, 28, 38, .3)",
  cardLightOffText: "rgba(108, 118, 137, .3)",
  cardTipBackground: "rgba(164, 170, 183, .1)",
  cardBtnTextColor: "#6C7689",
  lightSliderBg: "#F5F5F5",
  /** Over what lies under the finger. */
  pressed: "rgba(23, 28, 38, 0.08)",
  /** Small text of what is switched on: the theme's colour, dark enough to read on white. */
  textOn: "#B36B00",
  tabSelect: "#1A1E1C",
  tabUnSelect: "#979797",
};
