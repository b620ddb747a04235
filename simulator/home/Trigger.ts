import dayjs from "dayjs";
import type { ThingPropertyMap, ThingValue } from "../../modules/base/host/types";
import { isDeviceCondition, isTimer, isTimeRange, type Item, type ItemParams } from "../../modules/Scene/model/items";
import { Alarm, nextClockTime } from "./Alarm";
import type { Device } from "./Device";
import type { Scene } from "./Scene";

/** From a report to the actions of the automation that it sets off. */
const CLOUD_MS = 100;

/** This cloud knows no calendar: working days are Monday to Friday, holidays the weekend. */
const daysOf = (type: string | undefined, days: number[] = []) =>
  type === "workdays" ? [1, 2, 3, 4, 5] : type === "holidays" ? [6, 7] : days;

function nextTime({ params: { triggerDate: date = {} } }: Item, after: number): number {
  const days = daysOf(date.type, date.weekDays);
  return days.length === 0 ? Infinity : nextClockTime(date.triggerTime ?? "", days, after);
}

/** The hours after midnight belong to the day on which the range began. */
function isWithin({ beginDate = "", endDate = "", type, repeat }: ItemParams, time: number): boolean {
  const now = dayjs(time);
  const clock = now.format("HH:mm");
  const isOnDay = (day: dayjs.Dayjs) => daysOf(type, repeat).includes(day.day() || 7);
  if (beginDate <= endDate) return clock >= beginDate && clock <= endDate && isOnDay(now);
  return clock >= beginDate ? isOnDay(now) : clock <= endDate && isOnDay(now.subtract(1, "day"));
}

/** The property of a device condition, or the field of its event. */
const fieldOf = ({ uri, params }: Item) => (uri === "c_event" ? params.identifier : params.propertyName) ?? "";
const isMet = ({ params }: Item, value: ThingValue | undefined) =>
  value !== undefined && Number(value) === Number(params.compareValue);

/** Runs an automation when its time comes or its device reports. */
export class Trigger {
  /** Keeps the time also while the automation is disabled. */
  readonly alarm = new Alarm(
    (after) => {
      const next = Math.min(...this.scene.conditions.filter(isTimer).map((timer) => nextTime(timer, after)));
      return Number.isFinite(next) ? next : undefined;
    },
    (time) => this.consider((item) => isTimer(item) && nextTime(item, time - 1) === time, time),
  );

  constructor(private readonly scene: Scene) {}

  /** Only a value that has changed sets anything off. */
  heedChange(device: Device, changed: ThingPropertyMap): void {
    this.consider((item) => item.params.iotId === device.iotId && isMet(item, changed[fieldOf(item)]));
  }

  heedEvent(device: Device, identifier: string, value: ThingPropertyMap): void {
    const isOfEvent = ({ params }: Item) =>
      params.iotId === device.iotId && params.realIdentifier === `${identifier}Events`;
    this.consider((item) => isOfEvent(item) && isMet(item, value[fieldOf(item)]));
  }

  private consider(hasHappened: (condition: Item) => boolean, time = Date.now()): void {
    const { scene } = this;
    if (scene.mode !== 3 || !scene.isOn || !scene.home.scenes.includes(scene)) return;
    const conditions = scene.conditions.filter((item) => isTimer(item) || isDeviceCondition(item));
    if (!conditions.some(hasHappened)) return;
    if (scene.rule !== 2 && !conditions.every((item) => hasHappened(item) || this.holds(item))) return;
    if (scene.conditions.filter(isTimeRange).every(({ params }) => isWithin(params, time))) scene.runSoon(CLOUD_MS);
  }

  private holds(condition: Item): boolean {
    const [device] = this.scene.devicesOf([condition]);
    return isMet(condition, device?.cloudCopy.get(fieldOf(condition)));
  }
}
