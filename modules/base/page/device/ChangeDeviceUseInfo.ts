/*
 * Makes the one-line edit page save the nickname of one element, found by iotId and elementId
 * together, and then leave.
 */
import * as Api from "../../cloud/Api";
import { strings } from "../../resource/strings";
import {
  BaseSingleEdit,
  BaseSingleEditPageConfig,
  type SingleEditPageConfig,
  type SingleEditParams,
} from "./BaseSingleEdit";

/** Renames one element of a device, such as a key of a panel. */
export class ChangeDeviceUseInfo extends BaseSingleEdit<SingleEditParams & { iotId: string; elementId: string }> {
  override getInitData(): SingleEditPageConfig {
    const { iotId, elementId } = this.props.route.params;
    return {
      ...BaseSingleEditPageConfig,
      pageTitle: strings.device_use_name,
      // The promise is returned with finish chained to it, so a failed save skips finish and
      // reaches the base page's runAction.
      saveApiEvent: (nickName) =>
        Api.setDeviceUseExtras(iotId, elementId, { nickName }).then(() => this.finish(nickName)),
    };
  }
}
