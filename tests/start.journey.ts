import { sweeps } from "@sandbox/server/pve/offline";
import { UIConst } from "@/core/ui/UIConst";
import { HangupRequest } from "@/world/drops/protocol";
import { expect, journey } from "./driver";
import { expectSameAsServer } from "./soak/sameAsServer";

/** Every player downloads these at the start. A feature's own sheet belongs to its frame's group. */
const MAIN_SCREEN_SHEETS = ["bar", "bar_icons", "bitmapchars", "core", "game", "main", "theme", "widgets"];
const SECOND_WAVE_CODE = /\/secondWave-.+\.js$/;
const UNTIL_AFTER_MIDNIGHT_MS = 15 * 3_600_000;

journey("a feature's code and art are fetched when it opens, and not before", async ({ game }) => {
  const fetched: string[] = [];
  game.page.on("request", (request) => fetched.push(new URL(request.url()).pathname));
  const named = (pattern: RegExp) => fetched.flatMap((path) => path.match(pattern)?.[1] ?? []).sort();
  const sheets = () => named(/\/sheets\/(\w+)\.webp$/);
  const frames = () => named(/\/assets\/((?!Base)\w+Frame)-.+\.js$/);

  await game.login("veteran", { hangup: true });
  await game.advance(5000);
  await game.screenshot();
  expect(sheets()).toEqual(MAIN_SCREEN_SHEETS);
  expect(frames()).toEqual([]);

  await game.openFrame(UIConst.SOUL);
  expect(sheets()).toEqual(expect.arrayContaining(["soul", "kit"]));
  expect(frames()).toContain("SoulFrame");
});

journey("the fight goes on while the second wave fails and dawdles, and nothing is missed", async ({ game }) => {
  journey.slow();
  let attempts = 0;
  await game.page.route(SECOND_WAVE_CODE, (route) => (++attempts === 1 ? route.abort() : route.fallback()));
  game.expectError(/ERR_FAILED.*secondWave/);
  const packsMet = async () => (await game.requests(HangupRequest.drops)).length;

  await game.login("veteran", {
    fightFirst: true,
    hangup: true,
    popups: true,
    seed: (player) => Object.assign(sweeps.of(player), { count: 1 }),
  });
  expect(await game.textOf("gradeNum")).toBe("Lv.120");
  expect(attempts).toBe(0);
  await game.until(async () => attempts === 1, 5000);

  const release = await game.holdDownloads(SECOND_WAVE_CODE);
  const met = await packsMet();
  await game.until(async () => (await packsMet()) > met);
  await game.tap("headView");
  await game.dropLink();
  await game.restoreLink();
  await game.skip(UNTIL_AFTER_MIDNIGHT_MS);
  expect([await game.sees("bagBtn"), await game.sees("GameSetFrame")]).toEqual([false, false]);

  await release();
  await game.until("GameSetFrame");
  await game.tap("closeBtn");
  await game.until("OffLineRewardPop");
  // The cards that came with the login are no news.
  expect(await game.sees("GoodsAwardAvatarFrame")).toBe(false);
  await expectSameAsServer(game);
});
