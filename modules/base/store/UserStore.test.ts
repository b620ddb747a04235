import { Phone } from "../../../simulator/phone/Phone";
import { UserStore } from "./UserStore";

test("the user's records arrive side by side; who waits hears of the home, but not of a failure", async () => {
  jest.useFakeTimers();
  const phone = new Phone(() => () => {}).install();
  expect(UserStore.isVisitor()).toBe(false);
  const heard = jest.fn();
  const user = phone.hold("GET /v1/users");
  void UserStore.getUserInfo(heard);
  await jest.advanceTimersByTimeAsync(0);
  expect(heard).toHaveBeenCalledTimes(1);
  expect(UserStore.UserExtrasInfo).toMatchObject({ familyId: phone.home.id, roleType: 0 });
  expect(UserStore.userInfo).toEqual({});
  user.release();
  await jest.advanceTimersByTimeAsync(0);
  expect(UserStore.userInfo.userName).toBe(phone.world.user.userName);

  phone.answer("GET /v2/user_extras", { code: 403, message: "", result: { roleType: "2" } });
  void UserStore.getUserInfo(heard);
  await jest.advanceTimersByTimeAsync(0);
  expect(heard).toHaveBeenCalledTimes(1);
  expect(UserStore.UserExtrasInfo.roleType).toBe(0);

  UserStore.setUserExtrasInfo({ roleType: "2" });
  expect(UserStore.isVisitor()).toBe(true);
});

test("an overtaken load takes nothing back, and who waits for it still hears of the home", async () => {
  jest.useFakeTimers();
  const phone = new Phone(() => () => {}).install();
  const late = [phone.holdNext("GET /v1/users"), phone.holdNext("GET /v2/user_extras")];
  const heard = jest.fn();
  void UserStore.getUserInfo(heard);
  await jest.advanceTimersByTimeAsync(0);
  phone.answer("GET /v1/users", { code: 200, message: "", result: { userName: "新名字" } });
  void UserStore.getUserInfo();
  await jest.advanceTimersByTimeAsync(0);
  for (const answer of late) answer.release();
  await jest.advanceTimersByTimeAsync(0);
  expect([UserStore.userInfo.userName, heard.mock.calls.length]).toEqual(["新名字", 1]);
});
