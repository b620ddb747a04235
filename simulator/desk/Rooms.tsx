/*
 * Groups the devices of the current home by room and puts the newcomers after them. It holds no
 * state: the device in hand comes from above, and taking one is reported through `onTake`.
 */
import { observer } from "mobx-react";
import type * as React from "react";
import type { Device } from "../home/Device";
import type { World } from "../home/World";
import { DeviceTile } from "./DeviceTile";
import styles from "./home.module.css";
import { Newcomers } from "./Newcomers";

interface RoomsProps {
  world: World;
  inHand: Device | undefined;
  onTake: (device: Device) => void;
}

/** All that stands in the current home, by room. */
export const Rooms = observer(({ world, inHand, onTake }: RoomsProps) => (
  <div className={styles.rooms}>
    {world.home.rooms.map(({ id, name }) => {
      // A device with several elements stands once, in the room that `element()` gives without an
      // id.
      const devices = world.home.devices.filter((device) => device.element().roomId === id);
      // Rooms without devices are not drawn at all.
      if (devices.length === 0) return null;
      return (
        <section key={id} aria-label={name} style={{ "--count": devices.length } as React.CSSProperties}>
          <h2>{name}</h2>
          {devices.map((device) => (
            <DeviceTile key={device.iotId} device={device} isInHand={device === inHand} onTake={onTake} />
          ))}
        </section>
      );
    })}
    <Newcomers world={world} inHand={inHand} onTake={onTake} />
  </div>
));
