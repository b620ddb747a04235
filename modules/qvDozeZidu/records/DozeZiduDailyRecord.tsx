/*
 * Shows two lists of one lock side by side, camera events and the lock's log, under a pair of
 * tabs. On opening, both stores are held and told the lock's id, which starts their first loads; a
 * catch-up later refreshes both quietly. The tabs and the pager read and set the same store.index,
 * so a tap and a swipe stay in step. Event rows hand their clips to one player, which MyVideo
 * draws over the page.
 */
import * as React from "react";
import { View } from "react-native";
import { createStore } from "../../base/store/Store";
import { Pager, type PagerProps } from "../../base/widget/layout/Pager";
import { useFoot } from "../../base/widget/layout/PageScroll";
import { LoadingView } from "../../base/widget/state/LoadingView";
import { ClipPlayer } from "../clip/ClipPlayer";
import { MyVideo } from "../clip/MyVideo";
import { LockPage } from "../core/LockPage";
import { dimens } from "../resource";
import { TextTabs } from "../widget/TextTabs";
import type { DozeZiduDailyRecordSource } from "./DozeZiduDailyRecordStore";
import type { DozeZiduEventRecordSource } from "./DozeZiduEventRecordStore";
import { EventList } from "./EventList";
import { LogList } from "./LogList";
import { strings } from "./strings";

interface Stores {
  DozeZiduEventRecordStore: DozeZiduEventRecordSource;
  DozeZiduDailyRecordStore: DozeZiduDailyRecordSource;
}

/** "门锁记录": the camera's events beside the lock's log. */
export class DozeZiduDailyRecordNew extends LockPage<Stores> {
  protected override readonly pageTitle = strings.lockRecord;
  private readonly store = this.props.DozeZiduStore.DozeZiduEventRecordStore;
  private readonly log = this.props.DozeZiduStore.DozeZiduDailyRecordStore;
  /**
   * Takes a function, not a value, so that the player can ask at any moment whether the page is
   * covered.
   */
  private readonly player = createStore(ClipPlayer, () => this.isCovered);

  override onOpen(): void {
    // "allKept" makes the event list reach back over the days the cloud keeps, where the visitor
    // page asks for "today".
    this.holdStore(this.store, () => this.store.initData(this.iotId, "allKept"));
    this.holdStore(this.log, () => this.log.initData(this.iotId));
  }

  override onCatchUp(): void {
    void this.store.events.refreshQuietly();
    void this.log.refreshQuietly();
  }

  override onHide(): void {
    this.player.stopPlay();
  }

  override renderContent(): React.ReactNode {
    const { store, log, player } = this;
    if (!this.holds(store)) return <LoadingView />;
    return (
      <>
        <TextTabs titles={strings.tabs} selected={store.index} onSelect={store.setIndex} />
        <ListPager page={store.index} onTurn={store.setIndex}>
          <EventList events={store.events} player={player} />
          <LogList log={log} />
        </ListPager>
        <MyVideo player={player} />
      </>
    );
  }
}

/** A list goes on to the screen's edge, where a pager of its own height would cut it off. */
function ListPager({ children, ...turning }: Pick<PagerProps, "children" | "page" | "onTurn">) {
  // With a foot of 34, the pager reaches 34 further down and each list gets 34 of padding back, so
  // its last row still clears the foot.
  const foot = useFoot();
  return (
    <Pager {...turning} width={dimens.screenWidth} style={{ flex: 1, marginBottom: -foot }}>
      {React.Children.map(children, (list) => (
        <View style={{ flex: 1, paddingBottom: foot }}>{list}</View>
      ))}
    </Pager>
  );
}
