import type { Id } from "../base/cloud/records";
import { runAction } from "../base/dialog/runAction";
import { executeSceneNew, runLightEffect } from "./cloud";
import { strings } from "./resource";

const success = strings.executeSuccess;

export const executeSceneWithId = (id: Id) => runAction({ key: `scene ${id}`, success }, () => executeSceneNew(id));

/** For the moving effects of the light shop; its other scenes run as scenes. */
export const onRunLightEffect = (id: Id) => runAction({ key: `light effect ${id}`, success }, () => runLightEffect(id));
