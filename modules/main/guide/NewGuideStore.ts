import { CacheTool } from "../../base/plugin/CacheTool";

const SHOWN = "1";

/** Which first-use guides the user has seen; the phone remembers. Keys: see `NEWGUIDE_…`. */
class FirstUseGuides {
  async hasBeenShown(key: string): Promise<boolean> {
    return Boolean(await CacheTool.storageInfoGet(key));
  }

  saveCacheNewGuide(key: string): void {
    CacheTool.storageInfoSave(key, SHOWN);
  }
}

export const NewGuideStore = new FirstUseGuides();
