import { hostModule } from "../host/modules";
import type { VoiceSkill } from "../host/speech";

/** The voice assistant. */
export class ThirdPartyPlugin {
  static QvspeechInit() {
    return hostModule("Qvspeech").initializeSpeech();
  }

  /** Lets the assistant speak for a device. */
  static QvspeechOpenAuth(skill: VoiceSkill) {
    return hostModule("Qvspeech").openAuth(skill);
  }
}
