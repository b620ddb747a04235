/*
 * Gathers the template pages and their stores into two records that a bundle can take over whole.
 * The pages work with the stores registered beside them, and the shared mesh store is included
 * because the list and its deletions may need a direct mesh link.
 */
import { MeshConnectStore } from "../../../base/store/MeshConnectStore";
import { CreateGroupDeviceList } from "./CreateGroupDeviceList";
import { CreateGroupDeviceListStore } from "./CreateGroupDeviceListStore";
import { CreateGroupTemplate } from "./CreateGroupTemplate";
import { CreateGroupTemplateStore } from "./CreateGroupTemplateStore";
import { GroupTemplateList } from "./GroupTemplateList";
import { GroupTemplateListStore } from "./GroupTemplateListStore";
import { SelectGroupTemplate } from "./SelectGroupTemplate";
import { SelectGroupTemplateStore } from "./SelectGroupTemplateStore";
import { SelectLargeScreen } from "./SelectLargeScreen";
import { SelectLargeScreenStore } from "./SelectLargeScreenStore";

/**
 * The shorthand makes each key the imported component's name, and the tests navigate by these
 * names, as with SelectLargeScreen, so renaming an import changes the key as well.
 */
export const templatePages = {
  CreateGroupDeviceList,
  CreateGroupTemplate,
  GroupTemplateList,
  SelectGroupTemplate,
  SelectLargeScreen,
};

/** What a bundle that routes these pages has among its stores. */
export const templateStores = {
  CreateGroupDeviceListStore,
  CreateGroupTemplateStore,
  GroupTemplateListStore,
  SelectGroupTemplateStore,
  SelectLargeScreenStore,
  MeshConnectStore,
};
