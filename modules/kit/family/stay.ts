import { observable, reaction, runInAction } from "mobx";
import { LogOutNotice } from "../../base/notice/LogOutNotice";
import { UserStore } from "../../base/store/UserStore";

const stays = observable.box(1);
const beginNext = () => runInAction(() => stays.set(stays.get() + 1));

/**
 * The number of the user's stay in a home: another home or a sign-out begins the next one, news of the home in which the
 * user is already doesn't. The cloud does everything for its present user, in the present home. So work that may outlast
 * its page keeps the number with which it began, and compares before it sends or stores something.
 */
export const presentStay = (): number => stays.get();

reaction(
  () => String(UserStore.UserExtrasInfo.familyId ?? ""),
  (_home, last) => last !== "" && beginNext(),
);
LogOutNotice.addStoreListener({ onSystemEvent: beginNext });
