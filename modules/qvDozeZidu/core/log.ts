import { System } from "../../base/util/System";

/** Hand a message over as a record, never joined into a text: only then are its passwords left out. */
export const log = (subtag: string, payload?: unknown): void =>
  System.SystemPrintf("<==qvDozeZidu==>", subtag, payload);
