/** Everything that was written to the console, arguments joined: a test looks here for what must never be there. */
export const consoleLines: string[] = [];

const text = (value: unknown) => (typeof value === "object" && value !== null ? JSON.stringify(value) : String(value));

/** Notes each line, then hands it on. */
export function noteConsole(): void {
  for (const level of ["log", "info", "warn", "error"] as const) {
    const write = console[level];
    console[level] = (...args: unknown[]) => {
      consoleLines.push(args.map(text).join(" "));
      write.apply(console, args);
    };
  }
}
