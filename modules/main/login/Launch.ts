import { HttpHelper } from "../../base/cloud/HttpHelper";
import { BasePage, type InitProps } from "../../base/page/BasePage";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { CODELOGIN } from "../constant";
import { colors } from "../resource";

/** The start-up gate: an empty page that gives way to the tabs or to the login. */
export class Launch extends BasePage {
  override navigationOptions(): NavigationBarProps {
    return { hidden: true };
  }

  override getInitProps(): InitProps {
    return { SafeAreaViewBackgroundColor: colors.white };
  }

  override onOpen(): void {
    this.props.navigation.replace(HttpHelper.BASEISLOGIN() ? "TabPage" : CODELOGIN);
  }
}
