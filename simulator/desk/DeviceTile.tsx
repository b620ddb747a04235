/*
 * Shows a device as a button with its picture and nickname, pressed while the device is in hand,
 * and passes the device on when clicked.
 */
import { observer } from "mobx-react";
import type { Device } from "../home/Device";
import { DevicePicture } from "./DevicePicture";
import { trouble } from "./look";

interface DeviceTileProps {
  device: Device;
  isInHand: boolean;
  onTake: (device: Device) => void;
}

export const DeviceTile = observer(({ device, isInHand, onTake }: DeviceTileProps) => (
  <button type="button" aria-pressed={isInHand} title={trouble(device)} onClick={() => onTake(device)}>
    <DevicePicture device={device} />
    {device.nickName}
  </button>
));
