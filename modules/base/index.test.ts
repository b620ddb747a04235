import * as face from ".";

const fs = jest.requireActual<{
  readFileSync(path: string, encoding: "utf8"): string;
  readdirSync(path: string, options: { recursive: true }): string[];
  existsSync(path: string): boolean;
}>("node:fs");

/** Every name of the public face. */
const NAMES = `
  MainBundle HttpHelper Api Urls CacheTool BaseNotice MeshNotice MQTTNotice BluetoothNotice BundleNotice
  APPStateNotice FyNotice WLinkNotice BluetoothWLinkNotice MeshWLinkNotice CloudPushNotice BaseRNNotice
  LogOutNotice BundlePlugin WLinkPlugin BlueToothWLinkPlugin MeshWLinkPlugin MeshPlugin BlueToothPlugin
  UtilPlugin ThirdPartyPlugin FyPlugin System Permission ModalUtil IS_RELEASE USER_AGRERMENT_URL
  USER_PRIVACY_URL COMMON_PRO_URL COMMON_INTRO_URL DEVICE_QUESTION_URL AREACODELIST AREACODENORMAL
  BLUETOOTH_CONFIG MESHBLUTOOTHLINKSTATUS SCENETYPE VIDEO_STATUS UserStore colors dimens images strings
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

/** Those whose piece has another name at home. */
const AT_HOME: Record<string, string> = { ChangeGatewayPage: "ChangeGateway", OrderList: "OrderListPage" };

/** What the files of the base library and the kits export. */
function madeNames(): Set<string> {
  const files = ["modules/base", "modules/kit"]
    .filter(fs.existsSync)
    .flatMap((folder) => fs.readdirSync(folder, { recursive: true }).map((file) => `${folder}/${file}`))
    .filter((file) => /\.tsx?$/.test(file) && !/\.test\.|\/index\.ts$/.test(file));
  const exported = /^export (?:abstract )?(?:class|const|function) (\w+)/gm;
  return new Set(files.flatMap((file) => [...fs.readFileSync(file, "utf8").matchAll(exported)].map((m) => m[1]!)));
}

test("the public face shows every piece that is built under its fixed name, and no other", () => {
  const made = madeNames();
  const isMade = (name: string) => made.has(name) || made.has(AT_HOME[name] ?? name);
  const shown = Object.keys(face);
  const due = NAMES.filter((name) => isMade(name) || ["Api", "Urls"].includes(name));
  expect({
    "add to modules/base/index.ts": due.filter((name) => !shown.includes(name)),
    "no name of the public face": shown.filter((name) => !NAMES.includes(name)),
    "undefined, for modules import each other in a circle": Object.entries(face).flatMap(([name, piece]) =>
      piece === undefined ? [name] : [],
    ),
  }).toEqual({
    "add to modules/base/index.ts": [],
    "no name of the public face": [],
    "undefined, for modules import each other in a circle": [],
  });
});
