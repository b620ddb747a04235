import { listOf } from "../../../base/cloud/answers";
import type { Device } from "../../../base/store/command";
import { Loadable } from "../../../base/store/Loadable";
import { Store } from "../../../base/store/Store";
import { getElementSchedules, getElementTimeTip } from "../../schedule/Api";
import type { DeviceSchedule } from "../../schedule/record";
import { PROPERTY_NAME } from "../properties";
import { strings } from "../resource/strings";

export const hasEnabled = (schedules: DeviceSchedule[]) => schedules.some(({ status }) => status === 1);

/** Whether something is set for a curtain. A part of its store; the pages that change schedules keep it in step. */
export class TimerFlags extends Store {
  /** A schedule is enabled. */
  readonly hasTiming = new Loadable(false);
  /** A countdown runs. */
  readonly hasCountDown = new Loadable(false);

  load({ iotId, elementId }: Device, failure: string | false = strings.fetchFail): void {
    const options = { failure };
    void this.hasCountDown.load(async () => !!(await getElementTimeTip(iotId, elementId)).result, options);
    void this.hasTiming.load(async () => {
      const { result } = await getElementSchedules(iotId, PROPERTY_NAME.CURTAIN_POSITION);
      return hasEnabled(listOf(result));
    }, options);
  }
}
