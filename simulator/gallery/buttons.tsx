/*
 * Shows buttons, a checkbox and switches, and tells two kinds of sample apart. Stateless buttons
 * report each press through `say`, while widgets with a value get it from the sample and hand the
 * next one to `set`. The heading then shows the call or the new value, so a press that does not
 * get through leaves it unchanged.
 */
import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { colors } from "../../modules/base/resource/colors";
import { images } from "../../modules/base/resource/images";
import { BigButton } from "../../modules/base/widget/button/BigButton";
import { BigWhiteButton } from "../../modules/base/widget/button/BigWhiteButton";
import { CustomSwitch } from "../../modules/base/widget/input/CustomSwitch";
import { DebounceTouchableOpacity } from "../../modules/base/widget/button/DebounceTouchableOpacity";
import { IconButton } from "../../modules/base/widget/button/IconButton";
import { PillButton } from "../../modules/base/widget/button/PillButton";
import { Checkbox } from "../../modules/base/widget/input/Checkbox";
import { Sample } from "./Sample";

/**
 * The object's shorthand keys become the sample names, so both big buttons pass through the same
 * three states, six samples in all. The pill and icon buttons call `say("onPress")()` in a wrapper
 * that drops whatever they pass on, so the heading reads just "onPress()". The first switch relies
 * on its owner, which turns a reported 0 into 1 and anything truthy into 0; the second stores what
 * is reported as it is, hence the type `number | boolean`. The debounced box counts the presses
 * that get through: 0, then 1, then 2.
 */
export function Buttons() {
  return (
    <>
      {Object.entries({ BigButton, BigWhiteButton }).map(([name, Button]) => (
        <React.Fragment key={name}>
          <Sample name={name}>{({ say }) => <Button title="确认" onPressEvent={say("onPressEvent")} />}</Sample>
          <Sample name={`${name} with a picture`}>
            {({ say }) => <Button title="添加设备" imageSrc={images.addIcon()} onPressEvent={say("onPressEvent")} />}
          </Sample>
          <Sample name={`${name}, off`}>
            {({ say }) => <Button title="下一步" isCanClick={false} onPressEvent={say("onPressEvent")} />}
          </Sample>
        </React.Fragment>
      ))}
      <Sample name="PillButton, plain and filled; IconButton">
        {({ say }) => (
          <View style={styles.line}>
            <PillButton title="查找" onPress={() => say("onPress")()} />
            <PillButton isFilled title="升级" onPress={() => say("onPress")()} />
            <IconButton label="复制" icon={images.iconCopy()} onPress={() => say("onPress")()} />
          </View>
        )}
      </Sample>
      <Sample<boolean> name="Checkbox" start>
        {({ value, set }) => <Checkbox isCanClick label="同意" value={value} onPressEvent={set} />}
      </Sample>
      <Sample name="CustomSwitch, waits for its owner" start={0}>
        {({ value, set }) => <CustomSwitch value={value} onPressEvent={(shown) => set(shown ? 0 : 1)} />}
      </Sample>
      <Sample<number | boolean> name="CustomSwitch, turns by itself" start={1}>
        {({ value, set }) => <CustomSwitch value={value} isAutoChange onPressEvent={set} />}
      </Sample>
      <Sample name="DebounceTouchableOpacity" start={0}>
        {({ value, set }) => (
          <DebounceTouchableOpacity style={styles.box} onPress={() => set(value + 1)}>
            <Text>一秒最多一次</Text>
          </DebounceTouchableOpacity>
        )}
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 24 },
  box: { width: 200, height: 50, alignItems: "center", justifyContent: "center", backgroundColor: colors.colorTheme },
});
