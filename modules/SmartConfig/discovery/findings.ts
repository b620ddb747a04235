import { listOf } from "../../base/cloud/answers";
import { hasCode } from "../../base/host/reply";
import type { BleScanMessage } from "../../base/notice/messages";
import type { CatalogueCategory } from "../cloud";
import { AllLockPids, NET_TYPE } from "../constant";
import type { CatalogueProduct } from "../product";

/** dBm. What is heard more weakly stands with the neighbours. */
const TOO_WEAK = -80;

const isSet = (flag: unknown) => hasCode({ code: flag }, 1);

/** Whether a device says of itself that it waits to be added. */
function isWaiting({ pid, isReset, isSetNet, code }: BleScanMessage): boolean {
  if (!AllLockPids.includes(String(pid))) return isSet(isReset);
  return isSet(isSetNet) && (code !== undefined || isSet(isReset));
}

/** Whether an advertisement is of a device that the user can add here and now. */
export function canBeAdded(message: BleScanMessage, { netModels }: CatalogueProduct): boolean {
  const { devicename, rssi, supportMesh } = message;
  const hasName = typeof devicename === "string" && devicename !== "";
  const needsMesh = netModels?.[0]?.netType === NET_TYPE.CODEBLEWIFI;
  return hasName && isWaiting(message) && rssi > TOO_WEAK && (!needsMesh || !!supportMesh);
}

/** The cloud's answer, with every list in it a list. */
export const readCatalogue = (categories: CatalogueCategory[] | null): CatalogueCategory[] =>
  listOf(categories).map((category) => ({
    ...category,
    iiCategories: listOf(category.iiCategories).map((kind) => ({
      ...kind,
      products: listOf(kind.products).map((product) => ({
        ...product,
        name: product.name ?? "",
        netModels: listOf(product.netModels),
        keys: listOf(product.keys),
      })),
    })),
  }));

/** The products of a catalogue by their ids. One that is sold under several ids has an entry, and its keys, for each. */
export function productsOf(categories: CatalogueCategory[]): Record<string, CatalogueProduct> {
  const products = categories
    .flatMap(({ iiCategories }) => iiCategories ?? [])
    .flatMap((category) => category.products ?? []);
  const entries = products.flatMap((product) =>
    product.keys?.length ? product.keys.map((key) => ({ ...product, ...key })) : [product],
  );
  return Object.fromEntries(entries.map((product) => [product.globalProductId, product]));
}

export const isMeshDevice = ({ netModels }: CatalogueProduct): boolean => {
  const netType = netModels?.[0]?.netType;
  return netType === NET_TYPE.BLEMESH || netType === NET_TYPE.WIFIBLEMESH;
};
