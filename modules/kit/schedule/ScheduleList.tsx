/*
 * Puts a loadable list of schedules on a page through `LoadView`: loaded schedules go to
 * `children`, whose result is made scrollable, and an empty list gives way to a no-data view with
 * a button that calls `onCreate`.
 */
import * as React from "react";
import type { ImageSourcePropType } from "react-native";
import type { Loadable } from "../../base/store/Loadable";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { LoadView } from "../../base/widget/state/LoadView";
import { NoDataWidget } from "../../base/widget/state/NoDataWidget";
import { FootButton } from "../../base/widget/button/FootButton";
import type { DeviceSchedule } from "./record";
import { strings } from "./resource/strings";

interface ScheduleListProps {
  of: Loadable<DeviceSchedule[]>;
  emptyText?: string;
  emptyPicture?: ImageSourcePropType;
  onCreate: () => void;
  /**
   * A function and not ready elements, since the rows can be built only from the array that
   * `LoadView` hands over.
   */
  children: (schedules: DeviceSchedule[]) => React.ReactNode;
}

/** The content of a page that lists schedules. An empty list offers "去创建". */
export function ScheduleList({ of, emptyText, emptyPicture, onCreate, children }: ScheduleListProps) {
  const empty = (
    <>
      <NoDataWidget remark={emptyText} picture={emptyPicture} />
      <FootButton title={strings.create} onPress={onCreate} />
    </>
  );
  return (
    <LoadView of={of} empty={empty}>
      {(schedules) => <PageScroll>{children(schedules)}</PageScroll>}
    </LoadView>
  );
}
