import type * as React from "react";
import type { RouteParams } from "../page/Navigation";
import { type LaunchProperties, routeParams } from "./launch";
import { MainBundle, type Page } from "./MainBundle";

// oxlint-disable-next-line typescript/no-explicit-any -- each bundle has stores of its own
export interface BundleDefinition<Stores extends object = any, Name extends string = string> {
  /** The page shown first, unless `askedPage` names another. */
  firstPage: NoInfer<Name>;
  /** Finds a first page in the launch parameters. They may come from the cloud: what names no route is ignored. */
  askedPage?: (params: RouteParams) => unknown;
  /** Route names to pages. */
  pages: Record<Name, Page<NoInfer<Stores>>>;
  /** Each top-level entry reaches every page as a property of that name. */
  stores: Stores;
  /** Off where a swipe from the edge would disturb the page's own controls. */
  gesturesEnabled?: boolean;
  /** For a bundle that the host itself opens for a push: where nobody is signed in, it closes at once. */
  needsLogin?: boolean;
}

/** The component that the host mounts for a bundle, and what it was made of. */
export type Bundle = React.ComponentType<LaunchProperties> & { definition: BundleDefinition };

export function defineBundle<Stores extends object, Name extends string>(
  definition: BundleDefinition<Stores, Name>,
): Bundle {
  const { firstPage, askedPage, pages, stores, gesturesEnabled, needsLogin } = definition;
  function AppContainer(launch: LaunchProperties) {
    const asked = askedPage?.(routeParams(launch) ?? {});
    return (
      <MainBundle
        navigateList={pages}
        firstPage={Object.keys(pages).find((name) => name === asked) ?? firstPage}
        initialParams={launch}
        gesturesEnabled={gesturesEnabled}
        store={stores}
        needsLogin={needsLogin}
      />
    );
  }
  return Object.assign(AppContainer, { definition });
}
