import type * as React from "react";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import { LockPage } from "../core/LockPage";
import { WithLock } from "../core/WithLock";
import { strings } from "./strings";

/** "门锁共享" */
export class DeviceSharePage extends LockPage {
  protected override readonly pageTitle = strings.title;

  override renderContent(): React.ReactNode {
    const { navigation } = this.props;
    return (
      <WithLock>
        {() => (
          <CardGroup>
            <CardText leftTitle={strings.manageEntry} onPressEvent={() => navigation.navigate("ShareManagementPage")} />
            <CardText leftTitle={strings.numberEntry} onPressEvent={() => navigation.navigate("MobileSharePage")} />
          </CardGroup>
        )}
      </WithLock>
    );
  }
}
