/*
 * Shows a curtain's picture with its command buttons, and passes what the user does to the store's
 * `travel`, whose values come back as the picture's props. It also leads the owner of a new
 * curtain to the setup pages, and sends values that still wait before the page is left.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { StyleSheet, View } from "react-native";
import { PanelPage } from "../../base/page/device/panelPages";
import type { Navigation } from "../../base/page/Navigation";
import { scale } from "../../base/resource/dimens";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { CurtainButtons } from "./CurtainButtons";
import type { CurtainStore } from "./CurtainStore";
import { CurtainTouch } from "./picture/CurtainTouch";

const FIRST_USE_DELAY = 1000;

/** A curtain's panel: its picture and three buttons. A kind of curtain draws more in `renderMeshChildRenView`. */
export class CurtainPanelPage extends PanelPage<CurtainStore> {
  override childrenComponentDidMount(): void {
    super.childrenComponentDidMount();
    // The store calls at most one of these, when its first record arrives, and then forgets both.
    // A `setFlag` of 1 leads to the style, and 0 with an uncalibrated motor to the distance.
    this.initData().firstUse = {
      goToSetStyle: () => this.goToSetStyle(),
      goToSetDistance: () => this.goToSetDistance(this.props.navigation),
    };
  }

  private goToSetStyle(): void {
    const { navigation } = this.props;
    const store = this.initData();
    this.leadOn(navigation, () =>
      navigation.navigate("CurtainPattern", {
        hasNext: store.settings.CurtainTripStatus === 0,
        // `isReached` is asked when the style page calls back, since it may have changed while
        // that page was open. The distance page then opens from the style page.
        navigationCallback: (stylePage) => (store.isReached ? this.goToSetDistance(stylePage) : stylePage.goBack()),
      }),
    );
  }

  private goToSetDistance(from: Navigation): void {
    if (this.initData().isReached) this.leadOn(from, () => from.navigate("CurtainInit"));
  }

  /** After a moment, unless the user has gone elsewhere by then. */
  private leadOn(from: Navigation, open: () => void): void {
    // The focus is checked when the delay is over, not when it starts. The timer belongs to the
    // store and ends when the panel closes.
    this.initData().after(FIRST_USE_DELAY, () => from.isFocused() && open());
  }

  override onLeftPress(): void {
    // This comes before the base class leaves the page, as in `onClose`.
    this.sendWaiting();
    super.onLeftPress();
  }

  override onClose(): void {
    this.sendWaiting();
    super.onClose();
  }

  /** While the mesh link still stands. */
  private sendWaiting(): void {
    const store = this.initData();
    // Each value is taken out of the waiting as it is sent, so a later call, as from the store's
    // `clearData`, doesn't send it again.
    if (this.holds(store)) store.travel.sendWaiting();
  }

  /**
   * A field rather than a method, so the picture gets the same function at each drawing.
   */
  protected readonly onHold = (isHeld: boolean): void => this.initData().setScrollEnabled(!isHeld);

  /** Drawn at once, before the record is there. */
  override renderContent() {
    const store = this.initData();
    // Only a failed record leaves the drawing to the base class. One that is still awaited shows
    // the store's starting values, such as an opening of 0.
    if (store.record.hasFailed) return super.renderContent();
    const { travel, definition } = store;
    // Asked for before the layout, because the picture gets a margin below it only when nothing
    // more follows the buttons.
    const more = this.renderMeshChildRenView();
    return (
      <Scroll store={store}>
        <View style={[styles.picture, !more && styles.alone]}>
          <CurtainTouch
            type={store.type}
            curtainOpenScale={travel.opening.shown}
            curtainClipAngle={definition.hasVanes ? travel.angle.shown : undefined}
            cue={travel.cue}
            drag={definition.drag}
            showsText={travel.showScaleText}
            onHold={this.onHold}
            onDragged={(percent) => travel.moveTo(percent)}
            onRunEnd={(percent) => travel.endRun(percent)}
          />
        </View>
        <CurtainButtons names={definition.buttonNames} onPress={(command) => travel.control(command)} />
        {more}
        {this.onCustomizeDeviceDetailView()}
      </Scroll>
    );
  }
}

/** It alone reads whether the page scrolls: a finger that comes down redraws nothing inside it. */
const Scroll = observer(({ store, children }: React.PropsWithChildren<{ store: CurtainStore }>) => (
  <PageScroll bounces={false} scrollEnabled={store.scrollEnabled}>
    {children}
  </PageScroll>
));

const styles = StyleSheet.create({
  picture: { height: scale(250), marginTop: scale(80) },
  alone: { marginBottom: scale(90) },
});
