/**
 * Page title and result toasts for the lock's Wi-Fi setup.
 */
export const strings = { title: "确认Wi-Fi", connectSuccess: "连接成功", connectFail: "连接失败" };
