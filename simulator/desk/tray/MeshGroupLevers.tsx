/*
 * Shows, for a mesh device or one with keys, what each key drives, and lets a person pick the
 * answer to a request to join a group. The key texts come from the world's key bindings on each
 * render. The answer lives in the world's shared `refusals`, keyed by device.
 */
import { action } from "mobx";
import { observer } from "mobx-react";
import type { Device } from "../../home/Device";
import { nameOf } from "../../home/KeyBindings";
import { type DeviceElement, JOIN_FAULTS, type JoinFault, keysOf } from "../../home/MeshGroups";
import { Field, Group } from "../controls";
import styles from "../tray.module.css";

const JOINS = "joins";

/** What each key of a device drives, and what the device says when it is asked to join a group. */
export const MeshGroupLevers = observer(({ device }: { device: Device }) => {
  const { refusals } = device.home.world.meshGroups;
  const keys = keysOf(device);
  // Having keys is enough, even on a device that isn't mesh.
  if (device.product.netType !== "mesh" && keys.length === 0) return null;
  if (device.product.part === "lamp group") return null;
  // Joining is the absence of an entry, so that choice deletes the device's refusal instead of
  // storing one.
  const choose = (answer: string) =>
    answer === JOINS ? refusals.delete(device) : refusals.set(device, answer as JoinFault);
  return (
    <Group name="Groups">
      <div className={styles.duties}>
        {keys.map((key) => (
          <p key={key.elementId}>{`${nameOf(key)} ${dutyOf(key)}`}</p>
        ))}
        <Field
          label="Asked to join"
          value={refusals.get(device) ?? JOINS}
          options={[JOINS, ...Object.keys(JOIN_FAULTS)]}
          onChange={action(choose)}
        />
      </div>
    </Group>
  );
});

function dutyOf(key: DeviceElement): string {
  const { keyBindings } = key.device.home.world;
  // A binding outranks partners, which are looked up only where there is none.
  const binding = keyBindings.bindingOf(key);
  if (binding) return `drives ${nameOf(binding.target)}`;
  const partners = keyBindings.partnersOf(key);
  return partners.length > 0 ? `switches with ${partners.map(nameOf).join(", ")}` : "drives its own load";
}
