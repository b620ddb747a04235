import { AddFaceStore, AddFingerStore } from "./Enrolment";
import { AddFacePage, AddFingerPage, AddPasswordPage, EditPasswordPage } from "./pages";
import { AddPassStore, EditPassStore } from "./passwordStores";

export const pages = { AddPasswordPage, AddFingerPage, AddFacePage, EditPasswordPage };
export const stores = { AddPassStore, AddFingerStore, AddFaceStore, EditPassStore };
