/*
 * Turns the lock's data into rows, draws them as one card, and on a tap opens the row's page if
 * its check agrees. The list is built anew inside the observer's render, so rows and red dots
 * follow the observable values read there. The checks run later, at the tap, and see the lock as
 * it is then.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { type ImageSourcePropType, StyleSheet } from "react-native";
import type { Navigation } from "../../base/page/Navigation";
import { CommonModal } from "../../base/plugin/CommonModal";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import { LoadFailed } from "../../base/widget/state/Blank";
import { CMD } from "../constant/commands";
import type { LockDetailSource } from "../core/LockDetailStore";
import { images, scale } from "../resource";
import { wholeNumber } from "../util/values";
import { strings } from "./strings";

/**
 * Left out, isShown means visible and passes lets the tap through. The route doubles as the React
 * key, so it must be unique in the list.
 */
interface Entry {
  route: string;
  icon: ImageSourcePropType;
  title: string;
  remark?: string;
  isShown?: boolean;
  hasNews?: boolean;
  /** Runs at the tap; false keeps the page shut. */
  passes?: () => boolean;
}

/**
 * One obstacle is named at a time, and being offline wins: an offline lock that also saves power
 * shows only the Wi-Fi hint. A status other than OFFLINE doesn't block by itself.
 */
function mayWatch(store: LockDetailSource): boolean {
  const obstacle =
    store.status === "OFFLINE" ? strings.connectWifi : store.isOn(CMD.PowerSaveMode.key) && strings.savingPower;
  if (obstacle) CommonModal.showShort(obstacle);
  return !obstacle;
}

/**
 * The order here is the order on the screen.
 */
const entriesOf = (store: LockDetailSource): Entry[] => [
  {
    route: "DozeZiduLiveVideoPage",
    icon: images.realVideo(),
    title: strings.liveVideo,
    remark: strings.liveVideoSub,
    isShown: !!wholeNumber(store.extendInfo.realTimeVideo),
    passes: () => mayWatch(store),
  },
  {
    route: "DozeZiduDailyRecord",
    icon: images.lockRecord(),
    title: strings.lockRecord,
    remark: strings.lockLockRecord,
    hasNews: !!wholeNumber(store.extendInfo.readMark),
    // Clears the red dot by setting the mark to 0, which reads as no news. The saving isn't
    // awaited, so the page opens at once even if the cloud is slow.
    passes() {
      void store.saveExtendInfo({ readMark: 0 }, false);
      return true;
    },
  },
  {
    route: "TemporaryPasswordPage",
    icon: images.sharePass(),
    title: strings.sharePass,
    remark: strings.shareOnePass,
    passes: () => store.mayManage(),
  },
  {
    route: "LockUserManagePage",
    icon: images.userManage(),
    title: strings.userManage,
    isShown: !store.isShareDevice,
    // Hiding the row from a shared device doesn't cover everyone without the right to manage, so
    // the tap checks again.
    passes: () => store.mayManage(),
  },
  { route: "DozeZiduCloudStoragePage", icon: images.cloud(), title: strings.cloudStorage },
];

/** The ways from the home page to the lock's other pages. */
export const Entries = observer(({ store, navigation }: { store: LockDetailSource; navigation: Navigation }) => (
  <CardGroup>
    {/* whether there is a live view, only these settings say */}
    {store.extend.hasFailed && <LoadFailed compact onRetry={() => void store.extend.reload()} />}
    {entriesOf(store).map(
      ({ route, icon, title, remark, isShown = true, hasNews, passes = () => true }) =>
        isShown && (
          <CardText
            key={route}
            size="middle"
            leftIcon={icon}
            leftTitle={title}
            leftRemarkText={remark}
            leftRemarkTextStyle={styles.remark}
            showRedPoint={hasNews}
            onPressEvent={() => passes() && navigation.navigate(route)}
          />
        ),
    )}
  </CardGroup>
));

const styles = StyleSheet.create({ remark: { marginTop: scale(2) } });
