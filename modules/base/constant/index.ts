export * from "./account";
export * from "./light";
export * from "./link";
export * from "./order";
export * from "./replacement";
export * from "./upgrade";
export * from "./video";
