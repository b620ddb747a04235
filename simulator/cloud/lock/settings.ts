/*
 * Reads and writes two settings in a lock's records, the extra info and the trigger type, for the
 * lock named in the path.
 */
import type { Area } from "../area";
import { forLock } from "./forLock";

/** Settings of a lock that only app and cloud know. */
export const lockSettings: Area = {
  "GET /v4/doorlocks/queryExtendInfo/:iotId": forLock(({ records }) => records.extendInfo),
  "POST /v4/doorlocks/saveExtendInfo/:iotId": forLock(({ records }, { body }) => {
    // Merges into the existing object, so fields that the body leaves out keep their values.
    Object.assign(records.extendInfo, body);
  }),
  "GET /v2/doorlocks/:iotId/triggerType": forLock(({ records }) => ({ pictureVideoSelect: records.triggerType })),
  "POST /v2/doorlocks/:iotId/triggerType": forLock(({ records }, { body }) => {
    records.triggerType = body.type;
  }),
};
