import { action } from "mobx";
import { observer } from "mobx-react";
import * as React from "react";
import { FlatList, StyleSheet, View } from "react-native";
import type { Id } from "../../cloud/records";
import { dimens, scale, scaleHeight } from "../../resource/dimens";
import { strings } from "../../resource/strings";
import { BigButton } from "../../widget/button/BigButton";
import { DeviceChoice } from "../../widget/list/DeviceChoice";
import { ExpandPanel } from "../../widget/list/ExpandPanel";
import { LoadFailed } from "../../widget/state/Blank";
import { ListEmpty } from "../../widget/state/ListEmpty";
import { LoadingView } from "../../widget/state/LoadingView";
import type { NavigationBarProps } from "../../widget/layout/NavigationBar";
import { NoNetWorkView } from "../../widget/state/NoNetWorkView";
import { RoomPanes } from "../../widget/list/RoomPanes";
import { BasePage } from "../BasePage";
import type { RouteParams } from "../Navigation";

interface LightMember {
  iotId: string;
  nickName: string;
}

export interface SelectableDevice {
  iotId: string;
  /** Address of its picture. */
  icon: string;
  deviceNickName: string;
  roomName: string;
  /** The lamps of a group. */
  lightMembers?: readonly LightMember[];
  /** Hides the members. The page turns it. */
  isFold?: boolean;
}

/** What is to be chosen from, and what the user has chosen. The page draws it, and passes taps on. */
export interface DeviceSource<Device extends SelectableDevice = SelectableDevice> {
  pageTitle: string;
  rightText?: string;
  isLoading: boolean;
  isBackNet?: boolean;
  /** Only after a load has failed: loads again. */
  retry?: () => void;
  deviceList: readonly Device[];
  roomList: readonly { id: Id; name: string }[];
  selectRoomId: Id;
  /** Those of the selected room. */
  roomFilterDeviceList: readonly Device[];
  selectDeviceIotIdList: readonly string[];
  onRoomClick(roomId: Id): void;
  onDeviceTickClick(iotId: string): void;
  /** Makes a device, or a lamp of a group, show itself. */
  findDevice(entry: Device | LightMember): void;
  /** Without it the page has no bottom button. */
  bottomBtnText?: string;
  onBottomBtnPressed?(): void;
}

/** Chooses devices room by room from a store of the bundle. The derived page loads and clears that store. */
export abstract class BaseSelectDeviceList<
  Stores extends object = object,
  Params extends object = RouteParams,
> extends BasePage<Stores, Params> {
  abstract initData(): DeviceSource;

  override navigationOptions(): NavigationBarProps {
    const { pageTitle, rightText } = this.initData();
    return { title: pageTitle, rightText, leftRightWidth: scale(80) };
  }

  override renderContent(): React.ReactNode {
    const source = this.initData();
    const { roomList, selectRoomId } = source;
    if (source.isLoading) return <LoadingView />;
    if (source.isBackNet) return <NoNetWorkView />;
    if (source.retry) return <LoadFailed onRetry={source.retry} />;
    if (source.deviceList.length === 0) return <ListEmpty noDataText={strings.noDeviceData} />;
    return (
      <RoomPanes
        rooms={roomList.map(({ name }) => name)}
        current={roomList.findIndex(({ id }) => id === selectRoomId)}
        onRoom={(index) => source.onRoomClick(roomList[index]!.id)}
        inset={source.bottomBtnText ? BUTTON_SPACE : 0}
      >
        {(width, inset) => (
          <FlatList
            key={selectRoomId} // each room begins at its top
            data={source.roomFilterDeviceList}
            renderItem={({ item }) => <Entry source={source} device={item} width={width} />}
            keyExtractor={({ iotId }) => iotId}
            contentContainerStyle={{ paddingBottom: inset }}
          />
        )}
      </RoomPanes>
    );
  }

  override onCustomizeView(): React.ReactNode {
    const source = this.initData();
    if (!source.bottomBtnText) return null;
    return (
      <View>
        <BigButton
          viewStyle={styles.bottom}
          title={source.bottomBtnText}
          onPressEvent={() => source.onBottomBtnPressed?.()}
        />
      </View>
    );
  }
}

interface EntryProps {
  source: DeviceSource;
  device: SelectableDevice;
  width: number;
}

const Entry = observer(function Entry({ source, device, width }: EntryProps) {
  const { iotId } = device;
  const lightMembers = device.lightMembers ?? [];
  const choice = (
    <DeviceChoice
      width={width}
      picture={device.icon}
      name={device.deviceNickName}
      room={device.roomName}
      isChosen={source.selectDeviceIotIdList.includes(iotId)}
      onChoose={() => source.onDeviceTickClick(iotId)}
      buttonText={strings.search}
      onButton={() => source.findDevice(device)}
    />
  );
  if (lightMembers.length === 0) return choice;
  return (
    <ExpandPanel
      IsGroup
      borderBottom
      itemWidth={width}
      show={!device.isFold}
      titlePanel={() => choice}
      item={{ subDevices: lightMembers }}
      onTest={(member) => source.findDevice(member as LightMember)}
      // scrolled away and back, the entry is as the user left it
      onExpand={action(() => (device.isFold = false))}
      onShrink={action(() => (device.isFold = true))}
    />
  );
});

const BUTTON_SPACE = scaleHeight(90);
const styles = StyleSheet.create({
  bottom: { position: "absolute", left: 0, right: 0, bottom: dimens.isAndroid ? scaleHeight(20) : 0 },
});
