/*
 * Shows the further settings of a lock on top of the shared `BaseMore` page, with the lock's
 * detail store as its data. A share sees only the manual, an own lock also its settings and the
 * connection, and a bound own lock sharing and firmware too. Rows that change something ask
 * `mayManage` at the tap, because a visible row doesn't mean that the user has the right. The way
 * to the Wi-Fi page has several waits and checks after each that the page is still in front.
 */
import type * as React from "react";
import { BaseMore, type MorePageConfig } from "../../base/page/device/BaseMore";
import { COMMON_INTRO_URL } from "../../base/util/h5";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import { needLock } from "../core/holdLock";
import type { LockDetailSource } from "../core/LockDetailStore";
import type { CoreStores } from "../core/LockPage";
import { forgetPage, isInSight, watchPage } from "../core/sight";
import { checkWifi } from "../util/permissions";
import { strings } from "./strings";

/** "更多设置" of the lock. */
export class LockMorePage extends BaseMore<{ DozeZiduStore: CoreStores }, LockDetailSource> {
  static override readonly hasOwnDevice = true;

  override initData(): LockDetailSource {
    return this.props.DozeZiduStore.LockDetailStore;
  }

  /** Firmware comes from the IoT platform, and only to the lock's own account. */
  override getInitPageProps(): MorePageConfig {
    const { isBindFy, isShareDevice } = this.initData();
    // Both conditions count: a bound lock that is shared hides the firmware row, and so does an
    // own lock that isn't bound.
    return { ...super.getInitPageProps(), hideDeviceOTA: !isBindFy || isShareDevice, hideCommonQuestion: false };
  }

  override childrenComponentDidMount(): void {
    watchPage(this);
  }

  override childrenComponentWillUnmount(): void {
    forgetPage(this);
  }

  takeLock(): void {
    needLock(this);
  }

  onShow(): void {
    void this.initData().loadFirmware();
  }

  override gotoDeviceManage(): void {
    this.props.navigation.navigate("LockManagePage");
  }

  /** The Wi-Fi reaches the lock over Bluetooth. */
  private readonly goConnect = async () => {
    const { navigation, DozeZiduStore } = this.props;
    // Taken before the first wait. Read afterwards, it could be the visit of another lock, and
    // `isHere` would test the wrong one.
    const { visit } = this.initData().lock;
    const isHere = () => !visit.over && isInSight(this);
    // The right comes first, so a user without it isn't led through the Wi-Fi check.
    if (!this.initData().mayManage() || !(await checkWifi()) || !isHere()) return;
    // The link takes time in which the user can leave, hence the second `isHere`: without it the
    // page would open over whatever is in front by then.
    if ((await DozeZiduStore.DozeZiduBleStore.needLinkSuccess()) && isHere()) navigation.navigate("ConnectSetPage");
  };

  override renderContentOne(): React.ReactNode {
    const { navigation } = this.props;
    const store = this.initData();
    const isOwn = !store.isShareDevice;
    // The property can be missing or of another type. Only a string gets into the title; otherwise
    // it ends after the colon.
    const wifi = store.getProperties("WifiApBssid");
    return (
      <CardGroup>
        {isOwn && (
          <CardText
            leftTitle={strings.lockSet}
            onPressEvent={() => store.mayManage() && navigation.navigate("LockSetPage")}
          />
        )}
        {isOwn && (
          <CardText
            leftTitle={strings.connectWay}
            title={strings.linkWifi(typeof wifi === "string" ? wifi : "")}
            onPressEvent={() => void this.goConnect()}
          />
        )}
        <CardText
          leftTitle={strings.introBook}
          onPressEvent={() =>
            navigation.navigate("H5Page", { title: strings.introBook, url: COMMON_INTRO_URL(store.productKey) })
          }
        />
        {isOwn && store.isBindFy && (
          <CardText
            leftTitle={strings.share}
            onPressEvent={() => store.mayManage() && navigation.navigate("DeviceSharePage")}
          />
        )}
      </CardGroup>
    );
  }
}
