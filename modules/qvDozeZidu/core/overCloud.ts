import { isSuccess } from "../../base/host/reply";
import type { ThingPropertyMap } from "../../base/host/types";
import { refuse } from "../../base/util/Outcome";
import * as Api from "../cloud/Api";
import type { LockIdentifier } from "../constant/commands";
import type { askOverBluetooth } from "./BleCmd";
import type { Lock } from "./Lock";

// Neither wakes the lock. Both fail unless the platform answers with success; a refusal has a `code`.

export async function writeOverCloud({ iotId }: Pick<Lock, "iotId">, values: ThingPropertyMap): Promise<void> {
  const answer = iotId ? await Api.setProperty(iotId, values) : undefined;
  if (!isSuccess(answer)) refuse({ code: answer?.code });
}

/** The output of a service. Any of its fields may be absent. */
export async function askOverCloud<Reply extends object>(
  { iotId }: Pick<Lock, "iotId">,
  identifier: LockIdentifier,
  args: object,
): Promise<Partial<Reply>> {
  const answer = iotId ? await Api.invokeThingService<Reply>(iotId, { identifier, args }) : undefined;
  if (!isSuccess(answer)) refuse({ code: answer?.code });
  return answer?.result?.data ?? {};
}

/** For steps that are alike on both transports. */
export type Ask = typeof askOverBluetooth | typeof askOverCloud;
