/*
 * Shows the tabbed layouts, filled with made-up rooms and lamps. In the first two samples the
 * chosen index lives in the Sample: it goes down as `value` and comes back through `set`.
 * HeaderTabView is given no index and only passes the current one to its child function. The index
 * then picks the room whose lamps are listed.
 */
import * as React from "react";
import { Image, StyleSheet, Text, View } from "react-native";
import { dimens } from "../../modules/base/resource/dimens";
import { images } from "../../modules/base/resource/images";
import { PillTabs } from "../../modules/base/widget/button/PillTabs";
import { HeaderTabView } from "../../modules/base/widget/layout/HeaderTabView";
import { SideScroll } from "../../modules/base/widget/layout/Pager";
import { TabView } from "../../modules/base/widget/layout/TabView";
import { CardGroup } from "../../modules/base/widget/row/CardGroup";
import { CardText } from "../../modules/base/widget/row/CardText";
import { Sample } from "./Sample";

/**
 * The first entry means all rooms. TabView uses the list as it is, while HeaderTabView leaves that
 * entry out.
 */
const rooms = ["全部", "客厅", "餐厅", "主卧", "儿童房", "书房", "厨房", "阳台", "卫生间"];

/**
 * The position can be the key because the rows are neither reordered nor removed singly. With room
 * "客厅" and count 2 the titles are "客厅灯 1" and "客厅灯 2".
 */
const Lamps = ({ room = "", count }: { room?: string; count: number }) => (
  <CardGroup>
    {Array.from({ length: count }, (_, i) => (
      <CardText key={i} leftTitle={`${room}灯 ${i + 1}`} />
    ))}
  </CardGroup>
);

/**
 * Both PillTabs share one index, so they need the same number of titles. For HeaderTabView,
 * "theme" gets the eight rooms after the first and "plain" the three from 客厅 to 主卧; `tab + 1`
 * makes up for the entry cut off. Tab 0 thus lists ten lamps of 客厅 and tab 1 a single one of 餐厅,
 * so long and short pages alternate.
 */
export const Tabs = () => (
  <>
    <Sample name="PillTabs" start={0}>
      {({ value, set }) => (
        <View style={styles.wide}>
          <PillTabs titles={["网关升级", "蓝牙升级"]} selected={value} onSelect={set} />
          <PillTabs isFilled titles={["个人/非企业单位", "企业单位"]} selected={value} onSelect={set} />
        </View>
      )}
    </Sample>
    <Sample name="TabView, with a SideScroll" start={0}>
      {({ value, set }) => (
        <View style={[styles.wide, { height: 220 }]}>
          <TabView titles={rooms} tab={value} onTab={set}>
            {(tab) => (
              <View>
                <SideScroll>
                  {["回家", "离家", "观影", "阅读", "会客", "晚安"].map((scene) => (
                    <Text key={scene} style={styles.scene}>
                      {scene}
                    </Text>
                  ))}
                </SideScroll>
                <Lamps room={rooms[tab]} count={2} />
              </View>
            )}
          </TabView>
        </View>
      )}
    </Sample>
    {(["theme", "plain"] as const).map((look) => (
      <Sample key={look} name={`HeaderTabView, ${look}`}>
        {() => (
          <View style={[styles.wide, { height: 340 }]}>
            <HeaderTabView
              look={look}
              header={<Image source={images.show_detail()} style={styles.header} />}
              titles={rooms.slice(1, look === "theme" ? undefined : 4)}
            >
              {(tab) => <Lamps room={rooms[tab + 1]} count={tab % 2 ? 1 : 10} />}
            </HeaderTabView>
          </View>
        )}
      </Sample>
    ))}
  </>
);

const styles = StyleSheet.create({
  wide: { alignSelf: "stretch" },
  header: { width: dimens.screenWidth, height: 120 },
  scene: { marginLeft: 16, paddingHorizontal: 24, paddingVertical: 12, borderRadius: 12, backgroundColor: "#fff" },
});
