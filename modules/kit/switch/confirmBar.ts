import { colors } from "../../base/resource/colors";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { strings } from "./resource/strings";

/** The title bar of a page that ends with "确认", which is grey while there is nothing to confirm. */
export const confirmBar = (title: string, isReady = true): NavigationBarProps => ({
  title,
  rightText: strings.sure,
  rightTextStyle: { color: isReady ? colors.colorTheme : colors.colorFontRemark },
});
