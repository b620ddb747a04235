import { CommonModal } from "../../base/plugin/CommonModal";
import type { CurtainStore } from "./CurtainStore";
import { strings } from "./resource/strings";

/** Schedules and the log live in the cloud. False, and a toast, while that doesn't reach the curtain. */
export function needOnline({ status }: CurtainStore): boolean {
  if (status !== "ONLINE") CommonModal.showShort(strings.offline);
  return status === "ONLINE";
}
