/*
 * Shows the rooms that came with the route as a list of ticks and makes a body with one scene from
 * them. The ticks live in the page's own state, so no store takes part. On finishing, `choice`
 * joins the positions of the ticked rooms to the route's other params, or answers undefined when
 * no room is ticked.
 */
import { omit } from "es-toolkit/object/omit";
import * as React from "react";
import { StyleSheet } from "react-native";
import type { RouteParams } from "../../base/page/Navigation";
import { CommonModal } from "../../base/plugin/CommonModal";
import { scale } from "../../base/resource/dimens";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { CardTick } from "../../base/widget/row/CardTick";
import { AddingPage } from "./AddingPage";
import type { SceneRoom, ScreenWidgetsBody, WidgetScene } from "./records";
import { screenSetting } from "./strings";

/** The scene's own record. */
type Params = Partial<WidgetScene> & { supportRooms?: SceneRoom[] | null };

/** Every route gets them from the launch of the bundle. They tell of the gateway, not of the scene. */
const OF_THE_LAUNCH = [
  "bundleName",
  "iotId",
  "elementIdentifier",
  "productKey",
  "globalProductId",
  "isOwner",
  "netType",
  "deviceEntity",
];

/** Puts one scene on the screen, for the rooms that are chosen. No page leads here. */
export class SceneInfoPage extends AddingPage<object, Params, { roomList: SceneRoom[] }> {
  protected override readonly pageTitle = screenSetting.selectRoomPageTitle;
  override state = { roomList: this.props.route.params.supportRooms ?? [] };

  /**
   * Makes a new array and a new room object. The route's own records keep their first `selected`,
   * and `choice` sends them like that.
   */
  private selectSenceRooms(index: number): void {
    this.setState(({ roomList }) => ({
      roomList: roomList.map((room, i) => (i === index ? { ...room, selected: !room.selected } : room)),
    }));
  }

  /**
   * If the rooms have positions 3 and 5 and just the second is ticked, `position` is [5]. Params
   * that `OF_THE_LAUNCH` doesn't name go along whole, `supportRooms` among them.
   */
  protected override choice(): ScreenWidgetsBody | undefined {
    const position = this.state.roomList.filter(({ selected }) => selected).map((room) => room.position);
    const scene = omit<RouteParams, string>({ ...this.props.route.params }, OF_THE_LAUNCH);
    if (position.length > 0) return { sceneWidgets: [{ ...scene, position }] };
    CommonModal.showShort(screenSetting.selectRoomtips);
    return undefined;
  }

  /**
   * The gateway's `iotId` must be passed on, since the settings page loads its widgets by it.
   */
  protected override onAdded(): void {
    this.props.navigation.navigate("ScreenSettingPage", { iotId: this.props.route.params.iotId });
  }

  override renderContent(): React.ReactNode {
    return (
      <PageScroll>
        {this.state.roomList.map(({ roomName, selected }, i) => (
          <CardTick
            key={i}
            size="middle"
            viewStyle={styles.card}
            leftTitle={roomName}
            isTick={selected === true}
            onPressEvent={() => this.selectSenceRooms(i)}
          />
        ))}
      </PageScroll>
    );
  }
}

const styles = StyleSheet.create({ card: { alignSelf: "center", marginTop: scale(10) } });
