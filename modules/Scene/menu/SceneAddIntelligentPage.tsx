/*
 * Shows the kinds of scene in captioned groups and leads from a tapped one to the first page of
 * its editing. On opening, the page holds the store and has it load the menu, and LoadView draws
 * from the store's `menuList`. A tap looks up the node's two type fields in a fixed table and
 * navigates with the node's own fields as params.
 */
import * as React from "react";
import { BasePage } from "../../base/page/BasePage";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { Caption } from "../../base/widget/row/Caption";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import { LoadView } from "../../base/widget/state/LoadView";
import type { SceneMenuNode } from "../cloud";
import { textOf } from "../model/items";
import { pictureAt, strings } from "../resource";
import type { MenuStore } from "./SceneAddIntelligentStore";

/** By `nodeType` and `sceneType`. */
const FIRST_STEP: Partial<Record<string, string>> = {
  "click Manual": "CreatManualScenePage",
  "click Light": "CreatManualScenePage",
  "time Auto": "CreatChooseAutoTimePage",
  "device Auto": "SceneIntelligentListPage",
};

/**
 * Groups at index 0 and 1 show icons. As the store keeps at most three groups, only the third goes
 * without.
 */
const GROUPS_WITH_PICTURES = 2;

/** The ways to begin a scene. */
export class SceneAddIntelligentPage extends BasePage<{ SceneAddIntelligentStore: MenuStore }> {
  protected override readonly pageTitle = strings.NewScene.pageTitle;

  override onOpen() {
    const store = this.props.SceneAddIntelligentStore;
    this.holdStore(store, () => store.getMenuList());
  }

  /**
   * A node of type "time" and scene type "Auto" gives the key "time Auto" and so opens
   * CreatChooseAutoTimePage. For a pair that the table lacks, a tap does nothing. `scene_type` and
   * `sceneId` stand after the spread, so they win over fields of the same name in the node.
   */
  private begin(node: SceneMenuNode) {
    const page = FIRST_STEP[`${node.nodeType} ${node.sceneType}`];
    // a new scene, also when the bundle was launched with the id of a saved one
    if (page) this.props.navigation.navigate(page, { ...node, scene_type: node.nodeMode, sceneId: "" });
  }

  override renderContent() {
    return (
      <LoadView of={this.props.SceneAddIntelligentStore.menuList}>
        {(groups) => (
          <PageScroll>
            {groups.map(({ title, nodes }, group) => (
              <React.Fragment key={group}>
                <Caption text={textOf(title)} />
                <CardGroup>
                  {nodes.map((node, i) => (
                    <CardText
                      key={i}
                      size="big"
                      leftTitle={textOf(node.nodeName)}
                      leftIcon={group < GROUPS_WITH_PICTURES ? pictureAt(node.nodeIcon) : undefined}
                      onPressEvent={() => this.begin(node)}
                    />
                  ))}
                </CardGroup>
              </React.Fragment>
            ))}
          </PageScroll>
        )}
      </LoadView>
    );
  }
}
