import { BasePage } from "../base/page/BasePage";
import type { RouteParams } from "../base/page/Navigation";

/** A page to which the tabs lead. Its back button closes the bundle, also when another page lies below it. */
export class EntryPage<Stores extends object, Params extends object = RouteParams> extends BasePage<Stores, Params> {
  override onLeftPress(): void {
    this.props.navigation.closeBundle();
  }
}
