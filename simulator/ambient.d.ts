declare module "*.module.css" {
  const classes: Readonly<Record<string, string>>;
  export default classes;
}

declare module "react-dom/client" {
  /** Draws into an element of this page or of another one. */
  export function createRoot(container: Element): { render(node: import("react").ReactNode): void; unmount(): void };
}

/** Metro's own. */
interface NodeRequire {
  /** All files of a folder whose names fit, to be loaded by these names. */
  context(folder: string, withSubfolders: boolean, names: RegExp): { (name: string): unknown; keys(): string[] };
}
