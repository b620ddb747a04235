/*
 * Runs the light shop's client calls against a started phone and checks the answers, the scenes
 * and the device properties. Each test starts its own phone through start(), which also gives
 * helpers to await an answer and to look up scenes and properties by name. Time moves on through
 * phone.pass, so the tests of effects depend on the order and length of those calls.
 */
import * as Api from "../../modules/base/cloud/api/lightBox";
import { int10ToHsv } from "../../modules/kit/light/hsv";
import { startPhone } from "../driver";
import { SUBJECTS } from "../home/lightBox/schemes";

async function start() {
  const phone = await startPhone();
  const answerTo = async <Result>(request: Promise<{ result: Result }>) => {
    // Attached before time moves on, so that a refusal arriving meanwhile is already handled. The
    // request itself is awaited at the end, which gives the result or throws the refusal to the
    // test.
    const settled = Promise.allSettled([request]);
    await phone.pass(50);
    await settled;
    return (await request).result;
  };
  const scene = (name: string) => phone.home.scenes.find((each) => each.name === name)!;
  const read = (name: string, property: string) => phone.home.device(name).properties.get(property);
  return { phone, answerTo, scene, read };
}

const slotsOf = ({ spaceVos = [] }: Api.SchemeConfig) => spaceVos.flatMap((space) => space.virtualDeviceActions!);
/**
 * Gives one string for each slot: the names of its devices joined by commas, or an empty string
 * for a slot without devices.
 */
const namesIn = (config: Api.SchemeConfig) =>
  slotsOf(config).map(({ slotDevices = [] }) => slotDevices.map(({ nickName }) => nickName).join());

test("every scheme is matched with devices that have its properties, none twice; an empty home is refused", async () => {
  const { phone, answerTo } = await start();
  for (const { id } of SUBJECTS.flatMap(({ groups }) => groups.flatMap(({ schemes }) => schemes))) {
    const slots = slotsOf(await answerTo(Api.getLightBoxConfig(id)));
    const keys = slots.flatMap(({ slotDevices }) => slotDevices!.map(({ iotId, elementId }) => iotId + elementId));
    expect(keys).toEqual([...new Set(keys)]);
    for (const { slotDevices, deviceThingProperties } of slots)
      for (const { iotId, elementId } of slotDevices!) {
        // An element id that ends in a number passes that ending on to its property names: with
        // "_2", BrightValue is looked for as BrightValue_2. Other elements use the plain name.
        const suffix = /_\d+$/.exec(elementId ?? "")?.[0] ?? "";
        const wanted = deviceThingProperties!.map(({ identifier }) => identifier + suffix);
        expect(wanted.filter((name) => !phone.home.device(iotId).properties.has(name))).toEqual([]);
      }
  }
  phone.home.devices.clear();
  await expect(answerTo(Api.getLightBoxConfig("template-1"))).rejects.toMatchObject({
    message: "当前家庭没有适合该方案的设备",
  });
});

test("a saved scene is read back from its actions, without the devices that have gone", async () => {
  const { phone, answerTo, scene } = await start();
  const sunset = scene("海边日落");
  // Changes the second loop's brightness in the saved actions, so that the value read back below
  // can only come from the scene and not from the scheme.
  sunset.actions = sunset.actions.map((action) =>
    action.params.propertyName === "BrightValue_2"
      ? { ...action, params: { ...action.params, propertyValue: 50 } }
      : action,
  );
  phone.home.remove(phone.home.device("电视灯带"));
  const config = await answerTo(Api.getLightBoxConfigByScene("template-3", sunset.id));
  // The slots keep their places. Those without a device, among them the one of the removed strip,
  // appear as empty strings.
  expect(namesIn(config)).toEqual(["客厅灯", expect.stringContaining("回路1"), "", "", "", "阳台洗墙灯"]);
  expect(slotsOf(config)[1]!.deviceThingProperties![1]).toMatchObject({ identifier: "BrightValue", value: 50 });
});

test("an effect plays its segments over time on the lamps of its template, until it is deleted", async () => {
  const { phone, scene, read } = await start();
  const state = () => [
    read("客厅灯", "PowerSwitch"),
    read("客厅灯", "BrightValue"),
    int10ToHsv(Number(read("电视灯带", "ColorHSV"))),
  ];
  scene("流动极光").run();
  // The checks fall at 5, 15 and 26 seconds after the start: two different segments, then the end,
  // with the lamp off and the curtain at 80.
  await phone.pass(5000);
  expect(state()).toEqual([1, 200, { h: 152, s: 80, v: 80 }]);
  await phone.pass(10_000);
  expect(state()).toEqual([1, 400, { h: 272, s: 70, v: 60 }]);
  await phone.pass(11_000);
  expect([read("客厅灯", "PowerSwitch"), read("客厅梦幻帘", "CurtainPosition")]).toEqual([0, 80]);

  scene("流动极光").run();
  await phone.pass(5000);
  // Deleted 5 seconds into the run. Another 30 seconds later the values are still those of the
  // first check, so no further segment was played.
  phone.home.removeScene(scene("流动极光"));
  await phone.pass(30_000);
  expect(state()).toEqual([1, 200, { h: 152, s: 80, v: 80 }]);
});

test("an edit of an effect without screen and template keeps them", async () => {
  const { answerTo, scene } = await start();
  const { id, effect } = scene("流动极光");
  const { templateId, largeScreenIotId } = effect!;
  // Only the first two slots are sent back, so the edit also shows that the saved slots are
  // replaced, not merged.
  const deviceFunctions = slotsOf(await answerTo(Api.getEffectDetail(id))).slice(0, 2);
  await answerTo(
    Api.saveAndCreate({ lightEffectId: id, lightEffectTemplateId: null, lightEffectName: "极光", deviceFunctions }),
  );
  expect(scene("极光").effect).toMatchObject({ templateId, largeScreenIotId });
  expect(namesIn(await answerTo(Api.getEffectDetail(id)))).toEqual(["客厅灯,餐厅吊灯", "电视灯带"]);
});
