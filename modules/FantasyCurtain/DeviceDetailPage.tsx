import * as React from "react";
import { CardGroup } from "../base/widget/row/CardGroup";
import { CardText } from "../base/widget/row/CardText";
import { CurtainPanelPage } from "../kit/curtain/CurtainPanelPage";
import { CurtainSliders } from "../kit/curtain/CurtainSliders";
import { images } from "../kit/curtain/resource/images";
import { strings } from "./strings";
import { timerRows } from "./timerRows";

export class DeviceDetailPage extends CurtainPanelPage {
  override renderMeshChildRenView() {
    const store = this.initData();
    const { travel } = store;
    const { timing, countDown } = timerRows(store, this.props.navigation);
    return (
      <>
        <CurtainSliders
          asCards
          percent={travel.opening.shown}
          flipAngle={travel.angle.shown}
          onHold={this.onHold}
          onChange={({ percent, flipAngle }) => {
            if (percent !== undefined) travel.moveTo(percent);
            if (flipAngle !== undefined) travel.turnTo(flipAngle);
          }}
        />
        {/* only the record tells who is a visitor */}
        {store.record.isLoaded && !store.isVisitor() && (
          <CardGroup>
            <CardText {...timing} size="middle" leftIcon={images.iconTiming()} leftTitle={strings.timing} />
            <CardText {...countDown} size="middle" leftIcon={images.iconCount()} leftTitle={strings.countDown.title} />
          </CardGroup>
        )}
      </>
    );
  }
}
