import * as React from "react";
import type { GateProps } from "../../base/bundle/MainBundle";
import { HttpHelper } from "../../base/cloud/HttpHelper";

/** The host itself opens this bundle for a tapped push, whoever holds the phone: nobody gets in who isn't signed in. */
export function SignedInGate({ children, onLeave }: GateProps): React.ReactNode {
  const [isSignedIn] = React.useState(HttpHelper.BASEISLOGIN);
  React.useEffect(() => {
    if (!isSignedIn) onLeave();
  }, [isSignedIn, onLeave]);
  return isSignedIn && children;
}
