/*
 * Puts the host's native video view on the page and talks to it in two ways. Commands go to the
 * mounted view itself and bring nothing back; questions go to the host's module, with the view's
 * node handle to say which view is meant, and are answered by a promise. What the view reports
 * comes up through `onStateChange`, freed of its native wrapping.
 */
import * as React from "react";
import {
  codegenNativeCommands,
  findNodeHandle,
  type NativeSyntheticEvent,
  requireNativeComponent,
  type StyleProp,
  type ViewStyle,
} from "react-native";
import {
  LIVE_PLAYER,
  type LivePlayerCommands,
  type LivePlayerEvent,
  type LivePlayerHost,
  livePlayerCommands,
} from "../../host/livePlayer";
import { hostModule } from "../../host/modules";

export interface HostPlayerProps {
  style?: StyleProp<ViewStyle>;
  onStateChange: (event: LivePlayerEvent) => void;
}

export type Answer<Name extends keyof LivePlayerHost> = Awaited<ReturnType<LivePlayerHost[Name]>>;

interface NativeViewProps {
  style?: StyleProp<ViewStyle>;
  onStateChange: (event: NativeSyntheticEvent<LivePlayerEvent>) => void;
}

const NativeView = requireNativeComponent<NativeViewProps>(LIVE_PLAYER);
type MountedView = React.ComponentRef<typeof NativeView>;

/**
 * Makes one function for each name in `livePlayerCommands`; `send` looks them up by name.
 */
const commands = codegenNativeCommands<
  Record<keyof LivePlayerCommands, (view: MountedView, ...values: unknown[]) => void>
>({ supportedCommands: livePlayerCommands });

/** One mounted video view of the host. `HostPlayer.web.tsx` stands in for it in browser and tests. */
export class HostPlayer extends React.Component<HostPlayerProps> {
  private readonly view = React.createRef<MountedView>();

  send<Name extends keyof LivePlayerCommands>(name: Name, ...values: Parameters<LivePlayerCommands[Name]>) {
    // Without a mounted view the command is dropped silently.
    if (this.view.current) commands[name](this.view.current, ...values);
  }

  /**
   * Being async, it turns an error thrown on the way to the host into a rejection.
   */
  async ask<Name extends keyof LivePlayerHost>(question: Name): Promise<Answer<Name>> {
    const tag = findNodeHandle(this.view.current) as number; // a mounted view has one
    return hostModule(LIVE_PLAYER)[question](tag) as Promise<Answer<Name>>;
  }

  override render() {
    const { style, onStateChange } = this.props;
    return <NativeView ref={this.view} style={style} onStateChange={({ nativeEvent }) => onStateChange(nativeEvent)} />;
  }
}
