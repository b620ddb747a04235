import { action, observable } from "mobx";
import { confirm } from "../base/dialog/confirm";
import { runAction } from "../base/dialog/runAction";
import { Store } from "../base/store/Store";
import type { GatewayStore } from "../kit/gateway/GatewayStore";
import { openVoiceSkill } from "../kit/gateway/openVoiceSkill";
import { strings as shared } from "../kit/gateway/resource/strings";
import { logoutAISpeechAuth } from "./Api";
import { strings } from "./resource/strings";

/** Whether the voice assistant may speak for the gateway, as a part of its store. */
export class Voice extends Store {
  /** The cloud's word. The gateway has its own, `AiDeAuth`; either counts. */
  @observable private accessor voiceAuthorization = false;

  constructor(private readonly gateway: GatewayStore & { globalProductId: string }) {
    super();
  }

  get isAuthorized(): boolean {
    return this.voiceAuthorization || Boolean(Number(this.gateway.properties.AiDeAuth));
  }

  @action setVoiceAuthorization(isAuthorized: boolean): void {
    this.voiceAuthorization = isAuthorized;
  }

  /** Asks, then grants the authorisation or cancels it. */
  async change(): Promise<void> {
    const { visit } = this;
    const { iotId, globalProductId } = this.gateway;
    const grants = !this.isAuthorized;
    const { question, success, failure } = grants ? strings.voice.grant : strings.voice.cancel;
    if (!(await confirm({ title: question, sure: shared.sure })) || visit.over) return;
    const { ok } = await runAction<unknown>({ key: `voice ${iotId}`, success, failure: () => failure, visit }, () =>
      grants ? openVoiceSkill(globalProductId, iotId) : logoutAISpeechAuth(iotId),
    );
    if (ok) this.setVoiceAuthorization(grants);
  }
}
