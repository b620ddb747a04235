import { listOf } from "../../base/cloud/answers";
import { HttpHelper } from "../../base/cloud/HttpHelper";
import { path } from "../../base/cloud/path";
import { withLoading } from "../../base/dialog/withLoading";
import { strings } from "../../base/resource/strings";
import { Loadable } from "../../base/store/Loadable";
import { createStore, Store } from "../../base/store/Store";

/** The service of a smart speaker. The user links it on its own web page. */
export interface VoiceSkill {
  icon?: string;
  name?: string;
  url?: string;
  /** Who has shared it with the user. */
  sharer?: string;
}

const getVoiceSkills = () => HttpHelper.BASEGET<VoiceSkill[] | null>(path`/v1/platform/voice/skills`);

class VoiceStore extends Store {
  readonly voiceList = new Loadable<VoiceSkill[]>([]);

  async getVoiceList(): Promise<void> {
    const read = async () => listOf((await withLoading(strings.loading_text, getVoiceSkills)).result);
    await this.voiceList.load(read, { failure: ({ message }) => message });
  }
}

export const MineVoiceStore = createStore(VoiceStore);
