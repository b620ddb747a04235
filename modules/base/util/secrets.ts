import { isPlainObject } from "es-toolkit/predicate/isPlainObject";

/**
 * Fields that never reach the log, by a part of their name. `code` can't be among them, for nearly everywhere it is
 * the outcome: who logs a Bluetooth scan, whose `code` is the device's verification code, leaves it out.
 */
const SECRET =
  /pass|pwd|token|secret|captcha|verif|vcode|qr_?code|mobile|phone|loginname|e-?mail|(network|app|device|temp)key$/i;

/** Host and cloud hide records in texts. */
function withoutSecretsInJson(text: string): string {
  if (!/^\s*[[{]/.test(text)) return text;
  try {
    return JSON.stringify(withoutSecrets(JSON.parse(text)));
  } catch {
    return text;
  }
}

/** A copy of a record or list without its secrets, however deep they lie; anything else as it is. */
export function withoutSecrets(value: unknown, owners: object[] = []): unknown {
  if (typeof value === "string") return withoutSecretsInJson(value);
  if (typeof value !== "object" || value === null) return value;
  if (owners.includes(value)) return "[circular]";
  const inner = [...owners, value];
  if (Array.isArray(value)) return value.map((item) => withoutSecrets(item, inner));
  if (!isPlainObject(value)) return value;
  const open = Object.entries(value).filter(([name]) => !SECRET.test(name));
  return Object.fromEntries(open.map(([name, item]) => [name, withoutSecrets(item, inner)]));
}
