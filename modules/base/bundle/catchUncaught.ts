import { logUncaught } from "../util/uncaught";

// A runtime without it, the browser's, has its own hook for errors that nobody caught.
(globalThis as { ErrorUtils?: { setGlobalHandler(handler: (error: unknown) => void): void } }).ErrorUtils //
  ?.setGlobalHandler(logUncaught);
