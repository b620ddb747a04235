/** Path patterns such as "GET /v1/home/:id"; a fixed segment wins over a parameter, from the left. */
export class Routes<Handler> {
  private readonly all: { method: string; parts: string[]; pattern: string; handler: Handler; rank: number }[];

  constructor(handlers: [pattern: string, handler: Handler][]) {
    const patterns = new Set<string>();
    this.all = handlers.map(([pattern, handler]) => {
      if (patterns.has(pattern)) throw new Error(`Two answers for ${pattern}`);
      patterns.add(pattern);
      const [method = "", path = ""] = pattern.split(" ");
      const parts = path.split("/");
      // One digit for each segment, 1 for a parameter, read as a number. "/v1/home/:id" gives
      // 0001, thus 1, and "/v1/:id/name" gives 0010, thus 10. The further left a parameter stands,
      // the later its pattern is tried.
      const rank = Number(parts.map((part) => (part.startsWith(":") ? 1 : 0)).join(""));
      return { method, parts, pattern, handler, rank };
    });
    // `find` takes the first match, so the lowest rank must come first. Equal ranks keep the order
    // in which they were given.
    this.all.sort((a, b) => a.rank - b.rank);
  }

  find(
    method: string,
    path: string,
  ): { pattern: string; handler: Handler; params: Record<string, string> } | undefined {
    // The query plays no part in the match. Segments are compared as sent and decoded only
    // afterwards, so an encoded slash does not split an argument.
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
