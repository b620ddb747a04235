/*
 * Lists, runs, switches and removes scenes, and switches the lamps of a room. Manual scenes, keys'
 * own scenes, automations and lightings share one list, `home.scenes`, and each route picks its
 * part by `mode` and `lightEffect`. Running by hand goes through `runAndNote`, which also leaves a
 * note in the inbox. The lookup `sceneOf`, the permission check `editable` and the covers are
 * shared with the routes that edit scenes.
 */
import type { Home } from "../home/Home";
import type { Scene } from "../home/Scene";
import { picture } from "../pictures";
import { type Area, type CloudRequest, Refusal } from "./area";
import { deviceRecord, statusOf } from "./facts";

/** The Home tab has room for this many. */
const SCENES_ON_HOME = 4;

/** Pictures for scenes, and with their names also starting points for a scene of one's own. */
export const COVERS = Object.entries({
  home: "回家",
  leave: "离家",
  night: "晚安",
  morning: "起床",
  guests: "会客",
  dining: "用餐",
  movie: "观影",
  reading: "阅读",
  romance: "浪漫",
  party: "聚会",
}).map(([file, name], i) => ({ id: i + 1, name, url: picture(`scene/${file}`) }));

/** A lighting that was saved without a picture gets the first. */
function signs({ iconUrl }: Scene) {
  // `||` also catches an empty address. The off picture is the same address with "-on." replaced,
  // so "night-on." becomes "night-off."; an address without that part is used for both states.
  const onIcon = iconUrl || picture("lighting/bright-on");
  return { onIcon, offIcon: onIcon.replace("-on.", "-off.") };
}

/**
 * Modes 1 and 2 pass. Light effects are left out because they have a list of their own.
 */
const byHand = (home: Home) => home.scenes.filter((scene) => scene.mode < 3 && !scene.lightEffect);

/**
 * Refuses role 2 and otherwise hands the home back, so a call can wrap its argument in it. As
 * arguments are evaluated first, a missing permission is reported before a missing scene.
 */
export function editable(home: Home): Home {
  if (home.role === 2) throw new Refusal(403, "暂无权限");
  return home;
}

/**
 * Needs nothing but `params`, so a caller that has the id elsewhere can pass a small object. The
 * id must be a string, as the comparison is strict.
 */
export function sceneOf({ params }: Pick<CloudRequest, "params">, home: Home): Scene {
  const scene = home.scenes.find(({ id }) => id === params.sceneId);
  if (!scene) throw new Refusal(404, "场景不存在");
  return scene;
}

function runAndNote(scene: Scene): void {
  const { effect, home } = scene;
  const screen = home.gateways.find(({ iotId }) => iotId === effect?.largeScreenIotId);
  // A scene with an `effect` needs its screen to be among the home's gateways and within reach.
  // The check comes before the run, so a refused scene changes nothing and leaves no note. Scenes
  // without an effect skip it.
  if (effect && !screen?.canBeReachedByCloud) throw new Refusal(400, "中控大屏已离线");
  scene.run();
  home.world.inbox.noteRun(scene);
}

/**
 * `editStatus` is 1 for a key's own scene (mode 2) and 0 for all others.
 */
const brief = (scene: Scene) => ({
  id: scene.id,
  name: scene.name,
  icon: scene.iconUrl,
  mode: scene.mode,
  editStatus: scene.mode === 2 ? 1 : 0,
  templateSceneId: scene.templateSceneId,
});

const automation = (scene: Scene) => ({
  ...brief(scene),
  enable: scene.isOn,
  imageUrls: scene.devices.map(({ product }) => picture(`small/${product.pictures.open}`)),
});

