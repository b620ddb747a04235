import { throttle as throttleEdges } from "es-toolkit/function/throttle";

/** Lets the first call through and drops those that follow within `milliseconds` of it. */
export const throttle = <Arguments extends unknown[]>(work: (...args: Arguments) => void, milliseconds: number) =>
  throttleEdges(work, milliseconds, { edges: ["leading"] });
