import { BasePage } from "../base/page/BasePage";
import { leave } from "../base/page/leave";
import type { RouteParams } from "../base/page/Navigation";

/** A page that usually lies above another. A push can make it the first, and its back button then closes the bundle. */
export class MinePage<Stores extends object = object, Params extends object = RouteParams> extends BasePage<
  Stores,
  Params
> {
  override onLeftPress(): void {
    leave(this.props.navigation);
  }
}
