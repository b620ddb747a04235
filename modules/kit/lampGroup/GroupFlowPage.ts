import type { MeshLinkStatus } from "../../base/constant/link";
import { BasePage } from "../../base/page/BasePage";
import { createEmptyStore } from "../../base/page/holders";
import { MeshConnectStore } from "../../base/store/MeshConnectStore";
import { ManualGroupStore } from "./ManualGroupStore";

/** What a bundle that routes the two pages has among its stores. */
export const lampGroupStores = { ManualGroupStore, MeshConnectStore };

/** Held in place of the stores, which the first page hands to the second. */
const FLOW_IN_FRONT = createEmptyStore();

export interface GroupFlowParams {
  /** The link of the panel from which the user comes. */
  meshBlutoothLink?: MeshLinkStatus;
  /** False: the phone stays linked when the flow ends. */
  isNeedDisConnect?: boolean;
  /** Leads on when the flow ends, in place of the page's own way back. */
  back?: () => void;
}

/** One of the two pages on which a lamp group is made. The second replaces the first, and takes stores and link over. */
export abstract class GroupFlowPage extends BasePage<typeof lampGroupStores, GroupFlowParams> {
  /** The use of the stores that ends with this page; nothing once it has been handed on. */
  protected flow?: { readonly over: boolean };

  /** The way back where the opener has named none. */
  protected abstract leave(): void;

  override onOpen(): void {
    this.holdStore(FLOW_IN_FRONT, () => {});
  }

  protected goBack(): void {
    const { navigation, route } = this.props;
    if (!navigation.isFocused()) return;
    if (route.params.back) route.params.back();
    else this.leave();
  }

  override onLeftPress(): void {
    this.goBack();
  }

  /** A page closes when its animation ends: the next flow may have begun by then. */
  override onClose(): void {
    if (!this.flow || this.flow.over) return;
    const { ManualGroupStore: group, MeshConnectStore: mesh, route } = this.props;
    if (route.params.isNeedDisConnect !== false) mesh.link.disconnect();
    group.clearData();
    mesh.clearData();
  }
}
