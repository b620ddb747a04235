import type { Id } from "../../base/cloud/records";
import { isSuccess } from "../../base/host/reply";
import { ThirdPartyPlugin } from "../../base/plugin/ThirdPartyPlugin";
import { refuse } from "../../base/util/Outcome";
import { getSkillInfo } from "./Api";

/** Lets the voice assistant speak for a device. Rejects also when its product has no skill for that. */
export async function openVoiceSkill(product: Id, iotId: string): Promise<void> {
  const { result } = await getSkillInfo(product);
  if (result?.skillId === undefined) refuse();
  const { skillProductId: productId, skillId: skillid, skillVersion, clientId } = result;
  const answer = await ThirdPartyPlugin.QvspeechOpenAuth({ productId, skillid, skillVersion, clientId, iotId });
  if (!isSuccess(answer)) refuse();
}
