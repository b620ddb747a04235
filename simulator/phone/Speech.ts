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
    const device = this.phone.world.device(iotId);
    if (device?.properties.has("AiDeAuth")) device.report({ AiDeAuth: 1 });
    return device ? ok() : failed();
  }
}
