/*
 * Shows the gateway's widgets as a list to reorder or delete from, with a button in the bar that
 * leads to the two choosers. Opening holds the store and loads the widgets with a sync; from then
 * on the page draws the store's `list` and hands deletions and drops back to it. It keeps no copy
 * of the order, so a refused drop is undone by the store alone.
 */
import * as React from "react";
import { BasePage } from "../../base/page/BasePage";
import { CommonModal } from "../../base/plugin/CommonModal";
import { images } from "../../base/resource/images";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { ReorderList } from "../../base/widget/list/ReorderList";
import { LoadView } from "../../base/widget/state/LoadView";
import type { GatewayParams } from "./AddingPage";
import { ListEnd, OPEN_BELOW } from "./ListEnd";
import type { ScreenWidget } from "./records";
import { ScreenEmpty } from "./ScreenEmpty";
import type { ScreenSettingSource } from "./ScreenSettingStore";
import { screenSetting } from "./strings";
import { ROW_HEIGHT, WidgetRow } from "./WidgetRow";

/**
 * In the order of the action sheet's entries: index 0 is the device entry, index 1 the scene
 * entry. Change both together.
 */
const CHOOSERS = ["SelectDevicePage", "SelectScenePage"] as const;

/** What the gateway's first screen shows, in its order. */
export class ScreenSettingPage extends BasePage<
  { ScreenSettingStore: ScreenSettingSource },
  GatewayParams & { elementId?: string }
> {
  override navigationOptions(): NavigationBarProps {
    return { title: screenSetting.pageTitle, rightImageSrc: images.addIcon(), rightLabel: screenSetting.add };
  }

  override getInitProps() {
    return OPEN_BELOW;
  }

  override onOpen(): void {
    const { ScreenSettingStore, route } = this.props;
    this.holdStore(ScreenSettingStore, () =>
      ScreenSettingStore.boundWightComponents(route.params.iotId, () => {
        // Reached for a failed sync alone. After other failures the page stays open, and the store
        // shows the message.
        CommonModal.showShort(screenSetting.syncError);
        this.goBackOnce();
      }),
    );
  }

  override onRightPress(): void {
    const { navigation, route } = this.props;
    CommonModal.showActionSheet("", [screenSetting.device, screenSetting.scene], (index) => {
      const chooser = CHOOSERS[index];
      // An index without a chooser does nothing. The focus test drops a choice that arrives when
      // another page is in front.
      if (chooser && navigation.isFocused()) navigation.navigate(chooser, { iotId: route.params.iotId });
    });
  }

  /**
   * A field and not an inline function, so that the memoized `WidgetRow` gets the same `onDelete`
   * at every render.
   */
  private readonly handleDelete = ({ widgetId }: ScreenWidget): void =>
    void this.props.ScreenSettingStore.deleteWightComponents(widgetId);

  override renderContent(): React.ReactNode {
    const { ScreenSettingStore } = this.props;
    return (
      <LoadView of={ScreenSettingStore.list} empty={<ScreenEmpty text={screenSetting.listEmptyTips} />}>
        {(widgets) => (
          <ReorderList
            data={widgets}
            keyOf={({ widgetId }) => widgetId}
            nameOf={({ nickName }) => nickName ?? ""}
            rowHeight={ROW_HEIGHT}
            renderItem={(widget, isCarried) => (
              <WidgetRow widget={widget} isCarried={isCarried} onDelete={this.handleDelete} />
            )}
            onReorder={(widgets) => ScreenSettingStore.dragComponents(widgets)}
            footer={<ListEnd tip={screenSetting.listTips} />}
          />
        )}
      </LoadView>
    );
  }
}
