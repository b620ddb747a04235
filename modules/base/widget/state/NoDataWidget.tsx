import * as React from "react";
import { images } from "../../resource/images";
import { strings } from "../../resource/strings";
import { RemarkView, type RemarkViewProps } from "./EmptyView";

export function NoDataWidget({ remark, ...rest }: RemarkViewProps) {
  return <RemarkView {...rest} picture={images.noDataIcon()} remark={remark || strings.no_data_str} />;
}
