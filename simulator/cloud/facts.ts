import type { OnlineStatus } from "../../modules/base/cloud/records";
import type { Device } from "../home/Device";
import type { Product } from "../home/Product";

// What several answers say of a device.

/** For a device that sleeps; the program shows it with its markup. */
export const HOW_TO_WAKE = "请<font color='#FFAF3A'>短按设备上任一按键三下</font>，直到指示灯闪烁";

/** Who keeps a device's upgrades and commands: the product's own cloud, or Alibaba's. */
export const providerOf = ({ product }: Device) => ({
  type: product.netType === "mesh" || product.netType === "wifi" ? "QV" : "FEIYAN",
});

/** What the user is to a device that somebody shares is a member. */
export const rights = ({ home, isShared }: Device) => ({
  isOwner: home.role === 0 && !isShared ? 1 : 0,
  roleType: isShared ? 1 : home.role,
  shareType: isShared ? 1 : 0,
});

export const statusOf = (device: Device): OnlineStatus => (device.canBeReachedByCloud ? "ONLINE" : "OFFLINE");

/** The catalogue's numbers for how a product is added. */
const NET_TYPE: Record<Product["netType"], number> = { wifi: 9, mesh: 10, cloud: 15, lock: 16 };
export const netTypeOf = ({ netType }: Product) => NET_TYPE[netType];

/** What lists of devices carry for each. */
export function deviceRecord(device: Device) {
  const { product } = device;
  const values = [...device.cloudCopy, ["status", statusOf(device)] as const];
  return {
    iotId: device.iotId,
    property: Object.fromEntries(values.map(([identifier, value]) => [identifier, { value }])),
    product: {
      productKey: product.productKey,
      globalProductId: product.globalProductId,
      netType: netTypeOf(product),
      skipConfig: product.bundle,
    },
    isOwner: rights(device).isOwner,
  };
}
