export const images = {
  subDeviceManage: () => require("./images/sub_device_manage.png"),
  // on the offline banner
  iconFail: () => require("./images/icon_fail.png"),
  iconNext: () => require("./images/icon_next.png"),
  // a good signal, a medium one, and one that is weak or missing
  WIFIPIC: () => require("./images/pic_wifi.png"),
  WIFIPIC2: () => require("./images/pic_wifi_2.png"),
  WIFIPIC1: () => require("./images/pic_wifi_1.png"),
};
