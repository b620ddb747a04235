/*
 * Draws the cloud's upgrades from the store and sends the user's taps back to it, keeping no state
 * of its own. LoadView decides between the products and the empty view. Product and Line observe
 * separately: Product reads the fold set and the tasks' status, Line reads the progress.
 * Confirming, sending and loading anew are the store's work, for one product by its own button or
 * for all waiting tasks by the one below the list.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { Image, ScrollView, StyleSheet, Text, View } from "react-native";
import { UPGRADE_STATUS } from "../../base/constant/upgrade";
import { UpgradeProgress } from "../../base/page/device/UpgradeProgress";
import { DebounceTouchableOpacity } from "../../base/widget/button/DebounceTouchableOpacity";
import { PillButton } from "../../base/widget/button/PillButton";
import { Caption } from "../../base/widget/row/Caption";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { LoadView } from "../../base/widget/state/LoadView";
import { colors, dimens, images, scale, scaleHeight } from "../resource";
import type { CloudUpgradeTask } from "./cloud";
import { NothingToUpgrade, ProductPicture, TaskState, UpgradeAllButton } from "./pieces";
import { texts } from "./strings";
import type { CloudUpgrades, ProductRow } from "./WifiUpgradeStore";

/**
 * A push changes a task's progress but not its upgradeStatus, so a task that was just confirmed
 * counts as running only after the list has been loaded again.
 */
const isRunning = (task: CloudUpgradeTask) => task.upgradeStatus === UPGRADE_STATUS.IN_PROGRESS;

/** The cloud tab: a row for each product, which unfolds into its tasks. */
export const WifiUpgradeView = ({ store }: { store: CloudUpgrades }) => (
  <LoadView of={store.products} empty={<NothingToUpgrade />}>
    {(products) => (
      <>
        <ScrollView showsVerticalScrollIndicator={false}>
          <Caption text={texts.unUpgradeList} />
          <CardGroup viewStyle={styles.card}>
            {products.map((product, position) => (
              <Product key={`${product.pid} ${position}`} store={store} product={product} />
            ))}
          </CardGroup>
        </ScrollView>
        <UpgradeAllButton isBusy={store.checkAllTasksUpgrading} onPress={() => store.fastUpgrade()} />
      </>
    )}
  </LoadView>
);

/**
 * One running task replaces the button for the whole product. With one task running and another
 * waiting, the waiting one can go out only by the button below the list, which takes the waiting
 * tasks of all products.
 */
const Product = observer(({ store, product }: { store: CloudUpgrades; product: ProductRow }) => {
  const { pid, productName, productImage, taskInfoList } = product;
  // The set lives in the store and goes by pid, so a product stays unfolded when the list is
  // replaced by a new one.
  const isUnfolded = store.unfoldPids.has(pid);
  return (
    <View style={styles.product}>
      <View style={styles.head}>
        <ProductPicture address={productImage} />
        <DebounceTouchableOpacity
          aria-expanded={isUnfolded}
          onPress={() => store.updateFoldStatus(pid)}
          style={styles.fold}
        >
          <Text numberOfLines={1} style={styles.name}>
            {productName}
          </Text>
          <Image source={isUnfolded ? images.grayDownArrow() : images.grayUpArrow()} style={styles.arrow} />
        </DebounceTouchableOpacity>
        {taskInfoList.some(isRunning) ? (
          <TaskState text={`${texts.upgrading}...`} />
        ) : (
          <PillButton isDebounced isFilled title={texts.upgrade} onPress={() => void store.upgrade(product)} />
        )}
      </View>
      {isUnfolded && taskInfoList.map((task, position) => <Line key={`${task.taskId} ${position}`} task={task} />)}
    </View>
  );
});

/**
 * The slash stays even if a name is absent: a task without a module name reads as the device's
 * name and a slash. A progress of null counts as 0, which showsZero lets appear.
 */
const Line = observer(({ task }: { task: CloudUpgradeTask }) => (
  <View style={styles.line}>
    <Text numberOfLines={1} style={styles.task}>
      {`${task.deviceNickName ?? ""}/${task.moduleNickName ?? ""}`}
    </Text>
    {isRunning(task) && <UpgradeProgress isSmall showsZero percent={task.progress ?? 0} />}
  </View>
));

/**
 * The fold area takes the width that is left and the full height of the head, so a tap beside the
 * name works too. The name shrinks but doesn't grow, which keeps the arrow right behind a short
 * one.
 */
const styles = StyleSheet.create({
  card: { width: scale(343) },
  product: { paddingHorizontal: dimens.innerEdgeDistance },
  head: { height: scaleHeight(60), flexDirection: "row", alignItems: "center", columnGap: scale(12) },
  fold: { flex: 1, alignSelf: "stretch", flexDirection: "row", alignItems: "center", columnGap: scale(4) },
  name: { flexShrink: 1, fontSize: dimens.fontSize16, color: colors.colorFontMain },
  arrow: { width: scale(16), height: scale(16) },
  line: {
    height: scale(20),
    flexDirection: "row",
    alignItems: "center",
    marginLeft: scale(44),
    marginBottom: scale(14),
    columnGap: scale(8),
  },
  task: { flex: 1, fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
});
