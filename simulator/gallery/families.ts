import type * as React from "react";

/** A family's name is also its address: `#gallery/rows`. */
export const families: Readonly<Record<string, React.ComponentType>> = {};
