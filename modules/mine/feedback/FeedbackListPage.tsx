/*
 * Loads the sent feedback on opening and shows it in rows, newest state taken from the store. A
 * tap on a row opens its details or, in delete mode, deletes it, and the bar's right button
 * switches that mode. Pulling the list down loads it through the same store method, which also
 * ends delete mode.
 */
import type * as React from "react";
import { StyleSheet } from "react-native";
import { BasePage } from "../../base/page/BasePage";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { LoadView } from "../../base/widget/state/LoadView";
import { ListEmpty } from "../../kit/family/ListEmpty";
import { timestampToTime } from "../dates";
import { dimens, images } from "../resource";
import { CardList } from "../widget/CardList";
import { DeletableRow } from "../widget/DeletableRow";
import { type FeedbackRecord, isAboutApp } from "./cloud";
import { strings } from "./strings";
import type { FeedbackStores } from "./UserFeedBackStore";

const texts = strings.records;

/** The feedback that the user has sent. */
export class FeedbackListPage extends BasePage<FeedbackStores> {
  private readonly store = this.props.UserFeedBackStore;

  override navigationOptions(): NavigationBarProps {
    // The wording comes from deleteMode, so the button's text follows the mode.
    return { title: texts.title, rightText: this.store.deleteMode.buttonText };
  }

  override onRightPress(): void {
    this.store.deleteMode.toggle();
  }

  override onOpen(): void {
    this.load();
  }

  /**
   * An arrow field, so that CardList can call it without losing this. The promise is dropped
   * because the page shows the outcome through feedbackRecordList.
   */
  private readonly load = () => void this.store.getRecordList();

  /**
   * The mode is read at the moment of the tap. Deleting asks for confirmation in the store;
   * opening passes the whole record along, not just its id.
   */
  private open(feedbackDetail: FeedbackRecord): void {
    if (this.store.deleteMode.isOn) void this.store.delFeedbackRecord(feedbackDetail.id);
    else this.props.navigation.navigate("FeedbackDetailPage", { feedbackDetail });
  }

  override renderContent(): React.ReactNode {
    const isDeleting = this.store.deleteMode.isOn;
    // isEmpty answers false even for no records, so that an empty list still reaches CardList,
    // which has its own empty view and keeps onRefresh. A record about the app gets a fixed label
    // in place of a product name.
    return (
      <LoadView of={this.store.feedbackRecordList} isEmpty={() => false}>
        {(records) => (
          <CardList
            rows={records}
            keyOf={({ id }) => id}
            onRefresh={this.load}
            empty={<ListEmpty image={images.listEmptyImage()} title={texts.empty} />}
            renderRow={(record, { isLast }) => (
              <DeletableRow
                isDeleting={isDeleting}
                borderBottom={!isLast}
                leftTitle={record.content}
                leftRemarkText={isAboutApp(record) ? texts.aboutApp : record.productName}
                title={timestampToTime(record.createTime)}
                titleStyle={styles.date}
                onPressEvent={() => this.open(record)}
              />
            )}
          />
        )}
      </LoadView>
    );
  }
}

const styles = StyleSheet.create({ date: { fontSize: dimens.fontSize12 } });
