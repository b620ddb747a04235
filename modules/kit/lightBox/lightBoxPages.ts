import { MeshConnectStore } from "../../base/store/MeshConnectStore";
import { LightBoxConfigPage } from "./config/LightBoxConfigPage";
import { LightBoxConfigStore } from "./config/LightBoxConfigStore";
import { LightBoxDeviceList } from "./config/LightBoxDeviceList";
import { LightBoxDeviceStore } from "./config/LightBoxDeviceStore";
import { LightBoxConfigResultPage } from "./result/LightBoxConfigResultPage";
import { LightBoxConfigResultStore } from "./result/LightBoxConfigResultStore";
import { LightBoxDetailPage } from "./shop/LightBoxDetailPage";
import { LightBoxDetailStore } from "./shop/LightBoxDetailStore";
import { LightBoxListPage } from "./shop/LightBoxListPage";
import { LightBoxStore } from "./shop/LightBoxStore";
import { CreateGroupDeviceList } from "./template/CreateGroupDeviceList";
import { CreateGroupDeviceListStore } from "./template/CreateGroupDeviceListStore";
import { CreateGroupTemplate } from "./template/CreateGroupTemplate";
import { CreateGroupTemplateStore } from "./template/CreateGroupTemplateStore";
import { GroupTemplateList } from "./template/GroupTemplateList";
import { GroupTemplateListStore } from "./template/GroupTemplateListStore";
import { SelectGroupTemplate } from "./template/SelectGroupTemplate";
import { SelectGroupTemplateStore } from "./template/SelectGroupTemplateStore";
import { SelectLargeScreen } from "./template/SelectLargeScreen";
import { SelectLargeScreenStore } from "./template/SelectLargeScreenStore";

/**
 * The light shop, for a bundle's route table. Both kinds of scheme lead from the list over their detail to the
 * configuration: a static one directly, and then to its result; a dynamic one by way of a large screen and a template.
 */
export const lightBoxPages = {
  LightBoxListPage,
  LightBoxDetailPage,
  SelectLargeScreen,
  SelectGroupTemplate,
  LightBoxConfigPage,
  LightBoxDeviceList,
  LightBoxConfigResultPage,
  GroupTemplateList,
  CreateGroupTemplate,
  CreateGroupDeviceList,
};

/** What a bundle that routes these pages has among its stores. */
export const lightBoxStores = {
  LightBoxStore,
  LightBoxDetailStore,
  SelectLargeScreenStore,
  SelectGroupTemplateStore,
  LightBoxConfigStore,
  LightBoxDeviceStore,
  LightBoxConfigResultStore,
  GroupTemplateListStore,
  CreateGroupTemplateStore,
  CreateGroupDeviceListStore,
  MeshConnectStore,
};
