import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { colors } from "../../../base/resource/colors";
import { dimens } from "../../../base/resource/dimens";
import { Answer, CANCEL, CONFIRM } from "../../../base/widget/sheet/Answer";
import { ModalWindow } from "../../../base/widget/sheet/ModalWindow";
import { hsvTo16StringToInt } from "../../light/hsv";
import { HSVPickerView } from "./HSVPickerView";
import { ParamSlider } from "./ParamSlider";
import { ParamSwitch } from "./ParamSwitch";
import { type Choice, faceOf } from "./ringFaces";
import type { EditParam } from "./translate";

type Value = Choice["value"];

const controls: Record<string, React.ComponentType<{ param: EditParam; onChange: (value: Value) => void }>> = {
  Gradual: ParamSlider,
  CurtainPosition: ParamSlider,
  BrightValue: ParamSlider,
  PowerSwitch: ParamSwitch,
  ColorHSV: HSVPickerView,
  AbsCtValue: HSVPickerView,
  ColorTemperature: HSVPickerView,
};

/** What a control hands back untouched. */
const startOf = (param: EditParam): Value =>
  controls[param.identifier] === HSVPickerView ? faceOf(param).start.value : param.initValue;

interface Editing {
  params: readonly EditParam[];
  /** One for each of `params`. The controls keep it up to date; nothing is drawn from it. */
  values: Value[];
  onDone: (values: Value[]) => void;
}

/** The dialog that changes a value of a slot, or a segment of a light effect. Only its two buttons close it. */
export class ParamEditModal extends React.PureComponent<object, { editing?: Editing }> {
  override state: { editing?: Editing } = {};

  /** Hands back one number, a colour packed with its brightness; nothing where there is no value. */
  editValue(params: readonly EditParam[], onDone: (value: number) => void): void {
    this.open(params, ([first, v]) => {
      if (typeof first === "number") onDone(first);
      else if (first && typeof v === "number") onDone(hsvTo16StringToInt({ ...first, v }));
    });
  }

  /** Hands back the numbers of all controls, by identifier. */
  editSegment(params: readonly EditParam[], onDone: (values: Record<string, number>) => void): void {
    this.open(params, (values) => {
      const numbers: Record<string, number> = {};
      for (const [index, value] of values.entries())
        if (typeof value === "number") numbers[params[index]!.identifier] = value;
      onDone(numbers);
    });
  }

  private open(params: readonly EditParam[], onDone: Editing["onDone"]) {
    // a second finger on another tile must not put its values under the controls of the first
    this.setState(({ editing = { params, values: params.map(startOf), onDone } }) => ({ editing }));
  }

  private readonly close = () => this.setState({ editing: undefined });

  private readonly confirm = () => {
    const { editing } = this.state;
    this.close();
    editing?.onDone(editing.values);
  };

  override render() {
    const { editing } = this.state;
    return (
      <ModalWindow visible={!!editing} from="middle" opensAtOnce underStatusBar>
        <View style={styles.screen}>
          <View style={styles.box}>
            {editing?.params.map((param, index) => {
              const Control = controls[param.identifier];
              return (
                Control && (
                  <View key={index} style={styles.block}>
                    <Text style={styles.text}>{param.title}</Text>
                    <Control param={param} onChange={(value) => (editing.values[index] = value)} />
                  </View>
                )
              );
            })}
            <View style={styles.answers}>
              <Answer text={CANCEL} onPress={this.close} style={styles.answer} textStyle={styles.text} />
              <View style={styles.between} />
              <Answer
                text={CONFIRM}
                onPress={this.confirm}
                style={styles.answer}
                textStyle={[styles.text, styles.sure]}
              />
            </View>
          </View>
        </View>
      </ModalWindow>
    );
  }
}

const { scale, hairlineWidth } = dimens;
const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: "center", justifyContent: "center" },
  box: { width: scale(340), paddingTop: scale(20), borderRadius: dimens.borderRadius, backgroundColor: colors.white },
  block: { alignItems: "center", rowGap: scale(24), paddingBottom: scale(24) },
  text: { fontSize: dimens.fontSize16, fontWeight: "bold", color: colors.colorFontMain },
  answers: { height: scale(48), flexDirection: "row", borderTopWidth: hairlineWidth, borderColor: colors.colorBorder },
  answer: { flex: 1, alignItems: "center", justifyContent: "center" },
  between: { width: hairlineWidth, backgroundColor: colors.colorBorder },
  sure: { color: colors.colorTheme },
});
