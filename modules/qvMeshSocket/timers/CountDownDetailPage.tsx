/*
 * Shows the running countdown with its remark and a button to cancel it. The store keeps the
 * countdown going and calls back when it has run out or is gone.
 */
import * as React from "react";
import { BasePage } from "../../base/page/BasePage";
import { CountdownRing } from "../../kit/schedule/CountdownRing";
import { FootButton } from "../../base/widget/button/FootButton";
import type { ScheduleTip } from "../../kit/schedule/record";
import { strings } from "../resource";
import type { SocketStores } from "../stores";

/** The running countdown. `tip` must have been received just now: the time left is taken from it. */
export class CountDownDetailPage extends BasePage<SocketStores, { tip: ScheduleTip }> {
  protected override readonly pageTitle = strings.countdown;

  private readonly store = this.props.MeshSocket.CountDownDetailStore;

  override onOpen(): void {
    // Without a tip there is nothing to count, and the page closes at once.
    const { tip } = this.props.route.params;
    if (tip) this.holdStore(this.store, () => this.store.initData(tip, () => this.goBackOnce()));
    else this.goBackOnce();
  }

  /**
   * The page is left only if `cancelTime` yields true; after a declined question or a failed
   * deletion the countdown stays on show.
   */
  override renderContent() {
    const { store } = this;
    return (
      <>
        <CountdownRing running={store.running} remark={store.remark} />
        <FootButton
          title={strings.cancel}
          onPress={() => void store.cancelTime().then((isDeleted) => isDeleted && this.goBackOnce())}
        />
      </>
    );
  }
}
