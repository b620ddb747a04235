import { ChangeDeviceName } from "./ChangeDeviceName";
import { ChangeDeviceUseRoom } from "./ChangeDeviceUseRoom";
import { ChangeGatewayPage } from "./ChangeGatewayPage";
import { H5Page } from "./H5Page";
import { OTAUpgradePage } from "./OTAUpgradePage";

/** The pages to which a device's settings lead: part of the route table of every device's bundle. */
export const settingsPages = { ChangeDeviceName, ChangeDeviceUseRoom, ChangeGatewayPage, H5Page, OTAUpgradePage };
