import { debounce } from "es-toolkit/function/debounce";
import * as React from "react";
import { ScrollView, StyleSheet, Text, View } from "react-native";
import { BasePage } from "../../base/page/BasePage";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import { Caption } from "../../base/widget/row/Caption";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import { LoadView } from "../../base/widget/state/LoadView";
import { ActionRow } from "../../kit/curtain/timing/CurtainActionModal";
import { WhiteButton } from "../../kit/curtain/WhiteButton";
import { HourToSecond } from "../../kit/schedule/times";
import { TimeWheels } from "../../kit/schedule/TimeWheels";
import type { SheerStores } from "../stores";
import { strings } from "../strings";
import { secGetZh } from "./SetCountDownStore";

const texts = strings.countDown;

/** Starts a countdown; the running one then takes the page's place. */
export class SetCountDown extends BasePage<SheerStores> {
  protected override readonly pageTitle = texts.set;

  private readonly store = this.props.bundleModal.SetCountDownStore;

  override onOpen(): void {
    this.holdStore(this.store, () => this.store.getCountdowns());
  }

  override onClose(): void {
    this.onTimePressed.cancel();
  }

  /** Of a burst of taps the first and the last turn the wheels. */
  private readonly onTimePressed = debounce((seconds: number) => this.store.setSecondTime(seconds), 300, {
    edges: ["leading", "trailing"],
  });

  private async start(): Promise<void> {
    const { navigation } = this.props;
    this.onTimePressed.flush();
    if ((await this.store.actionCountDown()) && navigation.isFocused()) navigation.replace("CountDownPage");
  }

  override renderContent() {
    const { store } = this;
    const { definition } = this.props.bundleModal.DeviceDetailStore;
    return (
      <>
        <ScrollView showsVerticalScrollIndicator={false}>
          <CardGroup>
            <ActionRow definition={definition} action={store.action} onChangeAction={(next) => store.setAction(next)} />
            <View>
              <TimeWheels start={store.wheels} onChange={(time) => store.setSecondTime(HourToSecond(time))} />
              <Text style={styles.length}>{texts.runsAfter(secGetZh(store.secondTime))}</Text>
            </View>
          </CardGroup>
          <Caption text={texts.commonChoose} />
          <LoadView of={store.timeList} compact loading={null} empty={null}>
            {(presets) => (
              <CardGroup>
                {presets.map(({ secondTime }, i) => (
                  <CardText
                    key={i}
                    leftTitle={secGetZh(secondTime)}
                    hiddenRightRowIcon
                    onPressEvent={() => this.onTimePressed(secondTime)}
                  />
                ))}
              </CardGroup>
            )}
          </LoadView>
        </ScrollView>
        <WhiteButton title={texts.action} onPress={() => void this.start()} />
      </>
    );
  }
}

const styles = StyleSheet.create({
  length: {
    marginBottom: scale(16),
    textAlign: "center",
    fontSize: dimens.fontSize14,
    color: colors.colorTheme,
  },
});
