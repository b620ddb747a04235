/*
 * Lists the scenes by section with a tick on each row, above a footer link that opens another
 * bundle to make a new scene. The store holds both the sections and the ticks, and `load` renews
 * them when the page opens and when it is returned to. Finishing takes the body from the store, or
 * shows a tip when nothing is ticked.
 */
import { Observer } from "mobx-react";
import * as React from "react";
import { SectionList, StyleSheet, Text, TouchableOpacity } from "react-native";
import { openBundle } from "../../base/bundle/openBundle";
import { CommonModal } from "../../base/plugin/CommonModal";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import { CardTick } from "../../base/widget/row/CardTick";
import { SectionHeader } from "../../base/widget/row/SectionHeader";
import { LoadView } from "../../base/widget/state/LoadView";
import { AddingPage } from "./AddingPage";
import { pictureOf, pictureStyleOf } from "./images";
import { ListEnd, OPEN_BELOW } from "./ListEnd";
import type { ScreenWidgetsBody } from "./records";
import type { SceneRow, SelectSceneSource } from "./SelectSceneStore";
import { screenSetting } from "./strings";

/**
 * Handed to the `Scene` bundle when it opens; `firstPage` names the page it starts on.
 */
const NEW_MANUAL_SCENE = { firstPage: "CreatManualScenePage", scene_type: 1 };

/** Chooses scenes for the screen, and leads to the making of a new one. */
export class SelectScenePage extends AddingPage<{ SelectSceneStore: SelectSceneSource }> {
  protected override readonly pageTitle = screenSetting.addSence;

  /**
   * The store drops the ticks before it asks, because a row's key is its place: "0 1" is the
   * second scene of the first section, and could be another scene in the next answer. Ticks that
   * weren't added yet are therefore lost on return.
   */
  private load(): void {
    this.props.SelectSceneStore.bindWightComponents(this.props.route.params.iotId);
  }

  override getInitProps() {
    return OPEN_BELOW;
  }

  override onOpen(): void {
    this.holdStore(this.props.SelectSceneStore, () => this.load());
  }

  /** Perhaps with a scene that he has just made. */
  override onReturn(): void {
    this.load();
  }

  /**
   * Undefined means that there is nothing to send; the tip tells why the page stays.
   */
  protected override choice(): ScreenWidgetsBody | undefined {
    const body = this.props.SelectSceneStore.getAddWightList();
    if (!body) CommonModal.showShort(screenSetting.selectSceneTips);
    return body;
  }

  /**
   * Reads the selection, so it has to run inside an observer. The list calls `renderItem` outside
   * this page's own render, hence the `Observer` around each row.
   */
  private renderRow(row: SceneRow) {
    const { selection } = this.props.SelectSceneStore;
    return (
      <CardTick
        size="big"
        viewStyle={styles.card}
        leftIcon={pictureOf(row.scene)}
        leftIconStyle={pictureStyleOf(row.scene)}
        leftTitle={row.scene.nickName}
        leftRemarkText={row.scene.roomName}
        isTick={selection.isChosen(row)}
        onPressEvent={() => selection.toggle(row)}
      />
    );
  }

  /**
   * `isEmpty` answers false even for no sections, so that the footer and its link to make a first
   * scene still show.
   */
  override renderContent(): React.ReactNode {
    return (
      <LoadView of={this.props.SelectSceneStore.senceList} isEmpty={() => false}>
        {(sections) => (
          <SectionList
            sections={sections}
            stickySectionHeadersEnabled={false}
            initialNumToRender={20}
            showsVerticalScrollIndicator={false}
            contentContainerStyle={styles.list}
            renderSectionHeader={({ section }) => <SectionHeader text={section.tapName} />}
            renderItem={({ item }) => <Observer>{() => this.renderRow(item)}</Observer>}
            ListFooterComponent={Footer}
          />
        )}
      </LoadView>
    );
  }
}

/**
 * Declared outside the page to stay the same component from render to render; an inline one would
 * be mounted anew each time.
 */
const Footer = () => (
  <ListEnd tip={screenSetting.addSenceFooterTitle}>
    <TouchableOpacity accessibilityRole="button" onPress={() => openBundle("Scene", NEW_MANUAL_SCENE)}>
      <Text style={styles.link}>{screenSetting.addSenceFooterSubTitle}</Text>
    </TouchableOpacity>
  </ListEnd>
);

const styles = StyleSheet.create({
  list: { paddingHorizontal: scale(16) },
  card: { marginBottom: dimens.upAndDownSpacing },
  link: { padding: scale(12), fontSize: dimens.fontSize14, color: colors.colorTheme },
});
