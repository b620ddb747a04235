/*
 * Shows the lists in which devices are chosen, tested, found or removed, fed with made-up rooms
 * and lamps. The device list and the bus panel get their ticks afresh on each render: the sample
 * holds an array of chosen ids, and each item's `select` is computed from it. SelectionList works
 * differently: its ticks live in a Selection object made once for the module. The remaining
 * samples only report what was pressed.
 */
import * as React from "react";
import { StyleSheet, View } from "react-native";
import { images } from "../../modules/base/resource/images";
import { CardTick } from "../../modules/base/widget/row/CardTick";
import { CollapsibleView } from "../../modules/base/widget/list/CollapsibleView";
import { ExpandPanel } from "../../modules/base/widget/list/ExpandPanel";
import { GroupDeviceList } from "../../modules/base/widget/list/GroupDeviceList";
import { RowFindAndRemove } from "../../modules/base/widget/row/RowFindAndRemove";
import { toggled } from "../../modules/base/util/toggled";
import { DEVICE_STATUS } from "../../modules/base/constant/link";
import { DeviceItem } from "../../modules/kit/lampGroup/DeviceItem";
import { Selection } from "../../modules/base/store/Selection";
import { SelectionList } from "../../modules/kit/lampGroup/SelectionList";
import { Sample } from "./Sample";

const icon = "/pictures/downlight-on.png";
const longName = "客厅靠窗边上的那一盏可以调节色温的落地灯";

/**
 * Ids join the room's name and the index, such as "客厅0", because the chosen ids of all rooms share
 * one array and must not collide. The second lamp, index 1, gets the overlong name; the others
 * count from 1, so index 2 becomes "客厅灯 3".
 */
const lamps = (roomName: string, count: number) =>
  Array.from({ length: count }, (_, i) => ({
    id: `${roomName}${i}`,
    nickName: i === 1 ? longName : `${roomName}灯 ${i + 1}`,
    roomName,
    openIconUrl: icon,
  }));

/**
 * `roomId` is the position in this array, and the list's callbacks use it to look the room up
 * again, so the two must stay equal. The counts go by position too: 200 lamps in the first room
 * for a long list, none in the fourth for an empty one. A room added without a count would come
 * out empty.
 */
const rooms = ["客厅", "主卧", "儿童房和它旁边的小阳台", "书房", "餐厅", "厨房"].map((roomName, roomId) => ({
  roomName,
  roomId,
  roomDevices: lamps(roomName, [200, 3, 1, 0, 2, 2][roomId]!),
}));

/**
 * Only the fixed part of each loop; `select` is added at render. The panel's sample starts with
 * ["1"], so the first loop is ticked at first.
 */
const loops = [
  { id: "1", deviceNickName: "轨道灯回路一", kelvoLightNum: 6, roomName: "客厅", icon },
  { id: "2", deviceNickName: longName, kelvoLightNum: 12, roomName: "客厅", icon },
];
const members = [{ deviceNickName: "筒灯 1" }, { deviceNickName: longName }];

/**
 * An entry may hold members of its own kind: a controller has loops, a plain lamp has none.
 */
interface Tickable {
  id: string;
  loops?: Tickable[];
}
/**
 * The locked loop stands between two free ones, so the mixed case within one controller can be
 * seen.
 */
const controller = { id: "轨道灯", loops: [{ id: "回路1" }, { id: "已占用的回路" }, { id: "回路3" }] };
const controllerRooms = [
  { roomId: 1, roomName: "客厅", roomDevices: [controller, { id: "已占用的灯" }] as Tickable[] },
];
/**
 * Made once when the module loads, so the same object serves each time the sample is opened, and
 * it is not tied to the sample's own value. A lock is decided by the id alone: whatever begins
 * with "已占用" is locked, be it a loop or a whole lamp.
 */
const selection = new Selection<Tickable>({
  keyOf: ({ id }) => id,
  membersOf: (entry) => entry.loops,
  isLocked: ({ id }) => id.startsWith("已占用"),
});

/**
 * A missing `roomId` becomes -1, for which `rooms` has no entry, so `isSelectAll` answers false
 * and `selectAll` sets an empty list. For the room without lamps `every` is true, so it counts as
 * fully selected. The tip at the bottom counts the ids: at the start it reads "已选择1个设备".
 */
