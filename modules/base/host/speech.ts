import type { NativeResult } from "./types";

/** A device's voice skill; the first four values come from the cloud's skill record of its product. */
export interface VoiceSkill {
  productId: string;
  skillid: string;
  skillVersion: string;
  clientId: string;
  iotId: string;
}

/** The voice assistant. */
export interface SpeechHost {
  initializeSpeech(): void;
  openAuth(skill: VoiceSkill): Promise<NativeResult>;
}
