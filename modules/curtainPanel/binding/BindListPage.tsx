/*
 * Draws a row for each motor in the store's loop. A tap on a row changes what is picked for that
 * motor, a retry runs that one again, and the right-hand button carries out all picks together.
 */
import type * as React from "react";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { elementKey } from "../../base/store/Selection";
import type { BindListSource } from "./BindListStore";
import { DeviceItem } from "./DeviceItem";
import { KeyMotorsPage } from "./KeyMotorsPage";

/** The motors of a key, each with its state. */
export class BindListPage extends KeyMotorsPage<{ BindListStore: BindListSource }> {
  protected override readonly store: BindListSource = this.props.bundleModal.BindListStore;

  override onRightPress(): void {
    void this.store.onSure();
  }

  /**
   * Reads `loop.entries` rather than `motors`, because the picks and failures are kept there.
   */
  protected override renderMotors(): React.ReactNode {
    const { store } = this;
    return (
      <CardGroup>
        {store.loop.entries.map((motor) => (
          <DeviceItem
            key={elementKey(motor)}
            motor={motor}
            onSelect={() => store.selectDevice(motor)}
            onRetry={() => void store.retryAction(motor)}
          />
        ))}
      </CardGroup>
    );
  }
}
