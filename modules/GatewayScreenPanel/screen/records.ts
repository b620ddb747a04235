import type { LookingProperty } from "../../kit/lampGroup/findDevice";

export const DEVICE_COMPONENT_TYPE = 1;
/** Also asks for the list of all scenes, the manual ones among them. */
export const SENCE_COMPONENT_TYPE = 3;
export const MANUAL_SENCE_COMPONENT_TYPE = 4;

/** Whether the cloud first reads the widgets back from the screen itself. */
export const NEEDSYNC = { NEED: 1, UNNEED: 0 } as const;
/** The cloud's code when that reading fails. */
export const SYNC_FAILED = 9010;
/** The `roomId` of the room that holds every device of the home. */
export const ALL_ROOMS = -1;

/** What every row shows. */
export interface Listed {
  icon?: string | null;
  nickName?: string;
  roomName?: string;
}

/** A device that can be made to show itself has a `thingProperty`. */
export interface Findable {
  iotId?: string;
  thingProperty?: LookingProperty | null;
}

/** A device or scene on the gateway's first screen. */
export interface ScreenWidget extends Listed, Findable {
  widgetId: string;
  componentType: number;
  /** The rooms of a scene, as one text. */
  bindRoom?: string;
}

/** A device, a light group, a track-light bus controller or one of its loops. */
export interface BindableDevice extends Listed, Findable {
  iotId: string;
  elementId: string;
  lightMembers?: (Listed & Findable)[] | null;
  masterLoopNickName?: string;
  kelvoLoops?: BindableDevice[] | null;
}

export interface BindableRoom {
  roomId: number | string;
  roomName: string;
  lightGroupDevices?: BindableDevice[] | null;
  kelvoDevices?: BindableDevice[] | null;
  normalDevices?: BindableDevice[] | null;
}

/** The cloud is sent these flags of the chooser together with its own fields. */
export interface WidgetDeviceEntry extends BindableDevice {
  /** Its loops or members are unfolded. */
  show: boolean;
  /** It is a bus controller. */
  isKelvo: boolean;
}

export interface WidgetScene extends Listed {
  componentType: number;
  selected?: boolean;
}

export interface WidgetSceneGroup {
  tapName: string;
  data?: WidgetScene[] | null;
}

/** A room for which a scene can be put on the screen. */
export interface SceneRoom {
  roomName: string;
  position: number;
  selected?: boolean;
}

/** Whatever is added goes back whole, with the fields that are not named here. */
export interface ScreenWidgetsBody {
  deviceWidgets?: (BindableDevice & { select: true })[];
  sceneWidgets?: (Partial<WidgetScene> & { position?: number[] })[];
  manualSceneWidgets?: WidgetScene[];
}
