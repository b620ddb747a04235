/*
 * Draws a gateway's touch screen as a list of tiles, which vanish when the gateway has no power. A
 * tile takes its icon and name from the widget's cloud record, but its state from the live device.
 * A touch runs the widget's scene or writes to its device. Below the screen are a switch for its
 * readability and, if the home has a fitting scene, a way to that scene's page.
 */
import { action } from "mobx";
import { observer } from "mobx-react";
import * as React from "react";
import { sceneRecord, widgetRecord } from "../../cloud/firstScreens";
import { firstScreenOf, type Widget } from "../../home/FirstScreen";
import { show } from "../../launcher";
import { Action, Group, Toggle } from "../controls";
import styles from "./firstScreen.module.css";
import type { TrayProps } from "./TrayProps";

/** The touch screen of a gateway. A touch runs a scene, or switches a device. */
export const FirstScreenView = observer(({ phone, device }: TrayProps) => {
  const screen = firstScreenOf(device);
  // The first scene with this mode, if there is one. Without it the button for its rooms is left
  // out.
  const lighting = device.home.scenes.find(({ mode }) => mode === 4);
  return (
    <>
      <ol aria-label="First screen" className={styles.screen}>
        {device.hasPower && screen.widgets.map((widget) => <Tile key={widget.id} widget={widget} />)}
      </ol>
      <Group name="Its screen">
        <Toggle label="Readable" isOn={screen.isReadable} onChange={action((isOn) => (screen.isReadable = isOn))} />
        {lighting && (
          <Action
            onPress={() => show(phone, { name: device.iotId, page: "SceneInfoPage", params: sceneRecord(lighting) })}
          >
            {`Rooms for ${lighting.name}`}
          </Action>
        )}
      </Group>
    </>
  );
});

const Tile = observer(({ widget }: { widget: Widget }) => {
  const { icon, nickName } = widgetRecord(widget);
  // Of the device widgets, those for an on/off property can be touched, and the others are drawn
  // disabled. A scene gives undefined here as well, yet its tile stays enabled.
  const power = "device" in widget && widget.elementId.startsWith("PowerSwitch") ? widget : undefined;
  // Undefined for a tile that can't be switched, and React then leaves `aria-pressed` out.
  const isOn = power && power.device.properties.get(power.elementId) === 1;
  const touch = () => {
    // A scene runs whatever the state of its devices. A device without power ignores the touch;
    // otherwise the opposite of the shown state is written, so 1 becomes 0.
    if ("scene" in widget) widget.scene.run();
    else if (power?.device.hasPower) power.device.write({ [power.elementId]: isOn ? 0 : 1 });
  };
  return (
    <li>
      <button type="button" aria-pressed={isOn} disabled={"device" in widget && !power} onClick={touch}>
        {icon && <img src={icon} alt="" />}
        <span>{nickName}</span>
      </button>
    </li>
  );
});
