/*
 * Fills `RemarkView` with a standard picture and remark where the caller gives none. An empty
 * remark also gets the standard one, because of `||`.
 */
import * as React from "react";
import type { ImageSourcePropType } from "react-native";
import { images } from "../../resource/images";
import { strings } from "../../resource/strings";
import { RemarkView, type RemarkViewProps } from "./EmptyView";

export function NoDataWidget({ remark, picture, ...rest }: RemarkViewProps & { picture?: ImageSourcePropType }) {
  return <RemarkView {...rest} picture={picture ?? images.noDataIcon()} remark={remark || strings.no_data_str} />;
}
