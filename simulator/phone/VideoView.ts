/*
 * Plays a live camera or a recorded clip through the same steps: `connect` ends what was shown
 * before and waits, then `play` draws a frame and arms the timer for the next one. A lost live
 * stream or a failed connection goes through `fail`, which clears the view and then reports an
 * error. Reports arrive a little later, and only while the view is still in the phone's list.
 */
import dayjs from "dayjs";
import { action, observable, observableRef, runInAction } from "mobx";
import type { SimulatedVideo } from "../../modules/base/phone/index.web";
import { LIVE_PLAYER, type LivePlayerCommands, type LivePlayerEvent } from "../../modules/base/host/livePlayer";
import type { LivePlayerHost } from "../../modules/base/host/livePlayer";
import { type CameraEvent, CLIP_SECONDS, clipAddress, frameOf } from "../home/lock/Camera";
import { isLock, type Lock, lockOf } from "../home/lock/Lock";
import { setTimeout } from "../timers";
import type { Phone } from "./Phone";
import { failed, ok } from "./replies";

const CONNECTS_MS = 400;

type Timer = ReturnType<typeof setTimeout>;

/** One mounted video view of the host: it shows a lock's camera or a clip, frame by frame, one a second. */
export class VideoView implements SimulatedVideo, Partial<LivePlayerCommands>, LivePlayerHost {
  @observableRef accessor frame: SimulatedVideo["frame"] = undefined;
  /** Whose camera it shows. */
  @observableRef accessor lock: Lock | undefined = undefined;
  @observable accessor isRecording = false;
  isMuted = false;
  /**
   * At most one of `lock` and `clip` is set, because `connect` clears both through `end` before it
   * looks for a new one.
   */
  private clip?: CameraEvent;
  private second = 0;
  private timer?: Timer;
  private talkTimer?: Timer;

  constructor(
    private readonly phone: Phone,
    private readonly listener: (event: LivePlayerEvent) => void,
  ) {}

  run(name: string, values: unknown[]): unknown {
    const work: unknown = Reflect.get(this, name);
    // A missing method throws only inside the work: the call is in the history by then, and an
    // answer set by a test can take its place.
    return this.phone.run(`${LIVE_PLAYER}.${name}`, values, () => {
      if (typeof work !== "function") throw new Error(`The simulated video view has no ${name}`);
      return runInAction(() => work.apply(this, values) as unknown);
    });
  }

  /** The stream ends with the view, and a recording that nobody has stopped is lost. */
  @action remove(): void {
    this.phone.videos.views.remove(this);
    this.end();
  }

  @action break(): void {
    // A view that is idle or still connecting has neither, and is left alone.
    if (!this.lock && !this.clip) return;
    if (this.lock && this.phone.videos.isMicrophoneOn) this.stopIntercom();
    this.fail();
  }

  // What the camera sees

  startFYDevice(iotId: string): void {
    // The device is looked up when the connecting time is over, so a lock that fell asleep in the
    // meantime fails.
    this.connect(() => {
      const device = this.phone.world.device(iotId);
      if (!device || !isLock(device) || !device.awake || !device.canBeReachedByCloud) return false;
      this.lock = lockOf(device);
      return (this.lock.isStreaming = true);
    });
  }

  stop(): void {
    this.end();
    this.report("stop");
  }

  startFYIntercom(iotId: string): void {
    if (this.lock?.device.iotId !== iotId || !this.phone.state.permissions.microphone)
      return this.report("error", { type: "Intercom", code: 500 });
    this.phone.videos.isMicrophoneOn = true;
    this.report("connect", { type: "Intercom" });
    this.talkTimer = setTimeout(() => this.report("ready", { type: "Intercom" }), CONNECTS_MS);
  }

  stopIntercom(): void {
    // Otherwise a "ready" could follow the "stop" when the talk ends within the 400 ms of
    // connecting.
    clearTimeout(this.talkTimer);
    this.phone.videos.isMicrophoneOn = false;
    this.report("stop", { type: "Intercom" });
  }

