import type { ApiFailure } from "../base/cloud/HttpHelper";
import type { Id } from "../base/cloud/records";
import { CommonModal } from "../base/plugin/CommonModal";
import { once } from "../base/util/once";
import { executeSceneNew, runLightEffect } from "./cloud";
import { strings } from "./resource";

/** Says in a toast what came of a command. True when the cloud carried it out. */
export async function tellOutcome(command: Promise<unknown>, withoutMessage = ""): Promise<boolean> {
  const failure = await command.then(
    () => undefined,
    (reply: ApiFailure) => reply.message || withoutMessage,
  );
  const text = failure ?? strings.executeSuccess;
  if (text) CommonModal.showShort(text);
  return failure === undefined;
}

/** True when the scene has run; false also while an earlier tap still runs it. */
export const executeSceneWithId = async (id: Id) =>
  (await once(`scene ${id}`, () => tellOutcome(executeSceneNew(id)))) ?? false;

/** For the moving effects of the light shop; its other scenes run as scenes. */
export const onRunLightEffect = async (id: Id) =>
  (await once(`light effect ${id}`, () => tellOutcome(runLightEffect(id)))) ?? false;
