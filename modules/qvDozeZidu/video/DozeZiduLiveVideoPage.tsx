/*
 * Lays the live view's controls over the stream: the last snapshot, the recording time, the choice
 * of quality and the bottom bar. The parent class starts and stops the stream, while this page
 * draws from the store and passes presses on to it.
 */
import * as React from "react";
import { CMD } from "../constant/commands";
import { colors } from "../resource";
import { BottomBar } from "./BottomBar";
import type { DozeZiduLiveVideoSource } from "./DozeZiduLiveVideoStore";
import { RecordTime, Thumbnail, VideoClaritySwitch } from "./onPicture";
import { StreamPage } from "./StreamPage";
import { strings } from "./strings";

/** "实时查看": what the camera sees now. */
export class DozeZiduLiveVideoPage extends StreamPage<{ DozeZiduLiveVideoStore: DozeZiduLiveVideoSource }> {
  protected override readonly pageTitle = strings.liveVideo;
  protected override readonly pageColor = colors.white;
  protected readonly store = this.props.DozeZiduStore.DozeZiduLiveVideoStore;

  private readonly goPlayBack = () => this.props.navigation.navigate("DozeZiduVisitorPage", { fromLiveVideo: true });

  protected renderControls(): React.ReactNode {
    const { store } = this;
    // Read from the lock's properties, which `setQuality` changes only after the write has
    // succeeded, so a failed choice leaves the old one showing.
    const quality = this.props.DozeZiduStore.LockDetailStore.getProperties(CMD.StreamVideoQuality.key);
    return (
      <>
        {!!store.snapshotImageSource && <Thumbnail path={store.snapshotImageSource} />}
        {store.isRecord && <RecordTime />}
        <VideoClaritySwitch StreamVideoQuality={quality} onClick={store.setQuality} />
        <BottomBar live={store} onPlayBack={this.goPlayBack} />
      </>
    );
  }
}
