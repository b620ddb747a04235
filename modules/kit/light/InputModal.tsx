import * as React from "react";
import { TextDialog, type TextDialogProps } from "../../base/widget/sheet/TextDialog";
import { strings } from "./resource/strings";

/** Asks for the name of a light to be saved. */
export const InputModal = (props: Omit<TextDialogProps, "title" | "placeholder">) => (
  <TextDialog {...props} title={strings.nameOfLight} placeholder={strings.askNameOfLight} />
);
