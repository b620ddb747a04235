// What the user is asked before the phone carries firmware to a device. The title is the page's own.
import { CommonModal } from "../../plugin/CommonModal";
import { strings } from "../../resource/strings";
import type { GateTexts } from "../radioGate";

const { ota: texts } = strings;

/** Time for a question to go before `askToWake` follows it. */
export const NEXT_DIALOG_MS = 300;

export const gateTexts = (title: string): GateTexts => ({
  title,
  location: texts.notGetLocationPermission,
  ble: texts.bluetoothNotOn,
  cancel: texts.permissionDialogCancelText,
  confirm: texts.permissionDialogConfirmText,
});

/** For a device that sleeps to spare its battery. `markup` tells how to wake it. */
export function askToWake(title: string, markup: string | null | undefined, onAwake: () => unknown): void {
  CommonModal.showCustomDialog(title, markup || texts.lowPowerDeviceUpgradeTip, [
    { text: texts.cancel },
    { text: texts.activated, onPress: onAwake },
  ]);
}
