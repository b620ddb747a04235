/*
 * Serves the scene editor: its menu and pictures, the saving of scenes, and the progress of
 * bringing them into the devices. Saving and updating both reduce the request to a `SceneContent`
 * through `contentOf`, store it, and then start the scene's push. The "sinking" routes work on
 * that same push, as a whole or for one device. `detail` goes the other way and turns a stored
 * scene back into the fields the editor reads.
 */
import type { SceneRecord } from "../../modules/base/cloud/records";
import { isTimeRange, type Item } from "../../modules/Scene/model/items";
import type { Home } from "../home/Home";
import type { Scene, SceneContent, SceneMode } from "../home/Scene";
import { picture } from "../pictures";
import { type Area, type CloudRequest, deviceOf, homeOf, Refusal } from "./area";
import { recommendation } from "./sceneIdeas";
import { COVERS, editable, sceneOf } from "./scenes";

/**
 * `nodeMode` is the mode the scene will be stored with; other routes tell scenes apart by it, such
 * as 3 for automations and 4 for lightings.
 */
const node = (nodeType: string, sceneType: string, nodeMode: SceneMode, nodeName: string, icon: string) => ({
  nodeType,
  sceneType,
  nodeMode,
  nodeName,
  nodeIcon: picture(`menu/${icon}`),
});

const MENU = [
  {
    title: "点一下就执行",
    nodes: [node("click", "Manual", 1, "手动场景", "manual"), node("click", "Light", 4, "照明场景", "light")],
  },
  { title: "到时间自动执行", nodes: [node("time", "Auto", 3, "定时", "time")] },
  { title: "设备联动", nodes: [node("device", "Auto", 3, "设备状态变化时", "device")] },
];

/**
 * Ids follow the order of the entries, from 101 for `bright` to 110 for `saved`, so inserting one
 * in the middle shifts those after it. They stay clear of the ids 1 to 10 in `COVERS`. The "-on"
 * in the file name matters, because the picture for the off state is derived by replacing it.
 */
const SIGNS = Object.entries({
  bright: "明亮",
  soft: "温馨",
  reading: "阅读",
  movie: "观影",
  dinner: "用餐",
  night: "夜灯",
  party: "聚会",
  romance: "浪漫",
  work: "工作",
  saved: "最爱",
}).map(([file, name], i) => ({ id: 101 + i, name, url: picture(`lighting/${file}-on`) }));

/**
 * Looked up by the push's `sinkingStatus`; a status without an entry gives undefined.
 */
const PUSH_WORDS: Partial<Record<string, string>> = { 1: "云端场景", 2: "配置下发中", 3: "本地场景", 4: "配置失败" };

type Body = Omit<SceneRecord, "conditions" | "actions"> & {
  conditions?: Item[];
  actions?: Item[];
  updateFlag?: number;
};

/**
 * Fields that are not named here end up in `others` and come back unchanged in `detail`. The id,
 * mode and `updateFlag` are taken out first, so an update cannot slip a new id or mode in among
 * them.
 */
function contentOf({ name, icon, conditions, actions, rule, ...rest }: Body): SceneContent {
  const { id: _id, mode: _mode, updateFlag: _updateFlag, ...others } = rest;
  // Covers a missing list as well as an empty one, and throws before a scene is added or
  // overwritten.
  if (!actions?.length) throw new Refusal(400, "场景至少需要一个动作");
  return { name, icon: icon ?? "", conditions, actions, rule, others };
}

function create(body: Body, home: Home): Scene {
  const mode = body.mode as SceneMode;
  const templateSceneId = body.templateSceneId?.toString();
  // An automation (mode 3) is on as soon as it is saved; scenes of other modes start with `isOn`
  // false.
  return home.addScene({ ...contentOf(body), mode, isOn: mode === 3, templateSceneId });
}

/**
 * `others` is spread early so that the scene's own fields win over saved ones of the same name;
 * only the empty `iotId` gives way to a saved one. Conditions are split in two, with time ranges
 * under `conditionsExVos`. An automation has an empty `sinkingState`, while a manual scene with
 * status 2 shows "配置下发中".
 */
const detail = (scene: Scene) => ({
  iotId: "",
  ...scene.others,
  id: scene.id,
  name: scene.name,
  icon: scene.iconUrl,
  mode: scene.mode,
  rule: scene.rule,
  conditions: scene.conditions.filter((item) => !isTimeRange(item)),
  conditionsExVos: scene.conditions.filter(isTimeRange),
  actions: scene.actions,
  sinkingState: scene.mode === 3 ? "" : PUSH_WORDS[scene.push.status.sinkingStatus],
});

const pushOf = (request: CloudRequest, home: Home) => sceneOf(request, home).push;

/** Making and changing scenes, and their way into the devices. */
export const sceneEditing: Area = {
  "GET /v2/scenes/menu": () => MENU,
  "GET /v2/scenes/list/picture": () => COVERS,
  "GET /v2/scenes/lightEffect/picture": () => SIGNS,
  "GET /v4/scenes/recommend/details": ({ query }, world) =>
    recommendation(Number(query.flag), homeOf(query.familyId, world)),

  "POST /v2/scenes/new/save": ({ body }, { home }) => {
    const scene = create(body as Body, editable(home));
    scene.push.start();
    return { id: scene.id, name: scene.name, icon: scene.iconUrl };
  },
  "POST /v2/scenes/new/update": ({ body }, { home }) => {
    // The id comes in the body here. It is made a string because `sceneOf` compares strictly.
    const scene = sceneOf({ params: { sceneId: `${(body as Body).id}` } }, editable(home));
    // The new content has to be in the scene before the push starts, or the push would start from
    // the old actions.
    scene.take(contentOf(body as Body));
    scene.push.start({ isAfterSave: true });
    return scene.id;
  },
  "GET /v1/scenes/detail/:sceneId": (request, { home }) => detail(sceneOf(request, home)),

  "GET /v2/scenes/sinking/:sceneId": (request, { home }) => pushOf(request, home).status,
  "POST /v2/scenes/sinking/:sceneId": (request, { home }) => pushOf(request, home).start(),
  "POST /v2/scenes/sinking/:sceneId/:iotId": (request, world) =>
    pushOf(request, world.home).pushTo(deviceOf(request, world)),
  "DELETE /v2/scenes/sinking/:sceneId/:iotId": (request, world) =>
    pushOf(request, world.home).drop(deviceOf(request, world)),
};
