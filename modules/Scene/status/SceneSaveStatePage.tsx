/*
 * Shows how the push of a saved scene to its devices is going, and lets the user retry or drop
 * single devices or retry them all. Opening the page loads the status by scene id into the store;
 * the state found there picks the picture, heading and page title from a table. Below them comes
 * one row for each device, whose buttons call back into the store. The rows are built from the
 * store's device list, which words a device under retry as being pushed to, so the page keeps no
 * copy of that mark.
 */
import * as React from "react";
import { Image, type ImageSourcePropType, ScrollView, StyleSheet, Text } from "react-native";
import type { SceneSinkingDevice } from "../../base/cloud/api/scene";
import type { Id } from "../../base/cloud/records";
import { BasePage } from "../../base/page/BasePage";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { LoadView } from "../../base/widget/state/LoadView";
import { PushRow } from "../../kit/scene/PushRow";
import { type Push, SINKING_STATUS } from "../../kit/scene/PushStatus";
import { FootButton } from "../../base/widget/button/FootButton";
import { textOf } from "../model/items";
import { colors, dimens, images, scale, strings } from "../resource";
import type { SaveStateStore } from "./SceneSaveStateStore";

interface Header {
  /**
   * A function, called when the picture is rendered and not when the table below is built.
   */
  bgImage: () => ImageSourcePropType;
  stateTitle: string;
  isQuiet?: boolean;
  pageTitle?: string;
}

const saving: Header = { bgImage: images.icon_emotion_saving, stateTitle: "场景保存中...", isQuiet: true };
const failed: Header = { bgImage: images.icon_emotion_fail, stateTitle: "配置失败！" };
/**
 * Two pairs of states share a look: SAVING with SINKING, and ONLINE with FAILED, where ONLINE
 * differs by its page title. The table is partial, so a state without an entry is legal and leaves
 * the page with its device list but no picture or heading.
 */
const SAVE_SCENE_TYPE: Partial<Record<number, Header>> = {
  [SINKING_STATUS.SAVING]: saving,
  [SINKING_STATUS.ONLINE]: { ...failed, pageTitle: "云端场景" },
  [SINKING_STATUS.SINKING]: saving,
  [SINKING_STATUS.LOCAL]: { bgImage: images.icon_emotion_search, stateTitle: "配置成功！", pageTitle: "本地场景" },
  [SINKING_STATUS.FAILED]: failed,
};

interface Params {
  sceneId: Id;
  /** Leaving it closes the bundle: the editor is done. */
  closeBundle?: boolean;
}

/** How far a saved scene has got to its devices. */
export class SceneSaveStatePage extends BasePage<{ SceneSaveStateStore: SaveStateStore }, Params> {
  protected override readonly pageColor = colors.white;
  protected override readonly takesBackKey = true;

  /**
   * A status without a state looks up the key NaN, which has no entry. The result is then
   * undefined, and those who read it must allow for that.
   */
  private get header() {
    return SAVE_SCENE_TYPE[this.props.SceneSaveStateStore.status.value.state ?? NaN];
  }

  override navigationOptions() {
    return { title: this.header?.pageTitle };
  }

  /**
   * The load is passed as a callback, so that holdStore decides when the store is filled for this
   * page's scene.
   */
  override onOpen() {
    const { SceneSaveStateStore: store, route } = this.props;
    this.holdStore(store, () => store.load(route.params.sceneId));
  }

  override onCatchUp() {
    void this.props.SceneSaveStateStore.status.reload();
  }

  /**
   * With closeBundle set there is no page worth returning to, so the whole bundle closes;
   * otherwise this is one step back, as when the page was opened from the editor to look at the
   * status.
   */
  override onLeftPress() {
    if (this.props.route.params.closeBundle) this.props.navigation.closeBundle();
    else this.goBackOnce();
  }

  override renderContent() {
    return <LoadView of={this.props.SceneSaveStateStore.status}>{(push) => this.renderPush(push)}</LoadView>;
  }

  private renderPush({ canBeRetry }: Push) {
    const { header } = this;
    const store = this.props.SceneSaveStateStore;
    return (
      <>
        {header && <Image source={header.bgImage()} resizeMode="contain" style={styles.picture} />}
        {header && <Text style={[styles.state, header.isQuiet && styles.quiet]}>{header.stateTitle}</Text>}
        <SceneSaveDeviceList
          store={store}
          deviceList={store.devices}
          button={canBeRetry && <FootButton title={strings.tryEmotion} onPress={() => void store.retryAll()} />}
        />
      </>
    );
  }
}

interface DeviceListProps {
  store: SaveStateStore;
  deviceList: SceneSinkingDevice[];
  button: React.ReactNode;
}

/**
 * Rows are keyed by their position, so a row that follows a dropped device takes over the place of
 * the one before it. A failure reason is passed on for a configStatus above 0 and is undefined for
 * the rest.
 */
function SceneSaveDeviceList({ store, deviceList, button }: DeviceListProps) {
  const list = React.useRef<ScrollView>(null);
  const loaded = store.status.value;
  // Depends on the status value and not on the device list: each newly loaded status scrolls to
  // the end, where the latest rows are, while marking a row as retried leaves the scroll position
  // alone.
  React.useEffect(() => list.current?.scrollToEnd(), [loaded]);
  return (
    <PageScroll ref={list} button={button}>
      {deviceList.map((device, i) => (
        <PushRow
          key={i}
          device={device}
          line={textOf(device.nickName) + textOf(device.title)}
          reason={device.configStatus > 0 ? strings.sceneSinkingErr + textOf(device.failureReason) : undefined}
          onRetry={() => void store.oneAgineDevices(device)}
          onDrop={() => void store.delDeviceItem(device)}
        />
      ))}
    </PageScroll>
  );
}

const styles = StyleSheet.create({
  picture: { width: scale(240), height: scale(240), alignSelf: "center" },
  state: {
    marginBottom: scale(20),
    textAlign: "center",
    fontSize: dimens.fontSize20,
    lineHeight: dimens.setSpText(30),
    color: colors.colorFontMain,
  },
  quiet: { fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
});