/** The home's lamps by room. */
function roomLights(home: Home) {
  // The exact match leaves out lamp groups, which would count their lamps a second time.
  const lamps = home.devices.filter(({ product }) => product.part === "lamp");
  return home.rooms.flatMap((room) => {
    const inRoom = lamps.filter((lamp) => lamp.element().roomId === room.id);
    if (inRoom.length === 0) return [];
    // One lamp that is on and within reach is enough. The last known value of an unreachable lamp
    // does not count: a room of three lamps whose only lit one is offline has `lightNum` 3 and
    // status 0.
    const isLit = inRoom.some((lamp) => lamp.canBeReachedByCloud && lamp.properties.get(lamp.element().id) === 1);
    const deviceList = inRoom.map((lamp) => ({
      ...deviceRecord(lamp),
      nickName: lamp.element().name,
      status: statusOf(lamp),
      elementIdentifier: lamp.element().id,
    }));
    return [{ roomId: room.id, roomName: room.name, lightNum: inRoom.length, status: isLit ? 1 : 0, deviceList }];
  });
}

/** What many devices do at once: scenes, automations, the home's lighting, the lamps of a room. */
export const scenes: Area = {
  "GET /v1/home": (_, { home }) => ({
    sceneList: byHand(home).slice(0, SCENES_ON_HOME).map(brief),
    roomLightList: roomLights(home),
  }),
  "POST /v1/switch/device_by_room": ({ body }, { home }) => {
    const { roomId, status } = body as { roomId: string; status: 0 | 1 };
    for (const lamp of home.devices) {
      const { id, roomId: own } = lamp.element();
      // Lamps out of reach are passed over without an error and keep their state, so a room may
      // end up only partly switched.
      if (lamp.product.part === "lamp" && own === roomId && lamp.canBeReachedByCloud) lamp.write({ [id]: status });
    }
  },

  "GET /v1/scenes/list/manual": (_, { home }) => byHand(home).map(brief),
  "PUT /v1/scenes/execute/:sceneId": (request, { home }) => runAndNote(sceneOf(request, home)),

  "GET /v7/scenes/AUTO": ({ query }, { home }) => {
    // Pages count from 1: page 2 with a size of 10 ends at 20 and takes the entries 10 to 19. A
    // page past the end is empty.
    const end = Number(query.pageNo) * Number(query.pageSize);
    const automations = home.scenes.filter(({ mode }) => mode === 3);
    return { data: automations.slice(end - Number(query.pageSize), end).map(automation) };
  },
  "POST /v2/scenes/new/auto/control/:sceneId/:state": (request, { home }) => {
    // Any state other than "ENABLE" switches the automation off.
    sceneOf(request, home).isOn = request.params.state === "ENABLE";
    return 1;
  },

  "GET /v2/home/findLightEffectScenes": (_, { home }) =>
    home.scenes
      .filter(({ mode }) => mode === 4)
      .map((scene) => ({
        id: scene.id,
        name: scene.name,
        onOffState: scene.isOn ? "ON" : "OFF",
        ...signs(scene),
      })),
  "PUT /v1/light/scenes/fire/:sceneId/:state": (request, { home, inbox }) => {
    const scene = sceneOf(request, home);
    scene.switch(request.params.state === "ON");
    // Read after the switch, so that turning a lighting on is noted and turning it off is not.
    if (scene.isOn) inbox.noteRun(scene);
  },

  "GET /v2/lightEffect": (_, { home }) =>
    home.scenes
      .filter(({ lightEffect }) => lightEffect)
      .map((scene) => ({
        id: scene.id,
        customLightEffectName: scene.name,
        lightEffectType: scene.lightEffect,
        sceneTemplateId: scene.templateSceneId,
        icon: scene.iconUrl,
      })),
  "POST /v1/lightEffect/:sceneId": (request, { home }) => runAndNote(sceneOf(request, home)),
  "DELETE /v1/lightEffect/:sceneId": (request, { home }) => home.removeScene(sceneOf(request, home)),
  "DELETE /v2/scenes/:sceneId": (request, { home }) => home.removeScene(sceneOf(request, editable(home))),

  "GET /v2/scenes/commonList": () => COVERS,
};
