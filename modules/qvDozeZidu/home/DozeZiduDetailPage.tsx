/*
 * Shows one lock and leads to everything that can be done with it. Taking the lock subscribes the
 * page to its data and its bell; opening the page, and each return to the app, checks the
 * Bluetooth permissions. The page draws from three stores: the record decides whether there is
 * content, the cloud status and the Bluetooth link decide which transports are named. Above the
 * content lies either the free storage offer or the request for an administrator, and neither
 * appears before the record has loaded.
 */
import type * as React from "react";
import { StyleSheet, View } from "react-native";
import { MESHBLUTOOTHLINKSTATUS } from "../../base/constant/link";
import { CommonModal } from "../../base/plugin/CommonModal";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import { BlutoothLink } from "../../base/widget/state/BlutoothLink";
import { LoadView } from "../../base/widget/state/LoadView";
import { StatusItem } from "../../base/widget/state/StatusItem";
import { holdLock } from "../core/holdLock";
import { LockPage } from "../core/LockPage";
import { colors, dimens, images, scale } from "../resource";
import { checkBle, checkWifi } from "../util/permissions";
import { AdminModal } from "./AdminModal";
import { Entries } from "./Entries";
import { FreeModal } from "./FreeModal";
import type { FreeOfferSource } from "./FreeOfferStore";
import { LockStatus } from "./LockStatus";
import { openLock } from "./openLock";
import { strings } from "./strings";

/** The lock's home page. While it is open the stores hold its lock, unless a push has opened another above it. */
export class DozeZiduDetailPage extends LockPage<{ FreeOfferStore: FreeOfferSource }> {
  /**
   * Field initialisers run after the base constructor, so the props are set by now. The stores are
   * taken once; a later change of the prop wouldn't reach these fields.
   */
  private readonly store = this.props.DozeZiduStore.LockDetailStore;
  private readonly link = this.props.DozeZiduStore.DozeZiduBleStore;
  private readonly offer = this.props.DozeZiduStore.FreeOfferStore;
  /** The alert about a missing permission has no answer yet. */
  private isAsking = false;

  /**
   * Returns early when this page already holds the store, so a repeated call subscribes nothing
   * twice. The offer is asked for only when the page's data is back, and the bell opens the call
   * only if this page is in sight at that moment.
   */
  override takeLock(): void {
    if (this.holds(this.store)) return;
    holdLock(this, {
      pageDataBack: () => void this.offer.queryStorage(),
      doorBellEvent: () => this.isShown && this.open("DozeZiduLiveBellPage", { fromIndex: true }),
    });
  }

  override onOpen(): void {
    this.holdStore(this.offer, () => {});
    this.checkBle();
  }

  /**
   * Without the flag, each return to the app would put another alert on top of the unanswered one.
   */
  override onAppActive(): void {
    if (!this.isAsking) this.checkBle();
  }

  /**
   * An arrow field keeps its `this` when handed over as a callback. It may run twice for one
   * alert, once as the answer and once as the closing, which does no harm.
   */
  private readonly onAnswer = () => (this.isAsking = false);

  private checkBle(): void {
    const onMissing = () => {
      this.isAsking = true;
      // a call takes the alert away
      CommonModal.onceClosed(this.onAnswer);
    };
    // The visit is read at the call, so a late answer is judged by the visit that asked, not by a
    // newer one.
    void checkBle(this.store.lock.visit, { onMissing, onAnswer: this.onAnswer });
  }

  /**
   * A loaded record isn't enough: the store may be held by another page that a push has opened.
   */
  private get isReady(): boolean {
    return this.holds(this.store) && this.store.record.isLoaded;
  }

  private open(route: string, params?: object): void {
    this.props.navigation.navigate(route, params);
  }

  override navigationOptions(): NavigationBarProps {
    return { rightImageSrc: images.rightMoreIcon() };
  }

  override onLeftPress(): void {
    this.props.navigation.closeBundle();
  }

  override onRightPress(): void {
    if (this.isReady) this.open("LockMorePage");
  }

  /**
   * The order matters: a visitor is refused before the Wi-Fi check starts, and the page's
   * visibility is read last, because the user may have left during the wait.
   */
  private readonly goConnect = async () => {
    if (this.store.mayManage() && (await checkWifi()) && this.isShown) this.open("ConnectSetPage");
  };

  override renderContent(): React.ReactNode {
    return <LoadView of={this.store.record}>{() => this.renderLock()}</LoadView>;
  }

  /**
   * Bluetooth and cloud are independent, so both can be named at once; the link's own state shows
   * only when neither works. Linked but offline, an owner sees the Bluetooth item and the card
   * that leads to the Wi-Fi setup; once online, two items and no card.
   */
  private renderLock(): React.ReactNode {
    const { store, link } = this;
    const isOnline = store.status === "ONLINE";
    return (
      <PageScroll bounces={false}>
        <LockStatus
          lockState={store.getProperties("LockState")}
          battery={store.getProperties("BatteryReport")}
          bluetoothStatus={link.IsConnect}
          onOpen={() => void openLock()}
        />
        <View style={styles.transports}>
          {link.IsConnect && <StatusItem lineStatus={false} viewStyle={styles.transport} />}
          {isOnline && <StatusItem viewStyle={styles.transport} />}
          {!link.IsConnect && !isOnline && (
            <BlutoothLink
              linkNormal={link.bluetoothStatus}
              texts={strings.link}
              textStyle={link.bluetoothStatus === MESHBLUTOOTHLINKSTATUS.link_linking ? styles.action : styles.trouble}
              onPressEvent={() => void link.startConnect()}
            />
          )}
        </View>
        {link.IsConnect && !isOnline && !store.isShareDevice && (
          <CardGroup>
            <CardText
              size="middle"
              leftTitle={strings.connectTitle}
              leftTitleStyle={styles.hint}
              title={strings.goConnect}
              titleStyle={styles.action}
              onPressEvent={() => void this.goConnect()}
            />
          </CardGroup>
        )}
        <Entries store={store} navigation={this.props.navigation} />
      </PageScroll>
    );
  }

  /**
   * The offer goes first: the administrator prompt waits until it has closed. The offer is a
   * window of its own, so it has to be hidden by hand while another page lies above this one.
   */
  override onCustomizeView(): React.ReactNode {
    const { store, offer } = this;
    if (!this.isReady) return null;
    const needsAdmin = store.showAddAdmin && store.admits();
    return (
      <>
        {needsAdmin && !offer.showFreeModal && <AdminModal sure={() => this.open("AddAdministratorPage")} />}
        <FreeModal
          visible={offer.showFreeModal && this.isShown}
          month={offer.terms.value.freeMonth}
          day={offer.terms.value.freeDay}
          onClick={() => void offer.setStorage()}
          onClose={() => void offer.onModalClose()}
        />
      </>
    );
  }
}

/**
 * The fixed height of the transport row keeps the content below from jumping when the link comes
 * or goes.
 */
const styles = StyleSheet.create({
  transports: { height: scale(32), flexDirection: "row", alignItems: "center", justifyContent: "center" },
  transport: { width: "auto", paddingHorizontal: scale(10) },
  trouble: { color: "#ff7d7d" },
  hint: { fontSize: dimens.fontSize14 },
  action: { color: colors.colorTheme },
});
