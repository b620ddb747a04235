/*
 * Takes a simulated phone through the device search with a new track light controller, then checks
 * what reaches the cloud and what the user sees. Each test gets its phone and an `unpack` from
 * `search`. Host answers and held requests are set up before `unpack`, because the tap on the
 * found device starts the adding that meets them.
 */
import { startPhone } from "../../../simulator/driver";
import { busOf, spot } from "../../../simulator/home/Bus";
import { trackLight } from "../../../simulator/home/products/trackLight";

const JOINED = 4000;
const SAVE = "POST /v1/kelvo/saveLoopInfo";

const search = async () => {
  const phone = await startPhone();
  await phone.open("main");
  await phone.open("SmartConfig");
  const unpack = async () => {
    const { device } = phone.world.unpack(trackLight);
    await phone.pass(1100);
    await phone.tap(trackLight.name);
    return device;
  };
  return { phone, unpack };
};

test("a controller comes with the lights on its loops, and each can be found", async () => {
  const { phone, unpack } = await search();
  const controller = await unpack();
  await phone.pass(JOINED);
  // Three loops with 3, 0 and 2 lights and seven empty ones make ten entries, so the empty loop 2
  // keeps its place in the list.
  expect(phone.requests(SAVE)).toMatchObject([
    {
      body: {
        iotId: controller.iotId,
        loopInfo: [
          { lightNum: 3 },
          { loopNum: 2, lightNum: 0 },
          { lightNum: 2 },
          ...Array.from({ length: 7 }, () => ({ lightNum: 0 })),
        ],
      },
    },
  ]);
  // 3 + 0 + 2 lights make 05. Loop 1 has the lights 1 to 3, so 4 and 5 hang on loop 3 and stay
  // hidden until it is opened.
  expect(phone.sees("成功添加如下设备（05）")).toBe(true);
  expect(phone.sees("轨道灯4")).toBe(false);
  await phone.tap("回路3");
  await phone.in("轨道灯5").tap("查找");
  expect(phone.toasts).toEqual(["发送成功"]);
  expect(busOf(controller).flashing).toEqual(spot(5));
  await phone.pass(1000);
  await phone.tap("回路3");
  expect(phone.sees("轨道灯4")).toBe(false);
});

test("a loop that can't be read counts as empty", async () => {
  const { phone, unpack } = await search();
  phone.hostAnswers("Qvmesh.invokeService", { code: 100 });
  await unpack();
  await phone.pass(JOINED);
  expect(phone.sees("成功添加如下设备（02）")).toBe(true);
});

test("a controller that doesn't tell its loops is added all the same", async () => {
  const { phone, unpack } = await search();
  // Without the light counts `surveyLoops` answers an empty list before it saves anything, so the
  // plain success text stands without a list.
  phone.hostAnswers("Qvmesh.getDeviceProperties", { code: 100 });
  await unpack();
  await phone.pass(JOINED);
  expect(phone.sees("添加成功!")).toBe(true);
  expect(phone.sees("成功添加如下设备")).toBe(false);
});

test("a controller that is left while its loops are read says nothing of the next one", async () => {
  const { phone, unpack } = await search();
  // The held request keeps the first controller in its survey until the test has left it and begun
  // the next.
  const saving = phone.hold(SAVE);
  const first = await unpack();
  await phone.pass(JOINED);
  expect(phone.sees("就快好了")).toBe(true);
  await phone.tap("返回");
  await phone.press("确定");

  await unpack();
  // The late answer arrives while the second controller is being added, and must not change its
  // status.
  saving.release();
  await phone.pass(100);
  expect(phone.home.device(first.iotId)).toBe(first);
  expect(phone.sees("正在添加")).toBe(true);
});
