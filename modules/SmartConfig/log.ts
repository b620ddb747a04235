/*
 * Logs under the bundle's own tag, with an optional payload.
 */
import { System } from "../base/util/System";

export const log = (subtag: string, payload?: unknown): void => System.SystemPrintf("SmartConfig", subtag, payload);
