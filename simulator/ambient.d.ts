declare module "*.module.css" {
  const classes: Readonly<Record<string, string>>;
  export default classes;
}

declare module "react-dom/client" {
  /** Draws into an element of this page or of another one. */
  export function createRoot(container: Element): { render(node: import("react").ReactNode): void; unmount(): void };
}
