/*
 * Leads to the one-time and the periodic passwords of a lock. `begin` starts loading the periodic
 * list, and the body reads from it whether any are set or the load has failed. A shared lock gets
 * only the one-time row and a note of its own. The one-time row looks at the lock's status before
 * it navigates, since a lock that is offline can't take a new password.
 */
import type * as React from "react";
import { CommonModal } from "../../base/plugin/CommonModal";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import { LoadFailed } from "../../base/widget/state/Blank";
import { ManagePage } from "../core/ManagePage";
import type { CyclePasswordListSource } from "../periodic/CyclePasswordListStore";
import { Notes } from "./Notes";
import { strings } from "./strings";

/** "分享密码": the way to one-time and periodic passwords. It holds the list of the periodic ones. */
export class TemporaryPasswordPage extends ManagePage<{ CyclePasswordListStore: CyclePasswordListSource }> {
  protected override readonly pageTitle = strings.temporaryPassword;
  protected readonly store = this.props.DozeZiduStore.CyclePasswordListStore;
  /**
   * A share may open this page; `renderBody` then leaves the periodic row out.
   */
  protected override readonly isForShared = true;
  private readonly lockStore = this.props.DozeZiduStore.LockDetailStore;

  protected override begin(): void {
    void this.store.getCycleKeyList();
  }

  private readonly openOneTime = () => {
    // Only "OFFLINE" is stopped here. With any other status the next page opens, and trouble with
    // the lock shows up when a password is generated.
    if (this.lockStore.status === "OFFLINE") CommonModal.showShort(strings.connectWifi);
    else this.props.navigation.navigate("OneTimePassword");
  };

  protected renderBody(): React.ReactNode {
    const list = this.store.cycleKeyList;
    const isOwn = !this.lockStore.isShareDevice;
    // After a failed load the remark is left out, because the empty list would read as "未设置"
    // although passwords may exist. `LoadFailed` takes its place with a retry.
    return (
      <>
        <CardGroup>
          <CardText
            size="big"
            leftTitle={strings.onePassTitle}
            leftRemarkText={strings.onePassRemark}
            onPressEvent={this.openOneTime}
          />
          {isOwn && (
            <CardText
              size="big"
              leftTitle={strings.cyclePass}
              leftRemarkText={list.hasFailed ? undefined : list.value.length > 0 ? strings.isSet : strings.isNotSet}
              onPressEvent={() => this.props.navigation.navigate("CyclePassword")}
            />
          )}
          {isOwn && list.hasFailed && <LoadFailed compact onRetry={() => void list.reload()} />}
        </CardGroup>
        <Notes lines={[isOwn ? strings.ownNote : strings.sharedNote]} />
      </>
    );
  }
}
