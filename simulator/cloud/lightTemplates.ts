/*
 * Answers requests about light-group templates: listing them by space, showing their slots, saving
 * and deleting them, and putting single lamps into or out of the groups they use. Routes that name
 * a space, template or group look it up first and refuse if it is missing, so home.templates
 * changes only once the request has proved sound. A saved template maps virtual device ids to
 * groups, and slotsOf turns that back into device records with the groups' current members.
 * Binding and unbinding a lamp run through changeGroups, which receives the edit of home.templates
 * as a callback.
 */
import type {
  LargeScreenGateway,
  TemplateDetail,
  TemplateGroup,
  TemplateSpace,
  TemplateVirtualDevice,
} from "../../modules/base/cloud/api/lightTemplate";
import { GROUPSOURCE } from "../../modules/base/constant/light";
import type { Home } from "../home/Home";
import { OWN_SOURCE, type Space, SPACES, type Template, templateOf, type VirtualDevice } from "../home/LightTemplates";
import { isSame } from "../home/MeshGroups";
import { isLargeScreen } from "../home/products/gateway";
import { photo } from "../pictures";
import { type Area, Refusal } from "./area";
import { changeGroups, elementOf } from "./groupChanges";
import { placeOf } from "./rooms";
import { fitting, roomDevices, slotDevice } from "./slotDevices";

/**
 * Turns a failed lookup into a 404 made of the given noun and 不存在, so callers can use the result
 * without testing for undefined.
 */
function existing<Found>(found: Found | undefined, what: string): Found {
  if (!found) throw new Refusal(404, `${what}不存在`);
  return found;
}

/**
 * The id is compared strictly and without conversion, so a request must send it in the same type
 * as SPACES holds it.
 */
const spaceWith = (spaceId: unknown) =>
  existing(
    SPACES.find(({ id }) => id === spaceId),
    "空间",
  );
const templateWith = (home: Home, id: unknown) => existing(home.templates.find(id), "模板");
/**
 * The id is made text before the lookup, so a number in a body finds the same group as the digits
 * in a path.
 */
const groupWith = (home: Home, id: unknown) => existing(home.templates.groups.get(String(id)), "灯组");

/**
 * The code is just the id in upper case: a device with id "spot" gets the code "SPOT".
 */
const virtualDevice = ({ id, name, type }: VirtualDevice): TemplateVirtualDevice => ({
  virtualDeviceId: id,
  virtualDeviceName: name,
  virtualDeviceType: type,
  virtualDeviceCode: id.toUpperCase(),
});

/**
 * Picture names count from 1: a space "hall" with 2 pictures gives space/hall-1 and space/hall-2,
 * and 0 pictures give an empty list.
 */
const picturesOf = ({ id, pictures }: Space) =>
  Array.from({ length: pictures }, (_, i) => ({ pictureUrl: photo(`space/${id}-${i + 1}`) }));

/**
 * The group fields are spread in only where a slot has a group, so an empty slot carries the four
 * device fields alone. The template is looked up again by id, hence it must belong to the home
 * that is passed in.
 */
const slotsOf = (home: Home, { id }: Template): TemplateVirtualDevice[] =>
  templateOf(home, id)!.map(({ group, members, ...device }) => ({
    ...virtualDevice(device),
    ...(group && { groupId: group.id, multicastAddress: String(group.address), groupMembers: members.map(slotDevice) }),
  }));

/**
 * Gives the reason as text instead of throwing, so that the status route can report it through
 * whyKept while saving and deleting turn it into a refusal.
 */
const whyFixed = ({ source }: Template) => (source === GROUPSOURCE.electric_app ? "默认模板不可修改" : undefined);

function whyKept(home: Home, template: Template): string | undefined {
  // The first scene whose effect plays this template is enough to keep it, and its name goes into
  // the message. A built-in template gives its own reason first, even when a scene uses it too.
  // With neither, the result is undefined and the template can go.
  const user = home.scenes.find(({ effect }) => effect?.templateId === template.id);
  return whyFixed(template) ?? (user && `光效“${user.name}”正在使用该模板，无法删除`);
}

/** Of a change to one lamp, the verdict is one record. */
async function changeLamp(...change: Parameters<typeof changeGroups>) {
  // Both callers pass a single lamp, either joining or leaving, so the first record is the whole
  // verdict. The other fields of the answer pass through unchanged.
  const { detail, ...rest } = await changeGroups(...change);
  return { ...rest, detail: detail[0]!.fault };
}

