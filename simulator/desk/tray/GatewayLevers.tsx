/*
 * Switches a gateway's Wi-Fi, reports another signal strength for it and, for a large screen,
 * tells when the home's data arrived. The count and that time come from the gateway object, the
 * rest from the device itself.
 */
import dayjs from "dayjs";
import { observer } from "mobx-react";
import * as React from "react";
import type { Device } from "../../home/Device";
import { gatewayOf } from "../../home/Gateway";
import { isLargeScreen } from "../../home/products/gateway";
import { Field, Group, Toggle } from "../controls";

/** In dBm: good, medium and weak. */
const SIGNALS = ["-48", "-65", "-78"];

/** A gateway's Wi-Fi, with which all that it carries comes and goes. */
export const GatewayLevers = observer(({ device }: { device: Device }) => {
  const { subDevices, syncedAt } = gatewayOf(device);
  // Made text again so that it can equal an option: -48 and "-48" both give "-48". A reading
  // outside the usual three, such as -55, is added to the options, and the set drops it if it is
  // there already.
  const signal = String(Number(device.properties.get("WifiRssi")));
  return (
    <>
      <Group name={`Carries ${subDevices.length} devices`}>
        <Toggle label="Wi-Fi" isOn={device.online} onChange={(isOn) => device.setOnline(isOn)} />
        <Field
          label="Signal in dBm"
          value={signal}
          options={[...new Set([...SIGNALS, signal])]}
          onChange={(dBm) => device.report({ WifiRssi: Number(dBm) })}
        />
      </Group>
      {isLargeScreen(device) && (
        <Group name="Large screen">
          <p>{syncedAt ? `The home's data arrived at ${dayjs(syncedAt).format("HH:mm:ss")}` : "No data has arrived"}</p>
        </Group>
      )}
    </>
  );
});
