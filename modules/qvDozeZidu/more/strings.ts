/**
 * Holds the row texts of the lock's further settings.
 */
export const strings = {
  lockSet: "门锁设置",
  connectWay: "连接方式",
  linkWifi: (name: string) => `连接wifi：${name}`,
  introBook: "说明书",
  share: "设备共享",
};
