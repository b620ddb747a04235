import { CommonModal } from "../plugin/CommonModal";
import { MeshPlugin } from "../plugin/MeshPlugin";
import { strings } from "../resource/strings";

/**
 * Has the user wake a device that sleeps to spare its battery. One that is linked to the phone is awake: then nothing is
 * asked. `markup` tells how to wake it; without it, the ways that most devices know are shown.
 */
export function showActivationDialog(
  deviceName: string,
  markup: string | undefined,
  onActivated: () => unknown,
  onCancel?: () => unknown,
): void {
  if (MeshPlugin.isConnectedWithMac(deviceName)) return void onActivated();
  const { tipTitle, doTipHtml, cancel, hasActivated } = strings.activationDialog;
  CommonModal.showCustomDialog(tipTitle, markup || doTipHtml, [
    { text: cancel, onPress: onCancel },
    { text: hasActivated, onPress: onActivated },
  ]);
}
