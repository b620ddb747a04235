// The cloud calls that every bundle shares. Each returns the request's own promise: see `HttpHelper`.
export * from "./api/device";
export * from "./api/gateway";
export * from "./api/lightBox";
export * from "./api/lightTemplate";
export * from "./api/meshGroup";
export * from "./api/order";
export * from "./api/replacement";
export * from "./api/scene";
export * from "./api/upgrade";
export * from "./api/user";
