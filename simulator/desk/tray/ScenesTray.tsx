/*
 * Lists the home's scenes with their last and next run, makes timed scenes fire at once, and opens
 * the recommendation editor. Run times come from each scene's own alarm, so ringing it takes the
 * same path as waiting would.
 */
import dayjs from "dayjs";
import { observer } from "mobx-react";
import * as React from "react";
import { picture } from "../../pictures";
import { show } from "../../launcher";
import { Action } from "../controls";
import trayStyles from "../tray.module.css";
import styles from "./schedules.module.css";
import type { TrayProps } from "./TrayProps";

/**
 * Cover name to scene name. The order counts: the place plus one becomes the `flag`, so "home"
 * sends 1 and "relax" sends 4.
 */
const IDEAS = Object.entries({ home: "回家", leave: "离家", night: "晚安", relax: "起夜" });

const clock = (time: number) => dayjs(time).format("ddd HH:mm:ss");

/** The home's scenes with their last and next run, and the recommendations, to which no control of the app leads. */
export const ScenesTray = observer(({ phone }: TrayProps) => {
  const { scenes, id: familyId } = phone.home;
  // Only scenes that are on and have a due time get a "due now" button, the same condition under
  // which the list shows "next".
  const timed = scenes.filter(({ isOn, trigger }) => isOn && trigger.alarm.dueAt);
  const recommend = (flag: number, cover: string) => {
    const params = { firstPage: "SceneRecommendEditPage", flag, familyId, icon: picture(`scene/${cover}`) };
    show(phone, { name: "Scene", params });
  };
  return (
    <>
      <ul className={styles.schedules}>
        {scenes.map(({ id, name, mode, isOn, lastRun, trigger: { alarm } }) => (
          <li key={id}>
            {name || "(no name)"}
            <span>
              {lastRun ? `ran ${clock(lastRun)}` : "never ran"}
              {mode === 3 && !isOn && " · disabled"}
              {isOn && alarm.dueAt && ` · next ${clock(alarm.dueAt)}`}
            </span>
          </li>
        ))}
      </ul>
      <div className={trayStyles.actions}>
        {timed.map(({ id, name, trigger }) => (
          <Action key={id} onPress={() => trigger.alarm.ring()}>{`${name}: due now`}</Action>
        ))}
        {IDEAS.map(([cover, name], i) => (
          <Action key={name} onPress={() => recommend(i + 1, cover)}>{`Recommend ${name}`}</Action>
        ))}
      </div>
    </>
  );
});
