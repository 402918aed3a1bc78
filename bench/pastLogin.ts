import type { Page } from "@playwright/test";
import type { Spot } from "@tests/driver/Target";

/** A real build has no hook to ask where the button is that leaves the server screen, or the role screen. */
export const ENTER_BUTTON = { veteran: { x: 270, y: 768 }, newcomer: { x: 270, y: 842 } } satisfies Record<
  string,
  Spot
>;
const CLICK_INTERVAL_MS = 1000;

/** Presses the button of the login screens until the game is entered. */
export async function pastLogin(page: Page, player: keyof typeof ENTER_BUTTON): Promise<void> {
  let hasEntered = false;
  page.on("request", (request) => {
    hasEntered ||= /^\/login\/(uid|name)/.test(new URL(request.url()).pathname);
  });
  page.on("websocket", () => {
    hasEntered = true;
  });
  while (!hasEntered) {
    await page.mouse.click(ENTER_BUTTON[player].x, ENTER_BUTTON[player].y);
    await page.waitForTimeout(CLICK_INTERVAL_MS);
  }
}
