/*
 * Loads the message categories on opening and shows a row for each, with its icon, newest message
 * and red point. A tap opens the page that fits the category's type. The red point is cleared in
 * the store, either at once or through a callback given to the opened page.
 */
import type * as React from "react";
import { StyleSheet } from "react-native";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import { LoadView } from "../../base/widget/state/LoadView";
import { EntryPage } from "../EntryPage";
import { images, scale } from "../resource";
import { MESSAGE_TYPE } from "./cloud";
import type { MessageCenterStore, ShownCategory } from "./MessageCenterStore";
import { NoMessages } from "./Messages";
import { strings } from "./strings";

/** The categories of messages, each with its newest. */
export class MessageCenterPage extends EntryPage<{ MessageCenterStore: typeof MessageCenterStore }> {
  protected override readonly pageTitle = strings.title;
  private readonly store = this.props.MessageCenterStore;

  override onOpen(): void {
    this.holdStore(this.store, () => this.store.getMessageTypeList());
  }

  private open({ type, title }: ShownCategory): void {
    const { navigation } = this.props;
    const callBack = () => this.store.clearRedPoint(type);
    // Number lets a numeric string match too. The callback and the params keep type as it came,
    // because clearRedPoint compares it strictly.
    if (Number(type) === MESSAGE_TYPE.deviceShare) {
      // This page is opened without params and so can't call back; the point is cleared right
      // away. The other two pages receive callBack to run on the way back.
      callBack();
      navigation.navigate("DeviceSharePage");
    } else if (Number(type) === MESSAGE_TYPE.sceneLog) navigation.navigate("SceneListPage", { title, type, callBack });
    else navigation.navigate("MessageListPage", { title, type, callBack });
  }

  /**
   * The flag goes through Number because the string "0" alone would count as true; a missing flag
   * becomes NaN and shows no point. The position can serve as key, since clearRedPoint keeps the
   * order.
   */
  private readonly renderCategory = (category: ShownCategory, position: number) => (
    <CardText
      key={position}
      size="big"
      leftIcon={category.icon ? { uri: category.icon } : images.default()}
      leftIconStyle={styles.icon}
      leftTitle={category.title}
      leftRemarkText={category.subtitle || strings.noMessages}
      showRedPoint={Boolean(Number(category.redPointFlag))}
      onPressEvent={() => this.open(category)}
    />
  );

  override renderContent(): React.ReactNode {
    // An empty list is handled by LoadView here, so the row callback only has to deal with
    // categories that exist.
    return (
      <LoadView of={this.store.messageTypeList} empty={<NoMessages />}>
        {(categories) => (
          <PageScroll>
            <CardGroup>{categories.map(this.renderCategory)}</CardGroup>
          </PageScroll>
        )}
      </LoadView>
    );
  }
}

const styles = StyleSheet.create({
  icon: { width: scale(44), height: scale(44), marginRight: scale(12) },
});
