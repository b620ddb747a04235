// The public face of the base library and of the kits, for code outside this program: its names stay. Inside, import
// the file itself.

export { MainBundle } from "./bundle/MainBundle";

// Cloud
export * as Api from "./cloud/Api";
export { HttpHelper } from "./cloud/HttpHelper";
export * as Urls from "./cloud/Urls";

// The host, and what happens
export * from "./notice";
export * from "./plugin";
export { CacheTool } from "./plugin/CacheTool";
export { CommonModal } from "./plugin/CommonModal";

// Small tools and fixed values
export {
  AREACODELIST,
  AREACODENORMAL,
  BLUETOOTH_CONFIG,
  MESHBLUTOOTHLINKSTATUS,
  SCENETYPE,
  VIDEO_STATUS,
} from "./constant";
export * from "./resource";
export { ModalUtil, Permission, System } from "./util";
export { everyTap } from "./util/doubleTap";
export { COMMON_INTRO_URL, COMMON_PRO_URL, DEVICE_QUESTION_URL, USER_AGRERMENT_URL, USER_PRIVACY_URL } from "./util/h5";
export { IS_RELEASE } from "./util/settings";

// Widgets
export { AreaPhoneInput } from "./widget/input/AreaPhoneInput";
export { BaseBottomCommonModal } from "./widget/sheet/BaseBottomCommonModal";
export { BigButton } from "./widget/button/BigButton";
export { BigWhiteButton } from "./widget/button/BigWhiteButton";
export { BlutoothLink } from "./widget/state/BlutoothLink";
export { BottomModal } from "./widget/sheet/BottomModal";
export { CardBase } from "./widget/row/CardBase";
export { CardInput } from "./widget/row/CardInput";
export { CardSwitch } from "./widget/row/CardSwitch";
export { CardText } from "./widget/row/CardText";
export { CardTick } from "./widget/row/CardTick";
export { ClearBtn } from "./widget/button/ClearBtn";
export { ClearModal } from "./widget/sheet/ClearModal";
export { CollapsibleView } from "./widget/list/CollapsibleView";
export { ColorCircle } from "./widget/touch/ColorCircle";
export { CommonSingleModal } from "./widget/sheet/CommonSingleModal";
export { CustomSwitch } from "./widget/input/CustomSwitch";
export { DebounceTouchableOpacity } from "./widget/button/DebounceTouchableOpacity";
export { ExpandPanel } from "./widget/list/ExpandPanel";
export { GroupDeviceList } from "./widget/list/GroupDeviceList";
export { LightSlider } from "./widget/touch/LightSlider";
export { LivePlayerView } from "./widget/video/LivePlayerView";
export { LoadingView } from "./widget/state/LoadingView";
export { NavigationBar } from "./widget/layout/NavigationBar";
export { NoDataWidget } from "./widget/state/NoDataWidget";
export { NoNetWorkView } from "./widget/state/NoNetWorkView";
export { PageModal } from "./widget/sheet/PageModal";
export { Picker } from "./widget/wheel/Picker";
export { QvVideoPlayer } from "./widget/video/QvVideoPlayer";
export { RowFindAndRemove } from "./widget/row/RowFindAndRemove";
export { RowInput } from "./widget/row/RowInput";
export { RowSwitch } from "./widget/row/RowSwitch";
export { RowText } from "./widget/row/RowText";
export { RowTick } from "./widget/row/RowTick";
export { StatusItem } from "./widget/state/StatusItem";
export { TwoWheel } from "./widget/wheel/TwoWheel";
export { WheelPicker } from "./widget/wheel/WheelPicker";

// Pages
export { BasePage } from "./page/BasePage";
export { BaseDeviceDetail } from "./page/device/BaseDeviceDetail";
export { BaseDeviceManage } from "./page/device/BaseDeviceManage";
export { BaseMeshDeviceDetail } from "./page/device/BaseMeshDeviceDetail";
export { BaseMore } from "./page/device/BaseMore";
export { BaseSelectDeviceList } from "./page/device/BaseSelectDeviceList";
export { BaseSingleEdit } from "./page/device/BaseSingleEdit";
export { ChangeDeviceName } from "./page/device/ChangeDeviceName";
export { ChangeDeviceUseInfo } from "./page/device/ChangeDeviceUseInfo";
export { ChangeDeviceUseRoom } from "./page/device/ChangeDeviceUseRoom";
export { ChangeGatewayPage } from "./page/device/ChangeGatewayPage";
export { DeviceDailyRecord } from "./page/device/DeviceDailyRecord";
export { DeviceReplace } from "./page/device/DeviceReplace";
export { DeviceReplaceResult } from "./page/device/DeviceReplaceResult";
export { GatewayAddSubDevice } from "./page/device/GatewayAddSubDevice";
export { H5Page } from "./page/device/H5Page";
export { OTAInitPage } from "./page/device/OTAInitPage";
export { OTAUpgradePage } from "./page/device/OTAUpgradePage";
export { MultiControlPage } from "../kit/key/MultiControlPage";
export { SaveLampPage } from "../kit/lampGroup/SaveLampPage";
export { SelectLampPage } from "../kit/lampGroup/SelectLampPage";
export { UIWidgetShowPage } from "./page/UIWidgetShowPage";

