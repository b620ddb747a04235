/*
 * Fills an empty world with homes, devices, wiring, history and invitations, so that the simulator
 * starts with something in every corner. The main home comes first and gets its devices before
 * anything else, because later steps find them by their Chinese names through home.device. The
 * homes of others follow, then the steps that need two homes at once, and last those that take the
 * whole world. A device renamed in addDevices must also be renamed wherever it is looked up.
 */
import { furnishFeedback } from "./Feedback";
import { furnishCurtains } from "./furnishCurtains";
import { furnishGateways } from "./furnishGateways";
import { furnishInbox } from "./furnishInbox";
import { furnishFirmware } from "./Firmware";
import { furnishFirstScreen } from "./FirstScreen";
import { furnishTemplates } from "./furnishTemplates";
import { furnishScenes } from "./furnishScenes";
import { clipInTrackLights, furnishTracks } from "./furnishTracks";
import type { Home } from "./Home";
import { INVITATION } from "./Invitation";
import { furnishOrders } from "./Orders";
import { furnishLocks } from "./lock/furnishLocks";
import { aircon } from "./products/aircon";
import { curtainPanel } from "./products/curtainPanel";
import { curtain, sheerCurtain } from "./products/curtainMotor";
import { dimmer } from "./products/dimmer";
import { screenGateway, socketGateway } from "./products/gateway";
import { lock } from "./products/lock";
import { fineRgbLamp, rgbLamp } from "./products/rgbLamp";
import { sceneSwitch } from "./products/sceneSwitch";
import * as sensors from "./products/sensors";
import { pendant, singleLamp } from "./products/singleLamp";
import { socket } from "./products/socket";
import { trackLight } from "./products/trackLight";
import { oneKeySwitch, threeKeySwitch, twoKeySwitch } from "./products/wallSwitch";
import { addTimers } from "./timers";
import { wireCurtainPanels } from "./wireCurtainPanels";
import { wireSceneSwitches } from "./wireSceneSwitches";
import { wireSwitches } from "./wireSwitches";
import type { World } from "./World";

/** The home in which everybody who works on the program spends the day, and the others that its user can choose. */
export function furnish(world: World): void {
  // Added first on purpose: while currentId is empty, the world takes the first of its homes as
  // the current one.
  const home = world.addHome("我的家");
  // These nine cover each room that addDevices names for a device or an element.
  for (const room of ["客厅", "主卧", "儿童房", "书房", "餐厅", "厨房", "卫生间", "阳台", "玄关"]) home.room(room);
  addDevices(home);
  wireSwitches(home);
  furnishTemplates(home);
  clipInTrackLights(home);
  furnishScenes(home);
  addTimers(home);
  furnishCurtains(home);
  wireCurtainPanels(home);
  wireSceneSwitches(home);
  keepDiary(home);
  furnishFirmware(home);
  furnishFirstScreen(home);
  // Both devices are looked up by the names that addDevices gave them, so this can't move before
  // it.
  furnishOrders(world.orders, home.device("入户门锁"), home.device("客厅中控屏"));
  inviteFriends(home);

  // The second argument is the user's role there; without it, as for the main home, the role is 0.
  const parents = world.addHome("爸妈家", 1);
  parents.add(socketGateway, { name: "爸妈家网关", room: "客厅" });
  parents.add(pendant, { name: "爸妈客厅灯", room: "客厅" });
  parents.add(sensors.sosButton, { name: "爸爸床头呼叫", room: "卧室" });

  const friends = world.addHome("小周的工作室", 2);
  friends.add(singleLamp, { name: "工作室射灯", room: "工作区" });
  friends.add(sensors.doorSensor, { name: "工作室大门", room: "门厅" });

  // Has to wait until the second home exists, unlike the steps above that need only the main one.
  furnishLocks(home, friends);
  furnishGateways(home, friends);
  furnishTracks(home);

  // Role 0 again, but with a single room and no device added here.
  world.addHome("新房").room("客厅");
  furnishInbox(world);
  furnishFeedback(world);
}

