/*
 * Shows the catalogue as tabs under a row of banners and opens the scheme that is tapped. Opening
 * the page starts the store's load, LoadView hands over the subjects, and the tab's index picks
 * both the subject and the layout of its groups. The right header button leads to the group
 * templates instead.
 */
import * as React from "react";
import type { LightBoxScheme } from "../../../base/cloud/api/lightBox";
import { BasePage, type InitProps } from "../../../base/page/BasePage";
import { colors } from "../../../base/resource/colors";
import { scale } from "../../../base/resource/dimens";
import { HeaderTabView } from "../../../base/widget/layout/HeaderTabView";
import { Foot } from "../../../base/widget/layout/PageScroll";
import { LoadView } from "../../../base/widget/state/LoadView";
import { Banners } from "./Banners";
import { MoodGroup, NaturalGroup } from "./GroupCards";
import type { LightBoxSource, Subject } from "./LightBoxStore";
import { SceneCell } from "./SceneCell";
import { strings } from "./strings";

/** Subjects take them in turn, whatever they are called. */
const LAYOUTS = [SceneCell, MoodGroup, NaturalGroup];

/** The shop's window: ready-made lighting by subject. */
export class LightBoxListPage extends BasePage<{ LightBoxStore: LightBoxSource }> {
  protected override readonly pageColor = colors.white;

  override getInitProps(): InitProps {
    return { edges: ["top", "left", "right"] }; // the list passes behind the home indicator
  }

  override navigationOptions() {
    return { rightText: strings.templates, leftRightWidth: scale(64) };
  }

  override onRightPress() {
    this.props.navigation.navigate("GroupTemplateList");
  }

  override onOpen() {
    const { LightBoxStore: store } = this.props;
    this.holdStore(store, () => store.getList());
  }

  /**
   * An arrow property, so this still holds when a card calls it. It passes the whole scheme, from
   * which the detail page takes the picture and the type.
   */
  private readonly openScheme = (value: LightBoxScheme) =>
    this.props.navigation.navigate("LightBoxDetailPage", { value });

  override renderContent() {
    // LoadView watches the catalogue only; banners that failed to load don't keep it from showing.
    const { lightBox, banner } = this.props.LightBoxStore;
    return (
      <LoadView of={lightBox}>
        {(subjects) => (
          <HeaderTabView
            look="plain"
            header={<Banners banners={banner.value} />}
            titles={subjects.map(({ name }) => name)}
          >
            {(tab) => this.renderSubject(subjects[tab]!, tab)}
          </HeaderTabView>
        )}
      </LoadView>
    );
  }

  private renderSubject({ groups }: Subject, tab: number) {
    // The index wraps around: with three layouts, tab 4 gives 4 % 3 = 1, MoodGroup.
    const Group = LAYOUTS[tab % LAYOUTS.length]!;
    return (
      <>
        {groups.map((group, i) => (
          <Group key={i} group={group} onOpen={this.openScheme} />
        ))}
        <Foot />
      </>
    );
  }
}
