import { Phone } from "../../../simulator/phone/Phone";
import { MESHBLUTOOTHLINKSTATUS, type MeshLinkStatus } from "../constant/link";
import { BaseMeshDeviceDetailStore } from "./BaseMeshDeviceDetailStore";
import { callService, writeDevice } from "./command";
import { createStore } from "./Store";

const { no_link, link_success, link_linking, link_error } = MESHBLUTOOTHLINKSTATUS;

interface Case {
  link: MeshLinkStatus;
  lamp?: { online?: boolean; inRange?: boolean };
  bluetooth?: boolean;
  transport?: "mesh" | "cloud";
  answers: unknown[][];
  toasts?: string[];
  linkAfter?: MeshLinkStatus;
}
const cloudRefuses = expect.objectContaining({ code: 9201 });

test.each<[string, Case]>([
  ["a linked phone sends over the mesh", { link: link_success, transport: "mesh", answers: [[{ code: 200 }]] }],
  [
    "a lamp out of its reach",
    {
      link: link_success,
      lamp: { inRange: false },
      transport: "mesh",
      answers: [[expect.objectContaining({ code: 100 })]],
      toasts: ["发送失败"],
    },
  ],
  [
    "a phone without Bluetooth",
    { link: link_success, bluetooth: false, answers: [], toasts: ["请先打开蓝牙"], linkAfter: link_error },
  ],
  ["a phone that isn't linked yet", { link: link_linking, transport: "cloud", answers: [[true]] }],
  ["a lamp offline", { link: no_link, lamp: { online: false }, transport: "cloud", answers: [[false, cloudRefuses]] }],
])("a command and what comes of it: %s", async (_, { link, lamp: state, bluetooth = true, ...expected }) => {
  jest.useFakeTimers();
  const phone = new Phone(() => () => {}).install();
  const lamp = Object.assign(phone.home.device("客厅灯"), state);
  const store = createStore(BaseMeshDeviceDetailStore);
  const { iotId, deviceName } = lamp;
  Object.assign(store, { iotId, deviceName });
  store.setBlutoothLinkStatus(link);
  Object.assign(phone.state, { mesh: true, bluetooth });
  const answers: unknown[][] = [];

  await store.sendBaseDeviceProperties({ PowerSwitch: 1 }, (...answer) => answers.push(answer));
  const transports = {
    mesh: phone.calls("Qvmesh.setDeviceProperties"),
    cloud: phone.requests("PUT /v1/dc/setDeviceProperty/:iotId"),
  };
  expect({
    transport: Object.entries(transports).find(([, sent]) => sent.length > 0)?.[0],
    answers,
    toasts: phone.toasts,
    linkAfter: store.meshBlutoothLink,
  }).toEqual({ toasts: [], linkAfter: link, ...expected });
});

test.each([true, false])("a service answers its output by either transport; linked: %s", async (isLinked) => {
  jest.useFakeTimers();
  const phone = new Phone(() => () => {}).install();
  const device = phone.home.device("客厅轨道灯");
  phone.state.mesh = true;
  const args = { LoopIndex: 1 };
  const { value } = await callService(
    { iotId: device.iotId, deviceName: device.deviceName, isLinked },
    "TrackLightLoopNumReq",
    args,
  );
  expect(value).toEqual(device.serve("TrackLightLoopNumReq", args));
  expect(phone.calls("Qvmesh.invokeService")).toHaveLength(isLinked ? 1 : 0);
});

test.each([
  ["an id", { iotId: "", deviceName: "A1", isLinked: false }, "PowerSwitch"],
  ["an address", { iotId: "lamp", deviceName: "", isLinked: true }, "PowerSwitch"],
  ["an identifier", { iotId: "lamp", deviceName: "A1", isLinked: false }, ""],
])("nothing goes out without %s", async (_, target, identifier) => {
  jest.useFakeTimers();
  const phone = new Phone(() => () => {}).install();
  const outcomes = [await writeDevice(target, { [identifier]: 1 }), await callService(target, identifier)];
  expect([outcomes.map(({ ok }) => ok), phone.sequence()]).toEqual([[false, false], []]);
});
