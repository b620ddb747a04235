/*
 * Gathers the voice page and its store, each under its name.
 */
import { MineVoiceStore } from "./MineVoiceStore";
import { VoiceManagementPage } from "./VoiceManagementPage";

export const pages = { VoiceManagementPage };
export const stores = { MineVoiceStore };
