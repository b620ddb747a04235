/*
 * Fills the base device page with a lamp's controls by overriding its hooks for the store, the
 * page options and the content. `initData` gives the one store that all the controls share, so a
 * control that switches `scrollEnable` there also decides whether the page scrolls. Whether the
 * lamp has colour selects the main control, a separate brightness control and the guide.
 */
import type * as React from "react";
import { StyleSheet, View } from "react-native";
import { BaseMeshDeviceDetail } from "../../base/page/device/BaseMeshDeviceDetail";
import { CardText } from "../../base/widget/row/CardText";
import type { LampDetailStore } from "./LampDetailStore";
import { Brightness } from "./panel/Brightness";
import { ColorLight } from "./panel/ColorLight";
import { ModeStrip } from "./panel/ModeStrip";
import { NameDialog } from "./panel/NameDialog";
import { WhiteLight } from "./panel/WhiteLight";
import { scale, strings } from "./resource";
import type { LampStores } from "./stores";

/** The panel of a lamp or a light group. */
export class LampDetailPage extends BaseMeshDeviceDetail<LampStores, LampDetailStore> {
  override initData(): LampDetailStore {
    return this.props.lamp.LampDetailStore;
  }

  override getInitPageProps() {
    return { hideUseImage: true, hideOnOffSwitch: true, scrollEnabled: this.initData().scrollEnable };
  }

  override childrenComponentDidMount(): void {
    super.childrenComponentDidMount();
    const lamp = this.initData();
    // Not awaited: the guide appears once the phone's storage has answered, and a white lamp never
    // asks for it.
    if (lamp.definition.hasColor) void lamp.openGuide();
  }

  override openMore(): void {
    // A light group is asked about first, since it has one page of its own; otherwise a definition
    // named `X` needs a route `XMorePage`.
    const { isLightGroup, definition } = this.initData();
    this.props.navigation.navigate(isLightGroup ? "LampGroupMorePage" : `${definition.name}MorePage`);
  }

  private readonly goBindSwitch = () => this.props.navigation.navigate("BindSwitchPage");

  /**
   * Visitors don't get the row that leads to the wall keys.
   */
  override renderMeshChildRenView(): React.ReactNode {
    const lamp = this.initData();
    return (
      <View style={styles.panel}>
        <View style={styles.light}>
          {lamp.definition.hasColor ? <ColorLight lamp={lamp} /> : <WhiteLight lamp={lamp} />}
        </View>
        {lamp.definition.hasColor && <Brightness lamp={lamp} />}
        <ModeStrip lamp={lamp} />
        {!lamp.isVisitor() && <CardText leftTitle={strings.goBindSwitch} onPressEvent={this.goBindSwitch} />}
        <NameDialog lamp={lamp} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  panel: {
    flex: 1,
    alignSelf: "stretch",
    alignItems: "center",
    rowGap: scale(16),
    paddingBottom: scale(24),
  },
  /** In the middle of the room that the rest leaves, which lies near the thumb. */
  light: { flexGrow: 1, alignSelf: "stretch", justifyContent: "center" },
});
