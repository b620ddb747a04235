import { listOf } from "../../base/cloud/answers";
import { Loadable } from "../../base/store/Loadable";
import { createStore, Store } from "../../base/store/Store";
import { getMonthDayTime } from "../dates";
import { getMessageType, type MessageCategory } from "./cloud";

export interface ShownCategory extends MessageCategory {
  /** Its newest message; empty when it has none. */
  subtitle: string;
}

const subtitleOf = ({ dateTime, content }: MessageCategory) =>
  dateTime && content ? `${getMonthDayTime(dateTime)}  ${content}` : "";

/** The categories of the user's messages. */
class MessageCenterSource extends Store {
  readonly messageTypeList = new Loadable<readonly ShownCategory[]>([]);

  async getMessageTypeList(): Promise<void> {
    await this.messageTypeList.load(async () => {
      const { result } = await getMessageType();
      return listOf(result?.data).map((category) => ({ ...category, subtitle: subtitleOf(category) }));
    });
  }

  /** On screen only: the cloud knows by itself what was read. */
  clearRedPoint(type: number): void {
    const list = this.messageTypeList;
    list.set(list.value.map((category) => (category.type === type ? { ...category, redPointFlag: 0 } : category)));
  }
}

export const MessageCenterStore = createStore(MessageCenterSource);
