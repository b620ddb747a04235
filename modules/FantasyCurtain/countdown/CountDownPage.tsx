import * as React from "react";
import { BasePage } from "../../base/page/BasePage";
import { LoadView } from "../../base/widget/state/LoadView";
import { strings as kit } from "../../kit/curtain/resource/strings";
import { WhiteButton } from "../../kit/curtain/WhiteButton";
import { CountdownRing } from "../../kit/schedule/CountdownRing";
import type { SheerStores } from "../stores";
import { strings } from "../strings";

/** The running countdown. */
export class CountDownPage extends BasePage<SheerStores> {
  protected override readonly pageTitle = strings.countDown.title;

  private readonly store = this.props.bundleModal.CountDownStore;

  override onOpen(): void {
    this.holdStore(this.store, () => this.store.getCountDownData(() => this.goBackOnce()));
  }

  private async cancel(): Promise<void> {
    if (await this.store.deleteCountDown()) this.goBackOnce();
  }

  override renderContent() {
    const { store } = this;
    return (
      <LoadView of={store.tip} isEmpty={(tip) => !tip} empty={null}>
        {() => (
          <>
            <CountdownRing running={store.running} remark={store.remark} />
            <WhiteButton title={kit.cancel} onPress={() => void this.cancel()} />
          </>
        )}
      </LoadView>
    );
  }
}
