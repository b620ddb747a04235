/*
 * Gathers the pages and stores of the messages into two objects, keyed by their own names.
 */
import { DeviceSharePage } from "./DeviceSharePage";
import { DeviceShareStore } from "./DeviceShareStore";
import { MessageCenterPage } from "./MessageCenterPage";
import { MessageCenterStore } from "./MessageCenterStore";
import { MessageDetailPage } from "./MessageDetailPage";
import { MessageListPage } from "./MessageListPage";
import { MessageListStore } from "./MessageListStore";
import { SceneListPage } from "./SceneListPage";
import { SceneListStore } from "./SceneListStore";

export const pages = { MessageCenterPage, MessageListPage, MessageDetailPage, SceneListPage, DeviceSharePage };

/**
 * `MessageListPage` and `SceneListPage` read their stores from props with these same names, so a
 * key can't be renamed alone.
 */
export const stores = { MessageCenterStore, MessageListStore, SceneListStore, DeviceShareStore };
