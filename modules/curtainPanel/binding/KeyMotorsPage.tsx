/*
 * Frames both binding pages. Opening one hands the route's index to its store, which loads the
 * motors, and the state of that load decides whether the subclass's rows or a notice appear. A
 * subclass supplies the store, the rows and the action of the right-hand button.
 */
import type * as React from "react";
import { BasePage } from "../../base/page/BasePage";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { LoadView } from "../../base/widget/state/LoadView";
import { NoDataWidget } from "../../base/widget/state/NoDataWidget";
import { strings } from "../strings";
import type { KeyMotorsStore } from "./KeyMotorsStore";

/** "绑定电机" for the key at `index`, counted from the left. */
export abstract class KeyMotorsPage<Stores extends object> extends BasePage<
  { bundleModal: Stores },
  { index: number }
> {
  protected abstract get store(): KeyMotorsStore;
  /** "暂无数据", if not told otherwise. */
  protected readonly emptyText?: string;

  /**
   * Called from the LoadView's child function; it takes no argument and reads the motors from the
   * store.
   */
  protected abstract renderMotors(): React.ReactNode;

  override navigationOptions(): NavigationBarProps {
    return { title: strings.bindCurtain, rightText: strings.sure_save };
  }

  override onOpen(): void {
    this.holdStore(this.store, () => this.store.initData(this.props.route.params.index));
  }

  override renderContent(): React.ReactNode {
    return (
      <LoadView of={this.store.motors} empty={<NoDataWidget remark={this.emptyText} />}>
        {() => <PageScroll>{this.renderMotors()}</PageScroll>}
      </LoadView>
    );
  }
}
