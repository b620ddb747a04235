import { hostModule, type HostModules } from "../host/modules";
import { System } from "../util/System";
import { withoutSecrets } from "../util/secrets";

/** What a call writes into the log, made from its arguments; `silent` writes no line. */
type Logged<Operation> = Operation extends (...args: infer Arguments) => unknown
  ? ((...args: Arguments) => unknown) | typeof silent
  : never;

export const silent = null;
export const bare = () => "";
export const joined =
  (separator: string) =>
  (...args: unknown[]) =>
    args.join(separator);

/** A record as it may stand in a line of text. */
export const json = (record: unknown) => JSON.stringify(withoutSecrets(record));

type Operation = (...args: unknown[]) => unknown;

/**
 * The ground of a plugin: static operations that write their log line, hand their arguments to the host's operation of
 * the same name and give back whatever it answers. The host's interface says what each does; the plugin itself adds
 * only those that differ.
 */
export function hostPlugin<M extends keyof HostModules, K extends keyof HostModules[M] & string>(
  module: M,
  tag: string,
  operations: { [Name in K]: Logged<HostModules[M][Name]> },
) {
  const plugin = class {};
  for (const name of Object.keys(operations) as K[]) {
    const payload = operations[name] as Operation | typeof silent;
    const operation: Operation = (...args) => {
      if (payload) System.SystemPrintf(tag, name, payload(...args));
      return (hostModule(module) as Record<K, Operation>)[name](...args);
    };
    Object.assign(plugin, { [name]: operation });
  }
  return plugin as typeof plugin & Pick<HostModules[M], K>;
}
