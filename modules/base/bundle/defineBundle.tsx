import type * as React from "react";
import type { RouteParams } from "../page/Navigation";
import { type LaunchProperties, routeParams } from "./launch";
import { MainBundle, type Page } from "./MainBundle";

// oxlint-disable-next-line typescript/no-explicit-any -- each bundle has stores of its own
export interface BundleDefinition<Stores extends object = any> {
  /** The page shown first, or the rule that finds it in the launch parameters. */
  firstPage: string | ((params: RouteParams) => string);
  /** Route names to pages. */
  pages: Record<string, Page<Stores>>;
  /** Each top-level entry reaches every page as a property of that name. */
  stores: Stores;
  /** Off where a swipe from the edge would disturb the page's own controls. */
  gesturesEnabled?: boolean;
}

/** The component that the host mounts for a bundle, and what it was made of. */
export type Bundle = React.ComponentType<LaunchProperties> & { definition?: BundleDefinition };

export function defineBundle<Stores extends object>(definition: BundleDefinition<Stores>): Bundle {
  const { firstPage, pages, stores, gesturesEnabled } = definition;
  function AppContainer(launch: LaunchProperties) {
    const first = typeof firstPage === "string" ? firstPage : firstPage(routeParams(launch) ?? {});
    return (
      <MainBundle
        navigateList={pages}
        firstPage={first}
        initialParams={launch}
        gesturesEnabled={gesturesEnabled}
        store={stores}
      />
    );
  }
  return Object.assign(AppContainer, { definition });
}
