/*
 * Draws the state of a push: a picture with a headline, a row for each device and, where it is
 * offered, a button that retries the whole push. The scene id comes with the route and goes into
 * the store, which loads the status and carries out the retries and removals. The page keeps no
 * state of its own: it draws what LoadView hands it from the store's status. A status without an
 * entry in the tables below counts as failed, for the headline as well as for a device.
 */
import * as React from "react";
import { Image, StyleSheet, Text } from "react-native";
import type { SceneSinkingDevice } from "../../../base/cloud/api/scene";
import type { Id } from "../../../base/cloud/records";
import { BasePage } from "../../../base/page/BasePage";
import { colors } from "../../../base/resource/colors";
import { dimens, scale } from "../../../base/resource/dimens";
import { images } from "../../../base/resource/images";
import { PageScroll } from "../../../base/widget/layout/PageScroll";
import { LoadView } from "../../../base/widget/state/LoadView";
import { PushRow } from "../../scene/PushRow";
import { CONFIG_STATUS, type Push, SINKING_STATUS } from "../../scene/PushStatus";
import { FootButton } from "../../../base/widget/button/FootButton";
import type { LightBoxConfigResultSource } from "./LightBoxConfigResultStore";
import { strings } from "./strings";

const saving = { picture: images.icon_emotion_saving, line: strings.saving };
/**
 * Also the headline for every state that HEADERS doesn't list, a missing one included.
 */
const failed = { picture: images.icon_emotion_fail, line: strings.failed };
const HEADERS: Partial<Record<number, typeof failed>> = {
  [SINKING_STATUS.SAVING]: saving,
  [SINKING_STATUS.SINKING]: saving,
  [SINKING_STATUS.LOCAL]: { picture: images.icon_emotion_search, line: strings.saved },
};

/**
 * A device whose status isn't listed here is drawn as failed, with its reason if it has one.
 */
const DEVICE_STATES: Partial<Record<number, string>> = {
  [CONFIG_STATUS.SINKING]: strings.devicePushing,
  [CONFIG_STATUS.DONE]: strings.deviceDone,
};
/** Characters of a reason that leave room for the buttons on its line. */
const SHORT_REASON = 6;

/** How far a scheme that was saved as a scene has got to its devices. */
export class LightBoxConfigResultPage extends BasePage<
  { LightBoxConfigResultStore: LightBoxConfigResultSource },
  { sceneId: Id }
> {
  protected override readonly pageColor = colors.white;

  override onOpen() {
    const { LightBoxConfigResultStore: store, route } = this.props;
    // The id has to be in the store before the request, because getSinkStatus takes no argument
    // and reads it there.
    this.holdStore(store, () => {
      store.initData(route.params);
      return store.getSinkStatus();
    });
  }

  override onCatchUp() {
    void this.props.LightBoxConfigResultStore.sinkingStatus.reload();
  }

  override renderContent() {
    return (
      <LoadView of={this.props.LightBoxConfigResultStore.sinkingStatus}>{(push) => this.renderPush(push)}</LoadView>
    );
  }

  /**
   * NaN stands in for a missing state: it finds no header, so the failed one is used, and it
   * differs from both states that rule out a retry.
   */
  private renderPush({ state = NaN, canBeRetry, devices }: Push) {
    const header = HEADERS[state] ?? failed;
    const { LightBoxConfigResultStore: store } = this.props;
    // While the push is running or once it has succeeded there is no button, even if canBeRetry is
    // set.
    const offersRetry = canBeRetry && state !== SINKING_STATUS.SINKING && state !== SINKING_STATUS.LOCAL;
    return (
      <>
        <Image source={header.picture()} resizeMode="contain" style={styles.picture} />
        <Text accessibilityRole="header" style={styles.line}>
          {header.line}
        </Text>
        <PageScroll
          button={offersRetry && <FootButton title={strings.retryAll} onPress={() => void store.retryScene()} />}
        >
          {devices.map((device, i) => this.renderDevice(device, i))}
        </PageScroll>
      </>
    );
  }

  private renderDevice(device: SceneSinkingDevice, key: number) {
    const store = this.props.LightBoxConfigResultStore;
    // Number(null) would be 0, which could be taken for a real status; NaN matches no entry.
    const state = DEVICE_STATES[Number(device.configStatus ?? NaN)];
    // A reason that comes with a device that is done or still being pushed is ignored. For a
    // failed one, "设备已离线" has 5 characters, not more than SHORT_REASON, so the buttons stay on its
    // line; from 7 characters on they go below. The prefix isn't counted.
    const reason = state ? undefined : device.failureReason;
    return (
      <PushRow
        key={key}
        device={device}
        line={(device.nickName ?? "") + (state ?? strings.deviceFailed)}
        reason={reason == null ? undefined : strings.reason + reason}
        hasButtonsBelow={(reason?.length ?? 0) > SHORT_REASON}
        dropColor={colors.red}
        onRetry={() => void store.retryDevice(device)}
        onDrop={() => void store.forceDeleteDevice(device)}
      />
    );
  }
}

const styles = StyleSheet.create({
  picture: { width: scale(250), height: scale(250), alignSelf: "center" },
  line: {
    marginBottom: scale(20),
    textAlign: "center",
    fontSize: dimens.fontSize20,
    fontWeight: "bold",
    color: colors.colorFontMain,
  },
});
