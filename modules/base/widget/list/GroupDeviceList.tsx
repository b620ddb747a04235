import { Observer } from "mobx-react";
import * as React from "react";
import { FlatList, type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale, scaleHeight } from "../../resource/dimens";
import { BigButton } from "../button/BigButton";
import { DeviceChoice } from "./DeviceChoice";
import { LoadingView } from "../state/LoadingView";
import { NoDataWidget } from "../state/NoDataWidget";
import { PillButton } from "../button/PillButton";
import { RoomPanes, type RoomTabStyles } from "./RoomPanes";

export interface ChooserRoom<Device> {
  roomName: string;
  roomId?: number;
  roomDevices: readonly Device[];
}

/** What the list's own rows show of an entry. */
export interface ChooserDevice {
  openIconUrl?: string;
  nickName?: string;
  roomName?: string;
  select?: boolean;
}

export interface GroupDeviceListProps<Device> extends RoomTabStyles {
  deviceList: readonly ChooserRoom<Device>[];
  /** Draws every row in place of the list's own, as wide as it is told. */
  customDeviceItem?: (device: Device, listWidth: number) => React.ReactElement;
  onSelect?: (device: Device) => void;
  /** The button of a row, which has one only with a `buttonText`. */
  onTest?: (device: Device) => void;
  buttonText?: string;
  /** Give it anew to have the rows drawn anew: they follow stores by themselves, but not plain records. */
  extraData?: unknown;
  /** Blank space behind the last tab and the last row. */
  contentInsetBottom: number;
  showBottom: boolean;
  /** As a function it follows the stores that it reads, and the rest of the list stands still. */
  bottomTip?: string | (() => string);
  bottomBtnText?: string;
  onBottomClick?: () => void;
  /** Stands above the rows of every room. */
  remark?: string;
  /** After a tap on a room, the loading view stands in for its rows for so many ms. */
  roomPause?: number;
  showSelectAll?: boolean;
  /** The text beside the button; a room for which it answers nothing has no such button. */
  selectAllTip?: (room: ChooserRoom<Device>, index: number) => string | undefined;
  isSelectAll?: (roomId?: number) => boolean;
  /** Gets what `isSelectAll` said before the tap. */
  selectAll?: (allSelected: boolean, roomId?: number) => void;
  deviceListStyle?: StyleProp<ViewStyle>;
}

/** Chooses devices room by room. Which ones are chosen is the page's to know. */
export class GroupDeviceList<Device extends object> extends React.Component<
  GroupDeviceListProps<Device>,
  { current: number; isSwitching: boolean }
