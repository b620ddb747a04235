// The public face of the base library and of the kits, for code outside this program: its names stay. Inside, import
// the file itself. A new piece that has its name in `index.test.ts` gets a line here.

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
export { COMMON_INTRO_URL, COMMON_PRO_URL, DEVICE_QUESTION_URL, USER_AGRERMENT_URL, USER_PRIVACY_URL } from "./util/h5";
export { IS_RELEASE } from "./util/settings";

// Widgets
export { AreaPhoneInput } from "./widget/AreaPhoneInput";
export { BaseBottomCommonModal } from "./widget/BaseBottomCommonModal";
export { BigButton } from "./widget/BigButton";
export { BigWhiteButton } from "./widget/BigWhiteButton";
export { BlutoothLink } from "./widget/BlutoothLink";
export { BottomModal } from "./widget/BottomModal";
export { CardBase } from "./widget/CardBase";
export { CardInput } from "./widget/CardInput";
export { CardSwitch } from "./widget/CardSwitch";
export { CardText } from "./widget/CardText";
export { CardTick } from "./widget/CardTick";
export { ClearBtn } from "./widget/ClearBtn";
export { ClearModal } from "./widget/ClearModal";
export { CollapsibleView } from "./widget/CollapsibleView";
export { ColorCircle } from "./widget/ColorCircle";
export { CommonSingleModal } from "./widget/CommonSingleModal";
export { CustomSwitch } from "./widget/CustomSwitch";
export { DebounceTouchableOpacity } from "./widget/DebounceTouchableOpacity";
export { ExpandPanel } from "./widget/ExpandPanel";
export { GroupDeviceList } from "./widget/GroupDeviceList";
export { LightSlider } from "./widget/LightSlider";
export { LivePlayerView } from "./widget/LivePlayerView";
export { LoadingView } from "./widget/LoadingView";
export { NavigationBar } from "./widget/NavigationBar";
export { NoDataWidget } from "./widget/NoDataWidget";
export { NoNetWorkView } from "./widget/NoNetWorkView";
export { PageModal } from "./widget/PageModal";
export { Picker } from "./widget/Picker";
export { QvVideoPlayer } from "./widget/QvVideoPlayer";
export { RowFindAndRemove } from "./widget/RowFindAndRemove";
export { RowInput } from "./widget/RowInput";
export { RowSwitch } from "./widget/RowSwitch";
export { RowText } from "./widget/RowText";
export { RowTick } from "./widget/RowTick";
export { StatusItem } from "./widget/StatusItem";
export { TwoWheel } from "./widget/TwoWheel";
export { WheelPicker } from "./widget/WheelPicker";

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
export { UIWidgetShowPage } from "./page/UIWidgetShowPage";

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
export { BleUpgradeStore } from "./store/upgrade/BleUpgradeStore";
export { FyUpgradeStore } from "./store/upgrade/FyUpgradeStore";
export { OTAStore } from "./store/upgrade/OTAStore";
export { WifiUpgradeStore } from "./store/upgrade/WifiUpgradeStore";
export { UserStore } from "./store/UserStore";
