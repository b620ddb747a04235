import * as React from "react";

/** For what its owner shows through a property or through a handle: whichever spoke last holds. */
export function useShown(visible: boolean) {
  const [shown, setShown] = React.useState(visible);
  const [given, setGiven] = React.useState(visible);
  if (given !== visible) {
    setGiven(visible);
    setShown(visible);
  }
  return [shown, setShown] as const;
}
