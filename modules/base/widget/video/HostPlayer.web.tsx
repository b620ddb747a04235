/*
 * Offers the same `send`, `ask` and `onStateChange` as the native view, but hands them to a
 * simulated video that exists from mounting on and is removed at unmounting. The picture is drawn
 * inside an `Observer`, so a change of the observable frame redraws only that part.
 */
import { Observer } from "mobx-react";
import * as React from "react";
import { Image, StyleSheet, Text, View } from "react-native";
import { simulated, type SimulatedVideo } from "../../phone/index.web";
import type { LivePlayerCommands, LivePlayerHost } from "../../host/livePlayer";
import type { Answer, HostPlayerProps } from "./HostPlayer";

/** Stands in for the host's video view in browser and tests. The simulated phone plays; this only shows its frames. */
export class HostPlayer extends React.Component<HostPlayerProps> {
  private video?: SimulatedVideo;

  send<Name extends keyof LivePlayerCommands>(name: Name, ...values: Parameters<LivePlayerCommands[Name]>) {
    this.video?.run(name, values);
  }

  async ask<Name extends keyof LivePlayerHost>(question: Name): Promise<Answer<Name>> {
    // Before mounting there is no video, and the answer is undefined.
    return this.video?.run(question, []) as Promise<Answer<Name>>;
  }

  override componentDidMount() {
    this.video = simulated.mountVideo((event) => this.props.onStateChange(event));
    // `video` is a plain field, so setting it draws nothing. Without this the `Observer` would
    // never have read a frame and would not notice the first one.
    this.forceUpdate();
  }

  override componentWillUnmount() {
    this.video?.remove();
  }

  override render() {
    return (
      <View style={[styles.view, this.props.style]}>
        <Observer>{() => this.renderFrame()}</Observer>
      </View>
    );
  }

  private renderFrame() {
    const frame = this.video?.frame;
    if (!frame) return null;
    return (
      <>
        <Image source={{ uri: frame.picture }} style={styles.picture} />
        <Text style={styles.caption}>{frame.caption}</Text>
      </>
    );
  }
}

const styles = StyleSheet.create({
  view: { backgroundColor: "#000" },
  picture: { width: "100%", height: "100%" },
  caption: { position: "absolute", top: 2, left: 48, fontSize: 10, color: "#ffffffb0" },
});
