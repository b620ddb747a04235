/*
 * Two thin adapters over shared widgets. The first turns a title, a picture and an optional button
 * into an empty state; the second feeds two lists to a pair of wheels and reports the picked
 * entries instead of their indexes.
 */
import * as React from "react";
import type { ImageSourcePropType } from "react-native";
import { EmptyView } from "../../base/widget/state/EmptyView";
import { TwoWheel } from "../../base/widget/wheel/TwoWheel";
import { AddButton } from "../editor/blocks";
import { scale } from "../resource";

// No page shows these yet; the gallery does.

interface ListEmptyProps {
  image?: ImageSourcePropType;
  title: string;
  btnText?: string;
  onPressEvent?: () => void;
}

export const ListEmpty = ({ image, title, btnText, onPressEvent }: ListEmptyProps) => (
  <EmptyView picture={image} text={title} above={scale(80)}>
    {!!btnText && <AddButton title={btnText} onPress={() => onPressEvent?.()} />}
  </EmptyView>
);

type Entry = string | number;

interface DoublePickModalProps {
  leftData: readonly Entry[];
  rightData: readonly Entry[];
  leftChooseIndex?: number;
  rightChooseIndex?: number;
  /** After each turn, with the entries of both wheels; "00" for one that is blank or zero. */
  onChangeEvent: (pair: [Entry, Entry]) => void;
}

/**
 * Number("") is 0, so a blank entry, a 0 and a "0" all become "00", while 5 or "05" pass
 * unchanged. An index outside its list yields undefined, which the default treats as blank.
 */
const reported = (entry: Entry = "") => (Number(entry) === 0 ? "00" : entry);

/**
 * The wheels get strings, but the callback reads the original arrays, so a numeric entry comes
 * back as a number.
 */
export const DoublePickModal = ({ leftData, rightData, onChangeEvent, ...start }: DoublePickModalProps) => (
  <TwoWheel
    initLeftData={leftData.map(String)}
    initRightData={rightData.map(String)}
    initLeftIndex={start.leftChooseIndex}
    initRightIndex={start.rightChooseIndex}
    onChange={(left, right) => onChangeEvent([reported(leftData[left]), reported(rightData[right])])}
  />
);
