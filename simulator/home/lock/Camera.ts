import { action } from "mobx";
import { DOORBELL, VISITORTYPE } from "../../../modules/qvDozeZidu/constant/options";
import { picture } from "../../pictures";
import type { Lock } from "./Lock";

export const [LOITERING, PRYING, FAILED_KEYS] = [5, 1, 3];
/** A type of event that the app doesn't show. */
const MOTION = 2;
export const CLIP_SECONDS = 12;
/** So long a visitor stays before the door. */
const STAYS_MS = 120_000;

const VISITORS: Record<number, string> = { [DOORBELL]: "courier", [LOITERING]: "neighbour" };

export interface CameraEvent {
  id: string;
  type: number;
  time: number;
  hasPicture: boolean;
  hasClip: boolean;
  /** How often its clip has been asked for as a file. */
  asked: number;
}

/** What the camera sees of an event, so many seconds into its clip: somebody comes, stays and goes. */
export function frameOf({ type }: Pick<CameraEvent, "type">, second = CLIP_SECONDS / 2): string {
  const fromEdge = Math.min(second, CLIP_SECONDS - second);
  return picture(fromEdge < 1 ? "door/empty" : `door/${VISITORS[type] ?? "stranger"}-${fromEdge < 3 ? "far" : "near"}`);
}

export const clipAddress = ({ id }: CameraEvent): string => `/clips/${id}.m3u8`;

/** A lock's camera, and what the IoT platform keeps of its events. */
export class Camera {
  /** Newest first. */
  events: CameraEvent[] = [];
  /** For how many days the cloud keeps them. */
  storageDays = 7;

  constructor(private readonly lock: Lock) {}

  get livePicture(): string {
    const [last] = this.events;
    return last && Date.now() - last.time < STAYS_MS ? frameOf(last) : picture("door/empty");
  }

  /** Something happens before the door. A lock that is offline tells nobody. */
  @action see(type: number): void {
    const { device, records } = this.lock;
    if (!device.hasPower) return;
    this.lock.wake();
    if (!device.canBeReachedByCloud) return;
    this.events.unshift(this.eventOf(type, Date.now()));
    records.extendInfo.readMark = 1;
    device.raise("IntelligentAlarm", { EventList: [{ AlarmType: type }] });
    const page =
      type === DOORBELL
        ? { targetPage: "DozeZiduLiveBellPage", pushTime: Date.now() }
        : { targetPage: "DozeZiduVisitorPage" };
    device.home.world.onNotice({
      title: device.nickName,
      text: VISITORTYPE.find(({ value }) => value === String(type))?.text ?? "",
      bundle: device.product.bundle,
      params: { ...page, iotId: device.iotId },
    });
  }

  /** Some days before the door. A few events have no picture, no clip, or a type that the app doesn't know. */
  furnish(count: number): void {
    const types = [DOORBELL, LOITERING, DOORBELL, FAILED_KEYS, LOITERING, MOTION, DOORBELL, PRYING, LOITERING];
    let time = Date.now();
    this.events = Array.from({ length: count }, (_, i) => {
      time -= 1000 * (300 + ((i * 2221) % 5000));
      return { ...this.eventOf(types[i % types.length]!, time), hasPicture: i % 11 !== 10, hasClip: i % 4 !== 3 };
    });
  }

  private eventOf(type: number, time: number): CameraEvent {
    const { device, records } = this.lock;
    const id = device.home.world.newId("event");
    return { id, type, time, hasPicture: true, hasClip: records.triggerType === 1, asked: 0 };
  }
}
