/*
 * Asks for a name and hands it to the store, which also decides whether the dialog is visible.
 */
import { observer } from "mobx-react";
import { CommonModal } from "../../../base/plugin/CommonModal";
import { InputModal } from "../../light/InputModal";
import type { LampDetailStore } from "../LampDetailStore";
import { strings } from "../resource";

/** Saves the light of now as a light mode. */
export const NameDialog = observer(function NameDialog({ lamp }: { lamp: LampDetailStore }) {
  // Without a name the dialog stays open; with one it closes before the save has finished.
  const save = (name: string) => {
    if (!name) return CommonModal.showShort(strings.needsName);
    lamp.setIsSaveLightModal(false);
    void lamp.saveLightModal(name);
  };
  return <InputModal visible={lamp.showSaveModal} onCancel={() => lamp.setIsSaveLightModal(false)} onSure={save} />;
});
