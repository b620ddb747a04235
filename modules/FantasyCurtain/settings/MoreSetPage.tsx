import * as React from "react";
import { confirm } from "../../base/dialog/confirm";
import { DeviceMoreSet } from "../../base/page/device/panelPages";
import { Caption } from "../../base/widget/row/Caption";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardSwitch } from "../../base/widget/row/CardSwitch";
import { CardText } from "../../base/widget/row/CardText";
import type { CurtainStore } from "../../kit/curtain/CurtainStore";
import { strings as kit } from "../../kit/curtain/resource/strings";
import { WhiteButton } from "../../kit/curtain/WhiteButton";
import { strings } from "../strings";
import { timerRows } from "../timerRows";
import { type Choices, POWER_ON, SPEED } from "./choicePages";

const texts = strings.moreSet;

export class MoreSetPage extends DeviceMoreSet<CurtainStore> {
  private async startClearData(): Promise<void> {
    const store = this.initData();
    const { visit } = store.device;
    if ((await confirm({ title: texts.cleanTitle })) && !visit.over) await store.clearing.startClearConfig();
  }

  override bottomContentView() {
    const store = this.initData();
    const { navigation } = this.props;
    if (store.isVisitor()) return null;
    const { timing, countDown } = timerRows(store, navigation);
    const chosen = ({ title, setting, names }: Choices) => ({
      leftTitle: title,
      title: names[store.settings[setting]],
    });
    return (
      <>
        <Caption text={texts.functionSetting} />
        <CardGroup>
          <CardText {...timing} leftTitle={texts.timingSetting} />
          <CardText {...countDown} leftTitle={texts.countDownSetting} />
          <CardText
            leftTitle={texts.curtainRemoteControl}
            onPressEvent={() => navigation.navigate("CurtainRemoteControl")}
          />
        </CardGroup>
        <Caption text={texts.initializationSetting} />
        <CardGroup>
          <CardText
            size="big"
            leftTitle={kit.curtainPattern}
            leftRemarkText={texts.curtainPatternText}
            title={store.curtainStyleName}
            onPressEvent={() => navigation.navigate("CurtainPattern")}
          />
          <CardText
            size="big"
            leftTitle={texts.curtainInitialization}
            leftRemarkText={texts.curtainInitializationText}
            onPressEvent={() => navigation.navigate("CurtainInit")}
          />
        </CardGroup>
        <Caption text={texts.motorSetting} />
        <CardGroup>
          <CardText {...chosen(POWER_ON)} onPressEvent={() => navigation.navigate("CurtainPowerStatus")} />
          <CardText {...chosen(SPEED)} onPressEvent={() => navigation.navigate("CurtainMoveSpeed")} />
          <CardSwitch
            leftTitle={texts.startCurtainByHand}
            switchValue={store.settings.CurtainPull}
            switchOnPressEvent={() => store.toggle("CurtainPull")}
          />
        </CardGroup>
        <WhiteButton isRed title={texts.cleanSetting} onPress={() => void this.startClearData()} />
      </>
    );
  }
}
