/*
 * Adds two rows to the gateway's settings: the microphone switch and, for the owner, the voice
 * authorisation. Both show what the store holds and leave the change to it.
 */
import type * as React from "react";
import { CardSwitch } from "../base/widget/row/CardSwitch";
import { CardText } from "../base/widget/row/CardText";
import { GatewayMoreSet } from "../kit/gateway/GatewayMoreSet";
import type { ScreenGatewayStore } from "./DeviceDetailStore";
import { strings } from "./resource/strings";

const MICROPHONE = "MicroPhoneSet";
/** As text: a role that is null would count as the number 0. */
const OWNER = "0";

export class DeviceMoreSet extends GatewayMoreSet<ScreenGatewayStore> {
  protected override ownRows(): React.ReactNode[] {
    const store = this.initData();
    const { title, authorized, unauthorized } = strings.voice;
    // The switch doesn't move by itself but follows the reported value. `checkOnline` comes before
    // `toggle`, which alone would also accept a linked gateway that is offline. For other roles
    // the second entry is false, which React draws as nothing.
    return [
      <CardSwitch
        key="microphone"
        leftTitle={strings.microphoneSwitch}
        switchValue={store.isOn(MICROPHONE)}
        switchIsAutoChange={false}
        switchOnPressEvent={() => store.checkOnline() && void store.toggle(MICROPHONE)}
      />,
      String(store.roleType) === OWNER && (
        <CardText
          key="voice"
          leftTitle={title}
          title={store.voice.isAuthorized ? authorized : unauthorized}
          onPressEvent={() => void store.voice.change()}
        />
      ),
    ];
  }
}
