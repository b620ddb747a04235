/** Codes come as numbers or as their decimal text. */
export const hasCode = (reply: { code?: unknown } | null | undefined, ...codes: number[]): boolean =>
  reply?.code !== undefined && reply.code !== null && reply.code !== "" && codes.includes(Number(reply.code));

export const isSuccess = (reply: { code?: unknown } | null | undefined): boolean => hasCode(reply, 200);
