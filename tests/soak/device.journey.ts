/*
 * Puts the client through what a phone and its network do to it: downloads that fail, a lost WebGL
 * context, a sleep past midnight and a long time in a hidden tab. Each journey logs in, brings
 * about the trouble through failDownloads, the link or the page's device scope, and then checks
 * the recovery by missing art, screenshots, the server's data or counts of what is alive. Trouble
 * lasts until it is undone: failDownloads returns the call that lifts the block, and a lost
 * context needs its restoreContext.
 */
import { profileOf } from "@sandbox/server/core/player/profile";
import { HOUR, MINUTE } from "@sandbox/server/runtime";
import { expect, type Game, journey } from "@tests/driver";
import { Memory } from "./Memory";
import { expectSameAsServer } from "./sameAsServer";
import { report, size } from "./soak";

/**
 * Says that loading failed, and to check the network and try again.
 */
const LOAD_FAILED = "加载失败，请检查网络后重试";
/**
 * Says that loading failed several times, and asks whether to enter the game anew.
 */
const RELOAD_OFFER = "界面多次加载失败，是否重新进入游戏？";
/** Code is compiled and pools fill in the first span. Both are whole turns of the caches' routine clean-up. */
const HIDDEN_MS = size({ ci: { first: 5 * MINUTE, further: 5 * MINUTE }, soak: { first: HOUR, further: 3 * HOUR } });
/**
 * The limits for what the further span may add to the reading taken after the first. Its keys also
 * shape what memoryAfter returns.
 */
const HIDDEN_GROWTH = { heapKB: 750, pictures: 25 };
/** The loot of one wave, on the ground and in the air, and the time in which it is picked up. */
const LOOT_TWEENS = 60;
const LOOT_MS = 20_000;

const holes = (game: Game) => game.peek(({ device }) => device.holes());
const hasNumbers = (game: Game) => game.peek(({ device }) => device.crowd().numbers > 0);
/**
 * Asks the server, so a gain proves that the fight really pays and not merely that the client
 * shows it.
 */
const goldOf = (game: Game) => game.onServer((player) => profileOf(player).gold);

/** The browser does it by itself: `page.route` would make every download wait for the test. */
async function failDownloads(game: Game, ...urls: string[]): Promise<() => Promise<unknown>> {
  const session = await game.page.context().newCDPSession(game.page);
  await session.send("Network.enable");
  await session.send("Network.setBlockedURLs", { urls });
  // A new list replaces the old one, so an empty list lifts the block.
  return () => session.send("Network.setBlockedURLs", { urls: [] });
}

/**
 * Plays in whole minutes, so a span that is not a multiple of one is rounded up: 90 seconds would
 * take two.
 */
async function memoryAfter(game: Game, ms: number): Promise<typeof HIDDEN_GROWTH> {
  // As steps, because outside of one the runner searches all earlier calls at each new call.
  for (let played = 0; played < ms; played += MINUTE) await journey.step("stays hidden", () => game.idle(MINUTE));
  // Dropped before the heap is measured, so that the test's own records do not pass for growth of
  // the game.
  await game.peek(({ hours }) => hours.forgetTraffic());
  const memory = await Memory.of(game.page);
  return { heapKB: Math.round((await memory.heap()) / 1000), pictures: await memory.count("ImageBitmap") };
}

journey("a screen whose code or sheet fails says so, and opens at the second tap", async ({ game }) => {
  await game.login("veteran");
  for (const [url, button, frame] of [
    ["*/assets/*", "bagBtn", "BagFrame"],
    ["*/sheets/role*", "roleBtn", "RoleFrame"],
  ] as const) {
    // Blocked only after the login, which needs its own downloads.
    const mend = await failDownloads(game, url);
    await game.tap(button);
    await game.until(LOAD_FAILED, 1000);
    // The failed load must leave neither a loading sign nor a half-built frame behind.
    expect([await game.sees("Loading"), await game.sees(frame)]).toEqual([false, false]);

    // The second tap has to fetch anew. If the client kept the failed load as its answer, the
    // frame would not come.
    await mend();
    await game.tap(button);
    await game.until(frame, 1000);
    expect(await holes(game)).toEqual([]);
    await game.tap(`${frame} > closeBtn`);
    // Waits for the notice to go, or the next round could take it for its own.
    await game.until(async () => !(await game.sees(LOAD_FAILED)));
  }

  await failDownloads(game, "*/assets/*");
  // Nothing is mended between the two taps: the first failure brings the plain notice, the second
  // the offer to start again.
  for (const answer of [LOAD_FAILED, RELOAD_OFFER]) {
    await game.tap("storeBtn");
    await game.until(answer, 1000);
  }
});

journey("the fight goes on without its art, and tiles, figures and icons come when they can", async ({ game }) => {
  game.expectError(/^Missing /);
  // Blocked before the login, so that the client has no chance to load this art beforehand.
  const mend = await failDownloads(game, "*/map*/*/*_*", "*/avatar/*", "*/effect/*", "*/bones/*", "*/icons/*");
  await game.login("veteran", { hangup: true });
  const gold = await goldOf(game);
  await game.until(async () => (await goldOf(game)) > gold);
  await game.idle(size({ ci: 0, soak: 120_000 }));
  // Loot lies on the ground only now and then.
  await game.until(async () => (await holes(game)).includes("BitmapIcon"));
  // Other kinds may lack their art as well; these must be among them.
  expect(await holes(game)).toEqual(expect.arrayContaining(["BgTile", "AvatarPart", "Image"]));

  await mend();
  // No tap and no new login follows the mending, so the client must ask again for the art by
  // itself.
  await game.until(async () => (await holes(game)).length === 0, 40_000);
});

