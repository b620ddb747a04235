import type { NativeResult } from "../../modules/base/host/types";

export const ok = <T>(result?: T): NativeResult<T> => ({ code: 200, message: "", result });

/** Any other outcome; its result stays empty, whatever a successful one would hold. */
export const failed = (code = 100, message = "设备无响应"): NativeResult<never> => ({ code, message });
