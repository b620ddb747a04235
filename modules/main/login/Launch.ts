import { HttpHelper } from "../../base/cloud/HttpHelper";
import { BasePage } from "../../base/page/BasePage";
import { FyPlugin } from "../../base/plugin/FyPlugin";
import { attempt } from "../../base/util/Outcome";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { CODELOGIN } from "../constant";
import { colors } from "../resource";

/** The start-up gate: an empty page that gives way to the tabs or to the login. */
export class Launch extends BasePage {
  protected override readonly pageColor = colors.white;

  override navigationOptions(): NavigationBarProps {
    return { hidden: true };
  }

  override onOpen(): void {
    const isSignedIn = HttpHelper.BASEISLOGIN();
    this.props.navigation.replace(isSignedIn ? "TabPage" : CODELOGIN);
    // the platform would go on taking commands for the last user's door lock. Each sign-out leads here too
    if (!isSignedIn) void attempt(() => FyPlugin.logoutALBBAccount());
  }
}
