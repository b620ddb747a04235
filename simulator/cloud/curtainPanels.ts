/*
 * Answers the calls that list, bind and unbind the curtain motors driven by a wall panel's key. A
 * key and its motors belong together by sharing one mesh group address: the binding calls carry
 * it, noteGroup stores it for the key, and the bindable list looks it up again. The calls for a
 * single member go through change and so through changeGroups, which tells what became of the
 * member. The call for the whole set works on the mesh groups directly and passes over what the
 * cloud can't reach.
 */
import { MESH_GROUP_TYPE } from "../../modules/base/host/mesh";
import type {
  BindableMotor,
  BoundMotorSet,
  MotorBindRequest,
  PanelBindRequest,
} from "../../modules/curtainPanel/cloud";
import type { DeviceElement } from "../home/MeshGroups";
import { isCurtain } from "../home/Motor";
import { notedGroupsOf } from "../home/products/curtainPanel";
import type { World } from "../home/World";
import { picture } from "../pictures";
import { type Area, type CloudRequest, deviceOf, Refusal } from "./area";
import { changeGroups, elementOf } from "./groupChanges";
import { placeOf } from "./rooms";

const { key: KEY, lamp: MOTOR } = MESH_GROUP_TYPE;

/** The cloud learns a key's group from every call that names it. */
function noteGroup({ device, elementId }: DeviceElement, groupAddress: unknown): number {
  const address = Number(groupAddress);
  // A missing address becomes NaN, which is falsy like 0, so neither is noted. That keeps 0 free
  // to mean "no group" in the bindable list.
  if (!address) throw new Refusal(400, "组播地址不能为空");
  notedGroupsOf(device).set(device.element(elementId).id, address);
  return address;
}

/** The key, or the motor that the request names, joins the key's group or leaves it. */
async function change({ body }: CloudRequest, world: World, way: "joining" | "leaving") {
  const request = body as PanelBindRequest & Partial<MotorBindRequest>;
  const { curtainmotorIotId: iotId, curtainmotorElementId: elementId = "" } = request;
  const key = elementOf({ iotId: request.curtainIotId, elementId: request.curtainElementId }, world);
  // With a motor's id the motor is the member, without one the key itself is. The address is noted
  // for the key in both cases.
  const member = iotId ? elementOf({ iotId, elementId }, world) : key;
  // The callback runs only if the member has no fault, so an offline or refusing member leaves the
  // noted address and the group as they were.
  const { detail } = await changeGroups(world, { cloudOnLine: request.online, [way]: [member] }, () => {
    const address = noteGroup(key, request.groupAddress);
    // Without the flag the phone has done the mesh work itself, so only the address is left to
    // note.
    if (!request.online) return;
    if (way === "leaving") world.meshGroups.leave(address, member.device, member.elementId);
    else world.meshGroups.join(address, member.device, member.elementId, iotId ? MOTOR : KEY);
  });
  // One member went in, so detail has exactly one entry.
  return { detail: detail[0]!.fault };
}

/** Which curtain motors the keys of a wall panel drive. */
export const curtainPanels: Area = {
  "GET /v1/devices/:iotId/elements/:elementId/curtainmotor/bindable": (request, world): BindableMotor[] => {
    const panel = deviceOf(request, world);
    const address = notedGroupsOf(panel).get(panel.element(request.params.elementId).id) ?? 0;
    return panel.home.devices.filter(isCurtain).map((motor) => {
      const { id, name } = motor.element();
      return {
        iotId: motor.iotId,
        elementId: id,
        element: id,
        deviceName: motor.deviceName,
        nickName: name,
        roomName: placeOf(motor).roomName,
        iconUrl: picture(`small/${motor.product.pictures.open}`),
        bind: world.meshGroups.has(address, motor, id) ? 1 : 0,
      };
    });
  },
  "POST /v1/devices/curtain/bind": (request, world) => change(request, world, "joining"),
  "POST /v1/devices/curtainmotors/bind": (request, world) => change(request, world, "joining"),
  "POST /v1/devices/curtainmotors/unbind": (request, world) => change(request, world, "leaving"),

  // The whole set: the cloud brings to those that it reaches what the phone hasn't done.
  "POST /v1/devices/:iotId/elements/:elementId/curtainmotors/bound": (request, world) => {
    const { meshGroups } = world;
    const { curtainmotors, groupAddress } = request.body as BoundMotorSet;
    const key = { device: deviceOf(request, world), elementId: request.params.elementId! };
    // Noted before anything is checked for reach, so the address is known even if no device can
    // join now.
    const address = noteGroup(key, groupAddress);
    if (key.device.canBeReachedByCloud) meshGroups.join(address, key.device, key.elementId, KEY);
    // Goes through the home's motors, not the list sent, because a motor missing from the list has
    // to leave. With motors A, B and C and a list of A and C, B is taken out. A motor out of reach
    // neither joins nor leaves.
    for (const motor of key.device.home.devices.filter((device) => isCurtain(device) && device.canBeReachedByCloud)) {
      if (curtainmotors.some((one) => one.curtainmotorIotId === motor.iotId))
        meshGroups.join(address, motor, "", MOTOR);
      else meshGroups.leave(address, motor, "");
    }
  },
  "POST /v1/curtain/report/mesh/error": () => {},
};
