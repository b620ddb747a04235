/*
 * Shows a call from the door, or a notice that it was missed. Whether it was missed is settled
 * when the page is created, and together with hanging up it decides `mayStream`, through which the
 * parent class starts the stream or leaves it alone. The controls follow the store: answering
 * starts the talk, and only during a talk does the same place offer to open the door.
 */
import * as React from "react";
import { StyleSheet } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import type { InitProps } from "../../base/page/BasePage";
import type { FromLaunch } from "../../base/page/routes";
import { PageModal } from "../../base/widget/sheet/PageModal";
import { EmptyView } from "../../base/widget/state/EmptyView";
import { colors, scale, scaleHeight } from "../resource";
import { cameraImages as images } from "../resource/cameraImages";
import { type DozeZiduLiveBellSource, isTimeOut } from "./DozeZiduLiveBellStore";
import { RoundButton } from "./RoundButton";
import { StreamPage } from "./StreamPage";
import { strings } from "./strings";

type Params = FromLaunch<{
  /** Of the push, in milliseconds since 1970. */
  pushTime?: number | string;
  /** The home page has heard the bell itself, just now. */
  fromIndex?: boolean;
}>;

const GREEN = "#2FD058";

/** Somebody has rung: see him, talk to him, let him in. */
export class DozeZiduLiveBellPage extends StreamPage<{ DozeZiduLiveBellStore: DozeZiduLiveBellSource }, Params> {
  protected override readonly pageTitle = strings.bellTitle;
  protected readonly store = this.props.DozeZiduStore.DozeZiduLiveBellStore;
  /** Judged once: a call doesn't become a missed one while it is open. */
  private readonly isMissed = !this.props.route.params.fromIndex && isTimeOut(this.props.route.params.pushTime);
  /**
   * Never set back, so a page that has hung up doesn't stream again if it is shown once more.
   */
  private hasHungUp = false;

  /**
   * Asked before each start and for the cover on the picture. A push 61 seconds old is past the
   * limit of 60, so its page never starts a stream, unless `fromIndex` is set.
   */
  protected override get mayStream(): boolean {
    return !this.isMissed && !this.hasHungUp;
  }

  /**
   * The bottom edge is left out because the row of buttons pads it itself, on black instead of
   * white.
   */
  override getInitProps(): InitProps {
    return { SafeAreaViewBackgroundColor: colors.white, edges: ["top", "left", "right"] };
  }

  override onOpen(): void {
    // This gives the store its lock id and player, without which no stream can start.
    super.onOpen();
    this.props.DozeZiduStore.LockDetailStore.takeRing(this.iotId);
  }

  /** Hangs up. */
  override onLeftPress(): void {
    // Set before the stop, so that nothing shown afterwards can start the stream anew. The second
    // stop, when the page hides, does no harm: the view number has already moved on.
    this.hasHungUp = true;
    this.store.stopVideoPlay();
    super.onLeftPress();
  }

  override renderContent(): React.ReactNode {
    // A missed call mounts no player and no controls at all.
    if (!this.isMissed) return super.renderContent();
    return (
      <EmptyView
        picture={images.door_weijieting_icon()}
        text={strings.bell_timeout}
        above={scaleHeight(220)}
        between={scale(16)}
        imageStyle={styles.missed}
      />
    );
  }

  protected renderControls(): React.ReactNode {
    const { store } = this;
    const right = store.isTalking
      ? {
          label: strings.openDoor,
          icon: images.openDoor(),
          color: colors.colorTheme,
          // This only raises the question. The unlock goes out from the modal, and `openDoor`
          // lowers the flag first, so the modal closes before the lock has answered.
          onPress: () => store.setIsAsking(true),
        }
      : { label: strings.answer, icon: images.answer(), color: GREEN, onPress: store.playVoiceWithDebounce };
    // The buttons go when the connection fails, and hanging up goes with them; the store then ends
    // a running talk by itself.
    return (
      <>
        {store.hasButtons && (
          <SafeAreaView edges={["bottom"]} style={styles.buttons}>
            <RoundButton
              label={strings.hangUp}
              icon={images.hangUp()}
              color={colors.red}
              isOnDark
              onPress={this.onLeftPress}
            />
            <RoundButton {...right} isOnDark />
          </SafeAreaView>
        )}
        <PageModal
          visible={store.isAsking}
          title={strings.openLockTip}
          rightText={strings.confirm}
          onCancel={() => store.setIsAsking(false)}
          onSure={() => void store.openDoor()}
        />
      </>
    );
  }
}

const styles = StyleSheet.create({
  missed: { width: scale(112), height: scale(112) },
  buttons: {
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    paddingVertical: scale(16),
    flexDirection: "row",
    justifyContent: "space-around",
    // as the ground: else the picture's lower edge runs through the buttons
    backgroundColor: "#000",
  },
});
