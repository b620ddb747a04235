/*
 * Shows one key of the gateway and leads to the pages that change it. The route carries just an
 * elementId; the key itself is looked up in the list that KeyConfigStore holds, so the page keeps
 * no copy of its own. Renaming and moving hand a callback to another page, which writes the answer
 * back into that list. Timers, lamp binding and multi-control first ask whether the gateway is
 * online.
 */
import type * as React from "react";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import { LoadView } from "../../base/widget/state/LoadView";
import { mayBindLamp, mayLinkKeys } from "../../kit/key/duties";
import type { KeyElementInfo } from "../Api";
import { images } from "../resource/images";
import { strings } from "../resource/strings";
import { KeysPage } from "./KeysPage";

const texts = strings.keys;

/** The settings of one key. Name and room are the cloud's alone, and can be changed while the gateway is offline. */
export class ElementInfoPage extends KeysPage<{ elementId: string }> {
  /**
   * Looked up anew at each read, because an edit replaces the entry by a new object. Undefined as
   * long as the list has no entry with this id.
   */
  private get key(): KeyElementInfo | undefined {
    return this.keys.elementInfo(this.props.route.params.elementId);
  }

  override navigationOptions(): NavigationBarProps {
    return { title: this.key?.elementName ?? "" };
  }

  /** As a rule the list of keys lies below, and has loaded them. */
  override onOpen(): void {
    // getElementlist sets iotId before it awaits anything, so an empty id means that no load has
    // been started yet.
    if (!this.keys.iotId) this.loadKeys();
  }

  private rename({ element, elementName }: KeyElementInfo): void {
    // The editor is made at the tap, not in the callback: it keeps the list and the visit of this
    // moment, and drops a name that comes back after that visit is over.
    const edit = this.keys.editorOf(element);
    this.props.navigation.navigate("ChangeDeviceUseInfo", {
      iotId: this.gateway.iotId,
      elementId: element,
      editName: elementName ?? "",
      callbackEvent: (name) => edit({ elementName: name }),
    });
  }

  private move({ element, elementRoom, elementRoomId }: KeyElementInfo): void {
    const edit = this.keys.editorOf(element);
    this.props.navigation.navigate("ChangeDeviceUseRoom", {
      iotId: this.gateway.iotId,
      elementId: element,
      room: { roomId: elementRoomId ?? "", roomName: elementRoom ?? "" },
      // Id and name are written together: the row shows the name, while the id goes to the chooser
      // as the current room the next time.
      callbackEvent: ({ roomId, roomName }) => edit({ elementRoomId: roomId, elementRoom: roomName }),
    });
  }

  private openTimers({ element: elementId }: KeyElementInfo): void {
    const { gateway } = this;
    if (gateway.checkOnline()) this.props.navigation.navigate("TimingListPage", { iotId: gateway.iotId, elementId });
  }

  private bindLamp({ element, existMultiControl }: KeyElementInfo): void {
    // The order matters: offline, the check of the key's duties isn't reached, so the user gets
    // one message and not two.
    if (this.gateway.checkOnline() && mayBindLamp(existMultiControl)) this.openBinding(element);
  }

  /**
   * The mirror of bindLamp: there existMultiControl decides, here existLightGroup.
   */
  private linkKeys({ element, existLightGroup }: KeyElementInfo): void {
    if (this.gateway.checkOnline() && mayLinkKeys(existLightGroup)) this.openMultiControl(element);
  }

  private renderKey(key: KeyElementInfo): React.ReactNode {
    return (
      <PageScroll>
        <CardGroup>
          <CardText leftTitle={texts.name} title={key.elementName} onPressEvent={() => this.rename(key)} />
          <CardText leftTitle={texts.room} title={key.elementRoom} onPressEvent={() => this.move(key)} />
        </CardGroup>
        <CardGroup>
          <CardText
            size="middle"
            leftIcon={images.addPosition()}
            leftTitle={texts.device}
            title={key.belongDeviceName}
            hiddenRightRowIcon
          />
          <CardText
            size="middle"
            leftIcon={images.timing()}
            leftTitle={texts.timing}
            onPressEvent={() => this.openTimers(key)}
          />
        </CardGroup>
        <CardGroup>
          <CardText
            size="big"
            leftIcon={images.switchBlinding()}
            leftTitle={texts.bindLamp}
            leftRemarkText={texts.bindLamp}
            title={key.bindLightInfo?.bindLightName ?? ""}
            onPressEvent={() => this.bindLamp(key)}
          />
          <CardText
            size="big"
            leftIcon={images.icon_switch_connecting()}
            leftTitle={texts.multiControl}
            leftRemarkText={texts.partners}
            onPressEvent={() => this.linkKeys(key)}
          />
        </CardGroup>
      </PageScroll>
    );
  }

  /**
   * Emptiness is judged by this key, not by the length of the list: a list that came without it
   * counts as empty too. The `!` below relies on that.
   */
  override renderContent(): React.ReactNode {
    return (
      <LoadView of={this.keys.elementlist} isEmpty={() => !this.key}>
        {() => this.renderKey(this.key!)}
      </LoadView>
    );
  }
}
