/*
 * Gives the pages about keys their two stores, the loading of the list and the ways to lamp
 * binding and multi-control. Both ways pass on what keyOf makes of the key, including a callBack
 * that renews the shared list.
 */
import type { MeshGroupResult } from "../../base/host/mesh";
import { hasCode } from "../../base/host/reply";
import { BasePage } from "../../base/page/BasePage";
import type { GatewayStores } from "../../kit/gateway/stores";
import { leaving } from "../../kit/lampGroup/steps";
import type { ScreenGatewayStore } from "../DeviceDetailStore";
import type { KeyConfigStore } from "./KeyConfigStore";

type Stores = GatewayStores<ScreenGatewayStore> & { KeyConfigStore: typeof KeyConfigStore };

/** Here only the answer's own code says that a device was no member, whatever its result holds. */
const wasNoMember = (answer: MeshGroupResult) => hasCode(answer, 333);

/** What the list of keys and the page of one key share. */
export abstract class KeysPage<Params extends object = object> extends BasePage<Stores, Params> {
  protected readonly gateway = this.props.bundleModal.DeviceDetailStore;

  protected readonly keys = this.props.KeyConfigStore;

  protected loadKeys(): void {
    this.holdStore(this.keys, () => this.keys.getElementlist(this.gateway.iotId));
  }

  override onFocus(): void {
    this.keys.retryFailedLoad();
  }

  protected openBinding(element: string): void {
    const { navigation } = this.props;
    navigation.navigate("BindLampPage", {
      ...this.keys.keyOf(element),
      leave: (member, address) => leaving(member, address, wasNoMember),
      onSaved: () => {
        // Not awaited, so that the user is back at the keys at once. Should the reload fail,
        // onFocus asks again the next time one of these pages comes into sight.
        void this.keys.elementlist.reload();
        navigation.navigate("KeyConfigPage");
      },
    });
  }

  protected openMultiControl(element: string): void {
    this.props.navigation.navigate("MultiControlPage", this.keys.keyOf(element));
  }
}
