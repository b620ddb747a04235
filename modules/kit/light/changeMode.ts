import type { ApiResult } from "../../base/cloud/HttpHelper";
import { confirm } from "../../base/dialog/confirm";
import { runAction } from "../../base/dialog/runAction";
import type { Device } from "../../base/store/command";
import type { CustomModal } from "./modes";

const TEXTS = {
  save: { doing: "正在保存", done: "保存成功", failed: "保存失败" },
  delete: { doing: "正在删除", done: "删除成功", failed: "删除失败" },
};

export const confirmDeletion = () => confirm({ title: "删除", message: "您确定需要删除此收藏吗？" });

/**
 * Changes or deletes a saved light mode. True when it is done, and the panel still shows the device. Until `reload` has
 * brought the new list, the old one takes no tap.
 */
export async function changeMode(
  change: keyof typeof TEXTS,
  { iotId, visit }: Device,
  { id }: CustomModal,
  request: () => Promise<ApiResult>,
  reload: () => Promise<unknown>,
): Promise<boolean> {
  const texts = TEXTS[change];
  const success = ({ message }: ApiResult) => message || texts.done;
  const key = `change mode ${id} of ${iotId}`;
  const { ok } = await runAction({ key, loading: texts.doing, success, failure: texts.failed, visit }, async () => {
    const reply = await request();
    if (!visit.over) await reload();
    return reply;
  });
  return ok;
}
