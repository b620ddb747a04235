/*
 * Creates the module's stores and bundles them under the one name by which its pages reach them.
 */
import { BaseDeviceManageStore } from "../base/store/BaseDeviceManageStore";
import { listenToDevice } from "../base/store/panelStores";
import { createStore } from "../base/store/Store";
import { RecordCountSource } from "./modes/RecordCountStore";
import { SceneListSource } from "./modes/SceneListStore";
import { QvKelvoDetailSource } from "./QvKelvoDetailStore";

/**
 * Created ahead of the bundle because SceneListStore takes this same instance as its controller.
 */
const QvKelvoDetailStore = listenToDevice(createStore(QvKelvoDetailSource));

export const QvKelvoStore = {
  QvKelvoDetailStore,
  QvKelvoeManageStore: createStore(BaseDeviceManageStore),
  RecordCountStore: createStore(RecordCountSource),
  SceneListStore: createStore(SceneListSource, QvKelvoDetailStore),
};

export interface QvKelvoStores {
  QvKelvoStore: typeof QvKelvoStore;
}
