/*
 * Shows the heart that asks for a mode's name, unless the lamp is off or the user a visitor.
 */
import { observer } from "mobx-react";
import { HeartButton } from "../../light/HeartButton";
import type { LampDetailStore } from "../LampDetailStore";

export const SaveButton = observer(function SaveButton({ lamp }: { lamp: LampDetailStore }) {
  if (!lamp.isOn || lamp.isVisitor()) return null;
  return <HeartButton canSave={lamp.canSave} onSave={() => lamp.setIsSaveLightModal(true)} />;
});
