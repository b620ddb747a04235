/*
 * Guards the export list of the module beside it against a written list of names. One test
 * compares the two sets of names, the other looks at the values behind them. Both read the same
 * namespace object, so importing it loads every module that the index re-exports, and an error
 * thrown while one loads fails the whole file.
 */
import * as face from ".";

/** Every name of the public face. */
const NAMES = `
  MainBundle HttpHelper Api Urls CacheTool BaseNotice MeshNotice MQTTNotice BluetoothNotice BundleNotice
  APPStateNotice FyNotice WLinkNotice BluetoothWLinkNotice MeshWLinkNotice CloudPushNotice BaseRNNotice
  LogOutNotice BundlePlugin WLinkPlugin BlueToothWLinkPlugin MeshWLinkPlugin MeshPlugin BlueToothPlugin
  UtilPlugin ThirdPartyPlugin FyPlugin System Permission ModalUtil IS_RELEASE USER_AGRERMENT_URL
  USER_PRIVACY_URL COMMON_PRO_URL COMMON_INTRO_URL DEVICE_QUESTION_URL AREACODELIST AREACODENORMAL
  BLUETOOTH_CONFIG everyTap MESHBLUTOOTHLINKSTATUS SCENETYPE VIDEO_STATUS UserStore colors dimens images strings
  NavigationBar CommonModal RowText RowInput RowTick RowSwitch CardBase CardTick CardText CardSwitch CardInput
  BigButton BigWhiteButton CustomSwitch LoadingView AreaPhoneInput BaseBottomCommonModal CommonSingleModal
  BottomModal PageModal ClearModal ClearBtn Picker WheelPicker TwoWheel ColorCircle LightSlider
  DebounceTouchableOpacity BlutoothLink StatusItem GroupDeviceList RowFindAndRemove ExpandPanel CollapsibleView
  NoDataWidget NoNetWorkView LivePlayerView QvVideoPlayer BasePage UIWidgetShowPage BaseDeviceDetail
  BaseMeshDeviceDetail BaseMore BaseDeviceManage BaseSingleEdit BaseSelectDeviceList ChangeDeviceName
  ChangeDeviceUseInfo ChangeDeviceUseRoom ChangeGatewayPage GatewayAddSubDevice DeviceDailyRecord H5Page
  OTAInitPage OTAUpgradePage DeviceReplace DeviceReplaceResult SelectLampPage SaveLampPage MultiControlPage
  SelectLargeScreen SelectGroupTemplate GroupTemplateList CreateGroupTemplate CreateGroupDeviceList
  LightBoxListPage LightBoxDetailPage LightBoxConfigPage LightBoxDeviceList LightBoxConfigResultPage OrderList
  CreateInvoice CreateInvoiceResult BaseDeviceDetailStore BaseWifiDeviceDetailStore BaseMeshDeviceDetailStore
  BaseDeviceManageStore OTAStore BleUpgradeStore WifiUpgradeStore FyUpgradeStore ChangeDeviceUseRoomStore
  DailyRecordStore ChangeGatewayStore GatewayAddDeviceStore DeviceReplaceStore MeshConnectStore ManualGroupStore
  MultiControlStore SelectLargeScreenStore SelectGroupTemplateStore GroupTemplateListStore
  CreateGroupTemplateStore CreateGroupDeviceListStore LightBoxStore LightBoxDetailStore LightBoxConfigStore
  LightBoxDeviceStore LightBoxConfigResultStore OrderStore
`
  .trim()
  .split(/\s+/);

// Both sides are sorted, so the order in the list doesn't matter, but a name written twice fails.
// Types don't exist at run time and must not be listed. Names that arrive through the `export *`
// lines count too, so a new export in one of those folders also has to be entered here.
test("the public face shows every piece under its fixed name, and no other", () => {
  expect(Object.keys(face).sort()).toEqual([...NAMES].sort());
});

// The values are read after loading has finished. The result keeps the name beside its undefined
// value, so a failure shows which export is empty.
test("no piece is undefined, as it would be if modules imported each other in a circle", () => {
  expect(Object.entries(face).filter(([, piece]) => piece === undefined)).toEqual([]);
});
