import { observable } from "mobx";

/** Wi-Fi networks around the phone, with their frequencies in MHz. One password opens all. */
export const NETWORKS: Readonly<Record<string, number>> = { "Home-2.4G": 2437, "Home-5G": 5180 };

/** What a person can set on the phone, and what stays until they set it again. */
export class PhoneState {
  @observable accessor signedIn = true;
  /** From the last text message, until it is used. */
  @observable accessor smsCode = "";
  /** The user has gone to the phone's home screen. */
  @observable accessor inBackground = false;
  @observable accessor network = true;
  @observable accessor bluetooth = true;
  /** The phone's location service. */
  @observable accessor location = true;
  /** Runtime permissions. */
  readonly permissions = observable({ location: true, bluetooth: true, photos: true, microphone: true, camera: true });
  /** One of `NETWORKS`; empty while the phone's Wi-Fi is off. */
  @observable accessor wifi = "Home-2.4G";
  @observable accessor wifiPassword = "home2026";
  /** The phone's link to the mesh. */
  @observable accessor mesh = false;
  /** The app is installed, to which texts can be shared. */
  @observable accessor hasQQ = true;
  /** The program keeps the screen from going dark. */
  @observable accessor screenStaysOn = false;
}
