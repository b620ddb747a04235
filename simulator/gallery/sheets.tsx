/*
 * Shows the sheets and dialogs. Most are opened by `Opened`, which passes them their window props.
 * `CommonSingleModal` and `BaseBottomCommonModal` are opened by a method on a ref instead, so each
 * has a small component that holds the ref and an `Opener` to press.
 */
import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { BaseBottomCommonModal } from "../../modules/base/widget/sheet/BaseBottomCommonModal";
import { BottomModal } from "../../modules/base/widget/sheet/BottomModal";
import { ClearBtn } from "../../modules/base/widget/button/ClearBtn";
import { ClearModal } from "../../modules/base/widget/sheet/ClearModal";
import { CommonSingleModal } from "../../modules/base/widget/sheet/CommonSingleModal";
import { PageModal } from "../../modules/base/widget/sheet/PageModal";
import { TextDialog } from "../../modules/base/widget/sheet/TextDialog";
import { Opened, Opener } from "./Opened";
import { Sample } from "./Sample";

/**
 * The sheet starts with `chooseIndex` 2, and `homes[2]` is "海边的小房子". One name is far longer than
 * the rest, to show how a row deals with it.
 */
const homes = [
  "我的家",
  "爸妈家",
  "海边的小房子",
  "公司",
  "和朋友合租的名字特别特别特别长的三居室公寓",
  "老家",
  "车库",
];
/**
 * Nine lines joined into one message, numbered from 1 because `i` starts at 0.
 */
const cleared = Array.from({ length: 9 }, (_, i) => `按键${i + 1}：绑定灯组「客厅筒灯」`).join("\n");

function HomeChooser({ onSure }: { onSure: (home: string | undefined, index: number) => void }) {
  // The ref is null until the sheet has mounted, and `?.` makes a press before then do nothing.
  const sheet = React.useRef<CommonSingleModal>(null);
  return (
    <>
      <Opener onPress={() => sheet.current?.onOpenModal()} />
      <CommonSingleModal ref={sheet} title="切换家庭" data={homes} chooseIndex={2} onSureChooseEvent={onSure} />
    </>
  );
}

function PlainSheet() {
  const sheet = React.useRef<BaseBottomCommonModal>(null);
  return (
    <>
      <Opener onPress={() => sheet.current?.onOpenModal()} />
      <BaseBottomCommonModal ref={sheet} />
    </>
  );
}

/**
 * Passed to `BottomModal` as a function, not as an element, once as `renderContent` under a title
 * and once as `customContent` without one.
 */
const Body = () => (
  <View style={styles.body}>
    <Text style={styles.text}>内容</Text>
  </View>
);

export function Sheets() {
  return (
    <>
      <Sample name="CommonSingleModal">{({ say }) => <HomeChooser onSure={say("onSureChooseEvent")} />}</Sample>
      <Sample name="BaseBottomCommonModal">{() => <PlainSheet />}</Sample>
      <Opened name="BottomModal">
        {(window) => <BottomModal {...window} title="选择时间" renderContent={Body} />}
      </Opened>
      <Opened name="BottomModal, customContent">{(window) => <BottomModal {...window} customContent={Body} />}</Opened>
      <Opened name="PageModal">
        {(window) => (
          <PageModal {...window} title="删除用户" message="删除后该用户下所有的开锁方式将失效清空，是否确认删除？" />
        )}
      </Opened>
      <Opened name="PageModal, no message">{(window) => <PageModal {...window} title="您确定要远程开门么?" />}</Opened>
      <Opened name="TextDialog">
        {(window) => <TextDialog {...window} title="修改名称" placeholder="请输入设备名称" value="回路1" />}
      </Opened>
      <Opened name="ClearModal">{(window) => <ClearModal {...window} message={cleared} />}</Opened>
      <Sample name="ClearBtn">{({ say }) => <ClearBtn onClick={say("onClick")} />}</Sample>
    </>
  );
}

/**
 * The fixed height gives the sheet a body of known size, since the one short text would hardly
 * fill it.
 */
const styles = StyleSheet.create({
  body: { height: 120, alignItems: "center", justifyContent: "center", backgroundColor: "#fff" },
  text: { color: "#6c7689", fontSize: 16 },
});
