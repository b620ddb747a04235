/*
 * Lists the voice services under a heading and a remark. Opening the page asks the store for the
 * list, and `LoadView` hands the loaded list on to be drawn as one card. A tap on a row leads to
 * `H5Page` with the name and address of that service.
 */
import type * as React from "react";
import { StyleSheet, Text } from "react-native";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import { LoadView } from "../../base/widget/state/LoadView";
import { EntryPage } from "../EntryPage";
import { colors, dimens, images, scale } from "../resource";
import type { MineVoiceStore, VoiceSkill } from "./MineVoiceStore";

const texts = {
  title: "智能语音",
  heading: "智能音箱服务",
  remark: "链接智能音箱后，可通过语音控制设备",
  // The leading spaces keep the remark apart from the name before it.
  sharedBy: (sharer: string) => `  (来自${sharer}的分享)`,
};

export class VoiceManagementPage extends EntryPage<{ MineVoiceStore: typeof MineVoiceStore }> {
  protected override readonly pageTitle = texts.title;
  private readonly store = this.props.MineVoiceStore;

  override onOpen(): void {
    this.holdStore(this.store, () => this.store.getVoiceList());
  }

  /**
   * An arrow function in a field, so that `this` still holds when `map` gets it bare. A skill has
   * no id, so its position is the key.
   */
  private readonly renderSkill = ({ icon, name, url, sharer }: VoiceSkill, position: number) => (
    <CardText
      key={position}
      size="big"
      leftIcon={icon ? { uri: icon } : images.default()}
      leftTitle={name}
      leftRemarkText={sharer ? texts.sharedBy(sharer) : ""}
      onPressEvent={() => this.props.navigation.navigate("H5Page", { title: name, url })}
    />
  );

  override renderContent(): React.ReactNode {
    // Loading draws nothing here, as the store already wraps its request in `withLoading`.
    return (
      <PageScroll>
        <Text accessibilityRole="header" style={styles.heading}>
          {texts.heading}
        </Text>
        <Text style={styles.remark}>{texts.remark}</Text>
        <LoadView of={this.store.voiceList} loading={null} empty={null}>
          {(skills) => <CardGroup>{skills.map(this.renderSkill)}</CardGroup>}
        </LoadView>
      </PageScroll>
    );
  }
}

const marginHorizontal = dimens.outEdgeDistance + dimens.innerEdgeDistance;
const styles = StyleSheet.create({
  heading: { marginHorizontal, marginTop: scale(16), fontSize: dimens.fontSize16, color: colors.colorFontMain },
  remark: { marginHorizontal, marginTop: scale(6), fontSize: dimens.fontSize12, color: colors.colorFontRemark },
});
