import type { OnlineStatus } from "../../modules/base/cloud/records";
import type { Device } from "../home/Device";
import type { Product } from "../home/Product";

// What several answers say of a device.

/** For a device that sleeps; the program shows it with its markup. */
export const HOW_TO_WAKE = "请<font color='#FFAF3A'>短按设备上任一按键三下</font>，直到指示灯闪烁";

/** How the catalogue numbers it, and who keeps the device's upgrades and commands: the product's own cloud, or Alibaba's. */
const BY_NET_TYPE: Record<Product["netType"], { number: number; provider: "QV" | "FEIYAN" }> = {
  wifi: { number: 9, provider: "QV" },
  mesh: { number: 10, provider: "QV" },
  cloud: { number: 15, provider: "FEIYAN" },
  lock: { number: 16, provider: "FEIYAN" },
};
export const netTypeOf = ({ netType }: Product) => BY_NET_TYPE[netType].number;
export const providerOf = ({ product }: Device) => ({ type: BY_NET_TYPE[product.netType].provider });

/** What the user is to a device that somebody shares is a member. */
export const rights = ({ home, isShared }: Device) => ({
  isOwner: home.role === 0 && !isShared ? 1 : 0,
  roleType: isShared ? 1 : home.role,
  shareType: isShared ? 1 : 0,
});

export const statusOf = (device: Device): OnlineStatus => (device.canBeReachedByCloud ? "ONLINE" : "OFFLINE");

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
