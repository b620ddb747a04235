/*
 * Builds the bottom bar with its four tabs from one table, which gives the page, label and icons
 * of each route. TabBottom takes the route apart from the other props, hands its params to every
 * tab as initial ones, and passes the rest on as stores. OpenTab then joins the navigation of the
 * bundle with that of the tab, so that a page finds both in one object.
 */
import { createBottomTabNavigator } from "@react-navigation/bottom-tabs";
import * as React from "react";
import { Image, StyleSheet, Text } from "react-native";
import type { Page } from "../base/bundle/MainBundle";
import type { PageProps } from "../base/page/Navigation";
import { DeviceTabPage } from "./device/DeviceTabPage";
import { HomeTabPage } from "./home/HomeTabPage";
import { MineTabPage } from "./mine/MineTabPage";
import { colors, dimens, images, scale, strings } from "./resource";
import { SceneTabPage } from "./scene/SceneTabPage";
import type { Stores } from "./stores";

/**
 * Made once, outside the component: a navigator made while drawing would be a new component each
 * time, and its tabs would lose their state.
 */
const Tab = createBottomTabNavigator();

/**
 * The keys are the route names. The table below is typed by them, so a route without an entry
 * there doesn't compile.
 */
interface TabPages {
  Home: typeof HomeTabPage;
  Device: typeof DeviceTabPage;
  Scene: typeof SceneTabPage;
  Mine: typeof MineTabPage;
}

declare module "../base/page/routes" {
  interface RouteTables {
    tabs: TabPages;
  }
}

/**
 * Icons are functions, so the picture is chosen at drawing, by whether the tab is in front.
 */
interface TabDefinition {
  page: Page<Stores>;
  label: string;
  icon: (isFocused: boolean) => ReturnType<typeof images.homeSelect>;
}

/** By route; the first is shown first. */
const tabs: Record<keyof TabPages, TabDefinition> = {
  Home: {
    page: HomeTabPage,
    label: strings.tabOne,
    icon: (isFocused) => (isFocused ? images.homeSelect() : images.homeUnSelect()),
  },
  Device: {
    page: DeviceTabPage,
    label: strings.tabTwo,
    icon: (isFocused) => (isFocused ? images.deviceSelect() : images.deviceUnSelect()),
  },
  Scene: {
    page: SceneTabPage,
    label: strings.tabThree,
    icon: (isFocused) => (isFocused ? images.sceneSelect() : images.sceneUnselect()),
  },
  Mine: {
    page: MineTabPage,
    label: strings.tabFour,
    icon: (isFocused) => (isFocused ? images.mineSelect() : images.mineUnSelect()),
  },
};

/** The four tabs of the user's home. Each gets the bundle's stores, as pages do. */
export function TabBottom({ route, ...stores }: PageProps & Stores) {
  // The pages are drawn through a function as child, since they need the stores as props. An
  // inline function given as `component` instead would count as a new component at every drawing,
  // and mount the page anew.
  return (
    <Tab.Navigator
      backBehavior="none"
      screenOptions={{ headerShown: false, tabBarStyle: styles.bar, tabBarLabelPosition: "below-icon" }}
    >
      {Object.entries(tabs).map(([name, { page: TabPage, label, icon }]) => (
        <Tab.Screen
          key={name}
          name={name}
          initialParams={route.params}
          options={{
            tabBarAccessibilityLabel: label,
            tabBarIcon: ({ focused }) => <Image source={icon(focused)} style={styles.icon} />,
            tabBarLabel: ({ focused }) => (
              <Text style={[styles.label, { color: focused ? colors.tabSelect : colors.tabUnSelect }]}>{label}</Text>
            ),
          }}
        >
          {(page) => <OpenTab Page={TabPage} stores={stores} page={page as PageProps<never>} />}
        </Tab.Screen>
      ))}
    </Tab.Navigator>
  );
}

/** A tab's own navigation knows nothing of its bundle. */
function OpenTab({
  Page,
  stores,
  page,
}: {
  Page: Page<Stores>;
  stores: Stores & Pick<PageProps, "navigation">;
  page: PageProps<never>;
}) {
  // The rest props of TabBottom still hold the bundle's navigation among the stores.
  const around = stores.navigation;
  // The tab's own methods win over the bundle's of the same name, as they are spread last. A page
  // is in sight when its tab is in front and the bundle is in sight, too: a focused tab under
  // another bundle is not. The memo keeps the object the same until one of the two changes.
  const navigation = React.useMemo(
    () => ({ ...around, ...page.navigation, isInSight: () => page.navigation.isFocused() && around.isInSight() }),
    [around, page.navigation],
  );
  // The joined navigation has to come last, because both spreads before it carry one of their own.
  return <Page {...stores} {...page} navigation={navigation} />;
}

/** The bar is as high on a tablet as on a phone, and so is the place for a picture in it. */
const ICON = Math.min(scale(24), 28);
/**
 * The icon's size has a ceiling: where scale(24) gives 26 it stays 26, where it gives 36 it
 * becomes 28.
 */
const styles = StyleSheet.create({
  bar: { backgroundColor: colors.white, borderTopColor: colors.colorWeakBorder },
  icon: { width: ICON, height: ICON },
  label: { fontSize: dimens.fontSize10, lineHeight: dimens.setSpText(16) },
});
