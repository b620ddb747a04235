import { BUNDLE_MANAGER } from "../../modules/base/host/bundleManager";
import type { HostModules } from "../../modules/base/host/modules";
import { Common } from "./Common";
import { Mesh } from "./Mesh";
import { Network } from "./Network";
import type { Phone } from "./Phone";

/** The host's modules as the program finds them. What a module lacks throws with its name: never a quiet success. */
export function createHost(phone: Phone): HostModules {
  const common = new Common(phone);
  const modules = {
    [BUNDLE_MANAGER]: phone.bundles,
    QVCommon: common,
    RTNQVNetwork: new Network(phone),
    Qvmesh: new Mesh(phone),
    Qvbluetooth: { blueToothIsEnable: () => phone.state.bluetooth },
    RTNQVUtil: { isGPSEnabled: () => Promise.resolve(phone.state.location) },
    SystemAgent: common,
  };
  const listened = Object.entries(modules).map(([name, module]) => [name, listen(phone, name, module)]);
  return Object.fromEntries(listened) as unknown as HostModules;
}

/** Every call goes through `phone.run`. */
function listen(phone: Phone, name: string, module: object): object {
  return new Proxy(module, {
    get(target, property) {
      const operation = `${name}.${String(property)}`;
      const work = Reflect.get(target, property) as unknown;
      if (typeof work !== "function") {
        // what frameworks ask of any object, a promise's `then` among them
        if (typeof property === "symbol" || property === "then" || property === "toJSON") return work;
        throw new Error(`The simulated phone has no ${operation}`);
      }
      return (...args: unknown[]) => phone.run(operation, args, () => work.apply(target, args) as unknown);
    },
  });
}
