/*
 * Builds the body of the curtain's settings page: one card of rows that open other pages, reverse
 * the motor or flip a switch, and a second card for the log. What is shown and sent goes through
 * the store from `initData`, so a switch shows the store's setting and not the tap itself. Timing
 * and the log open only once `needOnline` agrees; the other links navigate at once.
 */
import * as React from "react";
import { confirm } from "../base/dialog/confirm";
import { DeviceMoreSet } from "../base/page/device/panelPages";
import { CardGroup } from "../base/widget/row/CardGroup";
import { CardSwitch } from "../base/widget/row/CardSwitch";
import { CardText } from "../base/widget/row/CardText";
import type { CurtainStore } from "../kit/curtain/CurtainStore";
import { needOnline } from "../kit/curtain/needOnline";
import { strings as kit } from "../kit/curtain/resource/strings";
import { strings } from "./strings";

export class MoreSetPage extends DeviceMoreSet<CurtainStore> {
  private async reverse(): Promise<void> {
    const store = this.initData();
    // Taken before the dialog opens, so that the check after the await is about the visit in which
    // the question was asked.
    const { visit } = store.device;
    const { confirmSwitchOpeningClosingDirections: title, switchOpeningClosingDirectionsTip: message } = strings;
    // `visit.over` is read after the answer, since the visit may end while the dialog is still
    // open. A refusal or an ended visit changes nothing.
    if ((await confirm({ title, message })) && !visit.over) await store.changeCurtainDirection();
  }

  override bottomContentView() {
    const store = this.initData();
    const { navigation } = this.props;
    // A visitor gets none of these rows, the log included.
    if (store.isVisitor()) return null;
    return (
      <>
        <CardGroup>
          <CardText
            leftTitle={strings.timing}
            onPressEvent={() => needOnline(store) && navigation.navigate("TimingList")}
          />
          <CardText
            leftTitle={kit.curtainPattern}
            title={store.curtainStyleName}
            onPressEvent={() => navigation.navigate("CurtainPattern")}
          />
          <CardText leftTitle={strings.curtainInitialization} onPressEvent={() => navigation.navigate("CurtainInit")} />
          <CardText leftTitle={strings.switchOpeningClosingDirections} onPressEvent={() => void this.reverse()} />
          <CardSwitch
            leftTitle={strings.startCurtainByHand}
            switchValue={store.settings.CurtainPull}
            switchOnPressEvent={() => store.toggle("CurtainPull")}
          />
          <CardSwitch
            leftTitle={strings.indicatorManagement}
            switchValue={store.settings.IndicatorLight}
            switchOnPressEvent={() => store.toggle("IndicatorLight")}
          />
        </CardGroup>
        <CardGroup>
          <CardText
            leftTitle={strings.log}
            onPressEvent={() => needOnline(store) && navigation.navigate("DeviceDailyRecord", { iotId: store.iotId })}
          />
        </CardGroup>
      </>
    );
  }
}
