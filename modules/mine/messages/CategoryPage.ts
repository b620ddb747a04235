import type { Id } from "../../base/cloud/records";
import { BasePage } from "../../base/page/BasePage";
import { leaveAndTell, type ToldParams } from "../leaveAndTell";

/** As the message centre gives them, or a push. */
export interface CategoryParams extends ToldParams {
  title?: string;
  type?: Id;
}

/** The messages of one category. A push makes such a page the first of the bundle. */
export class CategoryPage<Stores extends object> extends BasePage<Stores, CategoryParams> {
  override onLeftPress(): void {
    leaveAndTell(this.props);
  }
}
