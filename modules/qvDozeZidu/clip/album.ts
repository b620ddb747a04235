import { phone } from "../../base/phone";
import { runAction } from "../../base/dialog/runAction";
import { isSuccess } from "../../base/host/reply";
import { CommonModal } from "../../base/plugin/CommonModal";
import { attempt, refuse } from "../../base/util/Outcome";
import * as Api from "../cloud/Api";
import { strings as common } from "../resource";
import { getRecordPermission } from "../util/permissions";
import { strings } from "./strings";

const POLL_MS = 1000;
/** The cloud may say so often that the file isn't ready. */
const MOST_WAITS = 6;
/** The indicator takes every touch, so it doesn't wait for ever on a cloud that says nothing. */
const MOST_QUERIES = 15;

/** False when the album isn't permitted. Whatever else happens, the user is told. */
export async function saveImageOrVideoToPhoto(address: string, extension: "png" | "mp4"): Promise<boolean> {
  if (!(await getRecordPermission())) return false;
  const fileName = `${Date.now()}${Math.floor(Math.random() * 1_000_000)}.${extension}`;
  await runAction(
    { key: `save ${address}`, loading: strings.downloading, success: common.saveOk, failure: () => common.saveError },
    () => phone.saveToAlbum(address, fileName),
  );
  return true;
}

/** The address of a clip's file, which the cloud has to make first. No query waits for the one before it. */
function waitForFile(clip: { iotId: string; fileName: string }): Promise<string | undefined> {
  return new Promise((resolve) => {
    let [queries, waits] = [0, 0];
    const end = (address?: string) => {
      clearInterval(poll);
      resolve(address);
    };
    const ask = async () => {
      if (++queries > MOST_QUERIES) return end();
      const { ok, value } = await attempt(() => Api.getRecordDown(clip));
      const file = isSuccess(value) ? value?.result : undefined;
      if (file?.progress === 100 && file.status === 0) end(file.url);
      else if (!ok || ++waits === MOST_WAITS) end();
    };
    const poll = setInterval(() => void ask(), POLL_MS);
  });
}

/** Goes on when the clip's window closes. */
export async function saveClip(iotId: string, fileName: string): Promise<void> {
  const { ok, value } = await runAction(
    { key: `fetch ${iotId} ${fileName}`, loading: strings.fetching, failure: () => strings.fetchFailed },
    async () => (await waitForFile({ iotId, fileName })) || refuse(),
  );
  if (ok && !(await saveImageOrVideoToPhoto(value, "mp4"))) CommonModal.showShort(strings.fetchFailed);
}
