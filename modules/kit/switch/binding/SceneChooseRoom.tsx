/*
 * Shows the rooms of the all-close key as rows to tick and saves the choice from the navigation
 * bar. Opening the page loads the rooms through SceneChooseRoomStore, which also holds the ticks,
 * so a tap on a row goes straight to the store's selection. The page itself only passes on the
 * route params.
 */
import * as React from "react";
import { BasePage } from "../../../base/page/BasePage";
import type { NavigationBarProps } from "../../../base/widget/layout/NavigationBar";
import { PageScroll } from "../../../base/widget/layout/PageScroll";
import { CardGroup } from "../../../base/widget/row/CardGroup";
import { CardTick } from "../../../base/widget/row/CardTick";
import { LoadView } from "../../../base/widget/state/LoadView";
import { confirmBar } from "../confirmBar";
import { strings } from "../resource/strings";
import type { SwitchStores } from "../stores";
import type { AllCloseKey } from "./SceneChooseRoomStore";

/** "选择房间" for the all-close key. */
export class SceneChooseRoom extends BasePage<SwitchStores, AllCloseKey> {
  private readonly store = this.props.bundleModal.SceneChooseRoomStore;

  override navigationOptions(): NavigationBarProps {
    // Where an empty choice is allowed, `canSave` is false until the rooms have loaded. Elsewhere
    // it is true from the start, and the save itself turns an empty choice down.
    return confirmBar(strings.sceneChooseRoom.title, this.store.canSave);
  }

  override onOpen(): void {
    this.holdStore(this.store, () => this.store.getAllCloseSceneRoom(this.props.route.params.id ?? ""));
  }

  override onRightPress(): void {
    // Any outcome that isn't ok leaves the page open with its ticks, for another try.
    void this.store.allCloseSceneSave(this.props.route.params).then(({ ok }) => ok && this.goBackOnce());
  }

  override renderContent(): React.ReactNode {
    const { roomList, selection } = this.store;
    return (
      <LoadView of={roomList}>
        {(rooms) => (
          <PageScroll>
            <CardGroup>
              {rooms.map((room) => (
                <CardTick
                  key={room.roomId}
                  leftTitle={room.roomName}
                  isTick={selection.isChosen(room)}
                  onPressEvent={() => selection.toggle(room)}
                />
              ))}
            </CardGroup>
          </PageScroll>
        )}
      </LoadView>
    );
  }
}
