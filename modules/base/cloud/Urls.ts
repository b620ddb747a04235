import { path } from "./path";
import type { Id } from "./records";

// Paths of the cloud's REST service, one for each call of `Api`. The leading "/kavo" stays here; the request layer
// removes it.

// A device
export const SETDEVICEPROPERTY = (iotId: string) => path`/v1/dc/setDeviceProperty/${iotId}`;
export const INVOKETHINGSERVICE = (iotId: string) => path`/v3/devices/${iotId}/invokeThingService`;
export const ONLYSETDEVICEPROPERTY = (iotId: string) => path`/v1/dc/devices/${iotId}/thing/property`;
export const GETDEVICEPURPOSEINFO = (iotId: string) => path`/v3/devices/${iotId}/purpose`;
export const GET_ACTIVATION_TIPS = (iotId: string) => path`/kavo/v1/moduleVersionTips/getTips/${iotId}`;
export const GETDEVICEINFORMATION = (iotId: string) => path`/kavo/v1/dc/deviceInfo/${iotId}/get`;
export const UPDATEDEVICEINFORMATION = (iotId: string) => path`/v1/dc/deviceInfo/${iotId}/set`;
export const SETDEVICEUSEEXTRAS = (iotId: string, elementId: string) => path`/v1/device_extras/${iotId}/${elementId}`;
export const DELETEDEVICE = (iotId: string) => path`/v3/devices/${iotId}`;
export const BATCH_QUERY_DEVICES = () => path`/kavo/v2/query/devices`;
export const CLOCKSYNC = (iotId: string) => path`/v1/devices/${iotId}/screen/clockSync`;
export const GETDEVICELOGACTIONLIST = (iotId: string) => path`/v1/devices/${iotId}/log`;
export const CONFIGS = (iotId: string) => path`/kavo/v1/devices/${iotId}/configs`;
export const CLEAN = (iotId: string) => path`/kavo/v1/devices/${iotId}/config/clean`;

// Rooms and the user
export const GETROOMLISTURL = () => path`/v2/rooms`;
export const GETROOMPOSITION = (roomId: Id) => path`/v1/rooms/${roomId}/position`;
export const GETUSERS = () => path`/v1/users`;
export const GETUSEREXTRAS = () => path`/v2/user_extras`;
export const CHECKMOBILE = () => path`/kavo/auth/checkMosShare`;

// Firmware
export const GET_OTA_INFO = (iotId: string) => path`/v3/ota/devices/${iotId}`;
export const CONFIRM_TASKS = () => path`/v2/ota/confirm`;
export const REPORT_OTA_RESULT = () => path`/v1/OTAResult`;

// Mesh groups, and the keys that drive them
export const GETCASTADDREDD = () => path`/v1/blemesh/multicast_address`;
export const GETCASTADDRESS = () => path`/v1/blemesh/multicast_address`;
export const GETFAULTS = () => path`/kavo/v1/devices/faults`;
export const GET_DEVICES_IN_GROUP = () => path`/kavo/v2/devices/ingroup/lamps`;
export const LIGHTGROUP = () => path`/kavo/v2/devices/lamps/ingroup`;
export const GROUPADD = (groupIotId: string) => path`/kavo/v2/devices/${groupIotId}/lightGroup/member`;
export const GROUPREMOVE = (groupIotId: string) => path`/kavo/v2/devices/${groupIotId}/manual/group/members/remove`;
export const GETDEVICESASSOCIATECONTROLLIST = (iotId: string, elementId: string) =>
  path`/kavo/v1/devices/multiControlAssociation/list/${iotId}/iotId/${elementId}/elementId`;
export const SAVEASSOCIATECONTROL = (iotId: string, elementId: string) =>
  path`/kavo/v1/devices/multiControlAssociation/${iotId}/iotId/${elementId}/elementId`;
export const DELASSOCIATECONTROL = (iotId: string, elementId: string) =>
  path`/kavo/v1/devices/multiControlAssociation/delete/${iotId}/iotId/${elementId}/elementId`;

// Gateways
export const GET_GATEWAYS = (iotId: string) => path`/kavo/v1/devices/${iotId}/gateway`;
export const CHANGE_GATEWAY = (deviceIotId: string, gatewayIotId: string) =>
  path`/kavo/v1/devices/${deviceIotId}/gateway/${gatewayIotId}`;
