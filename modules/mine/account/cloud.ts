import { HttpHelper } from "../../base/cloud/HttpHelper";
import { path } from "../../base/cloud/path";
import type { PictureUpload } from "../../base/cloud/pictures";
import { GETUSERS } from "../../base/cloud/Urls";

export const setUsers = (body: { userName: string } | { avatar: string }) => HttpHelper.BASEPUT(GETUSERS(), body);

export const uploadImage = (body: PictureUpload) =>
  HttpHelper.BASEPOST<{ fileUrlList?: string[] } | null>(path`/v1/file/upload`, body);

/** Deletes the account, with all that belongs to it. */
export const unregister = () => HttpHelper.BASEPOST(path`/v1/unregister`);

export const signOut = () => HttpHelper.BASESignOut();

// `phone` is what `fullNumber` makes of area and number

export const getSmsCode = (phone: string, use?: "login" | "resetPwd") => HttpHelper.BASEGetCaptcha(phone, use);

export const resetPassword = (phone: string, code: string, passwordHash: string) =>
  HttpHelper.BASELoginWithForgetPassword(phone, code, passwordHash);
