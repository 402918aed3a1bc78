import type { Page } from "@playwright/test";
import type { Spot } from "@tests/driver/Target";
import { HangupRequest } from "@/world/drops/protocol";
import { skipPixels } from "./skipPixels";

/** A real build has no hook to ask where the button is that leaves the server screen, or the role screen. */
const PLAYERS = {
  veteran: { enterButton: { x: 270, y: 768 }, entryRequest: "/login/uid" },
  newcomer: { enterButton: { x: 270, y: 842 }, entryRequest: "/login/name" },
} satisfies Record<string, { enterButton: Spot; entryRequest: string }>;

const CLICK_INTERVAL_MS = 250;
const HIT_EFFECT = /\/effect\/hit_/;
const PATIENCE_MS = 120_000;

/** In the page. A quick start takes the notice away before anybody outside could have seen it come. */
const isStarted = () =>
  location.protocol === "http:" && document.readyState !== "loading" && !document.getElementById("notice");

/** Resolves when the page, whose game may have yet to be opened, has taken its loading notice away. */
export async function firstScreen(page: Page): Promise<void> {
  await page.waitForFunction(isStarted, undefined, { timeout: 0 });
}

/** Opens the game, clicks through the login screens, and resolves when the hero's first blow has landed. */
export async function playFirstFight(page: Page, site: string, player: keyof typeof PLAYERS): Promise<void> {
  const { enterButton, entryRequest } = PLAYERS[player];
  let hasEntered = false;
  page.on("request", (request) => {
    hasEntered ||= request.url().includes(entryRequest);
  });
  const enter = async () => {
    while (!hasEntered) {
      await page.mouse.click(enterButton.x, enterButton.y);
      await page.waitForTimeout(CLICK_INTERVAL_MS);
    }
  };
  await skipPixels(page);
  await page.goto(`${site}/?openId=${player}`);
  await Promise.all([firstBlow(page), enter()]);
}

/** The picture of a hit is asked for, or the monsters have fallen before that request has had its turn. */
function firstBlow(page: Page): Promise<unknown> {
  const slain = new Promise((resolve) => {
    page.on("websocket", (socket) =>
      socket.on(
        "framesent",
        ({ payload }) => JSON.parse(String(payload))[0] === HangupRequest.collect && resolve(true),
      ),
    );
  });
  return Promise.race([page.waitForRequest(HIT_EFFECT, { timeout: PATIENCE_MS }), slain]);
}
