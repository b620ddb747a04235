import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { colors } from "../../../base/resource/colors";
import { dimens, scale } from "../../../base/resource/dimens";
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

/** A static value is handed back as one number; a segment as the numbers of all its controls, by identifier. */
type HandBack =
  | [isDynamic: false, onDone: (value: number) => void]
  | [isDynamic: true, onDone: (values: Record<string, number>) => void];

/** A colour is packed with its brightness. Nothing where there is no value. */
function numberOf([first, v]: Value[]): number | undefined {
  if (typeof first !== "object") return first;
  return typeof v === "number" ? hsvTo16StringToInt({ ...first, v }) : undefined;
}

const numbersOf = (params: readonly EditParam[], values: Value[]): Record<string, number> =>
  Object.fromEntries(values.flatMap((value, i) => (typeof value === "number" ? [[params[i]!.identifier, value]] : [])));

/** The dialog that changes a value of a slot, or a segment of a light effect. Only its two buttons close it. */
export class ParamEditModal extends React.PureComponent<object, { editing?: Editing }> {
  override state: { editing?: Editing } = {};

  /** Opens it with one control for each of `params`. */
  setParam(params: readonly EditParam[], ...[isDynamic, handBack]: HandBack): void {
    const onDone = (values: Value[]) => {
      if (isDynamic) return handBack(numbersOf(params, values));
      const value = numberOf(values);
      if (value !== undefined) handBack(value);
    };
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

const { hairlineWidth } = dimens;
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
