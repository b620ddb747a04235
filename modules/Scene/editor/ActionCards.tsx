import { observer } from "mobx-react";
import * as React from "react";
import { StyleSheet, View } from "react-native";
import { confirm } from "../../base/dialog/confirm";
import { LoadingView } from "../../base/widget/state/LoadingView";
import { sendSearch } from "../findDevice";
import { type Item, textOf } from "../model/items";
import { blockOf } from "../model/merge";
import { dimens, pictureAt, strings } from "../resource";
import { AddButton, BlockTitle } from "./blocks";
import { CardIntelligent } from "./CardIntelligent";
import type { SceneEditorStore } from "./SceneEditorStore";
import { actionSummary, hasCard } from "./summary";

/** "就执行": a card for each element that acts. */
export const ActionCards = observer(function ActionCards(props: { store: SceneEditorStore; onAdd: () => void }) {
  const { store, onAdd } = props;
  const { actionList, isLoading } = store;
  if (isLoading)
    return (
      <View style={styles.loading}>
        <LoadingView />
      </View>
    );
  return (
    <>
      <BlockTitle text={strings.thenText} />
      {actionList.filter(hasCard).map((item, i) => cardOf(store, item, i))}
      <AddButton title={actionList.length > 0 ? strings.addMoreText : strings.addText} onPress={onAdd} />
    </>
  );
});

function cardOf(store: SceneEditorStore, item: Item, key: number) {
  const { params } = item;
  const block = blockOf(store.actionList, params);
  const device = store.deviceOf(item);
  const remove = async () => {
    if (await confirm({ title: strings.CreatManualScene.delText })) store.delIntelligentDeviceList(item);
  };
  return (
    <CardIntelligent
      key={key}
      picture={pictureAt(params.purposeImageUrl) ?? pictureAt(device?.purposeImageUrl)}
      name={textOf(device?.purposeName) || textOf(params.purposeName)}
      summary={actionSummary(item, block)}
      onFind={params.hasSearchBtn ? () => sendSearch(params) : undefined}
      onDelete={() => void remove()}
      onEdit={() =>
        store.values.editAction({ item, block, device, onDone: (fresh) => store.setDataByDataArray(fresh, block) })
      }
    />
  );
}

const styles = StyleSheet.create({ loading: { height: dimens.scale(200) } });
