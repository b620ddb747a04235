/*
 * Renders the device choosers with plain records and checks them through what a user or a screen
 * reader finds: texts, roles and labels. The list by rooms is tested for its current room, its
 * select-all button and how seldom it draws rows; the expanding panel for its callbacks and the
 * field it reads. Choices stay with the test, which passes them in and records what the callbacks
 * get.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { observable, runInAction } from "mobx";
import * as React from "react";
import { Text } from "react-native";
import { dimens, scale } from "../../resource/dimens";
import { DeviceChoice } from "./DeviceChoice";
import { ExpandPanel } from "./ExpandPanel";
import { GroupDeviceList } from "./GroupDeviceList";

const press = (name: string) => fireEvent.press(screen.getByText(name));
const room = (roomName: string, roomId: number, ...names: string[]) => ({
  roomName,
  roomId,
  roomDevices: names.map((nickName) => ({ nickName })),
});

test("a room shows its devices, and an empty or vanished one says so", () => {
  const rooms = [room("客厅", 1, "落地灯"), room("书房", 2), room("主卧", 3, "床头灯")];
  render(<GroupDeviceList deviceList={rooms} />);
  expect(screen.getByText("落地灯")).toBeTruthy();
  press("主卧");
  expect(screen.getByText("床头灯")).toBeTruthy();
  expect(screen.queryByText("落地灯")).toBeNull();
  // The current place stays 2 while only places 0 and 1 are left, so there is no room to read and
  // the rows fall back to an empty list.
  screen.rerender(<GroupDeviceList deviceList={rooms.slice(0, 2)} />);
  expect(screen.getByText(/暂无数据/)).toBeTruthy();
  press("客厅");
  expect(screen.getByText("落地灯")).toBeTruthy();
});

test.each([true, false])(
  "a device tells a screen reader whether it is chosen, and whether it is locked: %s",
  (isLocked) => {
    render(<DeviceChoice width={300} name="落地灯" isChosen isLocked={isLocked} />);
    expect(screen.getByRole("checkbox", { name: "落地灯", checked: true, disabled: isLocked })).toBeTruthy();
  },
);

test("select all speaks of the current room and says what it was", () => {
  const selectAll = jest.fn();
  render(
    <GroupDeviceList
      deviceList={[room("客厅", 1), room("书房", 2)]}
      showSelectAll
      isSelectAll={(roomId) => roomId === 2}
      selectAll={selectAll}
    />,
  );
  // The button's title follows `isSelectAll`: false for room 1 gives 全选, true for room 2 gives
  // 取消全选. The callback gets that same answer, not the state wanted after the tap.
  press("全选");
  press("书房");
  press("取消全选");
  expect(selectAll.mock.calls).toEqual([
    [false, 1],
    [true, 2],
  ]);
});

test("a page's own rows are drawn on demand, and anew only for a reason", () => {
  const chosen = observable.set<string>();
  const rooms = [room("客厅", 1, ...Array.from({ length: 500 }, (_, i) => `灯${i}`))];
  const drawn: string[] = [];
  const draw = ({ nickName }: { nickName: string }, width: number) => {
    drawn.push(nickName);
    return <Text>{`${nickName} ${chosen.has(nickName) ? "选中" : "未选"} ${width}`}</Text>;
  };
  // The arrow is new with each call, yet that alone must not redraw the rows: the list hands them
  // one lasting function that looks up `customDeviceItem` when it runs.
  const page = (extraData?: object) => (
    <GroupDeviceList deviceList={rooms} extraData={extraData} customDeviceItem={(...row) => draw(...row)} />
  );
  // Empties the record as it counts, so each call tells only of the rows drawn since the last one.
  const sinceThen = () => drawn.splice(0).length;
  const narrow = dimens.screenWidth - scale(100);

  render(page());
  expect(screen.getByText(`灯0 未选 ${narrow}`)).toBeTruthy();
  const visible = sinceThen();
  expect(visible).toBeLessThan(50);

  screen.rerender(page());
  expect(sinceThen()).toBe(0);
  // No property changes here; the row follows because `draw` reads `chosen` inside the row's own
  // observer.
  React.act(() => runInAction(() => void chosen.add("灯0")));
  expect(screen.getByText(`灯0 选中 ${narrow}`)).toBeTruthy();
  screen.rerender(page({}));
  expect(sinceThen()).toBeGreaterThanOrEqual(visible);
  // Folding the tabs away gives the rows their 100 scaled units too, and a new width is a reason
  // to draw them anew.
  fireEvent.press(screen.getByLabelText("收起房间"));
  expect(screen.getByText(`灯0 选中 ${dimens.screenWidth}`)).toBeTruthy();
});

test("a panel tells when it opens and closes, and hides what it holds meanwhile", () => {
  const said: string[] = [];
  render(
    <ExpandPanel
      IsGroup
      show={false}
      item={{ subDevices: [{ deviceNickName: "筒灯" }] }}
      onExpand={() => said.push("open")}
      onShrink={() => said.push("closed")}
    />,
  );
  expect(screen.queryByText("筒灯")).toBeNull();
  fireEvent.press(screen.getByLabelText("展开"));
  expect(screen.getByText("筒灯")).toBeTruthy();
  fireEvent.press(screen.getByLabelText("收起"));
  expect(screen.queryByText("筒灯")).toBeNull();
  // One call for each tap and none at mounting, although the panel starts closed.
  expect(said).toEqual(["open", "closed"]);
});

test("the loops of a bus controller can be chosen, by the field that the page names", () => {
  const onSelect = jest.fn();
  // `added` and `select` contradict each other in both loops, so a panel that read the wrong field
  // would show 回路二 as checked instead of 回路一.
  const loops = [
    { deviceNickName: "回路一", kelvoLightNum: 6, added: true, select: false },
    { deviceNickName: "回路二", kelvoLightNum: 2, added: false, select: true },
  ];
  render(<ExpandPanel IsBus selectName="added" item={{ subSmartLamps: loops }} onSelect={onSelect} />);
  expect(screen.getAllByRole("checkbox", { checked: true })).toEqual([
    screen.getByRole("checkbox", { name: /回路一\(6\)/ }),
  ]);
  press("回路二(2)");
  expect(onSelect.mock.calls).toEqual([[loops[1]]]);
});
