import { autorun, runInAction } from "mobx";
import type { UserExtrasInfo, UserInfo } from "../../base/cloud/api/user";
import { CacheTool } from "../../base/plugin/CacheTool";
import type { Loadable } from "../../base/store/Loadable";
import { UserStore } from "../../base/store/UserStore";
import { parseRecord } from "../../base/util/parseRecord";
import { readHome, recordsOf } from "../answers";
import type { LightingScene, RoomLight, SceneBrief } from "../cloud";
import { LAST_LOOK } from "../constant";
import { HomeStore } from "./HomeStore";

interface Look {
  user?: UserInfo;
  extras?: UserExtrasInfo;
  scenes?: SceneBrief[];
  lighting?: LightingScene[];
  rooms?: RoomLight[];
}

const SAVE_MS = 1000;

/** What a load has failed to bring must not pass for an empty answer at the next start. */
const knownOf = ({ isLoaded, value }: Loadable<unknown>) => (isLoaded ? value : undefined);

/** The home as the user left it: there at once when the app starts again, until the cloud has answered. */
export class LastLook {
  private stopKeeping?: () => void;

  begin(): void {
    void this.recall();
    this.stopKeeping = autorun(() => this.keep(), { delay: SAVE_MS });
  }

  /** Signed out: the next user must not see it. */
  end(): void {
    this.stopKeeping?.();
    this.stopKeeping = undefined;
    CacheTool.storageInfoSave(LAST_LOOK, "");
  }

  private async recall(): Promise<void> {
    const look = parseRecord<Look>(await CacheTool.storageInfoGet(LAST_LOOK));
    if (!look || !this.stopKeeping) return;
    const { user, extras, scenes, lighting, rooms } = look;
    runInAction(() => {
      if (user) UserStore.user.recall(user);
      if (extras) UserStore.home.recall(extras);
      if (rooms) HomeStore.home.recall(readHome({ sceneList: scenes, roomLightList: rooms }));
      if (lighting) HomeStore.lighting.recall(recordsOf(lighting));
    });
  }

  private keep(): void {
    if (!HomeStore.home.isLoaded) return;
    const { sceneList: scenes, roomLightList: rooms } = HomeStore;
    const [user, extras, lighting] = [UserStore.user, UserStore.home, HomeStore.lighting].map(knownOf);
    CacheTool.storageInfoSave(LAST_LOOK, JSON.stringify({ user, extras, scenes, lighting, rooms }));
  }
}
