import { CommonModal } from "../../base/plugin/CommonModal";
import { strings } from "./strings";

// A key drives a lamp or is linked with others, never both. Both questions tell the user why the answer is no.

export function mayBindLamp(hasPartners: boolean | undefined): boolean {
  if (hasPartners) CommonModal.showShort(strings.hasPartners);
  return !hasPartners;
}

export function mayLinkKeys(hasLamp: boolean | undefined): boolean {
  if (hasLamp) CommonModal.showShort(strings.hasLamp);
  return !hasLamp;
}
