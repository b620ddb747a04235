/*
 * Describes in words what each key and the knob of a scene switch hold, and opens the scene editor
 * for a key. The texts are read from the keys' rules, the editor's parameters from the noted
 * scenes. The key `ALL_CLOSE_KEY` gets a text but no editor button.
 */
import { observer } from "mobx-react";
import { ALL_CLOSE_KEY, ALL_POSITIONS } from "../../../modules/kit/switch/keys";
import { nameOf } from "../../home/KeyBindings";
import { sceneKeysOf } from "../../home/SceneKeys";
import { show } from "../../launcher";
import { Action, Group } from "../controls";
import styles from "../tray.module.css";
import type { TrayProps } from "./TrayProps";

const listed = (names: string[]) => names.join(", ") || "nothing";

/** What the keys and the knob of a scene switch really hold, and the way to the editor to which no control leads. */
export const SceneKeyLevers = observer(({ phone, device }: Pick<TrayProps, "phone" | "device">) => {
  const keys = sceneKeysOf(device);
  // A switch with a knob has one key fewer.
  const numbers = device.product.knob ? [1, 2, 3] : [1, 2, 3, 4];

  function dutyOf(key: number): string {
    const rule = keys.rules.get(key);
    if (!rule) return "does nothing";
    // A rule for all positions runs a scene, shown by its number if the scene can't be found.
    // Other rules name the rooms to switch off.
    if (rule.positions.includes(ALL_POSITIONS)) return `runs ${keys.sceneOf(rule)?.name ?? `scene ${rule.scene}`}`;
    const rooms = device.home.rooms.filter(({ position }) => rule.positions.includes(position));
    return `switches off ${listed(rooms.map(({ name }) => name))}`;
  }

  function editOwnScene(key: number): void {
    const scene = keys.noted.scenes.get(key);
    // Key 2 gives "SceneKey_2". Without a noted scene `isEdit` is false and `sceneId` undefined; a
    // scene whose mode isn't 2 still passes its id.
    const params = { identifier: `SceneKey_${key}`, isEdit: scene?.mode === 2, sceneId: scene?.id };
    show(phone, { name: device.nickName, page: "DeviceCreateScene", params });
  }

  return (
    <Group name="What it holds">
      <div className={styles.duties}>
        {numbers.map((key) => (
          <p key={key}>{`Key ${key} ${dutyOf(key)}`}</p>
        ))}
        {device.product.knob && <p>{`The knob dims ${listed(keys.dimmed.map(nameOf))}`}</p>}
        {numbers
          .filter((key) => key !== ALL_CLOSE_KEY)
          .map((key) => (
            <Action key={key} onPress={() => editOwnScene(key)}>{`Own scene of key ${key}`}</Action>
          ))}
      </div>
    </Group>
  );
});
