import { observer } from "mobx-react";
import { isBus } from "../home/Bus";
import type { Device } from "../home/Device";
import { isCurtain } from "../home/Motor";
import { picture } from "../pictures";
import { BusPicture } from "./BusPicture";
import { CurtainPicture } from "./CurtainPicture";
import styles from "./home.module.css";
import { isFound, level, light, trouble } from "./look";

/** A device as it stands there: a lamp shines in its colour, a curtain opens, an unplugged one is grey. */
export const DevicePicture = observer(({ device }: { device: Device }) => {
  const { open, close } = device.product.pictures;
  const Drawing = isCurtain(device) ? CurtainPicture : isBus(device) ? BusPicture : undefined;
  // each loop of a track light has its own colour
  const style = {
    "--level": level(device),
    "--light": isBus(device) ? undefined : light(device),
  } as React.CSSProperties;
  return (
    <span
      aria-hidden
      className={styles.picture}
      data-trouble={trouble(device)}
      data-found={isFound(device) || undefined}
      style={style}
    >
      {Drawing ? <Drawing device={device} /> : <img alt="" src={picture(close)} />}
      {open !== close && !Drawing && <img alt="" src={picture(open)} className={styles.lit} />}
    </span>
  );
});
