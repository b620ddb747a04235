/*
 * Runs a page derived from BaseSelectDeviceList on the simulated phone, fed by one observable
 * object in place of a bundle's store. A tap on the page reaches a handler of that object, which
 * either changes an observable field, so that the page draws anew, or pushes onto told, where the
 * calls are kept in order. Both tests share the object, so the second begins by putting back the
 * device list and the room that the first has changed.
 */
import { observable, runInAction } from "mobx";
import { startPhone } from "../../../../simulator/driver";
import { bundles } from "../../../bundles";
import { defineBundle } from "../../bundle/defineBundle";
import { BaseSelectDeviceList, type DeviceSource, type SelectableDevice } from "./BaseSelectDeviceList";

const lamp = (iotId: string, deviceNickName: string, ...members: string[]): SelectableDevice => ({
  iotId,
  icon: "",
  deviceNickName,
  roomName: "",
  isFold: false,
  lightMembers: members.map((nickName) => ({ iotId: nickName, nickName })),
});

/** As a bundle's store would be. */
const byRoom: Record<string, SelectableDevice[]> = {
  客厅: [lamp("1", "落地灯"), lamp("2", "灯组", "筒灯一", "筒灯二")],
  书房: [lamp("3", "台灯")],
};
const told: unknown[] = [];
const source = observable({
  pageTitle: "绑定智能灯",
  isLoading: false,
  isBackNet: false,
  deviceList: Object.values(byRoom).flat(),
  roomList: Object.keys(byRoom).map((name) => ({ id: name, name })),
  selectRoomId: "客厅",
  selectDeviceIotIdList: ["1"],
  // As a getter in an observable it is computed: a new selectRoomId is enough to bring the other
  // room's devices.
  get roomFilterDeviceList() {
    return byRoom[this.selectRoomId]!;
  },
  onRoomClick(room: string) {
    this.selectRoomId = room;
  },
  onDeviceTickClick(iotId: string) {
    this.selectDeviceIotIdList = [iotId];
  },
  findDevice: ({ iotId }: { iotId: string }) => void told.push(iotId),
  bottomBtnText: "关联",
  onBottomBtnPressed: () => void told.push("关联"),
});

const chooser = defineBundle({
  firstPage: "Chooser",
  pages: {
    Chooser: class extends BaseSelectDeviceList {
      override initData() {
        return source as DeviceSource;
      }
    },
  },
  stores: {},
});
// Opening the route reads this getter of bundles, so the phone gets the chooser.
beforeEach(() => void jest.spyOn(bundles, "MeshDimmerSwitch", "get").mockReturnValue(chooser));

test("the page shows what its store holds, and passes every tap on", async () => {
  const phone = await startPhone();
  await phone.open("MeshDimmerSwitch");
  expect([phone.value("落地灯"), phone.value("灯组")]).toEqual([true, false]);
  // onDeviceTickClick replaces the list, here ["1"] by ["2"], so the first lamp loses its tick.
  await phone.tap("灯组");
  expect([phone.value("落地灯"), phone.value("灯组")]).toEqual([false, true]);

  await phone.in("落地灯").tap("查找");
  // A group's lamp is passed on itself, not its group; its iotId equals its nickName, hence "筒灯二"
  // in told.
  await phone.in("筒灯二").tap("查找");
  await phone.tap("关联");
  expect(told).toEqual(["1", "筒灯二", "关联"]);

  await phone.tap("书房");
  expect([phone.sees("落地灯"), phone.sees("台灯")]).toEqual([false, true]);

  runInAction(() => (source.isBackNet = true));
  await phone.pass(0);
  expect(phone.sees("无网络")).toBe(true);
  runInAction(() => Object.assign(source, { isBackNet: false, deviceList: [], bottomBtnText: "" }));
  await phone.pass(0);
  expect(phone.sees("暂无设备")).toBe(true);
  expect(phone.sees("关联")).toBe(false);
});

test("a group's lamps fold away, and stay so when its room is left", async () => {
  runInAction(() => Object.assign(source, { deviceList: Object.values(byRoom).flat(), selectRoomId: "客厅" }));
  const phone = await startPhone();
  await phone.open("MeshDimmerSwitch");
  await phone.tap("收起");
  expect(phone.sees("筒灯一")).toBe(false);
  // Another room gives the FlatList another key and so discards its entries; the fold outlives
  // them because it is kept in the device's isFold.
  await phone.tap("书房");
  await phone.tap("客厅");
  expect(phone.sees("灯组")).toBe(true);
  expect(phone.sees("筒灯一")).toBe(false);
});
