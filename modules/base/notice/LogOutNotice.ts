import { BaseRNNotice } from "./BaseRNNotice";

class LogoutListener extends BaseRNNotice<""> {}

/** The login has ended; the Home tab signs the user out of the whole app. */
export const LogOutNotice = new LogoutListener("LOGOUT_NOTICE");