  mute(isSilent: boolean): void {
    this.isMuted = isSilent;
  }

  async startRecordVideo() {
    this.isRecording = !!this.lock;
    return this.isRecording ? ok() : failed();
  }

  async stopRecordVideo() {
    if (!this.isRecording) return failed();
    this.isRecording = false;
    this.phone.videos.keep(`${Date.now()}.mp4`);
    return ok();
  }

  async videoSnapshot() {
    if (!this.frame) return failed();
    this.phone.videos.keep(`${Date.now()}.jpg`);
    return ok(this.frame.picture);
  }

  // Clips

  startVodWithHLSPath(address: string): void {
    this.connect(() => {
      const locks = this.phone.world.homes.flatMap(({ devices }) => devices.filter(isLock).map(lockOf));
      this.clip = locks.flatMap(({ camera }) => camera.events).find((event) => clipAddress(event) === address);
      return !!this.clip;
    });
  }

  pause(): void {
    // Only the timer stops; `second` and the frame stay, so `restore` goes on from the same place.
    clearTimeout(this.timer);
    this.report("Pause");
  }

  restore(): void {
    this.report("Restore");
    this.play();
  }

  /** It plays on from there, also after a pause or the end. */
  seekToDuration(seconds: number): void {
    if (!this.clip) return;
    this.second = seconds;
    this.report("SeekReady");
    this.play();
  }

  async getDuration() {
    return { ...ok(), data: this.clip && String(CLIP_SECONDS) };
  }

  async getCurrentPosition() {
    return ok(this.second);
  }

  private connect(find: () => boolean): void {
    this.end();
    this.report("connect");
    this.after(CONNECTS_MS, () => {
      // The network is checked first, because `find` already marks a lock as streaming.
      if (!this.phone.state.network || !find()) return this.fail();
      this.report("ready");
      this.play();
    });
  }

  /**
   * Draws the current second and arms itself for the next. At second 3 a clip's caption is its
   * time plus 3000 ms, "currentTime" reports 3, and one second later it runs again with 4.
   */
  private play(): void {
    const { lock, clip, second } = this;
    const caption = dayjs(clip ? clip.time + second * 1000 : Date.now()).format("YYYY/MM/DD HH:mm:ss");
    if (lock) {
      if (!this.phone.state.network || !lock.device.canBeReachedByCloud) return this.break();
      this.frame = { picture: lock.camera.livePicture, caption };
    } else if (clip) {
      this.frame = { picture: frameOf(clip, second), caption };
      if (second >= CLIP_SECONDS) {
        // After a seek to the end during playback the earlier tick is still armed, and would count
        // on past the end.
        clearTimeout(this.timer);
        return this.report("PlayEnd");
      }
      this.report("currentTime", { data: second });
    } else return;
    this.after(1000, () => {
      this.second += 1;
      this.play();
    });
  }

  private after(milliseconds: number, work: () => void): void {
    // Connecting and playing share one timer. Without this, a seek during playback would start a
    // second chain of ticks beside the first.
    clearTimeout(this.timer);
    this.timer = setTimeout(action(work), milliseconds);
  }

  private fail(): void {
    this.end();
    this.report("error", { code: 500 });
  }

  private end(): void {
    const { lock } = this;
    clearTimeout(this.timer);
    this.lock = this.clip = this.frame = undefined;
    this.second = 0;
    // This view's own `lock` is already cleared, so the lock goes on streaming only if another
    // view shows it.
    if (lock) lock.isStreaming = this.phone.videos.views.some((view) => view.lock === lock);
  }

  private report(result: string, more?: Partial<LivePlayerEvent>): void {
    // `more` comes last and overrides the defaults: a refused intercom gets code 500 and type
    // "Intercom".
    const event = { code: 200, type: "linkVisual", result, ...more };
    this.phone.later(() => this.phone.videos.views.includes(this) && this.listener(event));
  }
}
