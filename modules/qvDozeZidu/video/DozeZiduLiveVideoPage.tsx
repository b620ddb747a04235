import * as React from "react";
import type { InitProps } from "../../base/page/BasePage";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { CMD } from "../constant/commands";
import { colors } from "../resource";
import { BottomBar } from "./BottomBar";
import type { DozeZiduLiveVideoSource } from "./DozeZiduLiveVideoStore";
import { RecordTime, Thumbnail, VideoClaritySwitch } from "./onPicture";
import { StreamPage } from "./StreamPage";
import { strings } from "./strings";

/** "实时查看": what the camera sees now. */
export class DozeZiduLiveVideoPage extends StreamPage<{ DozeZiduLiveVideoStore: DozeZiduLiveVideoSource }> {
  protected readonly store = this.props.DozeZiduStore.DozeZiduLiveVideoStore;

  override navigationOptions(): NavigationBarProps {
    return { title: strings.liveVideo };
  }

  override getInitProps(): InitProps {
    return { SafeAreaViewBackgroundColor: colors.white };
  }

  private readonly goPlayBack = () => this.props.navigation.navigate("DozeZiduVisitorPage", { fromLiveVideo: true });

  protected renderControls(): React.ReactNode {
    const { store } = this;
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
