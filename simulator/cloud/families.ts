/*
 * Lists the homes of the user, who can add, rename, remove and enter them, invite others, and
 * accept or leave a shared home. Calls about one home find it by its family id; renaming and the
 * sharing calls of the one who invites then pass mayChange, which stops a visitor before anything
 * is altered. An invitation is sent, sent again and cancelled through home.invite, and its status
 * decides whether the same number can be invited anew.
 */
import dayjs from "dayjs";
import type { Home } from "../home/Home";
import { type Invitation, INVITATION } from "../home/Invitation";
import type { World } from "../home/World";
import { type Area, type CloudRequest, homeOf, Refusal } from "./area";
import { validInvitation } from "./messages";

/** Whoever has this number doesn't have the app yet. */
export const STRANGER = "13900000000";

/** A home as its user sees it: 1 the first, 2 a further one, 3 and 4 somebody else's. */
const typeOf = (home: Home) => [home.world.homes[0] === home ? 1 : 2, 3, 4][home.role];

const named = ({ params }: CloudRequest, world: World) => homeOf(params.familyId, world);

/** The homes of the user, and with whom they are shared. */
export const families: Area = {
  "GET /v2/families": (_, world) =>
    world.homes.map((home) => ({
      familyId: home.id,
      familyName: home.name,
      type: typeOf(home),
      selected: home === world.home,
      roomCount: home.rooms.length,
      deviceCount: home.devices.length,
      roleType: home.role,
      isOwner: home.role === 0,
    })),
  "POST /v1/families": ({ body }, world) => void world.addHome(body.familyName),
  "PUT /v1/families/:familyId": (request, world) => {
    // mayChange either throws or hands back the same home, so the name is assigned only once the
    // role has been checked.
    mayChange(named(request, world)).name = request.body.familyName;
  },
  "DELETE /v1/families/:familyId": (request, world) => {
    const home = named(request, world);
    // Only type 2 passes, a home of the user's own that isn't first in the list. The first one has
    // type 1, and somebody else's has 3 for role 1 or 4 for role 2. Shared homes are left through
    // the confirm call instead.
    if (typeOf(home) !== 2) throw new Refusal(403, "该家庭不可以删除");
    world.removeHome(home);
  },
  "POST /v1/families/:familyId/switch": (request, world) => {
    const home = named(request, world);
    if (home.isUnderRepair) throw new Refusal(10300009, "该家庭正在维修中，维修结束后才能进入");
    world.currentId = home.id;
    return { familyId: world.currentId };
  },

  "POST /v1/families/share/validate": ({ body }, world) => void mayChange(homeOf(body.familyId, world)),
  "POST /v1/families/share": ({ body }, world) => {
    const home = mayChange(homeOf(body.familyId, world));
    const { mobileNo } = body as { mobileNo: string };
    if (world.user.hasNumber(mobileNo)) throw new Refusal(10100003, "不能邀请自己");
    if (mobileNo === STRANGER) throw new Refusal(10100002, "该用户未注册");
    const last = home.invitations.find((invitation) => invitation.mobileNo === mobileNo)?.status;
    // A number that was never invited has undefined here and passes, and so does one whose
    // invitation was cancelled.
    if (last === INVITATION.waiting || last === INVITATION.accepted) throw new Refusal(10100004, "不能重复邀请");
    home.invite(mobileNo, body.roleType);
  },
  "POST /v1/families/share/sendMsg": ({ body }, world) =>
    mayChange(homeOf(body.familyId, world)).invite(body.mobileNo, body.roleType),
  "POST /v1/families/share/cancel": ({ body }, world) => {
    const home = mayChange(homeOf(body.familyId, world));
    // Cancelling is one more invite with the same number and role. filter makes a new array, so
    // the loop isn't disturbed if invite alters the home's list.
    for (const { mobileNo, role } of home.invitations.filter((each) => body.mobileNoList.includes(each.mobileNo)))
      home.invite(mobileNo, role, INVITATION.cancelled);
  },
  "POST /v1/families/share/confirm": ({ body }, world) => {
    // Only the number 0 means leaving; any other value accepts a valid invitation to this home.
    if (body.agree !== 0) return world.inbox.accept(validInvitation(world, ({ home }) => home?.id === body.familyId));
    const home = homeOf(body.familyId, world);
    if (home.role === 0) throw new Refusal(403, "不能退出自己的家庭");
    world.removeHome(home);
  },
  "GET /messageCenter/v1/shareMessage": ({ query }, world) => {
    const { invitations } = homeOf(query.familyId, world);
    const withRole = (role: number) => invitations.filter((each) => each.role === role).map(entry);
    return { MEMBERS_FAMILY_ROLE: withRole(1), VISITOR_ROLE: withRole(2) };
  },
};

function mayChange(home: Home): Home {
  // Roles 0 and 1 pass: the owner and a member may both rename the home and invite.
  if (home.role === 2) throw new Refusal(403, "访客没有此权限");
  return home;
}

const entry = ({ mobileNo, time, status }: Invitation) => ({
  userPhoneNo: mobileNo,
  dateTime: dayjs(time).format("YYYY-MM-DD HH:mm"),
  statusCode: status,
});
