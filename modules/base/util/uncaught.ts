/** Where every error ends that nobody caught: two lines in the log, and the app stays open. */
export function logUncaught(error: unknown): void {
  console.error("ErrorUtils发现了语法错误，避免了崩溃，具体报错信息：");
  console.error(error);
}
