import { listOf } from "../../base/cloud/answers";
import { Loadable } from "../../base/store/Loadable";
import { createStore, Store } from "../../base/store/Store";
import type { Key } from "../../kit/key/Key";
import { getElementsInfo, type KeyElementInfo } from "../Api";
import { DeviceDetailStore as gateway } from "../DeviceDetailStore";

/** The gateway's keys, and what each of them drives. The page of one key reads the same list. */
class KeyConfigSource extends Store {
  readonly elementlist = new Loadable<KeyElementInfo[]>([]);
  /** Of the gateway whose keys they are. */
  iotId = "";

  async getElementlist(iotId: string): Promise<void> {
    this.iotId = iotId;
    await this.elementlist.load(
      async () => listOf((await getElementsInfo(iotId)).result).filter(({ element }) => element),
      { failure: ({ message }) => message },
    );
  }

  /** A load that failed is made up for when a page comes into sight. */
  retryFailedLoad(): void {
    if (this.elementlist.failure) void this.elementlist.reload();
  }

  elementInfo(element: string): KeyElementInfo | undefined {
    return this.elementlist.value.find((key) => key.element === element);
  }

  /** For a page that saves something of a key: what it calls then. By that time the list may be another gateway's. */
  editorOf(element: string): (change: Partial<KeyElementInfo>) => void {
    const { visit, elementlist: list } = this;
    return (change) => {
      if (!visit.over) list.set(list.value.map((key) => (key.element === element ? { ...key, ...change } : key)));
    };
  }

  /** A key as the pages for lamp binding and multi-control take it. */
  keyOf(elementId: string): Key {
    const { iotId, deviceName, nickName: deviceNickName } = gateway.device;
    return {
      iotId,
      elementId,
      deviceName,
      deviceNickName,
      meshBlutoothLink: () => gateway.meshBlutoothLink,
      callBack: this.elementlist.renew,
    };
  }
}

export const KeyConfigStore = createStore(KeyConfigSource);
