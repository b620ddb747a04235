import * as Api from "../../cloud/Api";
import { strings } from "../../resource/strings";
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
        const saved = await Api.setUpdateDeviceInformation(this.props.route.params.iotId, { nickName }).catch(
          () => null,
        );
        if (saved) this.finish(nickName);
      },
    };
  }
}
