import dayjs from "dayjs";
import { action, actionBound, observable, observableRef } from "mobx";
import { isSuccess } from "../../base/host/reply";
import { Loadable } from "../../base/store/Loadable";
import { createStore, Store } from "../../base/store/Store";
import { attempt, refuse } from "../../base/util/Outcome";
import * as Api from "../cloud/Api";
import { VISITORTYPE } from "../constant/options";
import { LockDetailStore } from "../core/LockDetailStore";
import { wholeNumber } from "../util/values";
import { DAY, EventPages } from "./EventPages";

/** The days that the calendar offers, and for which the cloud is taken to keep events when it won't say. */
export const STORAGE_DAYS = 3;

export type EventType = (typeof VISITORTYPE)[number];

/** What the home page has learnt, or else what the cloud says now. A failure counts as photos. */
async function getTriggerType(iotId: string): Promise<number> {
  if (!iotId) return 0;
  if (LockDetailStore.iotId === iotId && LockDetailStore.trigger.isLoaded) return LockDetailStore.triggerType;
  return wholeNumber((await attempt(() => Api.getTriggerType(iotId))).value?.result?.pictureVideoSelect) || 0;
}

async function getStorageDay(iotId: string): Promise<number> {
  const days = iotId ? wholeNumber((await attempt(() => Api.storageDays(iotId))).value?.result) : NaN;
  return days >= 0 ? days : STORAGE_DAYS;
}

/** The camera's events: of all the days that are kept, or of one day and one type. */
export class DozeZiduEventRecordSource extends Store {
  readonly events = new EventPages();
  /** The days with recordings, of the month that was asked for last. */
  readonly hasVideoTime = new Loadable<string[]>([]);
  @observable accessor selectDay = "";
  @observableRef accessor eventType: EventType = VISITORTYPE[0]!;
  /** The tab of the records page. */
  @observable accessor index = 0;
  @observable accessor showDayModal = false;
  @observable accessor typeModalVisible = false;
  private iotId = "";
  private triggerType?: Promise<number>;

  @action initData(iotId: string, span: "today" | "allKept"): void {
    this.iotId = iotId;
    this.triggerType = getTriggerType(iotId);
    this.selectDay = dayjs().format(DAY);
    this.getVisitorList(span === "allKept" ? getStorageDay(iotId) : undefined);
  }

  @actionBound changeEventType(type: EventType): void {
    this.typeModalVisible = false;
    this.eventType = type;
    this.getVisitorList();
  }

  @actionBound changeVisitorTime(day: string): void {
    this.showDayModal = false;
    this.selectDay = day;
    this.getVisitorList();
  }

  /** Marks the days of the month in which `day` lies. A failure leaves the marks as they are. */
  @actionBound getRecord(day: string): void {
    const { iotId } = this;
    const first = dayjs(day).startOf("month");
    void this.hasVideoTime.load(async () => {
      const answer = await Api.getMonthRecord({ iotId: iotId || refuse(), month: first.format("YYYYMM") });
      const flags = isSuccess(answer) && answer.result?.recordFlags;
      if (typeof flags !== "string") refuse();
      return flags.split("").flatMap((flag, i) => (flag === "1" ? [first.add(i, "day").format(DAY)] : []));
    });
  }

  @action setVisitorTimeModal(isShown: boolean): void {
    if (isShown) this.getRecord(this.selectDay);
    this.showDayModal = isShown;
  }

  @action setTypeModal(isShown: boolean): void {
    this.typeModalVisible = isShown;
  }

  @actionBound setIndex(index: number): void {
    this.index = index;
  }

  /** Lists the chosen day; or, given for how many days events are kept, all up to the present one. */
  private getVisitorList(daysKept?: Promise<number>): void {
    const { iotId, triggerType, eventType, selectDay } = this;
    this.events.show(async () => {
      const daysBefore = (await daysKept) ?? 0;
      const day = dayjs(daysKept ? undefined : selectDay).startOf("day");
      return {
        iotId,
        eventType: eventType.value,
        beginTime: day.subtract(daysBefore, "day").valueOf(),
        endTime: day.endOf("day").valueOf(),
        hasClips: !!(await triggerType),
      };
    });
  }
}

export const DozeZiduEventRecordStore = createStore(DozeZiduEventRecordSource);
