/*
 * Shows two fixed rows, each with the name of a service and a text for its state, and reads no
 * store.
 */
import type * as React from "react";
import { BasePage } from "../../base/page/BasePage";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import { colors } from "../resource";
import { strings } from "./strings";

const { UserBind: texts } = strings;

/**
 * A plain function that returns elements, not a component. The rows have no press handler, and the
 * icon on their right is hidden accordingly.
 */
const row = (service: string, state: string) => (
  <CardGroup>
    <CardText hiddenRightRowIcon leftTitle={service} title={state} titleStyle={{ color: colors.colorTheme }} />
  </CardGroup>
);

/** Accounts of other services. None can be bound yet, and no page leads here. */
export class MineBindPage extends BasePage {
  protected override readonly pageTitle = texts.title;

  override renderContent(): React.ReactNode {
    return (
      <>
        {row(texts.weChat, texts.bind)}
        {row(texts.apple, texts.appleAccount)}
      </>
    );
  }
}
