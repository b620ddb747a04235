import { H5_SERVER } from "./settings";

export const USER_AGRERMENT_URL = `${H5_SERVER}/kavo/userAgreement/userItems.html`;
export const USER_PRIVACY_URL = `${H5_SERVER}/kavo/userAgreement/privacyPolicy.html`;
export const DEVICE_QUESTION_URL = `${H5_SERVER}/kavo/helpFeedback/index.html`;

/** Common questions about a product. */
export const COMMON_PRO_URL = (productKey: string) =>
  `${H5_SERVER}/kavo/helpFeedback/${encodeURIComponent(productKey)}/index.html`;

/** The guide to a product; `t` is new at each call, so that no stored copy of the page is shown. */
export const COMMON_INTRO_URL = (productKey: string) =>
  `${H5_SERVER}/kavo/guide/${encodeURIComponent(productKey)}/index.html?t=${Date.now() / 120_000}`;

/** For an address from outside, which may be anything. */
export const isOnH5Server = (url: unknown): boolean => typeof url === "string" && url.startsWith(`${H5_SERVER}/`);

/** What "H5Page" is opened with. */
export interface WebDocument {
  title: string;
  url: string;
}

export const USER_AGREEMENT: WebDocument = { title: "用户协议", url: USER_AGRERMENT_URL };
export const PRIVACY_POLICY: WebDocument = { title: "隐私政策", url: USER_PRIVACY_URL };
