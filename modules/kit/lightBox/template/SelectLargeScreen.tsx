/*
 * Lets the user tick one large screen and passes its iotId, together with the scheme from the
 * route, to the template choice. The store keeps the choice as an index into its screen list and
 * derives the chosen screen from it.
 */
import * as React from "react";
import type { Id } from "../../../base/cloud/records";
import { BasePage } from "../../../base/page/BasePage";
import { CommonModal } from "../../../base/plugin/CommonModal";
import type { NavigationBarProps } from "../../../base/widget/layout/NavigationBar";
import { PageScroll } from "../../../base/widget/layout/PageScroll";
import { CardGroup } from "../../../base/widget/row/CardGroup";
import { CardTick } from "../../../base/widget/row/CardTick";
import { LoadView } from "../../../base/widget/state/LoadView";
import type { SelectLargeScreenStore } from "./SelectLargeScreenStore";
import { strings } from "./strings";

const CLOSE_BELOW = { marginTop: 2 };

/** The dynamic scheme that is being fitted to the home. */
export interface DynamicScheme {
  sceneId: Id;
  /**
   * Optional; this page and the next pass it on unchanged, undefined included.
   */
  sceneType?: number;
}

/** Chooses the screen that plays a light effect, where the home has several. */
export class SelectLargeScreen extends BasePage<
  { SelectLargeScreenStore: typeof SelectLargeScreenStore },
  DynamicScheme
> {
  override navigationOptions(): NavigationBarProps {
    return { title: strings.chooseDevice, rightText: strings.sure };
  }

  override onOpen(): void {
    const { SelectLargeScreenStore: store } = this.props;
    // The load fills screenList but leaves selectIndex as it is, so the choice is a position and
    // isn't tied to a certain screen.
    this.holdStore(store, () => store.getList());
  }

  override onRightPress(): void {
    const { SelectLargeScreenStore: store, navigation, route } = this.props;
    // selectScreen is null for index -1 and for an index past the end of the list, as before the
    // list has loaded; both end in the toast.
    if (!store.selectScreen) return CommonModal.showShort(strings.chooseScreenFirst);
    const { sceneId, sceneType } = route.params;
    // The page gives up its place in the stack, so going back from the template choice skips it.
    navigation.replace("SelectGroupTemplate", { sceneId, largeScreenIotId: store.selectScreen.iotId, sceneType });
  }

  override renderContent(): React.ReactNode {
    // Ticks compare positions. With index 2 chosen, a tap on row 0 moves the tick there, and a
    // second tap on row 0 sets the index to -1, so that no row is ticked.
    const { SelectLargeScreenStore: store } = this.props;
    return (
      <LoadView of={store.screenList}>
        {(screens) => (
          <PageScroll>
            {screens.map(({ nickName, roomName }, index) => (
              <CardGroup key={index}>
                <CardTick
                  size="middle"
                  leftTitle={nickName}
                  leftRemarkText={roomName}
                  leftRemarkTextStyle={CLOSE_BELOW}
                  isTick={index === store.selectIndex}
                  onPressEvent={() => store.setSelectIndex(index)}
                />
              </CardGroup>
            ))}
          </PageScroll>
        )}
      </LoadView>
    );
  }
}
