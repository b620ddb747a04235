import type { Device } from "../../home/Device";
import type { Phone } from "../../phone/Phone";

export interface TrayProps {
  phone: Phone;
  /** The one last taken in hand. */
  device: Device;
}
