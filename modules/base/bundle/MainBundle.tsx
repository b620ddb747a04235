import {
  type NavigationAction,
  NavigationContainer,
  type NavigationContainerRef,
  StackActions,
} from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import * as React from "react";
import { BackHandler, Dimensions, type GestureResponderEvent, LogBox, Platform, StyleSheet } from "react-native";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { initialWindowMetrics, SafeAreaProvider } from "react-native-safe-area-context";
import { HttpHelper } from "../cloud/HttpHelper";
import type { PageProps, RouteParams } from "../page/Navigation";
import { CommonModal } from "../plugin/CommonModal";
import { isSecondHalf } from "../util/doubleTap";
import { OpenWindows } from "../widget/sheet/ModalWindow";
import "./catchUncaught";
import { type LaunchProperties, routeParams } from "./launch";
import { PageGuard } from "./PageGuard";
import { ShownBundle } from "./ShownBundle";

// Functions and stores travel as parameters on purpose: no route is ever saved or linked.
LogBox.ignoreLogs(["Non-serializable values were found in the navigation state"]);

/** A page that asks for nothing but the navigator's props and stores of the bundle. */
// oxlint-disable-next-line typescript/no-explicit-any -- without `Stores`, a page of any bundle
export type Page<Stores = any> = React.JSXElementConstructor<PageProps<never> & Stores>;

interface MainBundleProps {
  /** Route names to pages. */
  navigateList?: Record<string, Page>;
  /** A name of `navigateList`. */
  firstPage: string;
  initialParams?: LaunchProperties | null;
  /** Whether a swipe from the edge leaves a page: it does unless this is `false`. */
  gesturesEnabled?: boolean | null;
  /** Each top-level entry reaches every page as a property of that name. */
  store?: object;
  /** Where nobody is signed in, the bundle closes at once. */
  needsLogin?: boolean;
}

type Routes = Record<string, RouteParams>;
const Stack = createStackNavigator<Routes>();

/** In a browser the default is none. */
const PAGE_MOTION = Platform.OS === "web" ? "slide_from_right" : "default";

/** A bundle on screen: a stack of full-screen pages, with the bundle's stores and launch parameters in reach of each. */
export class MainBundle extends React.Component<MainBundleProps> {
  private readonly navigation = React.createRef<NavigationContainerRef<Routes>>();
  private readonly shown = new ShownBundle(this.props.initialParams?.bundleName);

  private readonly isShut = this.props.needsLogin === true && !HttpHelper.BASEISLOGIN();

  private readonly goBack = () => {
    const navigation = this.navigation.current;
    if (navigation?.canGoBack()) navigation.goBack();
    else this.shown.close();
  };

  /** They stay if the one in front has its device from its own route, and so doesn't care what the stores hold. */
  private readonly closeInnerPages = () => {
    if (this.shown.isInFront) CommonModal.closeAllAlert();
    for (const cancel of this.shown.windows) cancel();
    const navigation = this.navigation.current;
    const front = navigation?.getCurrentRoute()?.name ?? "";
    const page = this.props.navigateList?.[front] as { hasOwnDevice?: boolean } | undefined;
    if (navigation?.canGoBack() && !page?.hasOwnDevice) navigation.dispatch(StackActions.popToTop());
  };

  override componentDidMount(): void {
    if (this.isShut) this.shown.close();
  }

