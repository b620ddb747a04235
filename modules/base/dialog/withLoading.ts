import { CommonModal } from "../plugin/CommonModal";

let running = 0;

/**
 * Shows the host's indicator while `work` runs: it closes also when that fails or its page has gone, and stays when
 * other work still needs it.
 */
export async function withLoading<T>(text: string, work: () => Promise<T>): Promise<T> {
  running += 1;
  CommonModal.showLoading(text);
  try {
    return await work();
  } finally {
    running -= 1;
    // who waited for this work may begin the next at once
    setTimeout(() => {
      if (running === 0) CommonModal.dismissLoading(0);
    });
  }
}
