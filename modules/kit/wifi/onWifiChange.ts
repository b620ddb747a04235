import { throttle } from "es-toolkit/function/throttle";
import { phone } from "../../base/phone";
import { APPStateNotice } from "../../base/notice/AppNotices";

/**
 * Tells when the phone may be on another Wi-Fi: the user is back from somewhere else, such as the phone's settings, or the
 * network has changed. Returns what ends it.
 */
export function onWifiChange(report: () => void): () => void {
  const store = { onAppActive: () => report() };
  APPStateNotice.addStoreNotice(store);
  // a phone leaves one network before it joins the next: the last change has to count too
  const reportNetwork = throttle(report, 1000);
  // the first call tells the present network, which the caller knows
  let isKnown = false;
  const stopListening = phone.onNetworkChange(() => isKnown && reportNetwork());
  isKnown = true;
  return () => {
    APPStateNotice.removeStoreNotice(store);
    stopListening();
    reportNetwork.cancel();
  };
}
