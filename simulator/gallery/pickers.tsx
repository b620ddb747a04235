/*
 * Shows the wheel pickers, both in the page and inside dialogs. `TwoWheel` is given indexes, while
 * `Picker` is given start values from its columns. Besides the usual case there are samples with
 * no data, with no props at all, and with a start value that its column lacks.
 */
import { StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { PageModal } from "../../modules/base/widget/sheet/PageModal";
import { Picker } from "../../modules/base/widget/wheel/Picker";
import { TwoWheel } from "../../modules/base/widget/wheel/TwoWheel";
import { WheelPicker } from "../../modules/base/widget/wheel/WheelPicker";
import { Opened } from "./Opened";
import { Sample } from "./Sample";

/**
 * The dialog opens with `index` 3, and `fades[3]` is "2秒". A new entry put before that one changes
 * which text the index means.
 */
const fades = ["无渐变", "0.5秒", "1秒", "2秒", "3秒", "5秒", "10秒"];
/**
 * Numbers here and strings in `rooms`: a picker's columns may differ in type. The start value must
 * match its column's type, as in `[2, "书房"]`.
 */
const floors = [1, 2, 3, 4, 5, 6];
const rooms = ["客厅", "主卧", "儿童房", "书房", "厨房"];

export function Pickers() {
  // The preset button stores `[1, 30]`, which reaches the wheels as new initial indexes after they
  // have mounted. The wheels' own `onChange` is only reported, so turning them leaves the stored
  // pair as it was.
  return (
    <>
      <Sample name="TwoWheel" start={[19, 5]}>
        {({ value: [hour, minute], set, say }) => (
          <View style={styles.card}>
            <TwoWheel
              initLeftIndex={hour}
              initRightIndex={minute}
              onChange={say("onChange")}
              selectedIndicatorStyle={styles.white}
            />
            <TouchableOpacity accessibilityRole="button" onPress={() => set([1, 30])} style={styles.preset}>
              <Text style={styles.text}>1小时30分钟</Text>
            </TouchableOpacity>
          </View>
        )}
      </Sample>
      <Opened name="WheelPicker">
        {(window) => <WheelPicker {...window} title="渐变时间" data={fades} index={3} />}
      </Opened>
      <Opened name="WheelPicker, no data">{(window) => <WheelPicker {...window} title="渐变时间" />}</Opened>
      <Opened name="TwoWheel in a PageModal">
        {(window) => (
          <PageModal
            {...window}
            customContent={() => (
              <View style={styles.card}>
                <TwoWheel />
              </View>
            )}
          />
        )}
      </Opened>
      <Sample name="Picker">
        {({ say }) => (
          <Picker
            data={[floors, rooms]}
            defaultValue={[2, "书房"]}
            labels={["楼层", "房间"]}
            callback={say("callback")}
          />
        )}
      </Sample>
      <Sample name="Picker, start value not in its column">
        {({ say }) => <Picker data={[rooms]} defaultValue={["阁楼"]} labels={["房间"]} callback={say("callback")} />}
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  card: { alignSelf: "stretch", marginHorizontal: 16, borderRadius: 16, backgroundColor: "#fff" },
  white: { backgroundColor: "#fff" },
  preset: { height: 44, alignItems: "center", justifyContent: "center" },
  text: { color: "#ffaf3a", fontSize: 14 },
});