function addDevices(home: Home): void {
  home.add(screenGateway, {
    name: "客厅中控屏",
    room: "客厅",
    elements: [{ name: "电视墙射灯" }, { name: "沙发壁灯" }, { name: "吊顶灯槽" }],
    newFirmware: "1.1.0",
  });
  // Kept in a variable because several devices below name it as their gateway.
  const upstairs = home.add(socketGateway, { name: "主卧网关", room: "主卧" });

  home.add(singleLamp, { name: "客厅灯", room: "客厅" });
  home.add(rgbLamp, { name: "电视灯带", room: "客厅", properties: { PowerSwitch: 1 } });
  home.add(trackLight, { name: "客厅轨道灯", room: "客厅" });
  home.add(pendant, { name: "主卧吊灯", room: "主卧", gateway: upstairs, newFirmware: "1.0.5" });
  home.add(rgbLamp, { name: "床头灯带", room: "主卧", gateway: upstairs });
  home.add(pendant, { name: "儿童房吊灯", room: "儿童房", properties: { PowerSwitch: 1, BrightValue: 350 } });
  home.add(pendant, { name: "餐厅吊灯", room: "餐厅" });
  // out of reach of the gateways: only the phone's mesh gets there
  home.add(singleLamp, { name: "书桌灯", room: "书房", online: false });
  home.add(pendant, { name: "书房吊灯", room: "书房", online: false });
  home.add(fineRgbLamp, { name: "阳台洗墙灯", room: "阳台" });
  // Groups take devices that exist already, so their lamps have to be added above. Of these two,
  // only the second was given the gateway upstairs.
  home.addLightGroup([home.device("电视灯带"), home.device("床头灯带")], { name: "氛围灯组", room: "客厅" });
  const large = home.addLightGroup([home.device("客厅灯"), home.device("餐厅吊灯")], {
    name: "客餐厅灯组",
    room: "客厅",
  });
  // The track light joins by a single property, PowerSwitch_2, and so goes to the mesh groups
  // directly instead of into the list of lamps above. The group's deviceName serves as its number
  // here; a name that isn't numeric would turn into NaN.
  home.world.meshGroups.join(Number(large.deviceName), home.device("客厅轨道灯"), "PowerSwitch_2", 2);

  home.add(singleLamp, { name: "车库灯", room: "玄关", isShared: true });

  home.add(oneKeySwitch, { name: "卫生间开关", room: "卫生间" });
  // An element may lie in another room than its device: the second key belongs to the living room,
  // though the switch hangs in the hall.
  const keys = [{ name: "玄关灯" }, { name: "客厅筒灯", room: "客厅" }];
  home.add(twoKeySwitch, { name: "玄关开关", room: "玄关", elements: keys });
  home.add(threeKeySwitch, {
    name: "厨房开关",
    room: "厨房",
    elements: [{ name: "厨房顶灯" }, { name: "操作台灯" }, { name: "排气扇" }],
  });
  // Starts offline although it has a gateway, unlike the lamps in the study, which are offline and
  // name none.
  home.add(sceneSwitch, { name: "床头情景开关", room: "主卧", gateway: upstairs, online: false });
  home.add(dimmer, { name: "客厅旋钮", room: "客厅" });
  home.add(socket, { name: "洗衣机插座", room: "阳台", properties: { PowerSwitch: 1 } });

  home.add(sheerCurtain, { name: "客厅梦幻帘", room: "客厅", properties: { CurtainPosition: 60 } });
  home.add(curtain, { name: "主卧窗帘", room: "主卧", gateway: upstairs });
  home.add(curtainPanel, { name: "阳台窗帘面板", room: "阳台" });

  // Elements are told apart by their order; the second and fourth name rooms of their own.
  home.add(aircon, {
    name: "中央空调",
    room: "客厅",
    elements: [
      { name: "客厅空调" },
      { name: "主卧空调", room: "主卧" },
      { name: "全屋新风" },
      { name: "儿童房地暖", room: "儿童房" },
    ],
  });
  home.add(lock, { name: "入户门锁", room: "玄关", newFirmware: "2.4.1" });

  home.add(sensors.gasSensor, { name: "燃气报警器", room: "厨房", newFirmware: "1.0.3" });
  home.add(sensors.waterSensor, { name: "水槽漏水传感器", room: "厨房" });
  home.add(sensors.smokeSensor, { name: "烟雾报警器", room: "餐厅" });
  home.add(sensors.siren, { name: "声光报警器", room: "玄关" });
  home.add(sensors.sosButton, { name: "奶奶的呼叫按钮", room: "卫生间" });
  home.add(sensors.motionSensor, { name: "走廊人体传感器", room: "玄关" });
  home.add(sensors.climateSensor, { name: "儿童房温湿度", room: "儿童房" });
  // keepDiary looks this one up by name to write its log.
  home.add(sensors.doorSensor, { name: "入户门", room: "玄关", newFirmware: "1.0.4" });
}

/** One invitation of each fate. */
function inviteFriends(home: Home): void {
  // Accepted comes twice, with 1 and with 2 as second argument, and the third leaves its state to
  // the default of invite. The first number is that of the world's second account.
  home.invite("13811112222", 1, INVITATION.accepted);
  home.invite("13822223333", 1, INVITATION.readOnly);
  home.invite("13833334444", 1);
  home.invite("13844445555", 2, INVITATION.cancelled);
  home.invite("85261234567", 2, INVITATION.expired);
  home.invite("13855556666", 2, INVITATION.accepted);
}

const MINUTE = 60_000;

/** Three days at the front door, as its log tells them. */
function keepDiary(home: Home): void {
  const door = home.device("入户门");
  // Runs backwards from now, so that pushing leaves the newest entry first. The closings come at
  // even i: 60 minutes ago for i = 0, its opening at 61, the next closing at 61 + 60 + 74 = 195.
  // The remainder varies the gaps but gives the same ones at each start. All 46 entries reach back
  // 2965 minutes, a little over two days.
  let time = Date.now();
  for (let i = 0; i < 46; i++) {
    const isOpen = i % 2 === 1;
    // an opening is one minute before its closing, and the next one comes after an hour or three
    time -= isOpen ? MINUTE : MINUTE * (60 + ((i * 37) % 130));
    door.log.push({ time, content: isOpen ? "门已打开" : "门已关闭" });
  }
  // Entry 17 is an opening, as 17 is odd, and its closing stands at 16, one minute later. Half a
  // minute after the opening lies between the two, so inserting at 17 keeps the log sorted. This
  // counts on the loop's entries beginning at index 0.
  door.log.splice(17, 0, { time: door.log[17]!.time + MINUTE / 2, content: "设备被拆下", isAlarm: true });
}
