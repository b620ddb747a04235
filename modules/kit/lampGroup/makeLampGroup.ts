import type { MeshLinkStatus } from "../../base/constant/link";
import type { Navigation } from "../../base/page/Navigation";

interface Opener {
  /** The panel's link, which stays when the flow ends. */
  meshBlutoothLink: MeshLinkStatus;
  /** Returns to the list. */
  back: () => void;
  /** Loads the list anew, so that it offers the group. */
  reload: () => void;
}

/** "创建灯组" above a panel's list of lamps. */
export function makeLampGroup(navigation: Navigation, { meshBlutoothLink, back, reload }: Opener): void {
  // not in `back`: the phone's back key and a swipe return without it
  const stop = navigation.addListener("focus", () => {
    stop();
    reload();
  });
  navigation.navigate("SelectLampPage", { meshBlutoothLink, isNeedDisConnect: false, back });
}
