import type { SpeechHost, VoiceSkill } from "../../modules/base/host/speech";
import type { Phone } from "./Phone";
import { failed, ok } from "./replies";

/** The voice assistant: knows which devices it may speak for. */
export class Speech implements SpeechHost {
  constructor(private readonly phone: Phone) {}

  initializeSpeech(): void {
    // nobody listens
  }

  async openAuth({ iotId }: VoiceSkill) {
    return this.phone.world.device(iotId) ? ok() : failed();
  }
}