  override render(): React.ReactNode {
    if (this.isShut) return <FirstOfAll bundle={this.shown} onBackKey={this.goBack} />;
    const { navigateList = {}, firstPage, initialParams = {}, gesturesEnabled, store } = this.props;
    const params = routeParams(initialParams) ?? undefined;
    return (
      <GestureHandlerRootView style={styles.fill} onStartShouldSetResponderCapture={keepsFromControls}>
        <FirstOfAll bundle={this.shown} onBackKey={this.goBack} />
        <SafeAreaProvider initialMetrics={initialWindowMetrics ?? withoutInsets()}>
          <NavigationContainer ref={this.navigation} documentTitle={{ enabled: false }}>
            <Stack.Navigator
              initialRouteName={firstPage}
              UNSTABLE_router={backToOpenPage as never}
              screenOptions={({ navigation, route }) => ({
                headerShown: false,
                // in a browser a page would else grow with its content, and its lists not scroll
                cardStyle: styles.fill,
                // the first page is simply there, also where it takes another one's place
                animation: navigation.getState().routes[0]?.key === route.key ? "none" : PAGE_MOTION,
                gestureEnabled: gesturesEnabled !== false,
              })}
            >
              {Object.entries(navigateList).map(([name, RoutePage]) => (
                <Stack.Screen key={name} name={name} initialParams={params}>
                  {(page) => (
                    <PageGuard onLeave={this.goBack}>
                      <OpenPage
                        Page={RoutePage}
                        store={store}
                        page={page}
                        bundle={this.shown}
                        closeInnerPages={this.closeInnerPages}
                      />
                    </PageGuard>
                  )}
                </Stack.Screen>
              ))}
            </Stack.Navigator>
          </NavigationContainer>
        </SafeAreaProvider>
      </GestureHandlerRootView>
    );
  }
}

/** React Native asks the outermost view first who takes a touch. No control ever hears of the second half of a double tap. */
const keepsFromControls = ({ nativeEvent }: GestureResponderEvent): boolean => isSecondHalf(nativeEvent);

interface OpenPageProps {
  Page: Page;
  store?: object;
  page: { navigation: { isFocused(): boolean } };
  bundle: ShownBundle;
  closeInnerPages: () => void;
}

/** To the navigator, the last page of a bundle that has closed is still in front. This page's `isFocused` knows better. */
function OpenPage({ Page, store, page, bundle, closeInnerPages }: OpenPageProps) {
  const isClosed = React.useRef(false);
  React.useLayoutEffect(() => {
    isClosed.current = false;
    return () => void (isClosed.current = true);
  }, []);
  const navigation = React.useMemo(
    () => ({
      ...page.navigation,
      opening: bundle,
      bundleName: bundle.name,
      isFocused: () => !isClosed.current && page.navigation.isFocused(),
      isBundleInFront: () => bundle.isInFront,
      isInSight: () => !isClosed.current && page.navigation.isFocused() && bundle.isInSight,
      closeBundle: bundle.close,
      closeInnerPages,
    }),
    [page.navigation, bundle, closeInnerPages],
  );
  return (
    <OpenWindows value={bundle.windows}>
      <Page {...store} {...page} navigation={navigation} />
    </OpenWindows>
  );
}

/**
 * Stands before the pages: they open in a bundle that is in front, and a page that takes the back key is asked before it.
 * It always answers: React Navigation listens in the bundles behind this one, too, and would go back there.
 */
function FirstOfAll({ bundle, onBackKey }: { bundle: ShownBundle; onBackKey: () => void }) {
  React.useLayoutEffect(() => {
    bundle.mount();
    const listening = BackHandler.addEventListener("hardwareBackPress", () => {
      // else it is meant for a bundle that the host shows already, and that has yet to mount
      if (bundle.isInFront) onBackKey();
      return true;
    });
    return () => {
      listening.remove();
      bundle.unmount();
    };
  }, [bundle, onBackKey]);
  return null;
}

const withoutInsets = () => {
  const { width, height } = Dimensions.get("window");
  return { frame: { x: 0, y: 0, width, height }, insets: { top: 0, right: 0, bottom: 0, left: 0 } };
};

interface Reducer {
  getStateForAction(state: never, action: NavigationAction, options: never): unknown;
}

/** Without `pop`, the router's `navigate` opens a second copy of a page that is already on the stack. */
const backToOpenPage = (router: Reducer) => ({
  getStateForAction(state: never, action: NavigationAction, options: never) {
    if (action.type !== "NAVIGATE") return router.getStateForAction(state, action, options);
    const payload = { ...action.payload, pop: (action.payload as { pop?: boolean })?.pop ?? true };
    return router.getStateForAction(state, { ...action, payload }, options);
  },
});

const styles = StyleSheet.create({ fill: { flex: 1 } });