> {
  static readonly defaultProps = {
    deviceList: [],
    contentInsetBottom: scaleHeight(100),
    showBottom: true,
  };

  override state = { current: 0, isSwitching: false };
  private pause?: ReturnType<typeof setTimeout>;

  override componentWillUnmount() {
    clearTimeout(this.pause);
  }

  private readonly showRoom = (current: number) => {
    const { roomPause } = this.props;
    clearTimeout(this.pause);
    this.setState({ current, isSwitching: !!roomPause });
    if (roomPause) this.pause = setTimeout(() => this.setState({ isSwitching: false }), roomPause);
  };

  private readonly drawRow = (device: Device, width: number) => {
    const { customDeviceItem, buttonText, onSelect, onTest } = this.props;
    if (customDeviceItem) return customDeviceItem(device, width);
    const { openIconUrl, nickName, roomName, select } = device as ChooserDevice;
    return (
      <DeviceChoice
        width={width}
        picture={openIconUrl}
        name={nickName}
        room={roomName}
        isChosen={select === true}
        onChoose={() => onSelect?.(device)}
        buttonText={buttonText}
        onButton={() => onTest?.(device)}
      />
    );
  };

  private selectAllBar(room?: ChooserRoom<Device>) {
    const { isSelectAll, selectAll, selectAllTip } = this.props;
    const tip = selectAllTip && room ? selectAllTip(room, this.state.current) : "请选择设备成祖";
    if (tip === undefined) return null;
    const roomId = room?.roomId;
    const allSelected = isSelectAll?.(roomId) === true;
    return (
      <View style={styles.selectAllBar}>
        <Text style={styles.selectAllTip}>{tip}</Text>
        <PillButton
          title={allSelected ? "取消全选" : "全选"}
          onPress={() => selectAll?.(allSelected, roomId)}
          style={styles.selectAll}
          textStyle={styles.selectAllText}
        />
      </View>
    );
  }

  private bottomBar() {
    const { bottomTip, bottomBtnText, onBottomClick } = this.props;
    return (
      <>
        <Text numberOfLines={2} style={styles.bottomTip}>
          {typeof bottomTip === "function" ? bottomTip() : bottomTip}
        </Text>
        <BigButton title={bottomBtnText} buttonStyle={styles.bottomButton} onPressEvent={onBottomClick} />
      </>
    );
  }

  private readonly draw = () => {
    const { deviceList, showSelectAll, showBottom, contentInsetBottom, extraData, deviceListStyle } = this.props;
    const { remark } = this.props;
    const { current, isSwitching } = this.state;
    const room = deviceList[current];
    const devices = room?.roomDevices ?? nothing;
    const selectAllBar = showSelectAll && <Observer>{() => this.selectAllBar(room)}</Observer>;
    const bottomBar = <Observer>{() => this.bottomBar()}</Observer>;
    return (
      <RoomPanes
        rooms={deviceList.map(({ roomName }) => roomName)}
        current={current}
        onRoom={this.showRoom}
        inset={contentInsetBottom}
        bar={showBottom ? { height: scale(80), content: bottomBar } : undefined}
        look={this.props}
      >
        {(width, inset) =>
          isSwitching ? (
            <LoadingView />
          ) : (
            <View style={[styles.list, deviceListStyle, { width }]}>
              {!!remark && <Text style={styles.remark}>{remark}</Text>}
              {selectAllBar}
              <DeviceRows
                key={current} // each room begins at its top
                devices={devices}
                drawRow={this.drawRow}
                width={width}
                inset={inset}
                extraData={extraData}
              />
            </View>
          )
        }
      </RoomPanes>
    );
  };

  override render() {
    return <Observer>{this.draw}</Observer>;
  }
}

interface DeviceRowsProps<Device> {
  devices: readonly Device[];
  drawRow: (device: Device, width: number) => React.ReactElement;
  width: number;
  inset: number;
  extraData: unknown;
}

/** Drawn anew only when one of its properties changes, whatever else the page draws. */
const DeviceRows = React.memo(function DeviceRows<Device>(props: DeviceRowsProps<Device>) {
  const { devices, drawRow, width, inset } = props;
  return (
    <FlatList
      data={devices}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item }) => <Observer>{() => drawRow(item, width)}</Observer>}
      ListEmptyComponent={NoDataWidget}
      contentContainerStyle={{ paddingBottom: inset }}
    />
  );
}) as <Device>(props: DeviceRowsProps<Device>) => React.ReactElement;

const nothing: readonly never[] = [];

const styles = StyleSheet.create({
  list: { flex: 1 },
  remark: {
    paddingTop: scale(14),
    paddingHorizontal: scale(10),
    fontSize: dimens.fontSize12,
    color: colors.colorFontRemark,
  },
  selectAllBar: {
    height: scale(50),
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingLeft: scale(10),
    paddingRight: scale(20),
  },
  selectAllTip: { flexShrink: 1, fontSize: dimens.fontSize14, color: colors.colorFontRemark },
  selectAll: {
    height: "auto",
    paddingHorizontal: scale(12),
    paddingVertical: scale(6),
    borderRadius: scale(12),
  },
  selectAllText: { color: colors.colorFontMain },
  bottomTip: { flex: 1, marginRight: scale(12), fontSize: dimens.fontSize16, color: colors.colorFontMain },
  bottomButton: { width: scale(70), height: scaleHeight(30) },
});
