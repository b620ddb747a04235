/*
 * Renders one navigation bar per entry of a table, each in its own sample with all three press
 * callbacks reported in the heading. A new variant needs only a new entry.
 */
import * as React from "react";
import { StyleSheet } from "react-native";
import { colors } from "../../modules/base/resource/colors";
import { scale } from "../../modules/base/resource/dimens";
import { images } from "../../modules/base/resource/images";
import { NavigationBar, type NavigationBarProps } from "../../modules/base/widget/layout/NavigationBar";
import { Sample } from "./Sample";
import { longName } from "./texts";

/**
 * The key serves as both the sample's name and its React key; the samples appear in the order
 * written here.
 */
const bars: Record<string, NavigationBarProps> = {
  NavigationBar: { title: "更多设置" },
  "NavigationBar with a picture": { title: longName, rightImageSrc: images.rightMoreIcon() },
  "NavigationBar with a text": { title: longName, rightText: "保存", leftRightWidth: scale(60) },
  "NavigationBar, a title to press": { title: "我的家", middleCanClick: true, hiddenLeft: true },
  "NavigationBar over a picture": { title: "灯光商城", leftImageSrc: images.icon_white_back() },
};

/**
 * A bar with its own left picture gets white text on a dark ground; for the others the condition
 * is undefined and spreads nothing. The callbacks come after the spread, so an entry cannot
 * replace them.
 */
export function Bars() {
  return Object.entries(bars).map(([name, bar]) => (
    <Sample key={name} name={name}>
      {({ say }) => (
        <NavigationBar
          {...bar}
          {...(bar.leftImageSrc && { titleStyle: styles.white, navigationContainerStyle: styles.dark })}
          onLeftPress={say("onLeftPress")}
          onMiddlePress={say("onMiddlePress")}
          onRightPress={say("onRightPress")}
        />
      )}
    </Sample>
  ));
}

const styles = StyleSheet.create({ white: { color: colors.white }, dark: { backgroundColor: colors.colorFontMain } });
