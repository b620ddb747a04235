import { isObservableArray } from "mobx";
import { BUNDLE_MANAGER } from "../../modules/base/host/bundleManager";
import type { HostModules } from "../../modules/base/host/modules";
import { Bluetooth } from "./Bluetooth";
import { Common } from "./Common";
import { Mesh } from "./Mesh";
import { Network } from "./Network";
import type { Phone } from "./Phone";
import { Speech } from "./Speech";
import { Util } from "./Util";
import { WLink } from "./WLink";

/** The host's modules as the program finds them. What a module lacks throws with its name: never a quiet success. */
export function createHost(phone: Phone): HostModules {
  const common = new Common(phone);
  const modules = {
    [BUNDLE_MANAGER]: phone.bundles,
    QVCommon: common,
    RTNQVNetwork: new Network(phone),
    Qvmesh: new Mesh(phone),
    Qvbluetooth: new Bluetooth(phone),
    Qvwlink: new WLink(phone),
    Qvaliiot: phone.iotPlatform,
    Qvspeech: new Speech(phone),
    RTNQVUtil: new Util(phone),
    SystemAgent: common,
    // an iPhone's events run over the same emitter as an Android phone's
    QVEventEmitter: { addListener: () => {}, removeListeners: () => {} },
  };
  const listened = Object.entries(modules).map(([name, module]) => [name, listen(phone, name, module)]);
  return Object.fromEntries(listened) as unknown as HostModules;
}

/**
 * A list of a store is no list to a phone's native side: there the call fails, or a record arrives. Hand over a copy.
 */
function refuseStoreLists(operation: string, value: unknown): void {
  if (isObservableArray(value)) throw new Error(`${operation} got a store's own list`);
  if (typeof value === "object" && value !== null)
    for (const inner of Object.values(value)) refuseStoreLists(operation, inner);
}

/** Every call goes through `phone.run`. */
function listen(phone: Phone, name: string, module: object): object {
  return new Proxy(module, {
    get(target, property) {
      const work = Reflect.get(target, property) as unknown;
      // what frameworks ask of any object, a promise's `then` among them
      if (typeof property === "symbol" || property === "then" || property === "toJSON") return work;
      const operation = `${name}.${property}`;
      return (...args: unknown[]) => {
        refuseStoreLists(operation, args);
        return phone.run(operation, args, () => {
          if (typeof work !== "function") throw new Error(`The simulated phone has no ${operation}`);
          return work.apply(target, args) as unknown;
        });
      };
    },
  });
}
