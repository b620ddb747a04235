/*
 * Hands on the simulated phone's `onNetworkChange`, so both paths share one set of listeners.
 */
import { phone } from "./index.web";

export const { onNetworkChange } = phone;