export const GET_AVAILABLE_DEVICES = (gatewayIotId: string) => path`/kavo/v1/devices/${gatewayIotId}/subdevice`;

// The light box
export const GETLIGHTBOX = () => path`/kavo/v2/lightbox/schemes`;
export const GETBANNERS = () => path`/kavo/v1/lightbox/banners`;
export const GETLIGHTBOXDETAIL = (schemeId: Id) => path`/kavo/v1/lightbox/schemes/${schemeId}`;
export const GETLIGHTBOXDEVICE = (virtualDeviceType: string) => path`/kavo/v1/lightbox/devices/${virtualDeviceType}`;
export const GETLIGHTBOXDCONFIG = (schemeId: Id) => path`/kavo/v1/lightbox/schemes/${schemeId}/spaces`;
export const GETLIGHTBOXDCONFIGBYSCENE = (templateSceneId: Id, sceneId: Id) =>
  path`/kavo/v1/lightbox/schemes/${templateSceneId}/spaces/${sceneId}`;
export const GETSPACECONFIG = (sceneId: Id) => path`/kavo/v1/lightbox/dynamic/${sceneId}/spaces`;
export const GET_LIGHT_EFFECT_DETAIL = (effectId: Id) => path`/kavo/v1/lightEffect/${effectId}`;
export const SAVEANDCREATE = () => path`/kavo/v2/lightEffect`;
export const SAVELIGHTEFFECT = () => path`/kavo/v1/lightEffect`;
export const DELETELIGHTEFFECT = (effectId: Id) => path`/kavo/v1/lightEffect/${effectId}`;

// Scenes, and their way to the devices
export const SAVESCENE = () => path`/v2/scenes/new/save`;
export const UPDATESCENE = () => path`/v2/scenes/new/update`;
export const DELETESCENE = (sceneId: Id) => path`/v2/scenes/${sceneId}`;
export const GETSINKSTATUS = (sceneId: Id) => path`/v2/scenes/sinking/${sceneId}`;
export const RESINKSCENE = (sceneId: Id) => path`/v2/scenes/sinking/${sceneId}`;
export const RESINKSCENEDEVICE = (sceneId: Id, iotId: string) => path`/v2/scenes/sinking/${sceneId}/${iotId}`;
export const FORCEDELETEDEVICE = (sceneId: Id, iotId: string) => path`/v2/scenes/sinking/${sceneId}/${iotId}`;

// Templates of light groups
export const GETSCREENLIST = () => path`/kavo/v1/lightbox/large_screen_gateway`;
export const GETSPECELIST = () => path`/kavo/v1/lightbox/template/space`;
export const GETSPACEDETAIL = (spaceId: Id) => path`/kavo/v1/lightbox/template/space/${spaceId}`;
export const GETTEMPDETAIL = (templateId: Id) => path`/kavo/v1/lightbox/template/group/${templateId}`;
export const GETTEMPSATUS = (templateId: Id) => path`/kavo/v1/lightbox/template/group/${templateId}/status`;
export const SVAELIGHTGROUP = () => path`/kavo/v1/lightbox/template/group`;
export const DETELETEMPGROUP = (templateId: Id) => path`/kavo/v1/lightbox/template/group/${templateId}`;
export const GETBINDABLEDEVICE = (virtualDeviceType: string) =>
  path`/kavo/v1/lightbox/template/device/bindable/${virtualDeviceType}`;
export const LIGHTBINDDEVICE = () => path`/kavo/v1/lightbox/template/device/bind`;
export const LIGHTREMOVEDEVICE = (groupId: Id, iotId: string, elementId: string) =>
  path`/kavo/v1/lightbox/template/group/${groupId}/device/${iotId}/${elementId}`;
export const GETGATWAYSTATUS = () => path`/kavo/v1/lightbox/template/device/gateway/online`;

// Replacement of a device
export const REPLACE_DEVICE_LIST = () => path`/v1/replace/devices`;
export const REPLACE_CONFIG_LIST = () => path`/kavo/v1/replace/configList`;
export const REPLACE_DEVICE = () => path`/v1/replace/devices/replaceDevice`;

// Orders
export const ORDERLIST = () => path`/payment/order/queryOrderList/v1`;
export const CREATE_INVOICE = () => path`/invoice/createInvoice/v1`;
