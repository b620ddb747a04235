import { action, observable } from "mobx";
import type { LivePlayerEvent } from "../../modules/base/host/livePlayer";
import { setTimeout } from "../timers";
import type { Phone } from "./Phone";
import { VideoView } from "./VideoView";

const DOWNLOAD_MS = 400;

/** The video views on the phone's screen, and its album. */
export class Videos {
  readonly views = observable.array<VideoView>([], { deep: false });
  /** The file names of what the app has put there. */
  readonly album = observable.array<string>([]);
  /** The phone's, not a view's: only `stopIntercom` and a broken stream close it, not the end of the view. */
  @observable accessor isMicrophoneOn = false;

  constructor(private readonly phone: Phone) {}

  get isStreaming(): boolean {
    return this.views.some(({ lock }) => lock);
  }

  get isRecording(): boolean {
    return this.views.some(({ isRecording }) => isRecording);
  }

  @action mount(report: (event: LivePlayerEvent) => void): VideoView {
    const view = new VideoView(this.phone, report);
    this.views.push(view);
    return view;
  }

  /** Whatever plays loses its connection. */
  breakStreams(): void {
    for (const view of this.views) view.break();
  }

  async download(address: string, fileName: string): Promise<void> {
    await new Promise((resolve) => setTimeout(resolve, DOWNLOAD_MS));
    if (!address || !this.phone.state.network) throw new Error("下载失败");
    this.keep(fileName);
  }

  @action keep(fileName: string): void {
    this.album.push(fileName);
  }
}
