/*
 * Shows the settings rows: text, tick, switch and input. The tick and switch rows are drawn from
 * their sample's value and change it when pressed, while the text and input rows only report
 * through `say`. Long names are put on both sides of a row, to show how the texts share its width.
 */
import * as React from "react";
import { images } from "../../modules/base/resource/images";
import { RowInput } from "../../modules/base/widget/row/RowInput";
import { RowSwitch } from "../../modules/base/widget/row/RowSwitch";
import { RowText } from "../../modules/base/widget/row/RowText";
import { RowTick } from "../../modules/base/widget/row/RowTick";
import { Sample } from "./Sample";
import { longName } from "./texts";

const rooms = ["客厅", "主卧", "书房"];

export function Rows() {
  // One value decides all the ticks: a row hides its icon unless its room is the chosen one, so
  // choosing "主卧" also removes the tick from "客厅". The switch passes the state it shows, not the
  // wanted one, so the handler stores the opposite: a shown 0 becomes 1. Without that turn the
  // switch would stay as it is.
  return (
    <>
      <Sample name="RowText">
        {({ say }) => (
          <>
            <RowText leftTitle="它的名称" title="落地灯" onPressEvent={say("onPressEvent")} />
            <RowText
              leftIcon={images.bluetoothIcon()}
              leftTitle="固件升级"
              leftRemarkText="有新版本"
              title="1.0.3"
              showRedPoint
              onPressEvent={say("onPressEvent")}
              onLongPressEvent={say("onLongPressEvent")}
            />
            <RowText leftTitle="型号" title="QV-2" hiddenRightRowIcon borderButtom={false} />
          </>
        )}
      </Sample>
      <Sample name="RowText, long texts">
        {({ say }) => (
          <>
            <RowText leftTitle="它的名称" title={longName} onPressEvent={say("onPressEvent")} />
            <RowText leftTitle="地址" title={longName + longName} numberLines={2} onPressEvent={say("onPressEvent")} />
            <RowText leftTitle={longName} title={longName} leftRemarkText={longName} borderTop />
          </>
        )}
      </Sample>
      <Sample name="RowTick" start="客厅">
        {({ value, set }) =>
          rooms.map((room) => (
            <RowTick key={room} leftTitle={room} hiddenRightIcon={room !== value} onPressEvent={() => set(room)} />
          ))
        }
      </Sample>
      <Sample name="RowSwitch" start={0}>
        {({ value, set }) => (
          <RowSwitch
            leftTitle="指示灯"
            leftRemarkText="夜里自动关闭"
            switchValue={value}
            switchOnPressEvent={(shown) => set(shown ? 0 : 1)}
          />
        )}
      </Sample>
      <Sample name="RowInput">{({ say }) => <RowInput maxLength={10} onChangeEvent={say("onChangeEvent")} />}</Sample>
    </>
  );
}
