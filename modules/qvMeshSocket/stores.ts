/*
 * Creates the socket panel's stores and ties them together. The detail store comes first, because
 * the others are built on it; creating a timer also needs the list store.
 */
import { panelStores } from "../base/store/panelStores";
import { createStore } from "../base/store/Store";
import { MeshSocketDetailSource } from "./MeshSocketDetailStore";
import { CountDownDetailSource } from "./timers/CountDownDetailStore";
import { CreateTimeSource } from "./timers/CreateTimeStore";
import { TimeListSource } from "./timers/TimeListStore";

const MeshSocketDetailStore = createStore(MeshSocketDetailSource);
const TimeListStore = createStore(TimeListSource, MeshSocketDetailStore);

export const MeshSocket = {
  MeshSocketDetailStore,
  MeshSocketManageStore: panelStores(MeshSocketDetailStore).DeviceManageStore,
  TimeListStore,
  CreateTimeStore: createStore(CreateTimeSource, MeshSocketDetailStore, TimeListStore),
  CountDownDetailStore: createStore(CountDownDetailSource, MeshSocketDetailStore),
};

/**
 * The pages read their stores from `props.MeshSocket`, so this key has to match the one in the
 * bundle's `stores`.
 */
export interface SocketStores {
  MeshSocket: typeof MeshSocket;
}
