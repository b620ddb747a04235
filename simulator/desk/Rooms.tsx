import { observer } from "mobx-react";
import type * as React from "react";
import type { Device } from "../home/Device";
import type { Home } from "../home/Home";
import { DevicePicture } from "./DevicePicture";
import styles from "./home.module.css";
import { trouble } from "./look";

interface RoomsProps {
  home: Home;
  inHand: Device | undefined;
  onTake: (device: Device) => void;
}

/** All that stands in the home, by room. */
export const Rooms = observer(({ home, inHand, onTake }: RoomsProps) => (
  <div className={styles.rooms}>
    {home.rooms.map(({ id, name }) => {
      const devices = home.devices.filter((device) => device.element().roomId === id);
      if (devices.length === 0) return null;
      return (
        <section key={id} aria-label={name} style={{ "--count": devices.length } as React.CSSProperties}>
          <h2>{name}</h2>
          {devices.map((device) => (
            <button
              key={device.iotId}
              type="button"
              aria-pressed={device === inHand}
              title={trouble(device)}
              onClick={() => onTake(device)}
            >
              <DevicePicture device={device} />
              {device.nickName}
            </button>
          ))}
        </section>
      );
    })}
  </div>
));
