/*
 * Ties a video store to the page's visibility: opening hands it the lock's id and the player's
 * ref, showing starts the stream, and hiding stops it. The store must have both before it can
 * play, so a derived page that overrides `onOpen` has to call this one.
 */
import * as React from "react";
import type { QvVideoPlayer } from "../../base/widget/video/QvVideoPlayer";
import { StreamView } from "./StreamView";
import { VideoBasePage } from "./VideoBasePage";
import type { VideoBaseStore } from "./VideoBaseStore";

/** A page whose stream, and the microphone with it, runs only while the user sees it. */
export abstract class StreamPage<Stores extends object, Params extends object = object> extends VideoBasePage<
  Stores,
  Params
> {
  protected abstract readonly store: VideoBaseStore;
  private readonly player = React.createRef<QvVideoPlayer>();

  protected get mayStream(): boolean {
    return true;
  }

  /** What lies over the picture. */
  protected abstract renderControls(): React.ReactNode;

  override onOpen(): void {
    this.holdStore(this.store, () => this.store.initData(this.iotId, this.player));
  }

  override onShow(): void {
    // Keeps the screen on, even where `mayStream` then withholds the stream.
    super.onShow();
    if (this.mayStream) this.store.playVideoWithDebounce();
  }

  override onHide(): void {
    this.store.stopVideoPlay();
  }

  override renderContent(): React.ReactNode {
    return (
      <StreamView stream={this.store} player={this.player} isShown={this.isShown && this.mayStream}>
        {this.renderControls()}
      </StreamView>
    );
  }
}
