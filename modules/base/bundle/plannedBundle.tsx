import type * as React from "react";
import { PlainPage } from "../page/PlainPage";
import { type LaunchProperties, routeParams } from "./launch";
import { MainBundle } from "./MainBundle";

/** A bundle that isn't built yet: whatever page it is opened on says so. */
export function plannedBundle(firstPage: string): React.ComponentType<LaunchProperties> {
  return function PlannedBundle(launch: LaunchProperties) {
    const { firstPage: wanted = firstPage } = routeParams(launch) ?? {};
    const first = String(wanted);
    return <MainBundle navigateList={{ [first]: PlainPage }} firstPage={first} initialParams={launch} />;
  };
}
