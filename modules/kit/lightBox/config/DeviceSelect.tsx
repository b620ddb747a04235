/*
 * Draws one slot as a card: a title row, then tiles for its values, then a row per device.
 * `isTrend` picks between two kinds of tiles, plain values of a scheme or timed segments of a
 * light effect, and also locks the devices of an effect. Both kinds are first brought into the
 * common `Tile` shape and then drawn by `drawTiles`. Nothing is changed here: presses go up with a
 * position, by which the owner finds the value again.
 */
import * as React from "react";
import { StyleSheet, View } from "react-native";
import { listOf } from "../../../base/cloud/answers";
import type { LightEffectFunction, SlotDevice, VirtualDeviceAction } from "../../../base/cloud/api/lightBox";
import { CommonModal } from "../../../base/plugin/CommonModal";
import { colors } from "../../../base/resource/colors";
import { dimens, scale } from "../../../base/resource/dimens";
import { images } from "../../../base/resource/images";
import { CardText } from "../../../base/widget/row/CardText";
import { RowFindAndRemove } from "../../../base/widget/row/RowFindAndRemove";
import { elementKey } from "../../../base/store/Selection";
import { type EditParam, staticScene, translateValueDyName, translateValueName } from "../values/translate";
import { ValueTile, type ValueTileProps } from "../values/ValueTile";
import { strings } from "./strings";

interface DeviceSelectProps {
  data: VirtualDeviceAction;
  /** Of a light effect: it has segments, and the devices of its template. */
  isTrend: boolean;
  /** The title was tapped. */
  onClick: () => void;
  onFind: (device: SlotDevice) => void;
  /**
   * Offered only for a scheme; the devices of a light effect stay as its template has them.
   */
  onRemove: (device: SlotDevice) => void;
  /** `position` counts all the values of the slot, also a hidden one. */
  onChange: (position: number, params: EditParam[]) => void;
  /**
   * Gets the segment as well as its position among the slot's `deviceFunctions`.
   */
  onChangeDy: (segment: LightEffectFunction, position: number, params: EditParam[]) => void;
}

/** The card of a slot: its values and its devices. */
export function DeviceSelect(props: DeviceSelectProps) {
  const { data, isTrend } = props;
  const devices = listOf(data.slotDevices);
  // A slot without devices shows no tiles, even if its data holds values.
  const tiles = devices.length > 0 ? (isTrend ? segmentTiles : valueTiles)(props) : [];
  return (
    <View style={styles.card}>
      <CardText
        leftTitle={data.virtualDeviceName}
        leftTitleStyle={styles.name}
        title={devices.length > 0 ? strings.filled : isTrend ? undefined : strings.fill}
        hiddenRightRowIcon={isTrend}
        onPressEvent={isTrend ? undefined : props.onClick}
      />
      {tiles.length > 0 && <View style={styles.tiles}>{tiles}</View>}
      {devices.map((device) => (
        <RowFindAndRemove
          key={elementKey(device)}
          name={device.nickName}
          icon={device.purposeImage ? { uri: device.purposeImage } : images.default()}
          canTest={!!device.hasSearchButton}
          canRemove={!isTrend}
          onFind={() => props.onFind(device)}
          onRemove={() => props.onRemove(device)}
          viewStyle={styles.device}
          findViewStyle={styles.find}
        />
      ))}
    </View>
  );
}

function valueTiles({ data, onChange }: DeviceSelectProps) {
  const values = listOf(data.deviceThingProperties);
  return drawTiles(
    4,
    staticScene(values).map((value) => {
      // Looked up in the full list, not taken from the tile's index, since `staticScene` may leave
      // values out. If the first of three is hidden, the first tile has position 1. `indexOf`
      // compares by identity, so `staticScene` has to hand on the same objects, not copies.
      const position = values.indexOf(value);
      const display = translateValueName(value);
      // Without a translation the tile can still be pressed, and then hands over an empty list of
      // parameters.
      return { position, label: value.name, display, onPress: () => onChange(position, display?.editParam ?? []) };
    }),
  );
}

function segmentTiles({ data, onChangeDy }: DeviceSelectProps) {
  // Segments are not filtered, so here the index in the list is already the position.
  return drawTiles(
    3,
    listOf(data.deviceFunctions).map((segment, position) => {
      const display = translateValueDyName(data, segment);
      // A segment that can't be edited still answers a tap, with a short message in place of the
      // dialog.
      const onPress = () =>
        display.canEdit ? onChangeDy(segment, position, display.editParam) : CommonModal.showShort(strings.cannotEdit);
      return { position, label: strings.period(segment.startTime ?? "", segment.endTime ?? ""), display, onPress };
    }),
  );
}

/**
 * `position` becomes the React key and is kept away from `ValueTile`'s own props.
 */
type Tile = Pick<ValueTileProps, "label" | "display" | "onPress"> & { position: number };

/** Characters that fit a tile in the usual size. */
const SHORT = 8;

/** All in the same size. */
function drawTiles(columns: number, tiles: Tile[]) {
  // One text of 9 characters makes all tiles of the card small; one of exactly 8 does not. A tile
  // without `display` has no say.
  const isSmall = tiles.some(({ display }) => display && display.value.length > SHORT);
  return tiles.map(({ position, ...tile }) => (
    <ValueTile key={position} {...tile} columns={columns} isSmall={isSmall} />
  ));
}

const styles = StyleSheet.create({
  card: {
    width: scale(343),
    alignSelf: "center",
    marginBottom: dimens.upAndDownSpacing,
    overflow: "hidden",
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
  },
  name: { fontWeight: "bold" },
  tiles: { flexDirection: "row", flexWrap: "wrap", paddingHorizontal: scale(12), paddingBottom: scale(12) },
  device: { backgroundColor: colors.white },
  find: { backgroundColor: colors.colorBackground },
});
