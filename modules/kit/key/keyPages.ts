import { common } from "../../base/store/common";
import { lampGroupStores } from "../lampGroup/GroupFlowPage";
import { SaveLampPage } from "../lampGroup/SaveLampPage";
import { SelectLampPage } from "../lampGroup/SelectLampPage";
import { BindLampPage } from "./BindLampPage";
import { BindLampStore } from "./BindLampStore";
import { EditLampGroupPage } from "./EditLampGroupPage";
import { MultiControlPage } from "./MultiControlPage";
import { MultiControlStore } from "./MultiControlStore";

/** For a bundle whose device has keys. The ways in are "BindLampPage" and "MultiControlPage", each with a `Key`. */
export const keyPages = { BindLampPage, EditLampGroupPage, MultiControlPage, SelectLampPage, SaveLampPage };

/** What these pages find in their properties, beside what every device's pages have in `common`. */
export const keyStores = { BindLampStore, ...lampGroupStores, common: { ...common, MultiControlStore } };
