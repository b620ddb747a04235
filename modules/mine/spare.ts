// Spare: no page has asked for these so far.
import { HttpHelper } from "../base/cloud/HttpHelper";

/** The length of a text in which every character beyond Latin-1 counts twice. */
export const byteCount = (text?: string | null): number => (text ?? "").replace(/[\u0100-\uffff]/g, "..").length;

/** `isSameLength`: a Chinese character counts like any other. */
export const byteCountTip = (most: number, isSameLength = false): string =>
  `长度建议不超过${isSameLength ? most : most / 2}个汉字或${most}个字符`;

export const sameLenTip = (most: number): string => byteCountTip(most, true);

export const FAMILYSSHARESENDMSG = () => "/v1/families/share/sendMsg";

/** Signs in with the code alone, before a new password is set. */
export const resetPasswordLogin = (phone: string, code: string) => HttpHelper.BASELoginWithCaptcha(phone, code);
