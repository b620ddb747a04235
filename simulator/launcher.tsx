import { AppRegistry } from "react-native";
import { BUNDLE_NAMES, type BundleName } from "../modules/base/constant/bundleNames";
import { cardsOf } from "./cloud/homes";
import type { Device } from "./home/Device";
import type { Phone } from "./phone/Phone";

/**
 * What to open on the phone: a bundle, perhaps on one of its inner pages. As the part of the page's address after the
 * "#" it reads `SingleLamp?iotId=...` or `SingleLamp/DeviceMoreSet?{"iotId": "..."}`.
 */
export interface Target {
  name?: string;
  page?: string;
  params?: object;
}

const MAIN = "main";
const GALLERY = "gallery";

const isBundle = (name: string): name is BundleName => (BUNDLE_NAMES as readonly string[]).includes(name);

export const writeAddress = ({ name = MAIN, page, params = {} }: Target) =>
  `#${name}${page ? `/${page}` : ""}?${encodeURIComponent(JSON.stringify(params))}`;

export function readAddress(address: string): Target {
  const [path = "", query = ""] = address.slice(1).split("?");
  const [name, page] = path.split("/").map(decodeURIComponent);
  const decoded = decodeURIComponent(query);
  const params = decoded.startsWith("{") ? JSON.parse(decoded) : Object.fromEntries(new URLSearchParams(query));
  return { name: name || undefined, page, params };
}

/** A device's panel, as its card in the app opens it; of several cards, the first. */
export function panelOf(device: Device): Target {
  const { iotId, product, elementIdentifier, isOwner, deviceEntity } = cardsOf(device)[0]!.card;
  const { skipConfig, ...kind } = product;
  return { name: skipConfig, params: { iotId, ...kind, elementIdentifier, isOwner, deviceEntity } };
}

/** Opens what an address names, also a device by its name; without any, the app as its user finds it. */
export async function launch(phone: Phone, address: string): Promise<void> {
  const { name = MAIN, page, params = {} } = readAddress(address);
  if (name === GALLERY) {
    await import("./gallery/Gallery");
    if (phone.front !== GALLERY) phone.screen.open(GALLERY, {});
    return;
  }
  const { bundles } = await import("../modules/bundles");
  if (phone.front) phone.bundles.closeAllBundle();
  if (!isBundle(name)) {
    const { name: panel, params: itsParams } = panelOf(phone.home.device(name));
    phone.openBundle(panel!, itsParams);
  } else if (page) {
    const { definition } = bundles[name];
    if (!definition?.pages[page]) throw new Error(`${name} has no ${page}`);
    const { defineBundle } = await import("../modules/base/bundle/defineBundle");
    const component = `${name}/${page}`;
    const Bundle = defineBundle({ ...definition, firstPage: page, askedPage: undefined });
    AppRegistry.registerComponent(component, () => Bundle);
    phone.screen.open(name, { bundleName: name, params: JSON.stringify(params) }, component);
  } else if (name !== MAIN || phone.front !== MAIN) phone.openBundle(name, params);
}

/** Opens a target by the address of the phone's page. */
export function show(phone: Phone, target: Target): void {
  const address = writeAddress(target);
  if (location.hash === address) void launch(phone, address);
  else location.hash = address;
}
