import { hostModule } from "../host/modules";

/** The app's own storage of short texts. */
export const CacheTool = {
  /** A later read sees it: no need to wait. The empty text clears the key. */
  storageInfoSave(key: string, value: string): void {
    hostModule("RTNQVUtil").saveString(value, key);
  },
  /** Empty or absent when nothing is stored. */
  storageInfoGet: (key: string) => hostModule("RTNQVUtil").getStringForKey(key),
  /** Forgets the login. */
  clearLoginCache(): void {
    hostModule("RTNQVUtil").clearCache();
  },
  /** The hash by which the cloud knows a password; the password itself never leaves the phone. */
  encryptShaPwd: (password: string) => hostModule("RTNQVUtil").encryptShaPwd(password),
};
