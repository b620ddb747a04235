import * as React from "react";
import { BasePage } from "../../base/page/BasePage";
import { Caption } from "../../base/widget/row/Caption";
import type { CardBaseProps } from "../../base/widget/row/CardBase";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { LoadView } from "../../base/widget/state/LoadView";
import type { Family } from "../../kit/family/cloud";
import { aboutFamily } from "../../kit/family/family";
import { dimens, scale, scaleHeight } from "../resource";
import type { Stores } from "../stores";

type ListStores = Pick<Stores, "FamilyListStore">;

/** The user's homes, and a button below them that stays on screen however many they are. */
export abstract class FamilyListPage<OwnStores extends ListStores = ListStores> extends BasePage<OwnStores> {
  abstract caption(count: number): string;

  /** `line` says which home it is. */
  abstract renderFamily(family: Family, line: CardBaseProps): React.ReactNode;

  abstract renderButton(): React.ReactNode;

  override onOpen(): void {
    void this.props.FamilyListStore.getFamilies();
  }

  override renderContent(): React.ReactNode {
    return (
      <LoadView of={this.props.FamilyListStore.familyList} empty={this.renderList([])}>
        {(families) => this.renderList(families)}
      </LoadView>
    );
  }

  private renderList(familyList: Family[]) {
    return (
      <>
        <Caption text={this.caption(familyList.length)} />
        <CardGroup scrolls viewStyle={{ maxHeight: heightFor(familyList.length) }}>
          {familyList.map((family) => (
            <React.Fragment key={family.familyId}>
              {this.renderFamily(family, {
                size: "big",
                leftTitle: family.familyName,
                leftRemarkText: aboutFamily(family),
              })}
            </React.Fragment>
          ))}
        </CardGroup>
        {this.renderButton()}
      </>
    );
  }
}

const SPACE = dimens.screenHeight - scale(230);
const LINE = scaleHeight(72);

/** Of a list that is too long for its space the last line is cut through, which shows that more follow. */
const heightFor = (lines: number) => (lines * LINE > SPACE ? (Math.round(SPACE / LINE) - 0.5) * LINE : SPACE);
