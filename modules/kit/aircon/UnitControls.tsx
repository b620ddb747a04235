/*
 * Lays out the controls of one indoor unit and ties them to its Unit. Values flow from the unit's
 * observables into the widgets; taps and drags go back through its methods, which decide whether
 * anything is written. Header and power switch are there for each kind, and unit.has picks the
 * rest: an ordinary unit gets scale, modes and speeds, fresh air the speeds alone, floor heating
 * the scale alone.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { StyleSheet } from "react-native";
import { AIRCONDITIONTYPE, DEVICEMODE, DEVICEWINDSPEED, MODEOBJ, TEMPERATURE } from "./constants";
import { strings } from "./resource/strings";
import type { Unit } from "./Unit";
import type { UnitChoice } from "./UnitChoice";
import { AirConditionHeadView } from "./widget/AirConditionHeadView";
import { MonitorItem } from "./widget/MonitorItem";
import { MonitorSlide } from "./widget/MonitorSlide";
import { SingleButton } from "./widget/SingleButton";

const { NEWWIND, UNDERFLOORHEATING } = AIRCONDITIONTYPE;

/** The look of a control that takes nothing while the unit is off. */
export const dimmedWhileOff = ({ isOn }: Unit) => !isOn && styles.off;

/** The controls that the unit's kind has. Each observes by itself: a drag draws only header and scale again. */
export const UnitControls = observer(function UnitControls({ unit }: { unit: Unit }) {
  // The power switch is the one control that is not dimmed, since it also works on a unit that is
  // off.
  return (
    <>
      <Header unit={unit} />
      <SingleButton title={strings.power} switchValue={unit.isOn ? 1 : 0} onPressEvent={unit.setPowerSwitch} />
      {unit.has(TEMPERATURE) && <Scale unit={unit} />}
      {unit.has(DEVICEMODE) && <Choices unit={unit} of={unit.mode} title={strings.setMode} now={strings.modeNow} />}
      {unit.has(DEVICEWINDSPEED) && (
        <Choices unit={unit} of={unit.speed} title={strings.setSpeed} now={strings.speedNow} />
      )}
    </>
  );
});

/**
 * Picks the key into MODEOBJ and the text of the header. Fresh air and floor heating keep one
 * picture whether on or off, the latter sharing 8 with the heating mode.
 */
function headerOf({ airConditionType, isOn, temperature, mode, speed, isAntifreezeOn }: Unit) {
  if (airConditionType === NEWWIND) return { picture: 999, line: strings.withWind(`${temperature}°C`, speed.title) };
  if (airConditionType === UNDERFLOORHEATING) return { picture: 8, line: strings.antifreezeNow(isAntifreezeOn) };
  // An ordinary unit in mode 4 gets picture 4, and 0 once it is off. A mode whose value MODEOBJ
  // lacks gives undefined, and the header then has no picture.
  return { picture: isOn ? (mode.current?.value ?? 0) : 0, line: strings.withWind(mode.title, speed.title) };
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
  // Only onEnd sets scrollEnabled back to true, so the slide has to call it for each drag that it
  // starts, an aborted one included.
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

interface ChoicesProps {
  unit: Unit;
  of: UnitChoice;
  title: string;
  /** Words the current entry. */
  now: (entry: string) => string;
}

/**
 * Serves modes and speeds alike: the UnitChoice handed in brings the list and the marked position,
 * and unit.choose takes from it the property to write.
 */
const Choices = observer(function Choices({ unit, of: choice, title, now }: ChoicesProps) {
  return (
    <MonitorItem
      viewStyle={dimmedWhileOff(unit)}
      title={title}
      remark={now(choice.title)}
      childData={choice.options}
      currentIndex={choice.position}
      onPressEvent={(option) => unit.choose(choice, option)}
    />
  );
});

const styles = StyleSheet.create({ off: { opacity: 0.5 } });
