import { CommonModal } from "../plugin/CommonModal";

const running = new Set<{ text: string; isAside: boolean }>();
const needingIndicator = () => [...running].filter(({ isAside }) => !isAside);

/**
 * Shows the host's indicator while `work` runs: it closes also when that fails or its page has gone, and stays when
 * other work still needs it.
 */
export async function withLoading<T>(text: string, work: () => Promise<T>): Promise<T> {
  const entry = { text, isAside: false };
  running.add(entry);
  CommonModal.showLoading(text);
  try {
    return await work();
  } finally {
    running.delete(entry);
    // who waited for this work may begin the next at once
    setTimeout(() => {
      if (needingIndicator().length === 0) CommonModal.dismissLoading(0);
    });
  }
}

/**
 * For a page that can't wait, such as a call: the indicator takes every touch. What runs now goes on without it. Answers
 * the function that shows it again, if any of that still runs.
 */
export function setLoadingAside(): () => void {
  const entries = needingIndicator();
  for (const entry of entries) entry.isAside = true;
  if (entries.length > 0) CommonModal.dismissLoading(0);
  return () => {
    for (const entry of entries) entry.isAside = false;
    const last = entries.filter((entry) => running.has(entry)).pop();
    if (last) CommonModal.showLoading(last.text);
  };
}
