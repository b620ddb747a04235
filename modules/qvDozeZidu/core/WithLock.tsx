import * as React from "react";
import { NoDataWidget } from "../../base/widget/state/NoDataWidget";
import { LoadView } from "../../base/widget/state/LoadView";
import { strings } from "../resource";
import { LockDetailStore } from "./LockDetailStore";

interface WithLockProps {
  /** Also for somebody to whom only this lock is shared. */
  isForShared?: boolean;
  children: () => React.ReactNode;
}

/** The content of a page that manages the lock: it waits for the lock's record, and turns away whom the lock doesn't admit. */
export const WithLock = ({ isForShared, children }: WithLockProps) => (
  <LoadView of={LockDetailStore.record}>
    {() => (LockDetailStore.admits(isForShared) ? children() : <NoDataWidget remark={strings.noPermission} />)}
  </LoadView>
);
