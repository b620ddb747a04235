/*
 * Turns the conditions of a scene, and its effective time, into cards that share one look. The
 * time and device cards derive their texts from the item they are given; what a press does is left
 * to the page that draws them.
 */
import * as React from "react";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { isLight, type SceneDevice } from "../model/devices";
import { isTimer, type Item, textOf } from "../model/items";
import { images, pictureAt } from "../resource";
import { dealWeekNumberToText } from "../time/repeat";
import { CardTickCondition } from "./CardTickCondition";
import { lightSummary } from "./summary";

export const ManualCard = ({ title }: { title: string }) => (
  <CardGroup>
    <CardTickCondition size="big" leftIcon={images.icon_scene_manual()} leftTitle={title} hiddenRightRowIcon />
  </CardGroup>
);

interface TimeCardProps {
  /** A timer, or the effective time. */
  item: Item;
  title: string;
  onPress: () => void;
}

export function TimeCard({ item, title, onPress }: TimeCardProps) {
  const { triggerDate, beginDate, endDate, type, repeat } = item.params;
  // A timer keeps its time and weekdays inside `triggerDate`, an effective time keeps them
  // directly in the params. A begin of 08:00 and an end of 18:00 give "08:00-18:00"; if the end is
  // empty, the filter leaves "08:00" without a dash.
  const lines = isTimer(item)
    ? [textOf(triggerDate?.triggerTime), dealWeekNumberToText(triggerDate?.type, triggerDate?.weekDays)]
    : [[beginDate, endDate].map(textOf).filter(Boolean).join("-"), dealWeekNumberToText(type, repeat)];
  return (
    <CardGroup>
      <CardTickCondition
        size="big"
        leftIcon={images.icon_scene_timing()}
        leftTitle={title}
        lines={lines}
        rightIcon={isTimer(item) ? undefined : images.agreeSelectIcon()}
        onPressEvent={onPress}
      />
    </CardGroup>
  );
}

interface DeviceConditionCardProps {
  item: Item;
  /** All conditions of its element. */
  block: readonly Item[];
  /** Supplies what the item lacks. */
  device?: SceneDevice;
  onDelete: () => void;
}

export function DeviceConditionCard({ item, block, device, onDelete }: DeviceConditionCardProps) {
  const { params } = item;
  // Blank counts as lacking: a `roomName` of one space is trimmed to nothing, and the device's own
  // is used.
  const shown = (field: "roomName" | "purposeName" | "purposeImageUrl") =>
    textOf(params[field]).trim() || textOf(device?.[field]);
  // The lines of a light sum up its whole block, so the description of this single item stays out
  // of the title. Other conditions have no lines and carry their description in the title.
  const isBlock = item.uri === "c_device" && isLight(params);
  return (
    <CardGroup>
      <CardTickCondition
        size="big"
        leftIcon={pictureAt(shown("purposeImageUrl")) ?? images.default()}
        leftTitle={shown("roomName") + shown("purposeName") + (isBlock ? "" : textOf(params.description))}
        leftTitleLines={2}
        lines={isBlock ? lightSummary(item, block).lines : []}
        rightIcon={images.icon_delete()}
        onPressEvent={onDelete}
      />
    </CardGroup>
  );
}
