/*
 * Checks the sheets and dialogs from the user's side, by tapping visible texts and firing the
 * events that the system would send. The cases cover what a sheet hands over, who may close a
 * window, how derived sheets redraw, and when a text field asks for focus. The helpers look up the
 * current screen at each call, so something must be rendered first.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { observable, runInAction } from "mobx";
import { Observer } from "mobx-react";
import * as React from "react";
import { Modal, Text, TextInput } from "react-native";
import { BaseBottomCommonModal } from "./BaseBottomCommonModal";
import { BottomModal } from "./BottomModal";
import { ClearModal } from "./ClearModal";
import { CommonSingleModal } from "./CommonSingleModal";
import { PageModal, type PageModalHandle } from "./PageModal";
import { TextDialog } from "./TextDialog";

/**
 * The press climbs from the text to the nearest ancestor that handles it. The lookup throws unless
 * exactly one text matches, so a tap also proves that the text is unique.
 */
const tap = (text: string) => fireEvent.press(screen.getByText(text));
const tapOutside = () => fireEvent.press(screen.getByLabelText("关闭"));
/**
 * Needs exactly one `Modal` on the screen, as the lookup throws otherwise.
 */
const pressBack = () => fireEvent(screen.UNSAFE_getByType(Modal), "requestClose");

test.each([
  { way: "the left button", close: () => tap("取消") },
  { way: "the dimmed area", close: tapOutside },
  { way: "the back key", close: pressBack },
])("a wheel sheet confirms the entry it shows, also after a turn given up by $way", ({ close }) => {
  const sheet = React.createRef<CommonSingleModal>();
  const onSure = jest.fn();
  const chooser = (chooseIndex: number) => (
    <CommonSingleModal
      ref={sheet}
      title="家庭"
      data={["我的家", "爸妈家", "公司"]}
      chooseIndex={chooseIndex}
      onSureChooseEvent={onSure}
    />
  );
  const open = () => React.act(() => sheet.current?.onOpenModal());
  render(chooser(0));
  // The sheet is still closed here, so no wheel exists yet, and the one built at opening must
  // start at 1 instead of 0.
  screen.rerender(chooser(1)); // the owner learns later which home is chosen
  open();
  // Turns the wheel away from entry 1 without confirming. If that turn survived the closing, the
  // last expectation would receive another entry.
  fireEvent(screen.getByRole("adjustable"), "accessibilityAction", { nativeEvent: { actionName: "increment" } });
  close();
  expect(screen.queryByText("确认")).toBeNull();
  open();
  tap("确认");
  expect(onSure.mock.calls).toEqual([["爸妈家", 1]]);
});

test("a derived sheet follows its store, reads props and state in a drawing callback, and has its own lifecycle", () => {
  const lamp = observable({ name: "吊灯" });
  const onGone = jest.fn();
  class Dimmer extends BaseBottomCommonModal<{ unit: string }, { modalVisible: boolean; level: number }> {
    /**
     * Starts open, so the test needs no reference and no call of `onOpenModal`.
     */
    override state = { modalVisible: true, level: 10 };
    override componentWillUnmount() {
      onGone();
    }
    override renderContent() {
      return (
        <>
          <Text onPress={() => this.setState({ level: 20 })}>{lamp.name}</Text>
          <Observer>{() => <Text>{this.state.level + this.props.unit}</Text>}</Observer>
        </>
      );
    }
  }
  render(<Dimmer unit="%" />);
  // The store changes outside of React, so `act` is needed to have the redraw done before the next
  // lookup.
  React.act(() => void runInAction(() => (lamp.name = "台灯")));
  tap("台灯");
  screen.rerender(<Dimmer unit="K" />);
  // The 20 comes from the tap's `setState` and the K from the new property, so a stale copy of
  // either would fail.
  expect(screen.getByText("20K")).toBeTruthy();
  screen.unmount();
  expect(onGone).toHaveBeenCalledTimes(1);
});

test("a derived sheet is closed by the time it hands over, so another may open", () => {
  const second = React.createRef<BaseBottomCommonModal>();
  class First extends BaseBottomCommonModal<{ title: string }> {
    override sureBtnCallBackEvent() {
      second.current?.onOpenModal();
    }
    override renderContent() {
      return <Text>第一个</Text>;
    }
  }
  const first = React.createRef<First>();
  render(
    <>
      <First ref={first} title="不理会" />
      <BaseBottomCommonModal ref={second} />
    </>,
  );
  React.act(() => first.current?.onOpenModal());
  // `First` doesn't override `getInitProps`, so its `title` property isn't drawn and the default
  // title stands there.
  expect(screen.queryByText("不理会")).toBeNull();
  tap("确认");
  expect(screen.queryByText("第一个")).toBeNull();
  // Both sheets have this default title, so finding it exactly once also shows that the first
  // sheet is gone.
  expect(screen.getByText("选择")).toBeTruthy();
});

// `title` is the number of cancels that a tap on the title causes. In `PageModal` the press climbs
// to the ground around the card, which cancels, while the other two have no handler above their
// title.
test.each([
  { name: "BottomModal", Window: BottomModal, title: 0 },
  { name: "PageModal", Window: PageModal, title: 1 },
  { name: "ClearModal", Window: ClearModal, title: 0 },
])("$name stays until its owner hides it", ({ Window, title }) => {
  const onCancel = jest.fn();
  const onSure = jest.fn();
  const window = (visible: boolean) => (
    <Window visible={visible} title="标题" message="说明" onCancel={onCancel} onSure={onSure} />
  );
  render(window(true));
  pressBack();
  expect(onCancel).not.toHaveBeenCalled();
  tap("标题");
  expect(onCancel).toHaveBeenCalledTimes(title);
  tap("取消");
  // The left button adds one cancel to those from the title: 1 + 1 = 2 for `PageModal`, 0 + 1 = 1
  // for the others.
  expect(onCancel).toHaveBeenCalledTimes(title + 1);
  tap("确认");
  expect(onSure).toHaveBeenCalledTimes(1);
  screen.rerender(window(false));
  expect(screen.queryByText("标题")).toBeNull();
});

test("of a dialog's property and its handle, the last one holds", () => {
  const dialog = React.createRef<PageModalHandle>();
  render(<PageModal ref={dialog} title="标题" />);
  React.act(() => dialog.current?.setShow(true));
  expect(screen.getByText("标题")).toBeTruthy();
  screen.rerender(<PageModal ref={dialog} title="标题" visible />);
  // `visible` is still true here, so the handle must win over a property that hasn't changed
  // since.
  React.act(() => dialog.current?.setShow(false));
  expect(screen.queryByText("标题")).toBeNull();
});

test("a text dialog asks for the keyboard once its window is in front: before that, Android shows none", () => {
  jest.useFakeTimers();
  render(<TextDialog visible title="修改名称" placeholder="名称" onCancel={() => {}} onSure={() => {}} />);
  const { props, instance } = screen.UNSAFE_getByType(TextInput);
  expect(props.autoFocus).toBeFalsy();
  // The `show` event only starts a timer, and the focus comes when the fake clock is run on.
  fireEvent(screen.UNSAFE_getByType(Modal), "show");
  jest.runAllTimers();
  expect(instance.focus).toHaveBeenCalledTimes(1);
});
