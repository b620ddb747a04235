import * as React from "react";
import type { HostPlayer } from "./HostPlayer";

/** The operations that both video views offer their page. Each passes its values to the host's view as they are. */
export abstract class VideoView<Props> extends React.Component<Props> {
  protected readonly player = React.createRef<HostPlayer>();

  /** A page may still be sending while it closes; the view's end has then stopped everything. */
  protected readonly send: HostPlayer["send"] = (name, ...values) => this.player.current?.send(name, ...values);

  protected readonly ask: HostPlayer["ask"] = (question) =>
    this.player.current?.ask(question) ?? Promise.reject(new Error("The video view is gone"));

  startFYDevice(iotId: string) {
    this.send("startFYDevice", iotId);
  }
  stop() {
    this.send("stop");
  }
  startVodWithHLSPath(address: string, number: number) {
    this.send("startVodWithHLSPath", address, number);
  }
  seekToDuration(seconds: number) {
    this.send("seekToDuration", seconds);
  }
  startFYIntercom(iotId: string, voiceMode: number) {
    this.send("startFYIntercom", iotId, voiceMode);
  }
  stopIntercom() {
    this.send("stopIntercom");
  }
  mute(silent: boolean) {
    this.send("mute", silent);
  }
  pause() {
    this.send("pause");
  }
  restore() {
    this.send("restore");
  }
  getCurrentPosition() {
    return this.ask("getCurrentPosition");
  }
  videoSnapshot() {
    return this.ask("videoSnapshot");
  }
  startRecordVideo() {
    return this.ask("startRecordVideo");
  }
  stopRecordVideo() {
    return this.ask("stopRecordVideo");
  }
}
