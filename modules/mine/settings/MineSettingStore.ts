/*
 * Asks the cloud about the running version and derives from its answer whether an update is due.
 * The getters compute from the loaded record, so no separate flags need to be kept in step.
 */
import { recordOf } from "../../base/cloud/answers";
import { HttpHelper } from "../../base/cloud/HttpHelper";
import { path } from "../../base/cloud/path";
import { UtilPlugin } from "../../base/plugin/UtilPlugin";
import { Loadable } from "../../base/store/Loadable";
import { createStore, Store } from "../../base/store/Store";

/** What the cloud says of the version that runs. */
interface AppVersion {
  isUpdate?: boolean;
  forceUpdate?: boolean;
}

const getAppVersion = () => HttpHelper.BASEGET<AppVersion | null>(path`/v3/app/version`);

class SettingStore extends Store {
  /**
   * Starts as an empty record: both flags are undefined, and showUpgrade gives false before the
   * first answer.
   */
  readonly appVersion = new Loadable<AppVersion>({});

  get showUpgrade(): boolean {
    const { isUpdate, forceUpdate } = this.appVersion.value;
    return Boolean(isUpdate || forceUpdate);
  }

  /** Only once the cloud has said so. */
  get isNewest(): boolean {
    return this.appVersion.isLoaded && !this.showUpgrade;
  }

  getSysAppVersion(): string {
    return UtilPlugin.getAppVersion();
  }

  async getAppVersion(): Promise<void> {
    // The result may be null, which showUpgrade couldn't destructure, so it passes through
    // recordOf first.
    await this.appVersion.load(async () => recordOf((await getAppVersion()).result));
  }
}

export const MineSettingStore = createStore(SettingStore);