journey("after a lost context the fight, its texts and its digits draw as before", async ({ plainGame: game }) => {
  await game.login("veteran", { hangup: true });
  const loseContext = () => game.evaluate(({ device }) => device.loseContext());
  const restoreContext = () => game.evaluate(({ device }) => device.restoreContext());

  for (let loss = 0; loss < size({ ci: 1, soak: 5 }); loss++) {
    // The picture must contain damage digits, or it could not show that they survive.
    await game.until(() => hasNumbers(game));
    const before = await game.screenshot();
    await loseContext();
    await restoreContext();
    // Nothing plays the game on between the two screenshots, so they must match byte for byte.
    expect((await game.screenshot()).equals(before)).toBe(true);

    // What comes and goes meanwhile must not trip the renderer either.
    await loseContext();
    // Opens and closes a frame while there is no context, so that its display objects come and go
    // without one.
    await game.tap("bagBtn");
    await game.idle(2000);
    await game.tap("BagFrame > closeBtn");
    await restoreContext();
    // Taken only to make the renderer draw; the picture is not compared.
    await game.screenshot();
  }
});

journey("whoever slept through midnight wakes to the new day as a login finds it", async ({ game, sandbox }) => {
  // Journeys start at ten in the morning, so the night runs from 22:00 to 08:00 and midnight falls
  // within it.
  const night = { begins: 12 * HOUR, lasts: 10 * HOUR };
  await game.login("veteran", { popups: true });
  await game.skip(night.begins);
  await game.dropLink();
  // The link is back before the first tick.
  await game.evaluate(({ ticker }, ms) => {
    // Worked out once, so the clock jumps by the whole night in one go instead of ticking through
    // it.
    const wakingTime = ticker.wallTime() + ms;
    ticker.setWallClock(() => wakingTime);
  }, night.lasts);
  // The server must sleep just as long, or the two would disagree about the day.
  await sandbox.moveServerClock(night.lasts);
  await game.restoreLink();
  await game.advance(5000);
  await expectSameAsServer(game);

  // From 08:00 this leads to 22:00 again. In this second night the client plays on without a link,
  // and gets it back only after the new day has begun.
  await game.skip(14 * HOUR);
  await game.dropLink();
  await game.skip(night.lasts);
  await game.advance(5000);
  await game.restoreLink();
  await expectSameAsServer(game);
});

journey(
  "a hidden tab gathers its loot in silence, does not grow, and comes back as it was",
  async ({ plainGame: game }) => {
    await game.login("veteran", { hangup: true, popups: true });
    await game.evaluate(({ device }) => device.countSounds());
    // Browsers hold back sound until the user has touched the page.
    await game.click({ x: 270, y: 400 });
    const sounds = () => game.peek(({ device }) => device.soundsStarted);
    const state = () =>
      game.peek(({ census, device, stage }) => ({
        ...census(),
        ...device.crowd(),
        draws: stage.surface?.drawCalls ?? 0,
      }));
    // Proves that sounds are played and counted at all, without which the silence checked later
    // would mean nothing.
    await game.until(async () => (await sounds()) > 2);
    await game.until(() => hasNumbers(game));
    // Has a frame drawn, so that the draw calls in the state belong to a current one.
    await game.screenshot();
    const before = { ...(await state()), gold: await goldOf(game), sounds: await sounds() };

    await game.evaluate(({ device }) => device.setHidden(true));
    const first = await memoryAfter(game, HIDDEN_MS.first);
    const last = await memoryAfter(game, HIDDEN_MS.further);
    // Showing the tab and drawing happen in one call, so the state read next is that of the first
    // frame a returning player sees.
    await game.evaluate(({ device, stage }) => {
      device.setHidden(false);
      stage.surface?.draw();
    });
    const after = await state();

    const gold = await goldOf(game);
    expect(gold).toBeGreaterThan(before.gold);
    // The client must have booked all the loot too, not only the server.
    expect(await game.peek(({ App }) => App.playerVo.gold)).toBe(gold);
    expect(await sounds()).toBe(before.sounds);
    expect([await holes(game), await game.labelFaults(["changeTip"])]).toEqual([[], []]);
    // A fight ebbs and flows, but minutes of anything that piles up are far beyond this.
    const usual = (key: keyof typeof after) => 2 * before[key] + 10;
    for (const key of ["numbers", "map", "overlays", "timers", "frameCallbacks", "draws"] as const) {
      expect(after[key], key).toBeLessThanOrEqual(usual(key));
    }
    // With 20 tweens before, up to 110 may run at first, but they must fall to 50 within LOOT_MS.
    expect(after.tweens, "tweens").toBeLessThanOrEqual(usual("tweens") + LOOT_TWEENS);
    // Only loot may account for that margin, and its tweens end.
    await game.until(async () => (await state()).tweens <= usual("tweens"), LOOT_MS);
    for (const kind of ["heapKB", "pictures"] as const) {
      // Compares the ends of the two hidden spans, so what the first one fills is not counted as
      // growth.
      const value = last[kind] - first[kind];
      report({ name: `Hidden: ${kind}`, value, unit: "more", limit: HIDDEN_GROWTH[kind] });
      expect.soft(value, `growth of ${kind}`).toBeLessThanOrEqual(HIDDEN_GROWTH[kind]);
    }
    report(
      { name: "Hidden: gold gained", value: gold - before.gold, unit: "" },
      { name: "Hidden: things on the map, against before", value: after.map / before.map, unit: "×" },
      { name: "Hidden: draw calls of the first frame", value: after.draws, unit: "", limit: 25 },
    );
  },
);
