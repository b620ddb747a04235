import type { ApiFailure } from "../../base/cloud/HttpHelper";
import { showMessage } from "../../base/dialog/askName";
import { addFamily } from "../cloud";

export const FamilyManagementStore = {
  async addFamily(familyName: string, onSuccess?: () => void, onFailure?: () => void): Promise<void> {
    try {
      await addFamily({ familyName });
    } catch (failure) {
      showMessage(failure as ApiFailure);
      return onFailure?.();
    }
    onSuccess?.();
  },
};
