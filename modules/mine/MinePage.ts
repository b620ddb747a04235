import { BasePage } from "../base/page/BasePage";
import { leave } from "../base/page/leave";
import type { RouteParams } from "../base/page/Navigation";
import { BundlePlugin } from "../base/plugin/BundlePlugin";

/** A page that usually lies above another. A push can make it the first, and leaving it then closes the bundle. */
export class MinePage<Stores extends object = object, Params extends object = RouteParams> extends BasePage<
  Stores,
  Params
> {
  override onLeftPress(): void {
    leave(this.props.navigation);
  }

  protected override goBackOnce(): void {
    if (this.props.navigation.isFocused()) leave(this.props.navigation);
  }
}

/** A page to which the tabs lead. Its back button closes the bundle, also when another page lies below it. */
export class EntryPage<Stores extends object, Params extends object = RouteParams> extends BasePage<Stores, Params> {
  override onLeftPress(): void {
    BundlePlugin.closeBundle();
  }
}
