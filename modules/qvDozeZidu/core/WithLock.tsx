import * as React from "react";
import { NoDataWidget } from "../../base/widget/state/NoDataWidget";
import { LoadView } from "../../base/widget/state/LoadView";
import { strings } from "../resource";
import { LockDetailStore } from "./LockDetailStore";

/** The content of a page that manages the lock: it waits for the lock's record, and a visitor doesn't get it. */
export const WithLock = ({ children }: { children: () => React.ReactNode }) => (
  <LoadView of={LockDetailStore.record}>
    {() => (LockDetailStore.isVisitor() ? <NoDataWidget remark={strings.noPermission} /> : children())}
  </LoadView>
);
