import * as React from "react";
import { View } from "react-native";
import type { LivePlayerCommands, LivePlayerEvent, LivePlayerHost } from "../../host/livePlayer";
import type { HostPlayerProps } from "./HostPlayer";

/**
 * A browser's stand-in for the host's video view, silent until told otherwise. It plays clips from their address; in
 * place of what a camera sees it shows the device's id and the time.
 */
export class HostPlayer extends React.Component<HostPlayerProps> {
  private readonly video = React.createRef<HTMLVideoElement>();
  private clock?: ReturnType<typeof setInterval>;
  private second = -1;

  private readonly commands: Partial<LivePlayerCommands> = {
    startFYDevice: (iotId) => this.play({ srcObject: this.cameraPicture(iotId) }),
    startVodWithHLSPath: (address) => this.play({ srcObject: null, src: address }),
    stop: () => {
      this.clear();
      this.tell("stop");
    },
    pause: () => {
      this.video.current?.pause();
      this.tell("Pause");
    },
    restore: () => {
      void this.video.current?.play();
      this.tell("Restore");
    },
    seekToDuration: (seconds) => this.set({ currentTime: seconds }),
    mute: (silent) => this.set({ muted: silent }),
    startFYIntercom: () => {
      this.tell("connect", { type: "Intercom" });
      this.tell("ready", { type: "Intercom" });
    },
    stopIntercom: () => {},
  };

  private readonly answers: { [Name in keyof LivePlayerHost]: () => Awaited<ReturnType<LivePlayerHost[Name]>> } = {
    getCurrentPosition: () => ({ code: 200, result: this.video.current?.currentTime }),
    getDuration: () => ({ code: 200, data: this.video.current?.duration || undefined }),
    startRecordVideo: () => ({ code: 200 }),
    stopRecordVideo: () => ({ code: 200 }),
    videoSnapshot: () => ({ code: 200, result: "snapshot.jpg" }),
  };

  send<Name extends keyof LivePlayerCommands>(name: Name, ...values: Parameters<LivePlayerCommands[Name]>) {
    const command = this.commands[name] as ((...values: unknown[]) => void) | undefined;
    if (!command) throw new Error(`The video view of the browser has no command ${name}`);
    command(...values);
  }

  async ask<Name extends keyof LivePlayerHost>(question: Name) {
    return this.answers[question]() as Awaited<ReturnType<LivePlayerHost[Name]>>;
  }

  override componentWillUnmount() {
    this.clear();
  }

  private set(fields: Partial<HTMLVideoElement>) {
    if (this.video.current) Object.assign(this.video.current, fields);
  }

  private play(source: Partial<HTMLVideoElement>) {
    this.second = -1;
    this.tell("connect");
    this.set(source);
  }

  private clear() {
    clearInterval(this.clock);
    this.set({ srcObject: null });
    this.video.current?.removeAttribute("src");
  }

  private tell(result: string, more: Partial<LivePlayerEvent> = {}) {
    this.props.onStateChange({ code: 200, type: "linkVisual", result, ...more });
  }

  /** Once a second, and only of a clip. */
  private readonly tellPosition = (update: React.SyntheticEvent<HTMLVideoElement>) => {
    const { src, srcObject, currentTime } = update.currentTarget;
    const second = Math.floor(currentTime);
    if (!src || srcObject || second === this.second) return;
    this.second = second;
    this.tell("currentTime", { data: second });
  };

  private cameraPicture(iotId: string) {
    const canvas = Object.assign(document.createElement("canvas"), { width: 640, height: 360 });
    const pen = canvas.getContext("2d")!;
    const draw = () => {
      pen.fillStyle = "#2b3440";
      pen.fillRect(0, 0, canvas.width, canvas.height);
      pen.fillStyle = "#fff";
      pen.font = "28px sans-serif";
      pen.fillText(iotId, 24, 48);
      pen.fillText(new Date().toLocaleTimeString("zh-CN"), 24, canvas.height - 24);
    };
    draw();
    clearInterval(this.clock);
    this.clock = setInterval(draw, 500);
    return canvas.captureStream();
  }

  override render() {
    return (
      <View style={this.props.style}>
        <video
          ref={this.video}
          autoPlay
          muted
          playsInline
          style={{ width: "100%", height: "100%", backgroundColor: "#000" }}
          onLoadedData={() => this.tell("ready")}
          onSeeked={() => this.tell("SeekReady")}
          onTimeUpdate={this.tellPosition}
          onEnded={() => this.tell("PlayEnd")}
          onError={() => this.tell("error")}
        />
      </View>
    );
  }
}
