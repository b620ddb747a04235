/*
 * Answers for the user's account, picture uploads, app version and speaker skills. The account
 * lives in the world's `user`, so what one call changes the next one reads, and changes are made
 * in MobX actions so that observers see them as one step.
 */
import { runInAction } from "mobx";
import type { PictureUpload } from "../../modules/base/cloud/pictures";
import { addressOfUpload, picture } from "../pictures";
import { type Area, Refusal } from "./area";

/** The user's own account, the app's version, and the services of smart speakers. */
export const account: Area = {
  "GET /v1/users": (_, { user: { userName, mobileNo, mobileNoArea, avatar } }) => ({
    userName,
    loginName: mobileNo,
    mobileNo,
    mobileNoArea,
    avatar,
  }),
  "PUT /v1/users": ({ body }, { user }) => {
    // A field missing from the body keeps its present value; only undefined counts as missing, so
    // null would be stored.
    const { userName = user.userName, avatar = user.avatar } = body as { userName?: string; avatar?: string };
    runInAction(() => Object.assign(user, { userName, avatar }));
  },
  "POST /v1/file/upload": ({ body }) => {
    const fileUrlList = (body as PictureUpload).multipartFiles.map(addressOfUpload);
    // One picture without an address refuses the whole upload, so the reply never holds a partial
    // list.
    if (fileUrlList.includes(undefined)) throw new Refusal(400, "图片无法识别");
    return { fileUrlList };
  },
  "POST /v1/unregister": (_, { user }) => {
    runInAction(() => (user.isRegistered = false));
  },
  "GET /v3/app/version": (_, { user }) => ({
    isUpdate: user.newerApp === "offered",
    forceUpdate: user.newerApp === "forced",
  }),
  "GET /v1/platform/voice/skills": () => [
    { icon: picture("room/living"), name: "客厅音箱助手", url: "https://voice.example.com/living" },
    { icon: picture("room/bedroom"), name: "床头语音精灵", url: "https://voice.example.com/bedside", sharer: "爸爸" },
  ],
};