/** Light-group templates, and the large screens that play light effects on them. */
export const lightTemplates: Area = {
  "GET /v1/lightbox/large_screen_gateway": (_, { home }): LargeScreenGateway[] =>
    home.gateways
      .filter(isLargeScreen)
      .map((screen) => ({ iotId: screen.iotId, nickName: screen.nickName, roomName: placeOf(screen).roomName })),

  "GET /v1/lightbox/template/device/gateway/online": (_, { home }) => ({
    hasOnlineGateway: home.gateways.some((gateway) => gateway.canBeReachedByCloud),
  }),

  "GET /v1/lightbox/template/space": (_, { home }): TemplateSpace[] =>
    SPACES.map(({ id: spaceTemplateId, name: spaceTemplateName }) => ({
      spaceTemplateId,
      spaceTemplateName,
      lightGroupTemplateVos: home.templates.all
        .filter(({ space }) => space.id === spaceTemplateId)
        .map(({ id, name, source }) => ({
          lightGroupTemplateId: id,
          lightGroupTemplateName: name,
          source,
          spaceTemplateId,
        })),
    })),

  "GET /v1/lightbox/template/space/:spaceId": ({ params }): TemplateDetail => {
    const space = spaceWith(params.spaceId);
    return { spaceRoomPictureVos: picturesOf(space), virtualDeviceVos: space.devices.map(virtualDevice) };
  },

  "GET /v1/lightbox/template/group/:id": ({ params }, { home }): TemplateDetail => {
    const template = templateWith(home, params.id);
    return { spaceRoomPictureVos: picturesOf(template.space), virtualDeviceVos: slotsOf(home, template) };
  },

  "POST /v1/lightbox/template/group": ({ body }, world) => {
    const { home } = world;
    // Without a templateId the request creates a template and there is nothing to protect. With
    // one, the template must exist, or the answer is 404, and must not be built in, or it is 400.
    const refusal = body.templateId && whyFixed(templateWith(home, body.templateId));
    if (refusal) throw new Refusal(400, refusal);
    const slots: TemplateGroup[] = body.virtualDeviceVos;
    // The argument is built in full before save runs, so an unknown space or group throws and
    // leaves the templates as they were. If a virtual device id occurs twice in the slots, the
    // later group wins.
    home.templates.save({
      id: body.templateId ?? world.newId("light-template"),
      name: body.templateName,
      source: OWN_SOURCE,
      space: spaceWith(body.spaceId),
      groups: Object.fromEntries(slots.map((slot) => [slot.virtualDeviceId, groupWith(home, slot.groupId)])),
    });
  },

  "GET /v1/lightbox/template/group/:id/status": ({ params }, { home }) => {
    const template = templateWith(home, params.id);
    // No reason means undefined, which makes canBeDeleted true and leaves the message empty.
    const canNotDeleteMsg = whyKept(home, template);
    return { canBeDeleted: !canNotDeleteMsg, canNotDeleteMsg, virtualDeviceVos: slotsOf(home, template) };
  },

  "DELETE /v1/lightbox/template/group/:id": ({ params, query }, { home }) => {
    const template = templateWith(home, params.id);
    // The same test as in the status route runs again here, because a scene may have begun to use
    // the template since the app asked.
    const refusal = whyKept(home, template);
    if (refusal) throw new Refusal(400, refusal);
    // The flag arrives as query text: "1" becomes true, while "0" or a missing flag becomes false.
    home.templates.remove(template, Number(query.onlineFlag) === 1);
  },

  "GET /v1/lightbox/template/device/bindable/:type": ({ params }, { home }) => ({
    roomDevices: roomDevices(home, params.type!),
  }),

  "POST /v1/lightbox/template/device/bind": ({ body }, world) => {
    const { home } = world;
    const lamp = elementOf(body, world);
    // The lamp must be among those that fit the slot's type. This is tested before anything is
    // changed, and with isSame instead of object identity.
    if (!fitting(home, body.virtualDeviceType).some((one) => isSame(one, lamp)))
      throw new Refusal(400, "设备类型不匹配");
    // Resolved ahead of changeLamp, so an unknown group id refuses before the change begins.
    // Without an id this stays falsy and the callback makes a new group at the multicast address
    // from the body.
    const known = body.groupId && groupWith(home, body.groupId);
    return changeLamp(world, { cloudOnLine: body.onlineFlag, joining: [lamp] }, () => {
      // Creating the group inside the callback means that none exists until changeGroups gets as
      // far as calling it.
      const group = known || home.templates.newGroup(Number(body.multicastAddress));
      home.templates.join(group, lamp, body.onlineFlag);
      return { groupId: group.id };
    });
  },

  "DELETE /v1/lightbox/template/group/:groupId/device/:iotId/:elementId": ({ params, query }, world) => {
    const group = groupWith(world.home, params.groupId);
    const lamp = elementOf({ iotId: params.iotId!, elementId: params.elementId! }, world);
    const cloudOnLine = Number(query.onlineFlag) === 1;
    return changeLamp(world, { cloudOnLine, leaving: [lamp] }, () =>
      world.home.templates.leave(group, lamp, cloudOnLine),
    );
  },
};
