import type { Area } from "../area";
import { lockPasswords } from "./passwords";
import { lockSettings } from "./settings";
import { lockSharing } from "./sharing";
import { lockStorage } from "./storage";
import { lockUsers } from "./users";

/** All that the service knows about door locks. */
export const locks: Area = { ...lockUsers, ...lockPasswords, ...lockSettings, ...lockSharing, ...lockStorage };
