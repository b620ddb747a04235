/*
 * Picks the bottom sheet for the editor's draft by the draft's class, and draws nothing while
 * there is no draft. The sheets share one set of visibility and button props, so confirming and
 * cancelling end in the editor. The draft outlives the closing, which lets a sheet slide away with
 * its values still in it.
 */
import { observer } from "mobx-react";
import { AirConditionBottomModal } from "./AirConditionBottomModal";
import { editorKindOf } from "./drafts";
import { FantasyCurtainBottomModal } from "./FantasyCurtainBottomModal";
import { ColorLightBottomModal, RgbCwBottomModal } from "./LightSheets";
import { ValueListSheet } from "./ListSheets";
import { SceneAirConditionPropertyStore } from "./SceneAirConditionPropertyStore";
import { SceneFantasyCurtainPropertyStore } from "./SceneFantasyCurtainPropertyStore";
import { SceneLightPropertyStore } from "./SceneLightPropertyStore";
import { ScenePropertyListStore } from "./ScenePropertyListStore";
import type { ValueEditor } from "./ValueEditor";

/** The sheet of the device that is being edited. */
export const ValueSheets = observer(function ValueSheets({ editor }: { editor: ValueEditor }) {
  const { draft } = editor;
  const sheet = { visible: editor.isOpen, onSure: editor.confirm, onCancel: editor.cancel };
  if (draft instanceof ScenePropertyListStore) return <ValueListSheet {...sheet} draft={draft} />;
  if (draft instanceof SceneLightPropertyStore) {
    // Both kinds of light share one draft class, so the element is asked for its kind again. A
    // condition yields only "plain" or "light", so it gets ColorLightBottomModal here.
    const LightSheet = editorKindOf(draft.element) === "rgbLight" ? RgbCwBottomModal : ColorLightBottomModal;
    return <LightSheet {...sheet} draft={draft} />;
  }
  if (draft instanceof SceneFantasyCurtainPropertyStore) return <FantasyCurtainBottomModal {...sheet} draft={draft} />;
  if (draft instanceof SceneAirConditionPropertyStore) return <AirConditionBottomModal {...sheet} draft={draft} />;
  return null;
});
