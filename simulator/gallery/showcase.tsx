import * as React from "react";
import { AppRegistry } from "react-native";
import type { LaunchProperties } from "../../modules/base/bundle/launch";
import { MainBundle } from "../../modules/base/bundle/MainBundle";
import { UIWidgetShowPage } from "../../modules/base/page/UIWidgetShowPage";
import { BundlePlugin } from "../../modules/base/plugin/BundlePlugin";

/** No page of the app leads to it: here it is the first page of a bundle of its own. */
class Showcase extends UIWidgetShowPage {
  override onLeftPress(): void {
    BundlePlugin.closeBundle();
  }
}

const NAME = "showcase";

AppRegistry.registerComponent(NAME, () => (launch: LaunchProperties) => (
  <MainBundle navigateList={{ UIWidgetShowPage: Showcase }} firstPage="UIWidgetShowPage" initialParams={launch} />
));

export const openShowcase = () => window.phone.screen.open(NAME, {});
