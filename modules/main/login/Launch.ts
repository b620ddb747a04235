import { HttpHelper } from "../../base/cloud/HttpHelper";
import { BasePage } from "../../base/page/BasePage";
import { CacheTool } from "../../base/plugin/CacheTool";
import { FyPlugin } from "../../base/plugin/FyPlugin";
import { attempt } from "../../base/util/Outcome";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { CODELOGIN, LAST_LOOK } from "../constant";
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
    if (isSignedIn) return;
    // each sign-out leads here too; but the login may also have ended while the app was closed
    CacheTool.storageInfoSave(LAST_LOOK, "");
    // the platform would go on taking commands for the last user's door lock
    void attempt(() => FyPlugin.logoutALBBAccount());
  }
}
