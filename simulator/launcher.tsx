import * as React from "react";
import { AppRegistry } from "react-native";
import type { BundleDefinition } from "../modules/base/bundle/defineBundle";
import { BUNDLE_NAMES, type BundleName } from "../modules/base/constant/bundleNames";
import type { PageProps } from "../modules/base/page/Navigation";
import { cardsOf } from "./cloud/homes";
import type { Device } from "./home/Device";
import type { Phone } from "./phone/Phone";

/**
 * What to open on the phone: a bundle, perhaps on one of its inner pages. As the part of the page's address after the
 * "#" it reads `SingleLamp?iotId=...` or `family/FamilyDetail?{"familyId": "..."}`. A device's name or id stands for its
 * panel, and a page after it opens above that panel once it has loaded: `燃气报警器/DeviceMoreSet?{...}`.
 */
export interface Target {
  name?: string;
  page?: string;
  params?: object;
}

const MAIN = "main";
const GALLERY = "gallery";
/** Time in which a panel gets its record and its link to the mesh. */
const LOADED_MS = 1000;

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

/** Opens what an address names. One that names nothing opens the app as its user finds it, and a toast says why. */
export async function launch(phone: Phone, address: string): Promise<void> {
  try {
    await open(phone, readAddress(address));
  } catch (error) {
    console.warn(error);
    await open(phone, {});
    phone.screen.toast((error as Error).message, { long: true });
  }
}

async function open(phone: Phone, { name = MAIN, page, params = {} }: Target): Promise<void> {
  if (name === GALLERY) {
    await import("./gallery/Gallery");
    if (phone.front !== GALLERY) phone.screen.open(GALLERY, {});
    return;
  }
  const { bundles } = await import("../modules/bundles");
  const panel = isBundle(name) ? undefined : panelOf(phone.home.device(name));
  const bundleName = (panel?.name ?? name) as BundleName;
  const isMain = bundleName === MAIN;
  if (page && !bundles[bundleName].definition.pages[page]) throw new Error(`${bundleName} has no ${page}`);

  // the host opens "main" first, and keeps it below all others
  if (isMain || phone.screen.bundles[0]?.name !== MAIN) while (phone.front) phone.screen.close();
  if (phone.front) phone.bundles.closeAllBundle();
  else if (!isMain) phone.openBundle(MAIN);

  if (!page) {
    phone.openBundle(bundleName, { ...panel?.params, ...params });
    return;
  }
  const { definition } = bundles[bundleName];
  const { defineBundle } = await import("../modules/base/bundle/defineBundle");
  const component = `${bundleName}/${page}`;
  const Bundle = defineBundle(
    panel || isMain ? leadingTo(definition, page, params) : { ...definition, firstPage: page, askedPage: undefined },
  );
  AppRegistry.registerComponent(component, () => Bundle);
  phone.screen.open(bundleName, { bundleName, params: JSON.stringify(panel?.params ?? params) }, component);
}

/** The same bundle, whose first page opens `page` by itself. */
function leadingTo(definition: BundleDefinition, page: string, params: object): BundleDefinition {
  let isDue = true;
  const leading = (Page: React.ElementType) =>
    function Leading(props: PageProps) {
      const { navigation } = props;
      React.useEffect(() => {
        if (!isDue) return;
        const timer = setTimeout(() => {
          isDue = false;
          navigation.navigate(page, params);
        }, LOADED_MS);
        return () => clearTimeout(timer);
      }, [navigation]);
      return <Page {...props} />;
    };
  const pages = Object.entries(definition.pages).map(([name, Page]) => [name, leading(Page)]);
  return { ...definition, pages: Object.fromEntries(pages) };
}

/** Opens a target by the address of the phone's page. */
export function show(phone: Phone, target: Target): void {
  const address = writeAddress(target);
  if (location.hash === address) void launch(phone, address);
  else location.hash = address;
}
