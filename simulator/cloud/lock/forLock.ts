import { type Lock, lockOf } from "../../home/lock/Lock";
import { type CloudRequest, deviceOf, type Handler } from "../area";

/** Answers a request that names a lock in its path, or else in its body. */
export const forLock =
  (answer: (lock: Lock, request: CloudRequest) => unknown): Handler =>
  (request, world) => {
    const iotId: string = request.params.iotId ?? request.body?.iotId;
    return answer(lockOf(deviceOf({ params: { iotId } }, world)), request);
  };
