/** Path patterns such as "GET /v1/home/:id"; a fixed segment wins over a parameter, from the left. */
export class Routes<Handler> {
  private readonly all: { method: string; parts: string[]; pattern: string; handler: Handler }[] = [];

  on(pattern: string, handler: Handler): this {
    const [method = "", path = ""] = pattern.split(" ");
    if (this.all.some((route) => route.pattern === pattern)) throw new Error(`Two answers for ${pattern}`);
    this.all.push({ method, parts: path.split("/"), pattern, handler });
    const rank = (parts: string[]) => parts.map((part) => (part.startsWith(":") ? "1" : "0")).join("");
    this.all.sort((a, b) => rank(a.parts).localeCompare(rank(b.parts)));
    return this;
  }

  find(
    method: string,
    path: string,
  ): { pattern: string; handler: Handler; params: Record<string, string> } | undefined {
    const parts = path.split("?")[0]!.split("/");
    const route = this.all.find(
      (r) =>
        r.method === method &&
        r.parts.length === parts.length &&
        r.parts.every((part, i) => (part.startsWith(":") ? parts[i] !== "" : part === parts[i])),
    );
    if (!route) return undefined;
    const params = route.parts.flatMap((part, i) =>
      part.startsWith(":") ? [[part.slice(1), decodeURIComponent(parts[i]!)]] : [],
    );
    return { pattern: route.pattern, handler: route.handler, params: Object.fromEntries(params) };
  }
}
