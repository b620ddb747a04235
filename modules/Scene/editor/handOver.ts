import type { PageProps } from "../../base/page/Navigation";
import type { FromLaunch } from "../../base/page/routes";
import type { SceneMenuNode } from "../cloud";
import type { SceneDevice } from "../model/devices";
import type { Item } from "../model/items";
import type { DeviceChoice } from "../model/merge";

// What the editor and the pages and sheets around it give each other.

/** Of the page on which the devices that act are ticked. */
export interface ActionPickerParams {
  sceneType?: string;
  /** The `params` of the scene's actions: an entry is ticked when it `isSameElement` as one of them. */
  selectDeviceList: readonly Item["params"][];
  callBack: (choice: DeviceChoice) => void;
}

/** Of a page on which a condition is chosen. The menu opens it with its node, the editor with `callBack`. */
export type ConditionParams = FromLaunch<SceneMenuNode & { scene_type?: number }> & {
  callBack?: (conditions: Item[]) => void;
};

/** Ends such a page: back to the editor below it, or on to that of a new automation. */
export function handOverConditions({ navigation, route }: PageProps<ConditionParams>, conditions: Item[]): void {
  const { callBack, ...node } = route.params ?? {};
  if (!callBack) return navigation.navigate("CreatAutoScenePage", { ...node, firstConditions: conditions });
  callBack(conditions);
  navigation.goBack();
}

/** The user has tapped the values on a card. */
export interface ActionEditing {
  /** The card's main item. */
  item: Item;
  /** The actions that the card stands for, `item` among them. */
  block: readonly Item[];
  /** Its entry in the device list; absent until that has loaded, and for a device that it doesn't offer. */
  device?: SceneDevice;
  /** Takes the element's new actions in place of `block`. */
  onDone: (block: Item[]) => void;
}
