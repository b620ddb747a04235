/**
 * Texts of the Wi-Fi form and its password field.
 */
export const strings = {
  wifi: "Wi-Fi",
  chooseWifi: "请选择2.4G WiFi",
  password: "密码",
  inputPassword: "请输入WiFi密码",
  showPassword: "显示密码",
  frequencyTip: "请在2.4G WiFi中连接配网",
};
