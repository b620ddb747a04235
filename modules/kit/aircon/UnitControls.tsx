import { observer } from "mobx-react";
import * as React from "react";
import { StyleSheet } from "react-native";
import { AIRCONDITIONTYPE, DEVICEMODE, DEVICEWINDSPEED, MODEOBJ, TEMPERATURE } from "./constants";
import { strings } from "./resource/strings";
import type { Unit } from "./Unit";
import { AirConditionHeadView } from "./widget/AirConditionHeadView";
import { MonitorItem } from "./widget/MonitorItem";
import { MonitorSlide } from "./widget/MonitorSlide";
import { SingleButton } from "./widget/SingleButton";

const { NEWWIND, UNDERFLOORHEATING } = AIRCONDITIONTYPE;

/** The look of a control that takes nothing while the unit is off. */
export const dimmedWhileOff = ({ isOn }: Unit) => !isOn && styles.off;

/** The controls that the unit's kind has. Header and scale observe by themselves: a drag draws nothing else again. */
export const UnitControls = observer(function UnitControls({ unit }: { unit: Unit }) {
  return (
    <>
      <Header unit={unit} />
      <SingleButton title={strings.power} switchValue={unit.isOn ? 1 : 0} onPressEvent={unit.setPowerSwitch} />
      {unit.has(TEMPERATURE) && <Scale unit={unit} />}
      {unit.has(DEVICEMODE) && (
        <MonitorItem
          viewStyle={dimmedWhileOff(unit)}
          title={strings.setMode}
          remark={strings.modeNow(unit.currentMode?.title ?? "")}
          childData={unit.airConditionModeList}
          currentIndex={unit.currentModeIndex}
          onPressEvent={unit.setMode}
        />
      )}
      {unit.has(DEVICEWINDSPEED) && (
        <MonitorItem
          viewStyle={dimmedWhileOff(unit)}
          title={strings.setSpeed}
          remark={strings.speedNow(unit.currentSpeed?.title ?? "")}
          childData={unit.airConditionSpeedList}
          currentIndex={unit.currentSpeedIndex}
          onPressEvent={unit.setSpeed}
        />
      )}
    </>
  );
});

function headerOf({ airConditionType, isOn, temperature, currentMode, currentSpeed, isAntifreezeOn }: Unit) {
  const speed = currentSpeed?.title ?? "";
  if (airConditionType === NEWWIND) return { picture: 999, line: strings.withWind(`${temperature}°C`, speed) };
  if (airConditionType === UNDERFLOORHEATING) return { picture: 8, line: strings.antifreezeNow(isAntifreezeOn) };
  return { picture: isOn ? (currentMode?.value ?? 0) : 0, line: strings.withWind(currentMode?.title ?? "", speed) };
}

const Header = observer(function Header({ unit }: { unit: Unit }) {
  const { picture, line } = headerOf(unit);
  return (
    <AirConditionHeadView
      viewStyle={dimmedWhileOff(unit)}
      imageBgSrc={MODEOBJ[picture]}
      temperatureValue={unit.temperature}
      addOrReduceTemperature={unit.addReduceTemperature}
      showTitle={line}
      isNewWind={unit.airConditionType === NEWWIND}
    />
  );
});

const Scale = observer(function Scale({ unit }: { unit: Unit }) {
  return (
    <MonitorSlide
      viewStyle={dimmedWhileOff(unit)}
      title={strings.setTemperature}
      remark={strings.temperatureNow(unit.temperature)}
      value={unit.temperature}
      isAction={unit.isOn}
      onChangeValue={unit.setTemperature}
      onAbort={unit.dropTemperature}
      onStart={() => unit.setScrollEnabled(false)}
      onEnd={() => unit.setScrollEnabled(true)}
    />
  );
});

const styles = StyleSheet.create({ off: { opacity: 0.5 } });
