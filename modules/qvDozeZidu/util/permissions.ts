import { phone } from "../../base/phone";
import { confirm } from "../../base/dialog/confirm";
import { CommonModal } from "../../base/plugin/CommonModal";
import { Permission } from "../../base/plugin/Permission";
import { UtilPlugin } from "../../base/plugin/UtilPlugin";
import { type GateTexts, passRadioGate } from "../../base/store/radioGate";
import type { Visit } from "../../base/store/Visit";
import { attempt } from "../../base/util/Outcome";
import { strings } from "../resource";

/** A permission that gets no answer within this time counts as refused. */
const ANSWER_MS = 5000;

/** Whether location and Bluetooth are ready. What is missing is offered in an alert, unless the visit is over. */
export async function checkBle(visit: Visit, alert: Pick<GateTexts, "onMissing" | "onAnswer">): Promise<boolean> {
  const texts = { ...strings.radio, cancel: strings.cancel, confirm: strings.turnOn, ...alert };
  return (await attempt(() => passRadioGate(texts, visit))).value === true;
}

export const isConnectWifi = async (): Promise<boolean> => (await attempt(() => phone.isOnWifi())).value === true;

/** Whether the phone is on a Wi-Fi; if not, an alert leads to its settings. A phone that won't say stands in nobody's way. */
export async function checkWifi(): Promise<boolean> {
  if ((await attempt(() => phone.isOnWifi())).value !== false) return true;
  void confirm({ title: strings.wifiEnable, message: strings.wifiEnableTitle, sure: strings.turnOn }).then(
    (agrees) => agrees && UtilPlugin.openSystemSetting("WIFI"),
  );
  return false;
}

/** Whether `check` finds the permission granted; if not, the user is asked for it. A refusal is toasted, also a late one. */
function getPermission(check: () => Promise<boolean>, request: () => Promise<unknown>, refusal: string) {
  const ask = async () => {
    if (!(await check())) await request();
    const isGranted = await check();
    if (!isGranted) CommonModal.showShort(refusal);
    return isGranted;
  };
  return new Promise<boolean>((resolve) => {
    const limit = setTimeout(() => resolve(false), ANSWER_MS);
    void attempt(ask).then(({ value = false }) => {
      clearTimeout(limit);
      resolve(value);
    });
  });
}

const { checkPhotoPermission, requestPhotoPermission, checkVoicePermission, requestVoicePermission } = Permission;

/** For the phone's album. */
export const getRecordPermission = () =>
  getPermission(checkPhotoPermission, requestPhotoPermission, strings.accessFail);

export const getVoicePermission = () =>
  getPermission(checkVoicePermission, requestVoicePermission, strings.callPermission);
