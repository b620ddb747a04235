/*
 * Shows the card rows that settings pages are built from, in their sizes, with short and overlong
 * texts, and with the controls they can carry. Rows that only lead somewhere report through `say`;
 * rows that hold a choice keep it in the sample's value. Where a row has a second press target,
 * the two are wired differently or under different names, so that the heading tells which one was
 * hit.
 */
import * as React from "react";
import { images } from "../../modules/base/resource/images";
import { Caption } from "../../modules/base/widget/row/Caption";
import { CardGroup } from "../../modules/base/widget/row/CardGroup";
import { CardInput } from "../../modules/base/widget/row/CardInput";
import { CardPicker } from "../../modules/base/widget/row/CardPicker";
import { CardSwitch } from "../../modules/base/widget/row/CardSwitch";
import { CardText } from "../../modules/base/widget/row/CardText";
import { CardTick } from "../../modules/base/widget/row/CardTick";
import { SectionHeader } from "../../modules/base/widget/row/SectionHeader";
import { PillButton } from "../../modules/base/widget/button/PillButton";
import { CardTickRoom } from "../../modules/base/widget/row/CardTickRoom";
import { Sample } from "./Sample";
import { longName } from "./texts";

/**
 * Eleven entries, "0秒" to "10秒", so an index equals its number of seconds. The picker's sample
 * stores the index and reads its text back from here: a start of 2 shows "2秒".
 */
const SECONDS = Array.from({ length: 11 }, (_, seconds) => `${seconds}秒`);

/**
 * In CardTickRoom the tick flips the value and the heading shows "true" or "false", while the row
 * itself reports "onPressEvent(...)" and leaves the tick alone. CardTick with a button works the
 * other way: the row flips the tick and the button only reports. The first CardSwitch has its
 * owner compute the next value, 0 after a truthy report and 1 after a 0; the second turns by
 * itself, so its report is stored unchanged.
 */
export function Cards() {
  // The sizes are listed `as const` so that they keep their literal types; as plain strings they
  // would not fit a prop that takes only certain sizes. The long-text card doubles `longName` in
  // its remark to push against the two-line limit. CardInput starts with four characters of the
  // five it allows, which leaves room for one more, and its text is not held by the sample, only
  // reported.
  return (
    <>
      <Sample name="Caption with a button">
        {({ say }) => (
          <Caption text="我的收藏">
            <PillButton title="编辑" onPress={() => say("onPress")()} />
          </Caption>
        )}
      </Sample>
      <Sample name="SectionHeader, CardGroup">
        {({ say }) => (
          <>
            <SectionHeader text="通用设置" />
            <CardGroup>
              <CardText leftTitle="它的名称" title="落地灯" onPressEvent={say("onPressEvent")} />
              <CardText leftTitle="所在房间" title="客厅" onPressEvent={say("onPressEvent")} />
            </CardGroup>
          </>
        )}
      </Sample>
      {(["small", "middle", "big"] as const).map((size) => (
        <Sample key={size} name={`CardText, ${size}`}>
          {({ say }) => <CardText size={size} leftTitle="设备分享" title="2人" onPressEvent={say("onPressEvent")} />}
        </Sample>
      ))}
      <Sample name="CardText with everything">
        {({ say }) => (
          <CardText
            size="big"
            leftIcon={images.default()}
            leftTitle="电量统计"
            leftRemarkText="查看设备每月"
            title="即将在30分钟内开启"
            showRedPoint
            onPressEvent={say("onPressEvent")}
            onLongPressEvent={say("onLongPressEvent")}
          />
        )}
      </Sample>
      <Sample name="CardText, long texts, lines">
        {({ say }) => (
          <CardText
            borderTop
            borderBottom
            size="big"
            leftIcon={images.default()}
            leftTitle={longName}
            leftRemarkText={longName + longName}
            title={longName}
            numberLines={2}
            onPressEvent={say("onPressEvent")}
          />
        )}
      </Sample>
      <Sample name="CardPicker" start={2}>
        {({ value, set }) => (
          <CardPicker title="渐变时间" value={SECONDS[value]} data={SECONDS} index={value} onChoose={set} />
        )}
      </Sample>
      <Sample<boolean> name="CardTick" start>
        {({ value, set }) => <CardTick leftTitle="落地灯" isTick={value} onPressEvent={() => set(!value)} />}
      </Sample>
      <Sample<boolean> name="CardTickRoom: the tick is a button of its own" start={false}>
        {({ value, set, say }) => (
          <CardTickRoom
            leftTitle="客厅"
            isTick={value}
            rightIconLabel="选择"
            rightIconOnPressEvent={() => set(!value)}
            onPressEvent={say("onPressEvent")}
          />
        )}
      </Sample>
      <Sample<boolean> name="CardTick with a button" start={false}>
        {({ value, set, say }) => (
          <CardTick
            size="big"
            leftIcon={images.default()}
            leftTitle={longName}
            leftRemarkText="客厅"
            isTick={value}
            onPressEvent={() => set(!value)}
            buttonText="寻找"
            buttonOnPressEvent={say("buttonOnPressEvent")}
          />
        )}
      </Sample>
      <Sample name="CardSwitch" start={1}>
        {({ value, set }) => (
          <CardSwitch leftTitle="指示灯" switchValue={value} switchOnPressEvent={(shown) => set(shown ? 0 : 1)} />
        )}
      </Sample>
      <Sample<number | boolean> name="CardSwitch, turns by itself" start={1}>
        {({ value, set, say }) => (
          <CardSwitch
            size="big"
            leftIcon={images.default()}
            leftTitle="开关"
            leftRemarkText="点击进行关闭"
            title="客厅"
            switchValue={value}
            switchIsAutoChange
            switchOnPressEvent={set}
            onPressEvent={say("onPressEvent")}
          />
        )}
      </Sample>
      <Sample name="CardInput">
        {({ say }) => (
          <CardInput
            placeholder="请输入名字"
            defaultValue="名字是啥"
            maxLength={5}
            onChangeEvent={say("onChangeEvent")}
          />
        )}
      </Sample>
    </>
  );
}
