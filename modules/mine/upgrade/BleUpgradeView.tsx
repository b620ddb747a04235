/*
 * Draws the upgrades that the phone carries out over Bluetooth: a heading with a search spinner,
 * the rooms, a row for each task and a button for all ordinary devices. The components share one
 * store and keep no state of their own. A tap calls the store, and the observers redraw from what
 * it changes. Which control a row offers depends on the task's status, its power type and whether
 * the scan has seen its device.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { ActivityIndicator, FlatList, StyleSheet, Text, View } from "react-native";
import { BleUpgradeTip } from "../../base/page/device/BleUpgradeTip";
import { UpgradeProgress } from "../../base/page/device/UpgradeProgress";
import { PillButton } from "../../base/widget/button/PillButton";
import { RoomPanes } from "../../base/widget/list/RoomPanes";
import { Caption } from "../../base/widget/row/Caption";
import { LoadView } from "../../base/widget/state/LoadView";
import { colors, dimens, scale, scaleHeight } from "../resource";
import type { LocalUpgrades } from "./BleUpgradeStore";
import { awaitsUser, hasName, isLowPower, type LocalTask } from "./localTask";
import { BUTTON_HEIGHT, NothingToUpgrade, ProductPicture, TaskState, UpgradeAllButton } from "./pieces";
import { texts } from "./strings";

interface Props {
  store: LocalUpgrades;
}

/** The local tab: the devices by room, each with what can be done about it now. */
export const BleUpgradeView = ({ store }: Props) => (
  <LoadView of={store.tasks} empty={<NothingToUpgrade />}>
    {() => (
      <>
        <BleUpgradeTip />
        <Heading store={store} />
        <Rooms store={store} />
      </>
    )}
  </LoadView>
);

/**
 * The spinner goes when an upgrade runs, the scan was refused, or every ordinary device is in
 * range. Low-power devices don't keep it turning.
 */
const Heading = observer(({ store }: Props) => (
  <View style={styles.heading}>
    <Caption text={texts.unUpgradeList}>
      {store.isSearching && (
        <ActivityIndicator
          accessibilityLabel={texts.searchTips.scanning}
          size="small"
          color={colors.colorTheme}
          style={styles.spinner}
        />
      )}
    </Caption>
  </View>
));

/**
 * Shows the tasks of the selected room. The tab's index is found by identity, so the selected room
 * must be one of the objects in roomList. A row's key joins device and module, because one device
 * can have several modules to upgrade.
 */
const Rooms = observer(({ store }: Props) => {
  const { roomList, selectedRoom, roomTasks } = store;
  // The button acts on the devices of all rooms, not just the selected one. It is busy when no
  // ordinary task awaits the user, for instance when all are queued.
  const button = <UpgradeAllButton isBusy={store.checkAllTasksUpgrading} onPress={() => store.fastUpgrade()} />;
  // Low-power devices are upgraded one at a time, so a list of nothing else gets no bar. The bar's
  // height is also the inset that becomes the list's bottom padding, which keeps the last row
  // clear of the button.
  const bar = store.nonLowPowerTasks.length > 0 ? { height: BUTTON_HEIGHT, content: button } : undefined;
  return (
    <RoomPanes
      rooms={roomList.map(({ roomName }) => roomName)}
      current={roomList.indexOf(selectedRoom)}
      onRoom={(index) => store.setSelectedRoom(roomList[index])}
      inset={bar?.height ?? 0}
      bar={bar}
      look={look}
    >
      {(_, inset) => (
        <FlatList
          data={roomTasks}
          renderItem={({ item }) => <Row store={store} task={item} />}
          keyExtractor={({ iotId, moduleName }) => `${iotId} ${moduleName}`}
          initialNumToRender={12}
          showsVerticalScrollIndicator={false}
          style={styles.tasks}
          contentContainerStyle={{ paddingBottom: inset }}
        />
      )}
    </RoomPanes>
  );
});

interface RowProps extends Props {
  task: LocalTask;
}

/**
 * Progress is read in Status and not here, so a new percentage needn't redraw the picture and the
 * name.
 */
const Row = observer(({ store, task }: RowProps) => (
  <View style={styles.row}>
    <ProductPicture address={task.productImage} />
    <Text numberOfLines={1} style={styles.name}>
      {task.deviceNickName}
    </Text>
    <Status store={store} task={task} />
  </View>
));

/**
 * The order of the checks matters: a confirmed task shows its progress or its place in the queue
 * before range or power type is looked at.
 */
const Status = observer(({ store, task }: RowProps) => {
  if (!awaitsUser(task)) {
    // Confirming sets progress to 0, so a queued task falls through to the text below; from 1
    // percent on the bar replaces it.
    if (task.progress > 0) return <UpgradeProgress isSmall percent={task.progress} />;
    // When nothing runs, upgradingTask is an empty object and its deviceName is undefined.
    return <TaskState text={hasName(task, store.upgradingTask.deviceName) ? texts.upgrading : texts.waiting} />;
  }
  // A low-power device may be asleep and unseen by the scan, so it keeps its button even when out
  // of range; the store then asks the user to wake it.
  if (!isLowPower(task) && task.outOfRange) return <TaskState text={texts.outOfRange} />;
  const title = isLowPower(task) ? texts.toActivate : texts.upgrade;
  return <PillButton isDebounced isFilled title={title} onPress={() => void store.upgrade(task)} />;
});

const styles = StyleSheet.create({
  heading: { alignSelf: "flex-start", marginBottom: dimens.upAndDownSpacing },
  spinner: { marginLeft: scale(6), transform: [{ scale: 0.75 }] },
  tasks: { backgroundColor: colors.white },
  row: {
    height: scaleHeight(60),
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: dimens.innerEdgeDistance,
    columnGap: scale(8),
  },
  name: { flex: 1, fontSize: dimens.fontSize14, color: colors.colorFontMain },
});

/**
 * The active tab is white like the task list, so the two join, while the other tabs keep the
 * page's background.
 */
const look = StyleSheet.create({
  tabStyle: { backgroundColor: colors.colorBackground },
  tabItem: { backgroundColor: colors.colorBackground },
  tabActiveItem: { backgroundColor: colors.white },
});
