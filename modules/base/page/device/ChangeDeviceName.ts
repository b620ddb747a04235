/*
 * Makes the one-line edit page save a device's nickname in the cloud, then hand the name to the
 * page that asked and leave.
 */
import * as Api from "../../cloud/Api";
import { strings } from "../../resource/strings";
import { refuse } from "../../util/Outcome";
import {
  BaseSingleEdit,
  BaseSingleEditPageConfig,
  type SingleEditPageConfig,
  type SingleEditParams,
} from "./BaseSingleEdit";

/** Renames a device. */
export class ChangeDeviceName extends BaseSingleEdit<SingleEditParams & { iotId: string }> {
  override getInitData(): SingleEditPageConfig {
    return {
      ...BaseSingleEditPageConfig,
      pageTitle: strings.device_nickName,
      saveApiEvent: async (nickName) => {
        // a refusal has no words of its own here
        await Api.setUpdateDeviceInformation(this.props.route.params.iotId, { nickName }).catch(() => refuse());
        // Comes after the awaited update, so neither the callback nor the way back runs ahead of
        // the cloud's answer.
        this.finish(nickName);
      },
    };
  }
}
