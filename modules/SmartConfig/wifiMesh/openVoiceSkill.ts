import type { Id } from "../../base/cloud/records";
import { ThirdPartyPlugin } from "../../base/plugin/ThirdPartyPlugin";
import { getSkillInfo } from "../cloud";

/** Lets the voice assistant speak for a new device, if its product has a skill for that. The user hears of no failure. */
export async function openVoiceSkill(product: Id, iotId: string): Promise<void> {
  try {
    const { result } = await getSkillInfo(product);
    if (result?.skillId === undefined) return;
    const { skillProductId: productId, skillId: skillid, skillVersion, clientId } = result;
    await ThirdPartyPlugin.QvspeechOpenAuth({ productId, skillid, skillVersion, clientId, iotId });
  } catch {
    // the device works without
  }
}