// The light shop
export { LightBoxConfigPage } from "../kit/lightBox/config/LightBoxConfigPage";
export { LightBoxConfigStore } from "../kit/lightBox/config/LightBoxConfigStore";
export { LightBoxDeviceList } from "../kit/lightBox/config/LightBoxDeviceList";
export { LightBoxDeviceStore } from "../kit/lightBox/config/LightBoxDeviceStore";
export { LightBoxConfigResultPage } from "../kit/lightBox/result/LightBoxConfigResultPage";
export { LightBoxConfigResultStore } from "../kit/lightBox/result/LightBoxConfigResultStore";
export { LightBoxDetailPage } from "../kit/lightBox/shop/LightBoxDetailPage";
export { LightBoxDetailStore } from "../kit/lightBox/shop/LightBoxDetailStore";
export { LightBoxListPage } from "../kit/lightBox/shop/LightBoxListPage";
export { LightBoxStore } from "../kit/lightBox/shop/LightBoxStore";

// Light-group templates
export { CreateGroupDeviceList } from "../kit/lightBox/template/CreateGroupDeviceList";
export { CreateGroupDeviceListStore } from "../kit/lightBox/template/CreateGroupDeviceListStore";
export { CreateGroupTemplate } from "../kit/lightBox/template/CreateGroupTemplate";
export { CreateGroupTemplateStore } from "../kit/lightBox/template/CreateGroupTemplateStore";
export { GroupTemplateList } from "../kit/lightBox/template/GroupTemplateList";
export { GroupTemplateListStore } from "../kit/lightBox/template/GroupTemplateListStore";
export { SelectGroupTemplate } from "../kit/lightBox/template/SelectGroupTemplate";
export { SelectGroupTemplateStore } from "../kit/lightBox/template/SelectGroupTemplateStore";
export { SelectLargeScreen } from "../kit/lightBox/template/SelectLargeScreen";
export { SelectLargeScreenStore } from "../kit/lightBox/template/SelectLargeScreenStore";

// Orders and invoices
export { CreateInvoice } from "../kit/order/CreateInvoice";
export { CreateInvoiceResult } from "../kit/order/CreateInvoiceResult";
export { OrderListPage as OrderList } from "../kit/order/OrderListPage";
export { OrderStore } from "../kit/order/OrderStore";

// Stores
export { BaseDeviceDetailStore } from "./store/BaseDeviceDetailStore";
export { BaseDeviceManageStore } from "./store/BaseDeviceManageStore";
export { BaseMeshDeviceDetailStore } from "./store/BaseMeshDeviceDetailStore";
export { BaseWifiDeviceDetailStore } from "./store/BaseWifiDeviceDetailStore";
export { ChangeDeviceUseRoomStore } from "./store/ChangeDeviceUseRoomStore";
export { ChangeGatewayStore } from "./store/ChangeGatewayStore";
export { DailyRecordStore } from "./store/DailyRecordStore";
export { DeviceReplaceStore } from "./store/DeviceReplaceStore";
export { GatewayAddDeviceStore } from "./store/GatewayAddDeviceStore";
export { MeshConnectStore } from "./store/MeshConnectStore";
export { BleUpgradeStore } from "./store/upgrade/BleUpgradeStore";
export { FyUpgradeStore } from "./store/upgrade/FyUpgradeStore";
export { OTAStore } from "./store/upgrade/OTAStore";
export { WifiUpgradeStore } from "./store/upgrade/WifiUpgradeStore";
export { ManualGroupStore } from "../kit/lampGroup/ManualGroupStore";
export { MultiControlStore } from "../kit/key/MultiControlStore";
export { UserStore } from "./store/UserStore";
