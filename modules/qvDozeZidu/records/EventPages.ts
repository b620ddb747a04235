import dayjs from "dayjs";
import { action } from "mobx";
import { listOf } from "../../base/cloud/answers";
import { isSuccess } from "../../base/host/reply";
import { type Page, PagedList } from "../../base/store/PagedList";
import { refuse } from "../../base/util/Outcome";
import type { Clip } from "../clip/ClipPlayer";
import * as Api from "../cloud/Api";
import type { EventQuery } from "../cloud/platform";
import type { VisitorEvent } from "../cloud/records";
import { VISITORTYPE } from "../constant/options";

export const DAY = "YYYY-MM-DD";

export interface ListedEvent extends VisitorEvent {
  clip?: Clip;
}

/** Which events are listed, and whether the lock records clips of them. */
export type EventSearch = Omit<EventQuery, "pageStart" | "pageSize"> & { hasClips: boolean };

const SHOWN_TYPES = VISITORTYPE.slice(1).map(({ value }) => Number(value));

const isShown = ({ eventPicUrl, eventType }: VisitorEvent) => !!eventPicUrl && SHOWN_TYPES.includes(eventType);

/** None for an answer that refuses or is empty; a look-up without an answer, or without its list, fails. */
async function clipOf(iotId: string, eventId: string): Promise<Clip | undefined> {
  const answer = await Api.getVideoByEventId({ iotId, eventId });
  const [first] = isSuccess(answer) ? listOf(answer.result?.vodList ?? refuse()) : [];
  if (!first?.vodUrl) return undefined;
  const duration = dayjs(first.endTime).unix() - dayjs(first.beginTime).unix();
  return { iotId, vodUrl: first.vodUrl, fileName: first.fileName ?? "", duration: duration > 0 ? duration : 0 };
}

/** The camera's events, by days. */
export class EventPages extends PagedList<ListedEvent> {
  protected override readonly tellsFailure = false;
  private search?: () => Promise<EventSearch>;

  /** Another search is another list: no row of the last one stays, and no answer to it counts. It's asked at each load. */
  @action show(search: () => Promise<EventSearch>): void {
    this.clearData();
    this.search = search;
    void this.refresh();
  }

  override idOf({ eventId }: ListedEvent): string {
    return eventId;
  }

  override dayOf({ eventTime }: ListedEvent): string {
    return dayjs(eventTime).format(DAY);
  }

  protected async loadPage(page: number, pageSize: number): Promise<Page<ListedEvent>> {
    const { visit } = this;
    const { hasClips, ...query } = (await this.search?.()) ?? refuse();
    if (!query.iotId || visit.over) refuse();
    const answer = await Api.getEventList({ ...query, pageStart: page - 1, pageSize });
    const { eventList, nextValid } = (isSuccess(answer) && answer.result) || refuse();
    const rows: ListedEvent[] = [];
    for (const event of listOf(eventList ?? refuse()).filter(isShown)) {
      if (visit.over) refuse();
      rows.push({ ...event, clip: hasClips && event.eventId ? await clipOf(query.iotId, event.eventId) : undefined });
    }
    return { rows, isEnd: !nextValid };
  }
}
