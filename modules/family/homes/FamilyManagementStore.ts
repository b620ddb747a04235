/*
 * Sends a new home's name to the cloud, under a key that differs from name to name.
 */
import { runAction } from "../../base/dialog/runAction";
import { addFamily } from "../cloud";

export const FamilyManagementStore = {
  addFamily: (familyName: string) => runAction({ key: `addFamily ${familyName}` }, () => addFamily({ familyName })),
};
