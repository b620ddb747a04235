/*
 * Passes on `onNetworkChange` as the browser's `device` holds it at load.
 */
import { device } from "./index.web";

export const { onNetworkChange } = device;
