import { observer } from "mobx-react";
import { type BusLight, busOf } from "../home/Bus";
import type { Device } from "../home/Device";
import { lightOfLoop } from "../home/light";
import styles from "./bus.module.css";

interface TrackProps {
  device: Device;
  loopNum: number;
  /** Draws one light around its bulb. */
  wrap?: (bulb: React.ReactNode, light: BusLight) => React.ReactNode;
}

/** The lights of one loop in their brightness and warmth. One that is looked for flashes. */
export const Track = observer(({ device, loopNum, wrap = (bulb) => bulb }: TrackProps) => {
  const bus = busOf(device);
  const { color, brightness, isFound } = lightOfLoop(device, loopNum);
  // a loop turned low is still plainly on
  const style = { "--light": color, "--level": brightness > 0 ? 0.3 + 0.7 * brightness : 0 } as React.CSSProperties;
  return (
    <span className={styles.track} style={style} data-loop={loopNum} data-brightness={brightness}>
      {bus.lightsOf(loopNum).map((light) => (
        <span key={`${light.LightType} ${light.LightId}`}>
          {wrap(<i data-type={light.LightType} data-found={isFound || bus.flashing === light || undefined} />, light)}
        </span>
      ))}
    </span>
  );
});

/** A controller as its loops, one track below the other. */
export const BusPicture = observer(({ device }: { device: Device }) => (
  <span className={styles.ceiling}>
    {busOf(device).litLoops.map((loopNum) => (
      <Track key={loopNum} device={device} loopNum={loopNum} />
    ))}
  </span>
));
