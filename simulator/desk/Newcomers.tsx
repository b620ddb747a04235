/*
 * Shows the devices that are not yet in a home, followed by a picker that unpacks another one from
 * the catalogue. Choosing a product creates its device through `world.unpack` and takes it in hand
 * at once. The select is held at an empty value, so it falls back to its label and the same
 * product can be picked again.
 */
import { observer } from "mobx-react";
import { catalogue } from "../home/catalogue";
import type { Device } from "../home/Device";
import type { World } from "../home/World";
import { DeviceTile } from "./DeviceTile";
import styles from "./home.module.css";

interface NewcomersProps {
  world: World;
  inHand: Device | undefined;
  onTake: (device: Device) => void;
}

/** Devices that the app can find and add, and more of them to unpack. */
export const Newcomers = observer(({ world, inHand, onTake }: NewcomersProps) => {
  // The value of an option is the product's place in this flat list, since an option can carry
  // only text; the change handler turns it back into the product.
  const products = Object.values(catalogue).flatMap((kinds) => Object.values(kinds).flat());
  // One more than the newcomers, to count the unpack tile.
  const style = { "--count": world.newcomers.length + 1 } as React.CSSProperties;
  return (
    <section aria-label="New" style={style}>
      <h2>{"New"}</h2>
      {world.newcomers.map(({ device }) => (
        <DeviceTile key={device.iotId} device={device} isInHand={device === inHand} onTake={onTake} />
      ))}
      <label className={styles.unpack}>
        <svg viewBox="0 0 58 58" aria-hidden>
          <path d="M29 21v16M21 29h16" />
        </svg>
        {"Unpack"}
        <select
          aria-label="Unpack a new device"
          value=""
          onChange={({ target }) => onTake(world.unpack(products[Number(target.value)]!).device)}
        >
          <option hidden value="">
            {"Unpack"}
          </option>
          {Object.entries(catalogue).map(([shelf, kinds]) => (
            <optgroup key={shelf} label={shelf}>
              {Object.values(kinds)
                .flat()
                .map((product) => (
                  <option key={product.name} value={products.indexOf(product)}>
                    {product.name}
                  </option>
                ))}
            </optgroup>
          ))}
        </select>
      </label>
    </section>
  );
});
