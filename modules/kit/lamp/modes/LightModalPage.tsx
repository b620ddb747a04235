/*
 * Shows a lamp's light modes in two lists and lets the user change or delete the saved ones.
 * LampDetailStore supplies both lists, while LightModalStore keeps the delete state and the mode
 * being changed. A tap on a saved mode goes to that store's open, which sets editModal and so
 * makes the sheet visible; what is tried on the sheet goes through the same store to the lamp.
 */
import type * as React from "react";
import { BasePage } from "../../../base/page/BasePage";
import { Caption } from "../../../base/widget/row/Caption";
import { PageScroll } from "../../../base/widget/layout/PageScroll";
import { LightModal } from "../../light/LightModal";
import { BuiltInModes, SavedModes } from "../../light/ModeLists";
import { strings } from "../resource";
import type { LampStores } from "../stores";

/** The light modes of a lamp: its own, which are as they are, and those that the user has saved. */
export class LightModalPage extends BasePage<LampStores> {
  protected override readonly pageTitle = strings.saveScene;

  override onOpen(): void {
    this.holdStore(this.props.lamp.LightModalStore, () => {});
  }

  override renderContent(): React.ReactNode {
    // The built-in modes get no handlers here, so only saved ones can be opened or deleted.
    const { lightScene, savedModes } = this.props.lamp.LampDetailStore;
    const modes = this.props.lamp.LightModalStore;
    return (
      <PageScroll>
        <Caption text={strings.builtInModes} />
        <BuiltInModes modes={lightScene} />
        <SavedModes
          of={savedModes}
          isDelete={modes.isDelete}
          onEdit={() => modes.setIsDeleteScene(!modes.isDelete)}
          onOpen={(mode) => modes.open(mode)}
          onDelete={(mode) => void modes.deleteScene(mode)}
        />
      </PageScroll>
    );
  }

  override onCustomizeView(): React.ReactNode {
    // The colour wheel depends on the lamp's hasColor.
    const { kelvinRange, definition } = this.props.lamp.LampDetailStore;
    const modes = this.props.lamp.LightModalStore;
    return (
      <LightModal
        visible={modes.editModal !== undefined}
        start={modes.start}
        kelvinRange={kelvinRange}
        hasWheel={definition.hasColor}
        onColor={(light) => modes.showColor(light)}
        onLight={(light) => modes.showBrightness(light)}
        onCancel={() => modes.close()}
        onSure={(light) => void modes.editScene(light)}
      />
    );
  }
}
