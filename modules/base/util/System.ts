import { withoutSecrets } from "./secrets";
import { IS_RELEASE } from "./settings";

/** The system's log. Every line goes through here: that alone keeps secrets out of it. */
export const System = {
  /** `tag` names the class, `subtag` the operation. */
  SystemPrintf(tag: string, subtag = "", payload: unknown = "") {
    if (IS_RELEASE) return;
    console.log(`[smart-home]--[${tag}]--[${subtag}]===>`, withoutSecrets(payload));
  },
};
