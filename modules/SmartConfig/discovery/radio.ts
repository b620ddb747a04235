import { confirm } from "../../base/dialog/confirm";
import { CommonModal } from "../../base/plugin/CommonModal";
import { Permission } from "../../base/plugin/Permission";
import { UtilPlugin } from "../../base/plugin/UtilPlugin";
import { strings } from "../resource/strings";

const texts = strings.searchAndCategoryPage;

/** What the phone lacks to find devices: the permission, or the service itself is off. */
export type Missing = "location" | "bluetooth";

/** In the order in which the user is asked for them. */
export async function findMissing(): Promise<Missing[]> {
  const hasBluetooth = await Permission.checkBle();
  const hasLocation = await Permission.checkLocation();
  return [...(hasLocation ? [] : ["location" as const]), ...(hasBluetooth ? [] : ["bluetooth" as const])];
}

/** Says what the phone would use it for; answers whether the user agrees to be asked by the system, and then asks. */
export async function request(missing: Missing): Promise<boolean> {
  const use = missing === "location" ? texts.locationUse : texts.bluetoothUse;
  const agrees = await new Promise<boolean>((resolve) => {
    CommonModal.showCustomDialog(texts.permissionTitle, use, [
      { text: strings.permissionDialogCancelText, onPress: () => resolve(false) },
      { text: strings.permissionDialogConfirmText, onPress: () => resolve(true) },
    ]);
  });
  if (agrees) await (missing === "location" ? Permission.requestLocation() : Permission.requestBle());
  return agrees;
}

/** Leads to the system's settings. Ends with the user's answer. */
export async function offerSettings(missing: Missing): Promise<void> {
  const [message, page] =
    missing === "location"
      ? ([strings.notGetLocationPermission, "LOCATION"] as const)
      : ([strings.bluetoothNotOn, ""] as const);
  const question = { title: strings.notice, message, sure: strings.permissionDialogConfirmText };
  if (await confirm(question)) UtilPlugin.openSystemSetting(page);
}
