/*
 * Puts together what a person can do to one device, with sections chosen by the kind of device it
 * is. Movements, power, firmware and reports go straight to the device, and the observer draws the
 * state that results. Properties without a control of their own are listed at the end as editable
 * text. There `Value` holds a draft, `read` checks it against the type of the present value, and a
 * valid one is reported as if the device had changed by itself.
 */
import { action } from "mobx";
import { observer } from "mobx-react";
import * as React from "react";
import type { ThingValue } from "../../../modules/base/host/types";
import { panelOf, show } from "../../launcher";
import { busOf, isBus, loopNumOf } from "../../home/Bus";
import type { Device } from "../../home/Device";
import { isCurtain } from "../../home/Motor";
import { isLargeScreen, isScreenGateway } from "../../home/products/gateway";
import { hasSceneKeys } from "../../home/SceneKeys";
import { UPGRADE_COURSES, type UpgradeCourse } from "../../home/upgrade";
import { Action, Field, Group, Toggle } from "../controls";
import { DevicePicture } from "../DevicePicture";
import { powerIds } from "../look";
import styles from "../tray.module.css";
import { BusLevers } from "./BusLevers";
import { CurtainLevers } from "./CurtainLevers";
import { FirstScreenView } from "./FirstScreenView";
import { GatewayLevers } from "./GatewayLevers";
import { MeshGroupLevers } from "./MeshGroupLevers";
import { SceneKeyLevers } from "./SceneKeyLevers";
import type { TrayProps } from "./TrayProps";

/** What a person can do by hand to a device. */
export const DeviceTray = observer(({ phone, device }: TrayProps) => {
  const { product } = device;
  // These ids get toggles and are left out of the raw values below, so that none can be edited in
  // two places. A single one is called Switch; of several, each takes the name of the element with
  // the same id, or else the id itself. A bus has its toggles in `BusLevers` instead.
  const keys = powerIds(device);
  return (
    <>
      <DevicePicture device={device} />
      <div className={styles.actions}>
        <p>
          {product.name} <span>{product.model}</span>
        </p>
        <Action onPress={() => show(phone, panelOf(device))}>{"Open its panel"}</Action>
        {product.levers?.map(({ name, pull }) => (
          <Action key={name} onPress={() => pull(device)}>
            {name}
          </Action>
        ))}
      </div>
      {isScreenGateway(device) && !isLargeScreen(device) && <FirstScreenView phone={phone} device={device} />}
      {isBus(device) && <BusLevers device={device} />}
      {keys.length > 0 && !isBus(device) && (
        <Group name="By hand">
          {keys.map((id) => (
            <Toggle
              key={id}
              label={keys.length === 1 ? "Switch" : (device.elements.find((element) => element.id === id)?.name ?? id)}
              isOn={device.properties.get(id) === 1}
              onChange={(isOn) => device.report({ [id]: isOn ? 1 : 0 })}
            />
          ))}
        </Group>
      )}
      {isCurtain(device) && <CurtainLevers device={device} />}
      {product.part === "gateway" && <GatewayLevers device={device} />}
      {hasSceneKeys(device) && <SceneKeyLevers phone={phone} device={device} />}
      <MeshGroupLevers device={device} />
      <Group name="Where it stands">
        <Toggle label="Plugged in" isOn={device.hasPower} onChange={(isOn) => device.setPower(isOn)} />
        <Toggle label="Cloud" isOn={device.online} onChange={(isOn) => device.setOnline(isOn)} />
        <Toggle label="In range" isOn={device.inRange} onChange={action((isOn) => (device.inRange = isOn))} />
        <Toggle label="Awake" isOn={device.awake} onChange={action((isOn) => (device.awake = isOn))} />
      </Group>
      <Group name={`Firmware ${device.firmwareVersion}`}>
        <div className={styles.fields}>
          <Field
            label="Newer version"
            value={device.newFirmware}
            onChange={(version) => device.offerFirmware(version)}
          />
          <Field
            label="An upgrade"
            value={device.whenUpgraded}
            options={UPGRADE_COURSES}
            onChange={action((course) => (device.whenUpgraded = course as UpgradeCourse))}
          />
        </div>
      </Group>
      <Group name="What it reports">
        <div className={styles.values}>
          {[...device.properties]
            .filter(([id]) => !keys.includes(id) && !isOfEmptyLoop(device, id))
            .map(([id, value]) => (
              <Value key={id} device={device} id={id} value={value} />
            ))}
        </div>
      </Group>
    </>
  );
});

/**
 * Keeps the raw values of a bus short by hiding those of loops that aren't lit. An id for which
 * `loopNumOf` gives no positive number belongs to no loop and stays. `isBus` comes first, so that
 * `busOf` is asked for a bus alone.
 */
const isOfEmptyLoop = (device: Device, id: string) =>
  isBus(device) && loopNumOf(id) > 0 && !busOf(device).litLoops.includes(loopNumOf(id));

/** What was typed, if the device could report it in place of `value`. */
function read(typed: string, value: ThingValue): ThingValue | undefined {
  // Text is taken as it stands, without JSON quotes: 12 typed for a string property becomes the
  // string "12".
  if (typeof value === "string") return typed;
  try {
    const next = JSON.parse(typed) as ThingValue;
    // Compares the broad type only. In place of the number 1, typing 25 gives 25, while true gives
    // undefined. Arrays, objects and null all count as "object", so one may replace another.
    return typeof next === typeof value ? next : undefined;
  } catch {
    // Half-typed JSON such as {"a": throws in the parser. It has to end as undefined here, since
    // `read` runs during rendering, where an exception would take the tray down.
    return undefined;
  }
}

/** Follows the device, until somebody types another value: Enter makes the device report it. */
function Value({ device, id, value }: { device: Device; id: string; value: ThingValue }) {
  // Undefined while nobody is typing, and the input then shows the device's value. A draft hides
  // newer reports until it is handed in.
  const [typed, setTyped] = React.useState<string>();
  // Three cases: a valid draft gives the new value, an invalid one undefined, and no draft or an
  // emptied one the present value. Emptying the input and leaving it therefore brings the device's
  // value back.
  const next = typed ? read(typed, value) : value;
  const report = () => {
    // An invalid draft stays in the input, marked as invalid, so that it can be corrected.
    if (next === undefined) return;
    // Lets the input follow the device again. It also keeps a blur after Enter from reporting the
    // same draft a second time, as there is none left by then.
    setTyped(undefined);
    // `typed` is still the text of this render, although the state has just been cleared. Without
    // a draft, merely passing through the input reports nothing.
    if (typed) device.report({ [id]: next });
  };
  return (
    <label>
      <span title={id}>{id}</span>
      <input
        aria-invalid={next === undefined}
        value={typed ?? (typeof value === "string" ? value : JSON.stringify(value))}
        onChange={({ target }) => setTyped(target.value)}
        onBlur={report}
        onKeyDown={({ key }) => key === "Enter" && report()}
      />
    </label>
  );
}
