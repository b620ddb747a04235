import { defineBundle } from "../base/bundle/defineBundle";
import { PlainPage } from "../base/page/PlainPage";
import { SingleLampDetailPage } from "./SingleLampDetailPage";
import { SingleLampStore } from "./SingleLampStore";

export const SingleLamp = defineBundle({
  firstPage: "SingleLampDetailPage",
  pages: { SingleLampDetailPage, DeviceMoreSet: PlainPage },
  stores: { bundleModal: { SingleLampStore: new SingleLampStore() } },
  gesturesEnabled: false,
});
