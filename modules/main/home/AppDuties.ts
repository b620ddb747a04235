import { CloudPushNotice } from "../../base/notice/AppNotices";
import { LogOutNotice } from "../../base/notice/LogOutNotice";
import type { CloudPushRoute } from "../../base/notice/messages";
import type { Navigation } from "../../base/page/Navigation";
import { BundlePlugin } from "../../base/plugin/BundlePlugin";
import { CacheTool } from "../../base/plugin/CacheTool";
import { CommonModal } from "../../base/plugin/CommonModal";
import { FyPlugin } from "../../base/plugin/FyPlugin";
import { MeshPlugin } from "../../base/plugin/MeshPlugin";
import { ThirdPartyPlugin } from "../../base/plugin/ThirdPartyPlugin";
import { UserStore } from "../../base/store/UserStore";
import { System } from "../../base/util/System";
import { throttle } from "../../base/util/throttle";
import { followHome } from "./followHome";
import { keptPush, openPushedPage } from "./pushedPage";

const WINDOW_MS = 3000;

/** What the app does from sign-in to sign-out, whatever is on screen. The Home tab, which lives as long, carries it. */
export class AppDuties {
  private stopFollowingHome?: () => void;

  constructor(private readonly navigation: Navigation) {}

  begin(): void {
    LogOutNotice.addStoreListener(this);
    CloudPushNotice.addStoreNotice(this);
    this.stopFollowingHome = followHome(this.navigation);
  }

  end(): void {
    LogOutNotice.removeStoreListener(this);
    CloudPushNotice.removeStoreNotice(this);
    this.stopFollowingHome?.();
  }

  /** On every return to the Home tab: the home, or the user's part in it, may be another. */
  startServices(isWaking: boolean): void {
    void UserStore.getUserInfo(() => {
      MeshPlugin.creatMeshNetWithOrderID(UserStore.UserExtrasInfo.familyId);
      if (isWaking) void this.openKeptPush();
      else this.onCloudPushMesh();
    });
    ThirdPartyPlugin.QvspeechInit();
    // devices of that platform tell the user when they need it
    FyPlugin.loginALBBAccount().catch(() => {});
  }

  /** It may be a push that wakes the app: a look for a kept one that finds none must leave the window open for it. */
  private async openKeptPush(): Promise<void> {
    const route = await keptPush();
    if (route) this.onCloudPushMesh(route);
  }

  /** Pushes and the kept one share one window: the first counts. */
  readonly onCloudPushMesh = throttle((route?: CloudPushRoute) => void openPushedPage(route), WINDOW_MS);

  /** The login has ended; several requests may say so at once. */
  readonly onSystemEvent = throttle(() => {
    System.SystemPrintf("Home", "收到退出消息", "成功退出");
    CacheTool.clearLoginCache();
    CommonModal.closeAllAlert();
    BundlePlugin.closeAllBundle();
    if (this.navigation.canGoBack()) this.navigation.popToTop();
    this.navigation.replace("Launch");
  }, WINDOW_MS);
}
