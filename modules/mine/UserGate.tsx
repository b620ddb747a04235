/*
 * Holds back the pages of a bundle until the user is known. Entering "loading" runs the effect,
 * whose answer leads to "open" or "failed"; a retry only sets "loading" again, and that starts the
 * next attempt.
 */
import * as React from "react";
import { StyleSheet } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import type { GateProps } from "../base/bundle/MainBundle";
import { NavigationBar } from "../base/widget/layout/NavigationBar";
import { LoadFailed } from "../base/widget/state/Blank";
import { LoadingView } from "../base/widget/state/LoadingView";
import { colors } from "./resource";
import { isUserKnown, loadUser } from "./needUser";

/** The pages count on knowing the user and the home. The tabs have loaded both, unless a push came first or they failed. */
export function UserGate({ children, onLeave }: GateProps): React.ReactNode {
  // Asked once, on the first render, so that a known user gets the pages without a loading view
  // flashing by.
  const [state, setState] = React.useState<"loading" | "failed" | "open">(() => (isUserKnown() ? "open" : "loading"));
  React.useEffect(() => {
    if (state === "loading") void loadUser().then((isLoaded) => setState(isLoaded ? "open" : "failed"));
  }, [state]);
  if (state === "open") return children;
  // The bar stands above both the waiting and the failed view, so the user can leave in either.
  return (
    <SafeAreaView style={styles.page}>
      <NavigationBar onLeftPress={onLeave} />
      {state === "failed" ? <LoadFailed onRetry={() => setState("loading")} /> : <LoadingView />}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.colorBackground } });
