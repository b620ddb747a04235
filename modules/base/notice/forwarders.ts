import { BluetoothNotice } from "./BluetoothNotice";
import { MeshNotice } from "./MeshNotice";
import type { Registrant } from "./registrant";
import { WLinkNotice } from "./WLinkNotice";

/** Scans of both kinds, in one form, to one store. */
export const BluetoothWLinkNotice = {
  addStoreNotice(store: Registrant): void {
    WLinkNotice.addStoreNotice(store);
    BluetoothNotice.addStoreNotice(store);
  },
  removeStoreNotice(store: Registrant): void {
    WLinkNotice.removeStoreNotice(store);
    BluetoothNotice.removeStoreNotice(store);
  },
};

/** Hears of an adding through fast bind or through the mesh; remove with the flag that added. */
export const MeshWLinkNotice = {
  addStoreNotice(store: Registrant, fastBind = false): void {
    (fastBind ? WLinkNotice : MeshNotice).addStoreNotice(store);
  },
  removeStoreNotice(store: Registrant, fastBind = false): void {
    (fastBind ? WLinkNotice : MeshNotice).removeStoreNotice(store);
  },
};
