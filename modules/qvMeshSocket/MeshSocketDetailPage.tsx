/*
 * Shows a socket's power card and timer card, and leads to its timer pages. What the cards display
 * comes from the detail store; the page's own state only says whether the sheet with the timer
 * types is open. A tap on the timer card passes the checks in `openTimers`, the choice is made in
 * the sheet, and `goTimeList` opens the page for it.
 */
import * as React from "react";
import { StyleSheet, View } from "react-native";
import { BaseMeshDeviceDetail } from "../base/page/device/BaseMeshDeviceDetail";
import { CommonModal } from "../base/plugin/CommonModal";
import { dimens, scale } from "../base/resource/dimens";
import { CardText } from "../base/widget/row/CardText";
import { CardTick } from "../base/widget/row/CardTick";
import { ChoiceSheet } from "../kit/schedule/ChoiceSheet";
import type { MeshSocketDetailSource } from "./MeshSocketDetailStore";
import { images, strings } from "./resource";
import type { SocketStores } from "./stores";
import { TIMETITLE, TIMETYPE } from "./timers/kinds";

/**
 * The `!` relies on `TIMETITLE` having an entry for both types; a type added here needs one too.
 */
const OFFERED = [TIMETYPE.NORMAL, TIMETYPE.COUNTDOWN].map((value) => ({ value, name: TIMETITLE[value]! }));

/** Ticked while the socket is on. */
class PowerCard extends CardTick {
  protected override get rightIcon() {
    return this.props.isTick ? images.icon_switch_on() : images.icon_switch_off();
  }
}

export class MeshSocketDetailPage extends BaseMeshDeviceDetail<
  SocketStores,
  MeshSocketDetailSource,
  { choosesType: boolean }
> {
  override state = { choosesType: false };

  override initData() {
    return this.props.MeshSocket.MeshSocketDetailStore;
  }

  /**
   * Timers may have been added, changed or deleted on the pages opened from here, so the card is
   * refreshed whenever this page gets the focus.
   */
  override onFocus(): void {
    super.onFocus();
    this.initData().timers.refresh();
  }

  override openMore(): void {
    this.props.navigation.navigate("MeshSocketMorePage");
  }

  private readonly openTimers = (): void => {
    const store = this.initData();
    // The right is checked before the connection, so a visitor at an offline socket is told 暂无权限
    // and not that it is offline.
    if (store.isVisitor()) CommonModal.showShort(strings.noRight);
    else if (store.status !== "ONLINE") CommonModal.showShort(strings.offline);
    else this.setState({ choosesType: true });
  };

  private async goTimeList(timeType: number): Promise<void> {
    const { navigation } = this.props;
    this.setState({ choosesType: false });
    if (timeType !== TIMETYPE.COUNTDOWN) return navigation.navigate("TimingListPage", { timeType });
    // Looked up at the tap and not taken from the card, because the countdown page reckons the
    // time left from a tip that has just been received.
    const found = await this.initData().timers.findCountDown();
    // The user may have acted during the lookup. The result is dropped if there is none, if
    // another page is in front, or if the sheet has been opened again.
    if (!found || !navigation.isFocused() || this.state.choosesType) return;
    // A tip means that a countdown is running and is shown; otherwise one can be set up, under the
    // schedule id that was found.
    if (found.tip) navigation.navigate("CountDownDetailPage", { tip: found.tip });
    else navigation.navigate("CreateTimePage", { timeType, scheduleId: found.scheduleId, triggerStartTime: "00:01" });
  }

  override renderMeshChildRenView() {
    // 去设置 stands in only for a `timeDes` that is null or undefined; any other value is shown as it
    // is.
    const store = this.initData();
    return (
      <View style={styles.cards}>
        <PowerCard
          size="big"
          leftTitle={strings.power}
          leftTitleStyle={styles.title}
          isTick={!!store.powerSwitch}
          rightIconStyle={styles.power}
          onPressEvent={() => store.switchPower()}
        />
        <CardText
          size="big"
          leftIcon={images.icon_timing()}
          leftTitle={strings.timer}
          leftTitleStyle={styles.title}
          title={store.timers.timeDes ?? strings.notSet}
          onPressEvent={this.openTimers}
        />
      </View>
    );
  }

  /**
   * `goTimeList` closes the sheet itself, so only cancelling has to do it here.
   */
  override onCustomizeView() {
    return (
      <ChoiceSheet
        visible={this.state.choosesType}
        choices={OFFERED}
        onSelect={(timeType) => void this.goTimeList(timeType)}
        onCancel={() => this.setState({ choosesType: false })}
      />
    );
  }
}

const styles = StyleSheet.create({
  cards: { marginTop: dimens.upAndDownSpacing, gap: dimens.upAndDownSpacing },
  title: { fontWeight: "bold" },
  power: { width: scale(36), height: scale(36) },
});
