import * as React from "react";
import { CardSwitch } from "../../modules/base/widget/CardSwitch";
import { images } from "../../modules/base/resource/images";
import { Sample } from "./Sample";

const longName = "客厅靠窗边上的那一盏可以调节色温的落地灯";

export function Cards() {
  return (
    <>
      <Sample name="CardSwitch" start={1}>
        {({ value, set }) => (
          <CardSwitch leftTitle="指示灯" switchValue={value} switchOnPressEvent={(shown) => set(shown ? 0 : 1)} />
        )}
      </Sample>
      <Sample name="CardSwitch, big, turns by itself">
        {({ say }) => (
          <CardSwitch
            size="big"
            leftIcon={images.default()}
            leftTitle="开关"
            leftRemarkText="点击进行关闭"
            title="客厅"
            switchValue={1}
            switchIsAutoChange
            switchOnPressEvent={say("switchOnPressEvent")}
            onPressEvent={say("onPressEvent")}
            onLongPressEvent={say("onLongPressEvent")}
          />
        )}
      </Sample>
      <Sample name="CardSwitch, long texts, lines">
        {({ say }) => (
          <CardSwitch
            borderTop
            borderBottom
            size="big"
            leftIcon={images.default()}
            leftTitle={longName}
            leftRemarkText={longName + longName}
            title={longName}
            switchOnPressEvent={say("switchOnPressEvent")}
          />
        )}
      </Sample>
    </>
  );
}
