import { isEmptyObject } from "es-toolkit/predicate/isEmptyObject";
import { UserStore } from "../base/store/UserStore";
import { refuse } from "../base/util/Outcome";

export const isUserKnown = () => !isEmptyObject(UserStore.userInfo) && !isEmptyObject(UserStore.UserExtrasInfo);

/** Loads the user, who may have no home. Answers whether the cloud has told of both. */
export async function loadUser(): Promise<boolean> {
  let isHomeAnswered = false;
  await UserStore.getUserInfo(() => (isHomeAnswered = true));
  return isHomeAnswered && !isEmptyObject(UserStore.userInfo);
}

/** Loads the user and the home unless they are known. Fails when they stay unknown. */
export async function needUser(): Promise<void> {
  if (!isUserKnown()) await UserStore.getUserInfo();
  if (!isUserKnown()) refuse();
}
