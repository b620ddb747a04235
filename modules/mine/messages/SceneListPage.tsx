/*
 * Lists the runs of the user's scenes through the shared paged view. Opening the page holds the
 * store and loads the type given by the route. A press on a run goes to the store, which changes
 * the row, and the list draws it from there.
 */
import type * as React from "react";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { PagedListView } from "../../base/widget/list/PagedListView";
import { CategoryPage } from "./CategoryPage";
import { NoMessages, THRESHOLD } from "./Messages";
import { SceneListItem } from "./SceneListItem";
import type { SceneListStore, SceneRun } from "./SceneListStore";

/** Which scenes have run, a card for each day. */
export class SceneListPage extends CategoryPage<{ SceneListStore: typeof SceneListStore }> {
  private readonly store = this.props.SceneListStore;

  override navigationOptions(): NavigationBarProps {
    return { title: this.props.route.params.title };
  }

  override onOpen(): void {
    this.holdStore(this.store, () => this.store.getSceneList(this.props.route.params.type));
  }

  /**
   * One function for the page's whole life: `SceneListItem` is memoized, and a new one in each
   * drawing would defeat that.
   */
  private readonly toggle = (run: SceneRun) => void this.store.upAllErrorDataList(run);

  override renderContent(): React.ReactNode {
    return (
      <PagedListView
        list={this.store}
        threshold={THRESHOLD}
        empty={<NoMessages />}
        renderItem={({ item, isFirst, isLast }) => (
          <SceneListItem run={item} isFirst={isFirst} isLast={isLast} onShowDownUpList={this.toggle} />
        )}
      />
    );
  }
}
