/*
 * Shows a remark under a fixed picture through `RemarkView`; callers can change the words and the
 * styles.
 */
import * as React from "react";
import { images } from "../../resource/images";
import { strings } from "../../resource/strings";
import { RemarkView, type RemarkViewProps } from "./EmptyView";

export function NoNetWorkView({ remark, ...rest }: RemarkViewProps) {
  return <RemarkView {...rest} picture={images.noNetworkIcon()} remark={remark || strings.no_net_work_str} />;
}
