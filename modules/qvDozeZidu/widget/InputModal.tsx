import * as React from "react";
import { TextDialog, type TextDialogProps } from "../../base/widget/sheet/TextDialog";

const texts = { title: "请输入名称", placeholder: "修改名称" };

/** Asks for the name of a key. */
export const InputModal = (props: Omit<TextDialogProps, keyof typeof texts>) => <TextDialog {...props} {...texts} />;
