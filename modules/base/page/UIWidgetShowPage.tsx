/*
 * Draws a table of samples as blocks in the table's order, each with its key as heading and the
 * widget below it. What a widget reports goes to an alert or, under the page's own tag, to the
 * log, and the page keeps none of it as state. A second table holds the dialogs, which one of the
 * samples turns into a column of buttons.
 */
import * as React from "react";
import { Alert, StyleSheet, Text, View } from "react-native";
import { MESHBLUTOOTHLINKSTATUS } from "../constant/link";
import { withLoading } from "../dialog/withLoading";
import { CacheTool } from "../plugin/CacheTool";
import { CommonModal } from "../plugin/CommonModal";
import { colors } from "../resource/colors";
import { dimens, scale } from "../resource/dimens";
import { images } from "../resource/images";
import { strings } from "../resource/strings";
import { pause } from "../util/pause";
import { System } from "../util/System";
import { AreaPhoneInput } from "../widget/input/AreaPhoneInput";
import { BigButton } from "../widget/button/BigButton";
import { BigWhiteButton } from "../widget/button/BigWhiteButton";
import { BlutoothLink } from "../widget/state/BlutoothLink";
import { CardInput } from "../widget/row/CardInput";
import { CardSwitch } from "../widget/row/CardSwitch";
import { CardText } from "../widget/row/CardText";
import { CardTick } from "../widget/row/CardTick";
import { CustomSwitch } from "../widget/input/CustomSwitch";
import { DebounceTouchableOpacity } from "../widget/button/DebounceTouchableOpacity";
import { LoadingView } from "../widget/state/LoadingView";
import { NavigationBar } from "../widget/layout/NavigationBar";
import { PageScroll } from "../widget/layout/PageScroll";
import { StatusItem } from "../widget/state/StatusItem";
import { BasePage } from "./BasePage";

/** A number that nobody has. */
const SAMPLE_PHONE = "13800000000";

/**
 * The subtag tells which sample a line came from, since the first argument is the same for the
 * whole page.
 */
const log = (subtag: string, payload: unknown) => System.SystemPrintf("UIWidgetShowPage", subtag, payload);
/**
 * Returns a handler instead of alerting at once: `show("点击")` is evaluated during render, and the
 * alert appears only when the widget calls the result.
 */
const show = (text: string) => () => Alert.alert(text);

/** For developers: the main widgets at a glance, the host's dialogs, and the app's storage. */
export class UIWidgetShowPage extends BasePage {
  protected override readonly pageTitle = strings.all_widget_title;

  /**
   * Siblings drawn later would normally cover earlier ones, so `zIndex` falls with the index. With
   * the 15 samples here the first block gets 15, AreaPhoneInput 14 and the last block 1, which
   * keeps an open list above all that follows it.
   */
  override renderContent(): React.ReactNode {
    return (
      <PageScroll bounces={false}>
        {Object.entries(samples).map(([heading, renderSample], index, { length }) => (
          // the open list of areas lies over the blocks that follow
          <View key={heading} style={[styles.block, { zIndex: length - index }]}>
            <Text style={styles.heading}>{heading}</Text>
            {renderSample()}
          </View>
        ))}
      </PageScroll>
    );
  }
}

/**
 * The keys serve as headings and as React keys, and blocks appear in the order of insertion; a key
 * that looks like an integer would jump to the front. The values are functions because `dialogs`
 * and `styles` are constants further down: building the elements here would read them before they
 * are set.
 */
