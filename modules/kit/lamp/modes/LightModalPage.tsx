import type * as React from "react";
import { BasePage } from "../../../base/page/BasePage";
import { Caption } from "../../../base/widget/row/Caption";
import { CardGroup } from "../../../base/widget/row/CardGroup";
import { CardText } from "../../../base/widget/row/CardText";
import type { NavigationBarProps } from "../../../base/widget/layout/NavigationBar";
import { PageScroll } from "../../../base/widget/layout/PageScroll";
import { PillButton } from "../../../base/widget/button/PillButton";
import { LoadView } from "../../../base/widget/state/LoadView";
import { LightModal } from "../../light/LightModal";
import { perToNum } from "../../light/scales";
import { images, strings } from "../resource";
import type { LampStores } from "../stores";

/** The light modes of a lamp: its own, which are as they are, and those that the user has saved. */
export class LightModalPage extends BasePage<LampStores> {
  override navigationOptions(): NavigationBarProps {
    return { title: strings.saveScene };
  }

  override onOpen(): void {
    this.holdStore(this.props.lamp.LightModalStore, () => {});
  }

  override renderContent(): React.ReactNode {
    const { lightScene, savedModes } = this.props.lamp.LampDetailStore;
    const modes = this.props.lamp.LightModalStore;
    return (
      <PageScroll>
        <Caption text={strings.builtInModes} />
        <CardGroup>
          {lightScene.map(({ lightModeId, name, details: { ColorTemperature, BrightValue } }) => (
            <CardText
              key={lightModeId}
              leftTitle={name}
              title={strings.kelvinAndBrightness(ColorTemperature.value, perToNum(BrightValue.value))}
              hiddenRightRowIcon
            />
          ))}
        </CardGroup>
        <LoadView of={savedModes} empty={null} compact>
          {(customModals) => (
            <>
              <Caption text={strings.savedModes}>
                <PillButton title={strings.edit} onPress={() => modes.setIsDeleteScene(!modes.isDelete)} />
              </Caption>
              <CardGroup>
                {customModals.map((mode) => (
                  <CardText
                    key={mode.id}
                    leftTitle={mode.name}
                    rightIcon={modes.isDelete ? images.deleteScene() : images.rightRowIcon()}
                    onPressEvent={() => (modes.isDelete ? void modes.deleteScene(mode) : modes.open(mode))}
                  />
                ))}
              </CardGroup>
            </>
          )}
        </LoadView>
      </PageScroll>
    );
  }

  override onCustomizeView(): React.ReactNode {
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
