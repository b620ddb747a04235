/*
 * Shows one loop's built-in light modes and its saved colours, and changes a saved colour in a
 * sheet. The route brings the loop's suffix, which onOpen passes to SceneListStore; the lists then
 * draw what that store's modes have loaded. A tap on a saved colour goes back to the store, whose
 * editModal opens the sheet and closes it again.
 */
import type * as React from "react";
import { BasePage } from "../../base/page/BasePage";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { Caption } from "../../base/widget/row/Caption";
import { LoadView } from "../../base/widget/state/LoadView";
import { LightModal } from "../../kit/light/LightModal";
import { BuiltInModes, SavedModes } from "../../kit/light/ModeLists";
import { KELVIN_RANGE } from "../../kit/trackLight/loops";
import type { QvKelvoStores } from "../stores";
import { strings } from "../strings";

interface Params {
  /** Not the loop's number, but its suffix. */
  loopNum: number;
}

/** The light modes of one loop: its own, and the colours that the user has saved. */
export class LoopSceneListPage extends BasePage<QvKelvoStores, Params> {
  protected override readonly pageTitle = strings.more_page_title;

  override onOpen(): void {
    const store = this.props.QvKelvoStore.SceneListStore;
    // The store sends its commands to the suffix set here, so this has to come before a sheet is
    // opened. For loop 1 the suffix is 2.
    this.holdStore(store, () => store.initData(this.props.route.params.loopNum));
  }

  override renderContent(): React.ReactNode {
    const store = this.props.QvKelvoStore.SceneListStore;
    return (
      <PageScroll>
        <Caption text={strings.builtInModes} />
        <LoadView of={store.modes.builtIn} empty={null} compact>
          {(modes) => <BuiltInModes modes={modes} />}
        </LoadView>
        <SavedModes
          of={store.modes.saved}
          isDelete={store.isDelete}
          onEdit={() => store.setIsDeleteScene(!store.isDelete)}
          onOpen={(record) => store.open(record)}
          onDelete={(record) => void store.deleteSaveScene(record)}
        />
      </PageScroll>
    );
  }

  override onCustomizeView(): React.ReactNode {
    const store = this.props.QvKelvoStore.SceneListStore;
    // Visibility hangs on editModal alone. After onSure the store clears it when the cloud has
    // taken the change, so a failed save leaves the sheet open with what was set.
    return (
      <LightModal
        visible={store.editModal !== undefined}
        start={store.start}
        kelvinRange={KELVIN_RANGE}
        hasWheel={false}
        hasFloor={false}
        onColor={(light) => store.showColor(light)}
        onLight={(light) => store.showBrightness(light)}
        onCancel={() => store.close()}
        onSure={(light) => void store.editScene(light)}
      />
    );
  }
}
