import { expect, test } from "@playwright/test";

export { expect };

/** A journey on which the browser reports no error: neither a failed request, nor a script's, nor one that it only wrote down. */
export const journey = test.extend<{ noErrors: void }>({
  noErrors: [
    async ({ page }, use) => {
      const errors: string[] = [];
      page.on("pageerror", (error) => errors.push(String(error.stack)));
      page.on("console", (message) => {
        const isIcon = message.location().url.endsWith("/favicon.ico"); // Chromium asks for it by itself
        if (message.type() === "error" && !isIcon) errors.push(message.text());
      });
      await use();
      expect(errors).toEqual([]);
    },
    { auto: true },
  ],
});
