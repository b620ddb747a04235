import {
  NEWGUIDE_AUTOSCENE,
  NEWGUIDE_DEVICE,
  NEWGUIDE_LIGHTSCENE,
  NEWGUIDE_MAINLIGHTSCENE,
  NEWGUIDE_MAINMAULASCENE,
  NEWGUIDE_MAULASCENE,
} from "../constant";
import { CacheTool } from "../../base/plugin/CacheTool";

const SHOWN = "1";
const KEYS = [
  NEWGUIDE_MAINMAULASCENE,
  NEWGUIDE_MAINLIGHTSCENE,
  NEWGUIDE_DEVICE,
  NEWGUIDE_MAULASCENE,
  NEWGUIDE_LIGHTSCENE,
  NEWGUIDE_AUTOSCENE,
];

/** Which first-use guides the user has seen; the phone remembers. Keys: see `NEWGUIDE_…`. */
class FirstUseGuides {
  /** Empty until the guide has been shown. */
  getCacheNewGuide(key: string): Promise<string | null | undefined> {
    return CacheTool.storageInfoGet(key);
  }

  saveCacheNewGuide(key: string): void {
    CacheTool.storageInfoSave(key, SHOWN);
  }

  /** All guides will be shown again. */
  delCacheNewGuide(): void {
    for (const key of KEYS) CacheTool.storageInfoSave(key, "");
  }
}

export const NewGuideStore = new FirstUseGuides();
