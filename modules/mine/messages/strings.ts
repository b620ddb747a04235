/**
 * Holds the Chinese texts of the message centre: its titles, the states of a request, two
 * confirmation dialogs and the stages of answering or deleting a share.
 */
export const strings = {
  title: "消息中心",
  detail: "消息详情",
  noMessages: "暂无消息",
  agree: "同意",
  agreed: "已同意",
  expired: "已失效",

  deleteMessage: { title: "确定删除？", sure: "删除" },
  visitHome: { title: "已加入我的家,去看看？", message: "之前接受的共享设备会移动到该家庭下", sure: "查看" },

  share: {
    title: "设备分享",
    askDelete: "是否要删除",
    deleting: "正在删除",
    deleted: "删除成功",
    notDeleted: "删除失败",
    askAgree: "是否要同意分享",
    agreeing: "正在同意分享",
    agreed: "操作成功",
    notAgreed: "同意失败",
  },
};
