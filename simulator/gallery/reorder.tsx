/*
 * Shows the reorder list by itself. A finished move hands the new order to `set`, and it comes
 * back as `data`. The names serve as keys as well, so they must all differ.
 */
import * as React from "react";
import { StyleSheet, View } from "react-native";
import { ReorderList } from "../../modules/base/widget/list/ReorderList";
import { CardText } from "../../modules/base/widget/row/CardText";
import { Sample } from "./Sample";

export const Reorder = () => (
  <Sample name="ReorderList" start={["客厅", "餐厅", "厨房", "主卧", "书房", "阳台", "玄关"]}>
    {({ value, set }) => (
      <View style={styles.frame}>
        <ReorderList
          data={value}
          keyOf={String}
          nameOf={String}
          rowHeight={60}
          renderItem={(room) => <CardText leftTitle={room} hiddenRightRowIcon viewStyle={styles.row} />}
          onReorder={set}
        />
      </View>
    )}
  </Sample>
);

/**
 * Seven rows of 60 need 420, so they exceed this frame.
 */
const styles = StyleSheet.create({ frame: { alignSelf: "stretch", height: 300 }, row: { alignSelf: "center" } });
