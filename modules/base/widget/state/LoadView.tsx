import { observer } from "mobx-react";
import * as React from "react";
import type { Loadable } from "../../store/Loadable";
import { LoadFailed } from "./Blank";
import { LoadingView } from "./LoadingView";
import { NoDataWidget } from "./NoDataWidget";

interface LoadViewProps<Value> {
  of: Pick<Loadable<Value>, "value" | "isLoading" | "hasFailed"> & { reload(): unknown };
  /** The content. It follows every observable that it reads. */
  children: (value: Value) => React.ReactNode;
  /** An empty list, if not told otherwise. */
  isEmpty?: (value: Value) => boolean;
  /** "暂无数据", if not told otherwise. */
  empty?: React.ReactNode;
  loading?: React.ReactNode;
  /** For a block of a page: the failure takes one line, without its picture. */
  compact?: boolean;
  /** Where a retry needs more than the same load again. */
  onRetry?: () => unknown;
}

const isEmptyList = (value: unknown) => Array.isArray(value) && value.length === 0;

/** The four states of what is loaded: loading, failed with a retry, empty, content. */
export const LoadView = observer(function LoadView<Value>({
  of,
  children,
  isEmpty = isEmptyList,
  empty = <NoDataWidget />,
  loading = <LoadingView />,
  compact,
  onRetry = () => of.reload(),
}: LoadViewProps<Value>): React.ReactNode {
  if (of.isLoading) return loading;
  if (of.hasFailed) return <LoadFailed compact={compact} onRetry={() => void onRetry()} />;
  return isEmpty(of.value) ? empty : children(of.value);
});
