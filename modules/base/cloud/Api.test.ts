/*
 * Calls the shared cloud functions and compares the raw arguments that reach the host: path,
 * query, body, method and headers. A canned success answers the requests, so only what is sent
 * matters here.
 */
import { Phone } from "../../../simulator/phone/Phone";
import { dimens } from "../resource/dimens";
import * as Api from "./Api";

let phone: Phone;
beforeEach(() => {
  jest.useFakeTimers();
  phone = new Phone(() => () => {}).install();
  phone.hostAnswers("RTNQVNetwork.request", () => Promise.resolve('{"code":200,"message":"","result":null}'));
});

test("calls that build what they send", async () => {
  await Api.setDeviceProperties("id", { IndicatorLight: 1, PowerSwitch: 0 });
  // An empty set of properties is still sent, as an empty list.
  await Api.setDeviceProperties("id", {});
  await Api.onlySetDeviceProperty("id", "BatteryPercent", 40);
  await Api.getDeviceLogActionList("id", 1, 20);
  await Api.changeGateway("id", "gateway");
  await Api.getUsers();
  await Api.checkMobile({ mobileNo: "1" });
  // From here the same call takes the branch for other platforms, which adds an empty
  // Authorization header.
  jest.replaceProperty(dimens, "isAndroid", false);
  await Api.checkMobile({ mobileNo: "1" });
  const form = '{"content-type":"application/x-www-form-urlencoded"}';
  const properties = '[{"identifier":"IndicatorLight","value":1},{"identifier":"PowerSwitch","value":0}]';
  expect(phone.calls("RTNQVNetwork.request")).toEqual([
    ["/v1/dc/setDeviceProperty/id", null, properties, "PUT", "{}"],
    ["/v1/dc/setDeviceProperty/id", null, "[]", "PUT", "{}"],
    ["/v1/dc/devices/id/thing/property", null, '{"iotId":"id","identifier":"BatteryPercent","value":40}', "POST", "{}"],
    ["/v1/devices/id/log", '{"pageNum":"1","pageSize":"20","element":""}', null, "GET", "{}"],
    ["/v1/devices/id/gateway/gateway", null, "{}", "POST", "{}"],
    ["/v1/users", "{}", null, "GET", form],
    ["/auth/checkMosShare", null, '{"mobileNo":"1"}', "POST", "{}"],
    ["/auth/checkMosShare", null, '{"mobileNo":"1"}', "POST", '{"Authorization":""}'],
  ]);
});

test("an id can't lead to another path, and a missing one to none", async () => {
  await Api.deleteDevice("a/b?c#d");
  // Percent-encoding leaves dots as they are, so "." and ".." would still change the path. These
  // ids are rejected before the host is asked, which is why the list below has a single path.
  for (const id of [".", "..", undefined as never]) await expect(Api.deleteDevice(id)).rejects.toEqual({});
  expect(phone.calls("RTNQVNetwork.request").map(([path]) => path)).toEqual(["/v3/devices/a%2Fb%3Fc%23d"]);
});
