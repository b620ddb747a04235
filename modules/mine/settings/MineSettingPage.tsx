/*
 * Shows the running version, the state of updates and the links to the two legal pages. Opening
 * the page asks the store for the cloud's version record, and the update row follows the store's
 * two derived flags. A failed request only adds a compact retry below the rows, which stay usable.
 */
import type * as React from "react";
import { CommonModal } from "../../base/plugin/CommonModal";
import { PRIVACY_POLICY, USER_AGREEMENT } from "../../base/util/h5";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import { LoadFailed } from "../../base/widget/state/Blank";
import { EntryPage } from "../EntryPage";
import type { MineSettingStore } from "./MineSettingStore";

const texts = { title: "设置", version: "版本号", update: "版本更新", isNewest: "当前为最新版本" };

export class MineSettingPage extends EntryPage<{ MineSettingStore: typeof MineSettingStore }> {
  protected override readonly pageTitle = texts.title;
  private readonly store = this.props.MineSettingStore;
  /**
   * Read once from the host, so it shows without the cloud. It needs the store field above it,
   * since fields are initialised in order.
   */
  private readonly version = this.store.getSysAppVersion();

  override onOpen(): void {
    this.holdStore(this.store, () => this.store.getAppVersion());
  }

  override renderContent(): React.ReactNode {
    // While the answer is pending both flags are false: the update row then has no text, no red
    // point, no arrow and no press handler.
    const { showUpgrade, isNewest, appVersion } = this.store;
    return (
      <>
        <CardGroup>
          <CardText leftTitle={texts.version} title={this.version} hiddenRightRowIcon />
          <CardText
            leftTitle={texts.update}
            title={isNewest ? texts.isNewest : ""}
            showRedPoint={showUpgrade}
            hiddenRightRowIcon={!showUpgrade}
            onPressEvent={showUpgrade ? () => CommonModal.showUpdateDialogForKavo() : undefined}
          />
          {[USER_AGREEMENT, PRIVACY_POLICY].map((page) => (
            <CardText
              key={page.url}
              leftTitle={page.title}
              onPressEvent={() => this.props.navigation.navigate("H5Page", page)}
            />
          ))}
        </CardGroup>
        {appVersion.hasFailed && <LoadFailed compact onRetry={() => void appVersion.reload()} />}
      </>
    );
  }
}
