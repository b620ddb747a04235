/*
 * Draws the action half of the editor from the store's `actionList`: a spinner while newly chosen
 * devices get their first actions, otherwise one card for each item that passes `hasCard`, then
 * the button to add more. The observer works out each card's face as plain data, so the memoised
 * card can compare faces by value and skip a redraw. Deleting and editing hand the item itself
 * back to the store.
 */
import { isEqual } from "es-toolkit/predicate/isEqual";
import { observer } from "mobx-react";
import * as React from "react";
import { StyleSheet, View } from "react-native";
import { confirm } from "../../base/dialog/confirm";
import { LoadingView } from "../../base/widget/state/LoadingView";
import { sendSearch } from "../findDevice";
import { type Item, textOf } from "../model/items";
import { blockOf } from "../model/merge";
import { pictureAt, scale, strings } from "../resource";
import { AddButton, BlockTitle } from "./blocks";
import { CardIntelligent } from "./CardIntelligent";
import type { SceneEditorStore } from "./SceneEditorStore";
import { actionSummary, hasCard } from "./summary";

/** "就执行": a card for each element that acts. */
export const ActionCards = observer(function ActionCards(props: { store: SceneEditorStore; onAdd: () => void }) {
  const { store, onAdd } = props;
  const { actionList, isLoading } = store;
  // The add button is gone as well during this time; the store would drop a second choice anyway.
  if (isLoading)
    return (
      <View style={styles.loading}>
        <LoadingView />
      </View>
    );
  return (
    <>
      <BlockTitle text={strings.thenText} />
      {actionList.filter(hasCard).map((item, i) => (
        <ActionCard key={i} store={store} item={item} face={faceOf(store, item)} />
      ))}
      <AddButton title={actionList.length > 0 ? strings.addMoreText : strings.addText} onPress={onAdd} />
    </>
  );
});

/** What a card shows. */
function faceOf(store: SceneEditorStore, item: Item) {
  const { params } = item;
  // Undefined until the device list arrives, and then the item's saved values stand in. For the
  // name the device goes first, for the picture the item does.
  const device = store.deviceOf(item);
  return {
    picture: pictureAt(params.purposeImageUrl) ?? pictureAt(device?.purposeImageUrl),
    name: textOf(device?.purposeName) || textOf(params.purposeName),
    summary: actionSummary(item, blockOf(store.actionList, params)),
  };
}

interface ActionCardProps {
  store: SceneEditorStore;
  item: Item;
  face: ReturnType<typeof faceOf>;
}

/** Drawn again only when it would look different: not when the device list arrives, nor when another card is edited. */
const ActionCard = React.memo(
  function ActionCard({ store, item, face }: ActionCardProps) {
    const remove = async () => {
      if (await confirm({ title: strings.CreatManualScene.delText })) store.delIntelligentDeviceList(item);
    };
    // The memo doesn't compare these handlers, so they may date from an earlier draw. They depend
    // on `store` and `item` alone, and a new item forces a redraw.
    return (
      <CardIntelligent
        {...face}
        onFind={item.params.hasSearchBtn ? () => sendSearch(item.params) : undefined}
        onDelete={() => void remove()}
        onEdit={() => store.editAction(item)}
      />
    );
  },
  (before, now) => before.item === now.item && isEqual(before.face, now.face),
);

const styles = StyleSheet.create({ loading: { height: scale(200) } });
