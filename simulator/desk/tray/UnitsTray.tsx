/*
 * Acts as the remote control and the fitter for the indoor units behind one air conditioner
 * gateway. `UnitsTray` picks a unit, removes it or connects another; `Remote` reads and reports
 * that unit's properties. A unit has no property store of its own here: its values lie on the
 * gateway under names that end in the unit's number.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { MODELIST, SPEEDLIST } from "../../../modules/kit/aircon/constants";
import type { Device } from "../../home/Device";
import { elementIdOf, type IndoorUnit, indoorUnitsOf, UNIT_KINDS } from "../../home/IndoorUnits";
import { Action, Field, Group, Toggle } from "../controls";
import styles from "../tray.module.css";
import type { TrayProps } from "./TrayProps";

type Choices = readonly { value: number; name?: string }[];

/**
 * Both ends are included: 16 to 30 gives 15 choices, from "16 °C" to "30 °C".
 */
const degrees = (from: number, to: number): Choices =>
  Array.from({ length: to - from + 1 }, (_, i) => ({ value: from + i, name: `${from + i} °C` }));

const SET = { label: "Temperature", property: "Temperature", choices: degrees(16, 30) };
const WIND = { label: "Wind", property: "DeviceWindSpeed", choices: SPEEDLIST };
const MODE = { label: "Mode", property: "DeviceMode", choices: MODELIST };
const ROOM = { label: "The room is at", property: "RoomTemperature", choices: degrees(5, 40) };
/**
 * Keyed by the unit's kind. A new kind needs an entry here, or `Remote` has no list to go through.
 */
const SETTINGS = { "air-conditioner": [SET, MODE, WIND], "fresh-air": [WIND, ROOM], "floor-heating": [SET] };

/** The indoor units of an air conditioner: the remote control of each, and what a fitter can do. */
export const UnitsTray = observer(({ device }: TrayProps) => {
  const units = indoorUnitsOf(device);
  const [chosen, choose] = React.useState<string>();
  // The name is also what the field hands back as the choice, so the leading number has to tell
  // units of the same kind apart.
  const nameOf = (unit: IndoorUnit) =>
    `${unit.number} ${device.elements.find(({ id }) => id === elementIdOf(unit))?.name ?? unit.kind}`;
  // After a removal or a renaming the remembered name matches nothing, and the first wired unit
  // takes over. With none wired, only the buttons to connect one remain.
  const unit = units.wired.find((one) => nameOf(one) === chosen) ?? units.wired[0];
  return (
    <>
      {unit && (
        <>
          <div className={styles.fields}>
            <Field label="Unit" value={nameOf(unit)} options={units.wired.map(nameOf)} onChange={choose} />
            <Action onPress={() => units.remove(unit.number)}>{"Remove it"}</Action>
          </div>
          <Remote gateway={device} unit={unit} />
        </>
      )}
      <Group name="Connect another">
        <div className={styles.actions}>
          {UNIT_KINDS.map((kind) => (
            <Action key={kind} onPress={() => units.connect(kind)}>
              {kind}
            </Action>
          ))}
        </div>
      </Group>
    </>
  );
});

const Remote = observer(({ gateway, unit }: { gateway: Device; unit: IndoorUnit }) => {
  // For unit 2, "Temperature" is read from "Temperature_2".
  const valueOf = (property: string) => gateway.properties.get(`${property}_${unit.number}`);
  const report = (property: string, value: number) => gateway.report({ [`${property}_${unit.number}`]: value });
  // Only 1 counts as on; a property not yet reported shows as off.
  const toggle = (label: string, property: string) => (
    <Toggle label={label} isOn={valueOf(property) === 1} onChange={(isOn) => report(property, isOn ? 1 : 0)} />
  );
  // Fields show names but report numbers. A value outside the choices shows as blank, and a chosen
  // name is turned back by the first choice that bears it, so names within a list must differ.
  return (
    <>
      <Group name="Remote control">
        {toggle("Switch", "PowerSwitch")}
        {unit.kind === "floor-heating" && toggle("Anti-freeze", "AntifreezeSwitch")}
      </Group>
      <div className={`${styles.fields} ${styles.narrow}`}>
        {SETTINGS[unit.kind].map(({ label, property, choices }) => (
          <Field
            key={property}
            label={label}
            value={choices.find(({ value }) => value === valueOf(property))?.name ?? ""}
            options={choices.map(({ name = "" }) => name)}
            onChange={(next) => report(property, choices.find(({ name }) => name === next)!.value)}
          />
        ))}
      </div>
    </>
  );
});
