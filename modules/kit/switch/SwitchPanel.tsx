import * as React from "react";
import { PanelPage } from "../../base/page/device/panelPages";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { KeyCard } from "./KeyCard";
import { isAllClose, type SwitchKeyRecord } from "./keys";
import type { SwitchStore } from "./SwitchStore";

/** The switch, and what each of its keys does. A tap on a key's card changes that; it never runs the key's scene. */
export class SwitchPanel<Store extends SwitchStore = SwitchStore> extends PanelPage<Store> {
  override renderMeshChildRenView(): React.ReactNode {
    const store = this.initData();
    if (store.isVisitor()) return null;
    return store.keys.map((key, i) => (
      <CardGroup key={i}>
        <KeyCard of={key} duty={key.hasConfigured ? (key.name ?? "") : undefined} onPress={() => this.openKey(key)} />
      </CardGroup>
    ));
  }

  private openKey(key: SwitchKeyRecord): void {
    const { navigation } = this.props;
    const { id, localSceneId, iotId, identifier } = key;
    if (isAllClose(key)) navigation.navigate("SceneChooseRoom", { id, localSceneId });
    else navigation.navigate("DeviceChooseScene", { iotId, identifier, sceneId: id });
  }
}
