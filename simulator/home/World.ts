import { action, computed, observable } from "mobx";
import type { ThingPropertyMap } from "../../modules/base/host/types";
import type { Device } from "./Device";
import { Home } from "./Home";

// Stores of the program outlive a simulated phone: ids go on counting, so that nobody mistakes one for the last.
let count = 0;

export interface User {
  userName: string;
  mobileNo: string;
  mobileNoArea: string;
  password: string;
  avatar: string;
}

/** All that the user owns or shares: one model behind both roads, cloud and mesh. */
export class World {
  @observable accessor user: User = {
    userName: "小林",
    mobileNo: "13800000000",
    mobileNoArea: "+86",
    password: "home2026",
    avatar: "",
  };
  readonly homes = observable.array<Home>([], { deep: false });
  @observable accessor currentId = "";

  /** Set by the phone, which passes on what it and the cloud hear. */
  onReport: (device: Device, properties: ThingPropertyMap) => void = () => {};
  onStatus: (device: Device) => void = () => {};

  @computed get home(): Home {
    return this.homes.find(({ id }) => id === this.currentId) ?? this.homes[0]!;
  }

  @action addHome(name: string): Home {
    const home = new Home(this, this.newId("home"), name);
    this.homes.push(home);
    return home;
  }

  /** A device of any home: pushes and panels don't ask which one is current. */
  device(key: string): Device | undefined {
    for (const home of this.homes) {
      const found = home.devices.find(({ iotId, deviceName }) => iotId === key || deviceName === key);
      if (found) return found;
    }
    return undefined;
  }

  newId(kind: string): string {
    return `${kind}-${++count}`;
  }

  newMac(): string {
    return (0xa4c1380000 + ++count).toString(16).toUpperCase().padStart(12, "0");
  }
}
