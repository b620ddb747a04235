/*
 * Keeps the profile that the pages show and sends its changes to the cloud. A change is shown only
 * after the cloud has taken it, and then both this profile and the shared UserStore are loaded
 * again. Signing out and deleting the account end in the same notice, sent only on success.
 */
import { action, observable } from "mobx";
import { listOf, recordOf } from "../../base/cloud/answers";
import { getUsers, type UserInfo } from "../../base/cloud/api/user";
import { pictureUpload } from "../../base/cloud/pictures";
import type { PickedPicture } from "../../base/phone/types";
import { runAction } from "../../base/dialog/runAction";
import { withLoading } from "../../base/dialog/withLoading";
import { LogOutNotice } from "../../base/notice/LogOutNotice";
import { CacheTool } from "../../base/plugin/CacheTool";
import { strings as base } from "../../base/resource/strings";
import { Loadable } from "../../base/store/Loadable";
import { createStore, Store } from "../../base/store/Store";
import { UserStore } from "../../base/store/UserStore";
import * as Api from "./cloud";
import { strings } from "./strings";

const loading = base.loading_text;

/** The user's profile, and the two ways out of the account. It is cleared only when the login ends. */
class ProfileStore extends Store {
  /** As the bundle last loaded it. */
  readonly user = new Loadable<UserInfo>({});
  /**
   * These three are what is shown, apart from the loaded record; a field missing there becomes an
   * empty text.
   */
  @observable accessor userName = "";
  @observable accessor mobileNo = "";
  @observable accessor avatarLink = "";
  /**
   * Numbers the choices of a picture, so that an upload can tell whether a later one has begun.
   */
  private uploads = 0;

  async getUserInfo(): Promise<void> {
    const read = async () => recordOf((await getUsers()).result);
    await withLoading(loading, () => this.user.load(read, { onLoaded: (user) => this.showProfile(user) }));
  }

  @action showProfile(user: UserInfo): void {
    const { userName, mobileNo, avatar } = user;
    this.user.recall(user);
    this.userName = userName ?? "";
    this.mobileNo = mobileNo ?? "";
    this.avatarLink = avatar ?? "";
  }

  @action private setUserName(userName: string): void {
    this.userName = userName;
  }

  @action private setAvatarLink(address: string): void {
    this.avatarLink = address;
  }

  /** Whether the name is saved. */
  async updateUserInfo(fields: { userName: string }): Promise<boolean> {
    // A failure ends in false rather than an exception, and the old name stays.
    const { ok } = await runAction({ key: "rename user", loading, visit: this.visit }, () => Api.setUsers(fields));
    if (!ok) return false;
    this.setUserName(fields.userName);
    this.reloadUser();
    return true;
  }

  /** No indicator covers the upload, so the user may choose again meanwhile: the last choice counts. */
  async uploadPersonHeadImage(picture: PickedPicture): Promise<void> {
    const { visit } = this;
    // If a second picture is chosen during the first upload, the first holds 1 while the counter
    // stands at 2, so its result is dropped below.
    const upload = ++this.uploads;
    const { value: avatar } = await runAction({ failure: false, visit }, async () => {
      const { result } = await Api.uploadImage(pictureUpload([picture]));
      return listOf(result?.fileUrlList)[0];
    });
    // A failed upload or one without an address stops here too, before the profile is touched.
    if (!avatar || upload !== this.uploads) return;
    const failure = strings.UserInfo.unknownError;
    // Uploading alone changes nothing in the profile: this second request makes the picture the
    // user's own.
    const { ok } = await runAction({ loading, failure, visit }, () => Api.setUsers({ avatar }));
    if (!ok) return;
    this.setAvatarLink(avatar);
    this.reloadUser();
  }

  /** The Mine tab and the main page show the user too. */
  private reloadUser(): void {
    void UserStore.getUserInfo();
    void this.user.reload();
  }

  async signOut(): Promise<void> {
    const failure = () => strings.UserInfo.signOutFailed;
    const { ok } = await runAction({ key: "sign out", loading, failure }, Api.signOut);
    // After a failure no notice goes out, and the user stays signed in.
    if (ok) LogOutNotice.emitEvent("");
  }

  async unRegister(): Promise<void> {
    const failure = () => strings.ExitAccount.failed;
    const { ok } = await runAction({ key: "delete account", loading, failure }, Api.unregister);
    if (!ok) return;
    // Cleared before the notice, so that listeners find the login cache already emptied.
    CacheTool.clearLoginCache();
    LogOutNotice.emitEvent("");
  }
}

export const MineMainStore = createStore(ProfileStore);

export interface ProfileStores {
  MineMainStore: ProfileStore;
}
