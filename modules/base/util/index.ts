export { ErrorCode } from "../dialog/ErrorCode";
export { ModalUtil } from "../dialog/ModalUtil";
export { Permission } from "../plugin/Permission";
export { System } from "./System";
