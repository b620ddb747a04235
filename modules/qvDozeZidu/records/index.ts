/*
 * Maps names to pages and stores. The page DozeZiduDailyRecordNew goes under the key
 * DozeZiduDailyRecord, which the tests expect as route name.
 */
import { DozeZiduDailyRecordNew } from "./DozeZiduDailyRecord";
import { DozeZiduDailyRecordStore } from "./DozeZiduDailyRecordStore";
import { DozeZiduEventRecordStore } from "./DozeZiduEventRecordStore";
import { DozeZiduVisitorPage } from "./DozeZiduVisitorPage";

export const pages = { DozeZiduDailyRecord: DozeZiduDailyRecordNew, DozeZiduVisitorPage };
export const stores = { DozeZiduEventRecordStore, DozeZiduDailyRecordStore };
