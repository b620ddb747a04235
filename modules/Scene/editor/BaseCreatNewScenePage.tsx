/*
 * The frame that scene editors share: name, conditions, actions and foot bar on one page, along
 * with the title bar and the ways out. On opening, the route's params go to the store, which
 * either loads a saved scene or begins a new one, and the content waits for that. Edits go to the
 * store. Subclasses fill the gaps through the render methods and getters, and decide what follows
 * a save. Callbacks that return from a dialog check that the page still holds its store before
 * they touch it.
 */
import * as React from "react";
import { ScrollView, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { askFilledName } from "../../base/dialog/askName";
import { confirm } from "../../base/dialog/confirm";
import { BasePage } from "../../base/page/BasePage";
import type { FromLaunch } from "../../base/page/routes";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import { LoadView } from "../../base/widget/state/LoadView";
import type { SceneMenuNode } from "../cloud";
import { sceneTypeName } from "../model/constants";
import { textOf } from "../model/items";
import { colors, dimens, scale, strings } from "../resource";
import { ValueSheets } from "../values/ValueSheets";
import { ActionCards } from "./ActionCards";
import { BlockTitle, type FootAction, FootBar } from "./blocks";
import type { ActionPickerParams } from "./handOver";
import type { EditorStart, SceneEditorStore } from "./SceneEditorStore";

export type EditorParams = FromLaunch<EditorStart & SceneMenuNode>;

/** The editor of a scene. A kind of scene gives its store, its conditions, and what follows a save. */
export abstract class BaseCreatNewScenePage<Stores extends object> extends BasePage<Stores, EditorParams> {
  private readonly list = React.createRef<ScrollView>();
  protected override readonly takesBackKey = true;

  protected abstract get store(): SceneEditorStore;
  /** The cards under "如果". */
  protected abstract renderRuleView(): React.ReactNode;
  /**
   * Called without being awaited, so an implementation must deal with its own failures; a
   * rejection would go unhandled.
   */
  protected abstract onSavePressEvent(): Promise<void>;

  /** Override to draw a row below the name. */
  protected renderPictureRow(): React.ReactNode {
    return null;
  }

  /** Override to draw a block below the actions. */
  protected renderTimingView(): React.ReactNode {
    return null;
  }

  /** Override to draw a button before "删除" in the title bar of a saved scene. */
  protected renderDetailButton(): React.ReactNode {
    return null;
  }

  /** Override to offer a button beside "保存". */
  protected get secondAction(): FootAction | undefined {
    return undefined;
  }

  /**
   * The route may carry no params. The empty object then means a new scene, because the store
   * finds no `sceneId` to load.
   */
  protected get params(): EditorParams {
    return this.props.route.params ?? {};
  }

  override onOpen() {
    this.holdStore(this.store, () => this.store.getInitData(this.params));
  }

  override navigationOptions(): NavigationBarProps {
    // The same test by which the store chooses between loading and beginning afresh. A new scene
    // has nothing to delete, so its right side stays empty.
    if (!textOf(this.params.sceneId)) return { title: strings.CreatManualScene.pageTitle };
    const rightComponent = (
      <View style={styles.right}>
        {this.renderDetailButton()}
        <TouchableOpacity accessibilityRole="button" onPress={() => this.onRightPress()} style={styles.deleteButton}>
          <Text style={styles.delete}>{strings.deleteScene}</Text>
        </TouchableOpacity>
      </View>
    );
    return { title: strings.editScene, leftRightWidth: SIDE, rightComponent };
  }

  override onLeftPress() {
    void this.askAndLeave();
  }

  private async askAndLeave() {
    const { navigation } = this.props;
    // A new scene counts as changed from the start, so leaving it asks every time. A saved scene
    // that is unchanged, or hasn't loaded yet, is left without a question.
    if (this.store.checkNeedUpdate() && !(await confirm({ title: strings.sceneOnLeftPressText }))) return;
    // Another page may have come to the front while the question was open; popping now would act
    // on that one.
    if (!navigation.isFocused()) return;
    // to the menu, past the page on which an automation got its first condition
    if (navigation.canGoBack()) navigation.popToTop();
    else navigation.closeBundle();
  }

  override onRightPress() {
    void this.askAndDelete();
  }

  private async askAndDelete() {
    const isSure = await confirm({ title: strings.CreatManualScene.is_delete_scene_str });
    // The order counts: first the user's answer, then whether the store is still held, and only
    // then the request. If the delete doesn't go through, the editor stays open.
    if (isSure && this.holds(this.store) && (await this.store.deleteSceneById()).ok)
      this.props.navigation.closeBundle();
  }

  private onUpdateSceneTitle() {
    askFilledName(this.store.title, strings.NewScene.sceneTitle, (name) => {
      if (this.holds(this.store)) this.store.setTitle(name);
    });
  }

  private addMorePressEvent() {
    const { store } = this;
    // The list has one entry for each action, not for each device: a device with three actions
    // appears in it three times.
    const params: ActionPickerParams = {
      sceneType: sceneTypeName(store.sceneType),
      selectDeviceList: store.actionList.map((item) => item.params),
      callBack: (choice) => {
        this.list.current?.scrollTo({ y: 0, animated: false });
        // Not awaited: the store fetches the first actions of each new device in turn, and
        // `isLoading` covers the wait. A choice that comes in during that time is dropped.
        void store.setIntelligentDeviceList(choice);
      },
    };
    this.props.navigation.navigate("SceneIntelligentRoomListPage", params);
  }

  override renderContent() {
    // Passed as a function, so that the scene is built when `LoadView` calls for it and not from a
    // store that is still empty.
    return <LoadView of={this.store.saved}>{() => this.renderScene()}</LoadView>;
  }

  private renderScene() {
    const { store } = this;
    // The foot bar is not ready while `isLoading` is set. The store drops a save in the same
    // state, so the two conditions must stay in step.
    const save = { title: strings.saveText, onPress: () => void this.onSavePressEvent() };
    return (
      <>
        <ScrollView ref={this.list} bounces={false} showsVerticalScrollIndicator={false}>
          <CardGroup>
            <CardText
              size="big"
              leftTitle={strings.sceneName}
              leftRemarkText={store.sceneTypeTitle}
              title={store.title || strings.noSceneName}
              titleStyle={!!store.title && styles.name}
              onPressEvent={() => this.onUpdateSceneTitle()}
            />
            {this.renderPictureRow()}
          </CardGroup>
          <BlockTitle text={strings.ifText} />
          {this.renderRuleView()}
          <ActionCards store={store} onAdd={() => this.addMorePressEvent()} />
          {this.renderTimingView()}
          <View style={styles.end} />
        </ScrollView>
        <FootBar main={save} isReady={!store.isLoading} second={this.secondAction} />
      </>
    );
  }

  /** A sheet that is still on its way must not open over another page. */
  override onBlur(): void {
    this.store.values.clearData();
  }

  override onCustomizeView() {
    return <ValueSheets editor={this.store.values} />;
  }
}

/**
 * One width for the side of the title bar and for the row inside it. Changing just one of them
 * would make the buttons overflow or sit off the edge.
 */
const SIDE = scale(96);
const styles = StyleSheet.create({
  right: { width: SIDE, flexDirection: "row", alignItems: "center", justifyContent: "flex-end", gap: scale(10) },
  deleteButton: { height: scale(44), justifyContent: "center", paddingLeft: scale(8), paddingRight: scale(16) },
  delete: { fontSize: dimens.fontSize16, color: colors.red },
  name: { color: colors.colorFontMain },
  end: { height: dimens.upAndDownSpacing },
});
