/*
 * Lists two rows of account settings and leads on to their pages: the password row to
 * MineUpdatePwdPage, the exit row to MineExitAccountPage. It asks nothing of a store and changes
 * nothing, so a refusal or a question belongs to the page behind the row.
 */
import type * as React from "react";
import { BasePage } from "../../base/page/BasePage";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import { strings } from "./strings";

export class MineSecurityPage extends BasePage {
  protected override readonly pageTitle = strings.UserInfo.security;

  override renderContent(): React.ReactNode {
    const { navigation } = this.props;
    const { password, change } = strings.UserSecurity;
    return (
      <CardGroup>
        <CardText leftTitle={password} title={change} onPressEvent={() => navigation.navigate("MineUpdatePwdPage")} />
        <CardText
          leftTitle={strings.ExitAccount.exit}
          onPressEvent={() => navigation.navigate("MineExitAccountPage")}
        />
      </CardGroup>
    );
  }
}
