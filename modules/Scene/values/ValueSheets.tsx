import type * as React from "react";
import type { ValueEditor } from "./ValueEditor";

export const ValueSheets = (_props: { editor: ValueEditor }): React.ReactNode => null;
