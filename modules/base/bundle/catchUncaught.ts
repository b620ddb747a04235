import { withoutSecrets } from "../util/secrets";
import { logUncaught } from "../util/uncaught";

interface RejectionTracker {
  allRejections: boolean;
  onUnhandled(id: number, reason: unknown): void;
  onHandled(): void;
}

// A runtime without these, the browser's, has its own hooks for what nobody caught.
const { ErrorUtils, HermesInternal } = globalThis as {
  ErrorUtils?: { setGlobalHandler(handler: (error: unknown) => void): void };
  HermesInternal?: { enablePromiseRejectionTracker?(tracker: RejectionTracker): void };
};

ErrorUtils?.setGlobalHandler(logUncaught);

// React Native follows rejected promises only in development: in a built bundle a failed async function would leave no trace.
if (!__DEV__)
  HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    // a refused request rejects with the cloud's whole answer
    onUnhandled: (_id, reason) => logUncaught(withoutSecrets(reason)),
    onHandled: () => {},
  });