export function Choosers() {
  // The DeviceItem sample walks through all values of DEVICE_STATUS, so a status added there
  // appears here by itself; the failed one gets the overlong name, to show it next to the failure.
  // In the last sample the first two rows have a picture, and the row at index 3, "筒灯 2", is the
  // one that cannot be removed.
  return (
    <>
      <Sample name="GroupDeviceList" start={["客厅0"]}>
        {({ value, set, say }) => (
          <View style={styles.page}>
            <GroupDeviceList
              deviceList={rooms.map((room) => ({
                ...room,
                roomDevices: room.roomDevices.map((lamp) => ({ ...lamp, select: value.includes(lamp.id) })),
              }))}
              onSelect={({ id }) => set(toggled(value, id))}
              onTest={({ id }) => say("onTest")(id)}
              buttonText="查找"
              showSelectAll
              isSelectAll={(roomId) => rooms[roomId ?? -1]?.roomDevices.every(({ id }) => value.includes(id)) ?? false}
              selectAll={(all, roomId) => set(all ? [] : (rooms[roomId ?? -1]?.roomDevices.map(({ id }) => id) ?? []))}
              bottomTip={`已选择${value.length}个设备`}
              bottomBtnText="下一步"
              onBottomClick={say("onBottomClick")}
            />
          </View>
        )}
      </Sample>
      <Sample name="GroupDeviceList, without rooms">
        {() => (
          <View style={styles.page}>
            <GroupDeviceList showBottom={false} />
          </View>
        )}
      </Sample>
      <Sample name="ExpandPanel, bus" start={["1"]}>
        {({ value, set, say }) => (
          <ExpandPanel
            IsBus
            borderTop
            borderBottom
            item={{
              deviceNickName: "轨道灯控制器",
              subSmartLamps: loops.map((loop) => ({ ...loop, select: value.includes(loop.id) })),
            }}
            onSelect={({ id }) => set(toggled(value, id))}
            onTest={({ deviceNickName }) => say("onTest")(deviceNickName)}
          />
        )}
      </Sample>
      <Sample name="ExpandPanel, group">
        {({ say }) => (
          <ExpandPanel
            IsGroup
            show={false}
            item={{ subDevices: members }}
            titlePanel={() => (
              <CardTick size="big" leftIcon={images.default()} leftTitle="灯组" leftRemarkText="客厅" />
            )}
            onTest={({ deviceNickName }) => say("onTest")(deviceNickName)}
            onExpand={say("onExpand")}
            onShrink={say("onShrink")}
          />
        )}
      </Sample>
      <Sample name="SelectionList, with members and locks">
        {({ say }) => (
          <View style={styles.page}>
            <SelectionList
              rooms={controllerRooms}
              selection={selection}
              lookOf={({ id }) => ({ picture: icon, name: id, room: "客厅", onFind: () => say("onFind")(id) })}
              showBottom={false}
            />
          </View>
        )}
      </Sample>
      <Sample name="DeviceItem">
        {({ say }) => (
          <View style={styles.white}>
            {Object.values(DEVICE_STATUS).map((status) => (
              <DeviceItem
                key={status}
                name={status === DEVICE_STATUS.BIND_FAIL ? longName : "筒灯"}
                roomName="客厅"
                icon={icon}
                status={status}
                failureReason="设备忙"
                onFind={say("onFind")}
                onRetry={say("onRetry")}
                onRemove={say("onRemove")}
              />
            ))}
          </View>
        )}
      </Sample>
      <Sample name="CollapsibleView, RowFindAndRemove">
        {({ say }) => (
          <View style={styles.white}>
            <CollapsibleView
              title="灯组详情"
              renderCustomContent={() =>
                ["落地灯", longName, "筒灯 1", "筒灯 2", "筒灯 3", "筒灯 4"].map((name, i) => (
                  <RowFindAndRemove
                    key={name}
                    name={name}
                    icon={i < 2 ? images.default() : undefined}
                    canRemove={i !== 3}
                    onFind={() => say("onFind")(name)}
                    onRemove={() => say("onRemove")(name)}
                  />
                ))
              }
            />
          </View>
        )}
      </Sample>
    </>
  );
}

/**
 * The gallery's scroll view sets no limit to the height of its content, so the lists get a fixed
 * height to scroll within.
 */
const styles = StyleSheet.create({
  page: { height: 560, alignSelf: "stretch" },
  white: { alignSelf: "stretch", padding: 16, backgroundColor: "#fff" },
});