const samples: Record<string, () => React.ReactNode> = {
  // The default text has four characters against a `maxLength` of five, so the limit is one
  // character away.
  CardInput: () => (
    <CardInput
      placeholder="请输入名字"
      defaultValue="名字是啥"
      maxLength={5}
      onChangeEvent={(text) => log("CardInput", text)}
    />
  ),
  // An alert's title must be a string, hence the JSON around the reported value.
  AreaPhoneInput: () => (
    <AreaPhoneInput defaultValue={SAMPLE_PHONE} onChangeAreaText={(code) => Alert.alert(JSON.stringify(code))} />
  ),
  BigButton: () => <BigButton title="BigButton" imageSrc={images.addIcon()} onPressEvent={show("点击")} />,
  // A sample inside the content, not the page's own bar: its left press shows an alert and leaves
  // the page open.
  NavigationBar: () => <NavigationBar title="NavigationBar" onLeftPress={show("左边点击")} />,
  BigWhiteButton: () => (
    <BigWhiteButton title="BigWhiteButton" imageSrc={images.addIcon()} onPressEvent={show("点击")} />
  ),
  CardText: () => (
    <CardText
      size="big"
      leftIcon={images.default()}
      leftTitle="电量统计"
      leftRemarkText="查看设备每月"
      title="即将在30分钟内开启"
      showRedPoint
      onPressEvent={show("点击")}
    />
  ),
  LoadingView: () => <LoadingView size="small" loadColor="red" loadStr="拼命加载中..." />,
  // Row and button have different texts, "点击" and "999", so the alert tells which of the two
  // handlers ran.
  CardTick: () => (
    <CardTick
      size="big"
      borderBottom={false}
      leftIcon={images.default()}
      leftTitle="左边文字"
      leftRemarkText="左边备注文字"
      title="右边文字"
      onPressEvent={show("点击")}
      buttonText="寻找"
      buttonOnPressEvent={show("999")}
    />
  ),
  // The value passed in is 1 at every render; the handler shows what the switch reports and stores
  // nothing.
  CustomSwitch: () => <CustomSwitch value={1} onPressEvent={(value) => Alert.alert(String(value))} />,
  CardSwitch: () => (
    <CardSwitch
      size="big"
      leftIcon={images.default()}
      leftTitle="开关"
      leftRemarkText="点击进行关闭"
      title="客厅"
      onPressEvent={show("点击")}
      switchValue={1}
      switchIsAutoChange
      switchOnPressEvent={(value) => Alert.alert(String(value))}
    />
  ),
  // Within the callback `show` is the dialog's opener and hides the module's function of that
  // name. The first button gets `false` as its style, which React Native ignores; the others get
  // the wide gap above them.
  CommonModal测试: () =>
    Object.entries(dialogs).map(([name, show], index) => (
      <BigButton key={name} title={name} viewStyle={index > 0 && styles.farBelow} onPressEvent={show} />
    )),
  // Both buttons use the same storage key, so the second reads what the first has written. The
  // value turns up in the log, not on the screen, once the promise has resolved.
  CacheTool: () => (
    <>
      <BigButton title="设置缓存" onPressEvent={() => CacheTool.storageInfoSave("USERINFO", SAMPLE_PHONE)} />
      <BigButton
        title="获取缓存"
        viewStyle={styles.below}
        onPressEvent={async () => log("CacheTool", await CacheTool.storageInfoGet("USERINFO"))}
      />
    </>
  ),
  BlutoothLink: () => <BlutoothLink linkNormal={MESHBLUTOOTHLINKSTATUS.link_linking} />,
  StatusItem: () => <StatusItem lineStatus={false} />,
  // Each logged line is one press that the widget let through, so quick taps can be counted
  // against the log.
  DebounceTouchableOpacity: () => (
    <DebounceTouchableOpacity style={styles.box} onPress={() => log("DebounceTouchableOpacity", "重复点击")}>
      <Text>DebounceTouchableOpacity</Text>
    </DebounceTouchableOpacity>
  ),
};

/**
 * The keys become the titles of the buttons, and each function runs on the press of its button. A
 * new entry needs no other change to appear on the page.
 */
const dialogs = {
  showActionSheet: () =>
    CommonModal.showActionSheet("标题", ["相册", "拍照"], (index) => log("showActionSheet", index)),
  showAlert: () => CommonModal.showAlert("标题", "信息？", [{ text: "确定" }, { text: "取消" }]),
  // Only "确定" has a handler, so the typed text is logged on that button and dropped on "取消".
  showPrompt: () =>
    CommonModal.showPrompt("弹窗输入标题", "弹窗输入信息", [
      { text: "确定", onPress: (text) => log("showPrompt", text) },
      { text: "取消" },
    ]),
  showShort: () => CommonModal.showShort("短信息"),
  showSuccessMessage: () => CommonModal.showSuccessMessage("success"),
  // the indicator blocks every touch: it can't wait for one
  showLoading: () => withLoading("加载中...", () => pause(2000)),
};

/**
 * The sizes go through `scale` once, when the module loads, not at each render.
 */
const styles = StyleSheet.create({
  block: { marginBottom: scale(20), paddingVertical: scale(10), alignItems: "center", backgroundColor: "#e1faff" },
  heading: { marginBottom: scale(20), fontSize: dimens.fontSize18, color: colors.colorFontMain },
  below: { marginTop: scale(20) },
  farBelow: { marginTop: scale(80) },
  box: {
    width: scale(200),
    height: scale(50),
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: colors.colorTheme,
  },
});
