export const images = {
  /** Back arrow of the navigation bar (default left icon) */
  backIcon: () => require("./image/back_icon_default.png"),
  /** Right arrow at the end of rows and cards */
  rightRowIcon: () => require("./image/right_row_icon.png"),
  /** Icon of the more-settings entry at the right of a device page's bar */
  rightMoreIcon: () => require("./image/right_more_icon.png"),
  /** The same icon with a red dot (a firmware upgrade is offered) */
  rightMoreIconRedPoint: () => require("./image/right_more_icon_red_point.png"),
  /** Plus sign */
  addIcon: () => require("./image/add_icon.png"),
  /** Beside a slider: one step more, one step less. */
  iconAdd: () => require("./image/step_up.png"),
  iconReduce: () => require("./image/step_down.png"),
  /** Before the lines that a press deletes. */
  red_delete_icon: () => require("./image/red_delete_icon.png"),
  /** The same sign in outline. */
  minusCircleIcon: () => require("./image/minus_circle_icon.png"),
  /** On the buttons that add something. */
  add_circle_icon: () => require("./image/add_circle_icon.png"),
  /** Tick at the right of a chosen row */
  tickIcon: () => require("./image/tick_icon.png"),
  /** Clear button inside a text field */
  clearIcon: () => require("./image/clear_icon.png"),
  /** Picture of an empty list */
  noData: () => require("./image/no_data.png"),
  /** Arrow of an opened side drawer */
  drawerArrowLeft: () => require("./image/icon_arrow_left.png"),
  /** Arrow of a closed side drawer */
  drawerArrowRight: () => require("./image/icon_arrow_right.png"),
  /** Picture of the no-data view */
  noDataIcon: () => require("./image/no_data.png"),
  /** Picture of the no-network view */
  noNetworkIcon: () => require("./image/no_network_icon.png"),
  /** Black up arrow (section unfolded) */
  arrowUpIcon: () => require("./image/black_arrow_up_icon.png"),
  /** Black down arrow (section folded) */
  arrowDownIcon: () => require("./image/black_arrow_down_icon.png"),
  /** What folds, and unfolds. */
  grayUpArrow: () => require("./image/gray_up_arrow.png"),
  grayDownArrow: () => require("./image/gray_down_arrow.png"),
  /** Ticked circular check mark (agreement, selected item) */
  agreeSelectIcon: () => require("./image/agree_checked_icon.png"),
  /** Empty circular check mark */
  agreeUnSelectIcon: () => require("./image/agree_uncheck_icon.png"),
  /** Link-in-progress icon, shown turning */
  btConnectingIcon: () => require("./image/bt_conneting_icon.png"),
  /** Icon of a failed or absent link */
  btConnectFail: () => require("./image/bt_connect_fail.png"),
  /** Wi-Fi mark (device reached through the cloud) */
  wifiIcon: () => require("./image/wifi_icon.png"),
  /** Bluetooth mark (device reached directly) */
  bluetoothIcon: () => require("./image/bluetooth_icon.png"),
  /** Expand arrow of a panel */
  dropDownIcon: () => require("./image/drop_down.png"),
  /** Collapse arrow of a panel */
  riseIcon: () => require("./image/rise.png"),
  /** Default device picture when a device has none */
  default: () => require("./image/default.png"),
  /** Play button over a video view */
  play: () => require("./image/play.png"),
  /** Picture of an empty firmware-upgrade list */
  upgradeEmpty: () => require("./image/upgradeEmpty.png"),
  /** Arrow of a device chooser's fold-out room panel while it is open */
  icon_left_arrow: () => require("./image/icon_arrow_left.png"),
  /** The same arrow while the panel is closed */
  icon_right_arrow: () => require("./image/icon_arrow_right.png"),
  /** A password is hidden */
  eyesCloseIcon: () => require("./image/gray_eys_close_icon.png"),
  /** A password is shown */
  eyesOpenIcon: () => require("./image/gray_eys_open_icon.png"),
  /** Copy-to-clipboard icon */
  iconCopy: () => require("./image/icon_copy.png"),
  /** Light-scheme status picture: failed */
  icon_emotion_fail: () => require("./image/icon_emotion_fail.png"),
  /** Light-scheme status picture: saving or pushing */
  icon_emotion_saving: () => require("./image/icon_emotion_saving.png"),
  /** Light-scheme status picture: searching */
  icon_emotion_search: () => require("./image/icon_emotion_search.png"),
  /** Status mark: in progress */
  icon_loading: () => require("./image/icon_loading.png"),
  /** Status mark: succeeded */
  icon_success: () => require("./image/icon_success.png"),
  /** Status mark: failed */
  icon_fail: () => require("./image/icon_fail.png"),
  /** Default cover picture of a scene */
  scene: () => require("./image/scene.png"),
  /** Placeholder picture of a picture carousel */
  show_detail: () => require("./image/show_detail.png"),
  /** Scene-detail entry icon */
  icon_scene_detail: () => require("./image/icon_scene_detail.png"),
  /** White back arrow for bars drawn over a picture */
  icon_white_back: () => require("./image/icon_white_back.png"),
  /** Arrow of an opened list section */
  icon_mine_next: () => require("./image/icon_mine_next.png"),
  /** Arrow of a closed list section */
  icon_mine_next_down: () => require("./image/icon_mine_next_down.png"),
  /** Device replacement in progress */
  icon_change: () => require("./image/icon_change.png"),
  /** Large success mark of a result page */
  bigCheck: () => require("./image/bigCheck.png"),
  /** Large failure mark of a result page */
  bigUncheck: () => require("./image/bigUncheck.png"),
  /** Invoice being made */
  silentLoading: () => require("./image/silentLoading.png"),
  /** Invoice request submitted */
  normalCheck: () => require("./image/normalCheck.png"),
  /** Delete icon */
  icon_delete: () => require("./image/icon_delete.png"),
  /** Disabled (not selectable) check mark */
  icon_unsel: () => require("./image/icon_unsel.png"),
};
