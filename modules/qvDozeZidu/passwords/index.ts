/*
 * Gathers the pages and stores around one-time passwords, with the page that leads to them and to
 * the periodic ones.
 */
import { CreateOneTimePassword, OneTimePassword, OneTimePasswordDetail } from "./oneTimePages";
import { CreateOneTimePasswordStore, OneTimePasswordStore } from "./stores";
import { TemporaryPasswordPage } from "./TemporaryPasswordPage";

export const pages = { TemporaryPasswordPage, OneTimePassword, OneTimePasswordDetail, CreateOneTimePassword };
export const stores = { OneTimePasswordStore, CreateOneTimePasswordStore };
