// The lock's calls to the product's cloud and to the IoT platform.
export * from "./log";
export * from "./passwords";
export * from "./platform";
export * from "./settings";
export * from "./sharing";
export * from "./storage";
export * from "./users";
