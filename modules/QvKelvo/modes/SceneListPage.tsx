/*
 * Lists a controller's loops with their counts of saved colours and leads on to the colours of one
 * loop. Opening the page loads the counts for the device that the detail store holds, and LoadView
 * draws the rows from them.
 */
import type * as React from "react";
import { BasePage } from "../../base/page/BasePage";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import { LoadView } from "../../base/widget/state/LoadView";
import { loopSuffix } from "../commands";
import type { QvKelvoStores } from "../stores";
import { strings } from "../strings";

/** The loops, each with the number of its saved colours as it was when the page opened. */
export class SceneListPage extends BasePage<QvKelvoStores> {
  protected override readonly pageTitle = strings.more_page_title;

  override onOpen(): void {
    const { RecordCountStore, QvKelvoDetailStore } = this.props.QvKelvoStore;
    this.holdStore(RecordCountStore, () => RecordCountStore.getRecordNum(QvKelvoDetailStore.iotId));
  }

  override renderContent(): React.ReactNode {
    // The row is named by the loop's number, but the next page gets its suffix, although the
    // parameter is called loopNum: 回路 1 opens with 2. A count that is missing shows as 0.
    return (
      <LoadView of={this.props.QvKelvoStore.RecordCountStore}>
        {(recordList) => (
          <PageScroll>
            <CardGroup>
              {recordList.map(({ index, num }) => (
                <CardText
                  key={index}
                  leftTitle={strings.loop(index)}
                  title={strings.colorCount(num ?? 0)}
                  onPressEvent={() =>
                    this.props.navigation.navigate("LoopSceneListPage", { loopNum: loopSuffix(index) })
                  }
                />
              ))}
            </CardGroup>
          </PageScroll>
        )}
      </LoadView>
    );
  }
}
