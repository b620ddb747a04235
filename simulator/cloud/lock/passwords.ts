/*
 * Lists, stores and removes the periodic and one-time password records of a lock, working straight
 * on the arrays in its records. Periodic ones are told apart by keyId, while one-time ones are put
 * in front of the older ones.
 */
import type { CycleKeyRecord } from "../../../modules/qvDozeZidu/cloud/records";
import type { Area } from "../area";
import { forLock } from "./forLock";

/** The cloud's copies of temporary passwords. None of this reaches the lock. */
export const lockPasswords: Area = {
  "GET /v4/doorlocks/queryCircleKey/:iotId": forLock(({ records }) => records.periodic),
  "PUT /v4/doorlocks/saveCircleKey/:iotId": forLock(({ records: { periodic } }, { body }) => {
    // A known keyId is replaced in place. For a new one findIndex gives -1 and the record is
    // written at index length, which appends it: with 3 records it lands at index 3.
    const known = periodic.findIndex(({ keyId }) => keyId === (body as CycleKeyRecord).keyId);
    periodic[known < 0 ? periodic.length : known] = body;
  }),
  "DELETE /v4/doorlocks/removeCircleKey/:iotId/:keyId": forLock(({ records }, { params }) => {
    // The path holds text, so the stored id is converted before comparing.
    records.periodic = records.periodic.filter(({ keyId }) => String(keyId) !== params.keyId);
  }),
  "GET /v4/doorlocks/queryTempLock/:iotId": forLock(({ records }) => records.oneTime),
  "PUT /v4/doorlocks/saveTempLock/:iotId": forLock(({ records }, { body }) => void records.oneTime.unshift(body)),
};
