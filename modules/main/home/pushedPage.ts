import type { CloudPushRoute } from "../../base/notice/messages";
import { BundlePlugin } from "../../base/plugin/BundlePlugin";
import { CacheTool } from "../../base/plugin/CacheTool";
import { parseRecord } from "../../base/util/parseRecord";
import { CLOUD_PUSH_STORAGE } from "../constant";

/** The push that the host kept when it opened the app. */
export const keptPush = async () => parseRecord<CloudPushRoute>(await CacheTool.storageInfoGet(CLOUD_PUSH_STORAGE));

/** Opens the page that a cloud push names: the given one, else the kept one. */
export async function openPushedPage(pushed?: CloudPushRoute): Promise<void> {
  const route = pushed ?? (await keptPush());
  if (!route) return;
  CacheTool.storageInfoSave(CLOUD_PUSH_STORAGE, "");

  const [bundle, firstPage, ...rest] = (route.routeName ?? "").split("&");
  const params = parseRecord<{ type?: unknown }>(route.params);
  if (!bundle || !firstPage || rest.length > 0 || !params) return;
  // it runs already; a second one would take the user and his home from the first when it closes
  if (bundle === "main") return;
  // no bundle: the messages of the personal centre
  if (bundle === "base" && firstPage === "MessageList") {
    const page = Number(params.type) === 2 ? "DeviceSharePage" : "MessageListPage";
    BundlePlugin.openBundle("mine", { ...params, firstPage: page });
  } else BundlePlugin.openOnlyBundle(bundle, { ...params, firstPage });
}
