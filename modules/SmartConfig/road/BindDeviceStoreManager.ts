import type { Id } from "../../base/cloud/records";
import { NET_TYPE, type NetType } from "../constant";
import type { CatalogueProduct, NewDevice } from "../product";
import type { BaseBindDeviceStore } from "./BaseBindDeviceStore";

/** Knows the roads: some are for a net type, some for one product of it. */
export class BindDeviceStoreRegistry {
  private readonly storeMap = new Map<string, BaseBindDeviceStore>();

  setStore(key: string, road: BaseBindDeviceStore): void {
    this.storeMap.set(key, road);
  }

  /** Nothing for a product that can't be added here. */
  getStoreByNetType(netType: NetType, productId: Id = ""): BaseBindDeviceStore | undefined {
    return this.storeMap.get(`${netType}_${productId}`) ?? this.storeMap.get(String(netType));
  }

  /** The road that adds a device: while it blinks, fast bind, whatever its product. */
  roadOf(device: NewDevice): BaseBindDeviceStore | undefined {
    const isFast = device.isBlink && device.netModels?.length;
    return isFast ? this.getStoreByNetType(NET_TYPE.FASTBIND) : this.productRoadOf(device);
  }

  /** The road that the product takes when it doesn't blink. */
  productRoadOf({ netModels, globalProductId }: CatalogueProduct): BaseBindDeviceStore | undefined {
    const [first] = netModels ?? [];
    return first && this.getStoreByNetType(first.netType, globalProductId);
  }
}

export const BindDeviceStoreManager = new BindDeviceStoreRegistry();
