import {
  BaseSingleEdit,
  type SingleEditPageConfig,
  type SingleEditParams,
} from "../../base/page/device/BaseSingleEdit";
import type { ProfileStores } from "./MineMainStore";
import { strings } from "./strings";

const { EditName: texts } = strings;

/** The user's name on a page of its own. No page leads here: the profile asks in a prompt. */
export class MineUpdateNamePage extends BaseSingleEdit<SingleEditParams & { loginName?: string }, ProfileStores> {
  override getInitData(): SingleEditPageConfig {
    const loginName = this.props.route.params?.loginName;
    return {
      pageTitle: texts.title,
      placeholder: loginName === "" ? texts.placeholder : (loginName ?? ""),
      saveApiEvent: async (userName) => {
        if (await this.props.MineMainStore.updateUserInfo({ userName })) this.goBackOnce();
      },
    };
  }
}
