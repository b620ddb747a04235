/** Makes `finally` call whatever it is given, as the phones' engine does: browsers and Node pass over a missing function. */
export function callAnyFinally({ prototype }: PromiseConstructor): void {
  prototype.finally = function <T>(this: Promise<T>, done?: (() => unknown) | null): Promise<T> {
    return this.then(
      async (value) => {
        await done!();
        return value;
      },
      async (reason: unknown) => {
        await done!();
        throw reason;
      },
    );
  };
}
