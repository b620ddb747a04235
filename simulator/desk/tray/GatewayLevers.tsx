import dayjs from "dayjs";
import { observer } from "mobx-react";
import * as React from "react";
import type { Device } from "../../home/Device";
import { gatewayOf } from "../../home/Gateway";
import { isLargeScreen } from "../../home/products/gateway";
import { Action, Group, Toggle } from "../controls";

const SIGNALS = { Good: -48, Medium: -65, Weak: -78 };

/** A gateway's Wi-Fi, with which all that it carries comes and goes. */
export const GatewayLevers = observer(({ device }: { device: Device }) => {
  const { subDevices, syncedAt } = gatewayOf(device);
  return (
    <>
      <Group name={`Carries ${subDevices.length} devices`}>
        <Toggle label="Wi-Fi" isOn={device.online} onChange={(isOn) => device.setOnline(isOn)} />
        {Object.entries(SIGNALS).map(([name, WifiRssi]) => (
          <Action key={name} onPress={() => device.report({ WifiRssi })}>{`${name} signal`}</Action>
        ))}
      </Group>
      {isLargeScreen(device) && (
        <Group name="Large screen">
          <p>{syncedAt ? `The home's data arrived at ${dayjs(syncedAt).format("HH:mm:ss")}` : "No data has arrived"}</p>
        </Group>
      )}
    </>
  );
});
