import { observer } from "mobx-react";
import * as React from "react";
import { setLargeScreens } from "../../home/furnishGateways";
import { nameOf } from "../../home/KeyBindings";
import { templateOf } from "../../home/LightTemplates";
import { isLargeScreen } from "../../home/products/gateway";
import { Field, Group, Toggle } from "../controls";
import styles from "../tray.module.css";
import type { TrayProps } from "./TrayProps";

/** What templates and light effects need of the home, and the lamps of each template. */
export const TemplatesTray = observer(({ phone: { home } }: TrayProps) => (
  <>
    <Group name="Gateways">
      <Toggle
        label="Any online"
        isOn={home.gateways.some(({ online }) => online)}
        onChange={(isOn) => home.gateways.forEach((gateway) => gateway.setOnline(isOn))}
      />
      <Field
        label="Large screens"
        value={String(home.gateways.filter(isLargeScreen).length)}
        options={["0", "1", "2"]}
        onChange={(count) => setLargeScreens(home, Number(count))}
      />
    </Group>
    {home.templates.all.map(({ id, name }) => (
      <Group key={id} name={name}>
        <div className={styles.duties}>
          {templateOf(home, id)!.map((slot) => (
            <p key={slot.id}>{`${slot.name}: ${slot.members.map(nameOf).join(", ") || "empty"}`}</p>
          ))}
        </div>
      </Group>
    ))}
  </>
));
