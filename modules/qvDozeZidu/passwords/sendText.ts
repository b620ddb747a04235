import { phone } from "../../base/phone";
import { platform } from "../../base/phone/platform";
import { hasCode, isSuccess } from "../../base/host/reply";
import { CommonModal } from "../../base/plugin/CommonModal";
import { UtilPlugin } from "../../base/plugin/UtilPlugin";
import { attempt } from "../../base/util/Outcome";
import { log } from "../core/log";
import { strings } from "./strings";

// Each answers whether the other app has taken the text. It holds a password, and so may the error of a failure.

const NOT_INSTALLED = 100;

export async function sendBySms(text: string): Promise<boolean> {
  const { value } = await attempt(() =>
    phone.openAddress(`sms:${platform === "ios" ? "&" : "?"}body=${encodeURIComponent(text)}`),
  );
  if (!value) log("短信分享失败");
  return value === true;
}

export async function sendByQQ(text: string): Promise<boolean> {
  const { value } = await attempt(() => UtilPlugin.shareQQ(text));
  if (isSuccess(value)) return true;
  CommonModal.showShort(hasCode(value, NOT_INSTALLED) ? strings.noQQ : strings.shareError);
  return false;
}
