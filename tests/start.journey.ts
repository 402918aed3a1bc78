import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { equipmentId } from "@sandbox/content/core/goods/sampleGoods";
import { VETERAN_STANDING } from "@sandbox/server/core/player";
import { updateProfile } from "@sandbox/server/core/player/profile";
import { sweeps } from "@sandbox/server/pve/offline";
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { UIConst } from "@/core/ui/UIConst";
import { HangupRequest } from "@/world/drops/protocol";
import { dismissShows, grow } from "./advance/cardSteps";
import { expect, type Game, journey } from "./driver";
import { hasArrow, skipOpening } from "./guide/steps";
import { expectSameAsServer } from "./soak/sameAsServer";

/** Every player downloads these at the start. A feature's own sheet belongs to its frame's group. */
const MAIN_SCREEN_SHEETS = [
  "bar",
  "bar_icons_0",
  "bar_icons_1",
  "bar_icons_2",
  "bar_icons_3",
  // The faces of the world's bosses in the tip that one has come.
  "bar_later",
  "bitmapchars",
  "bitmapchars_later",
  "bubbles",
  "core",
  "core_later",
  "game",
  // The bubble beside the packs on offer.
  "kit",
  // The login's, which the first screen finds on its way.
  "loading",
  "main",
  "theme",
  "widgets",
];
/** The slot in the tip on better gear, should the road drop some that soon. */
const BETTER_GEAR_SHEET = "theme_light";
const SECOND_WAVE_CODE = /\/secondWave-.+\.js$/;
const SECOND_WAVE_DATA = /\/second_wave\.txt/;
const UNTIL_AFTER_MIDNIGHT_MS = 15 * 3_600_000;
const WEAPON = 2001;

/** Fails the second wave's download until the function that it answers is called. */
async function breakSecondWave(game: Game): Promise<() => void> {
  let isBroken = true;
  await game.page.route(SECOND_WAVE_DATA, (route) => (isBroken ? route.abort() : route.fallback()));
  game.expectError(/ERR_FAILED.*second_wave/);
  return () => {
    isBroken = false;
  };
}

journey("a feature's code and art are fetched when it opens, and not before", async ({ game }) => {
  const fetched: string[] = [];
  game.page.on("request", (request) => fetched.push(new URL(request.url()).pathname));
  const named = (pattern: RegExp) => fetched.flatMap((path) => path.match(pattern)?.[1] ?? []).sort();
  const sheets = () => named(/\/sheets\/(\w+)\.webp$/);
  const frames = () => named(/\/assets\/((?!Base)\w+Frame)-.+\.js$/);

  await game.login("veteran", { hangup: true });
  await game.advance(5000);
  await game.screenshot();
  expect(sheets().filter((sheet) => sheet !== BETTER_GEAR_SHEET)).toEqual(MAIN_SCREEN_SHEETS);
  expect(frames()).toEqual([]);

  await game.openFrame(UIConst.SOUL);
  expect(sheets()).toEqual(expect.arrayContaining(["soul", "kit"]));
  expect(frames()).toContain("SoulFrame");
});

// A used device may have the code at hand, and ask for nothing.
journey(
  "the fight goes on while the second wave fails and dawdles, and nothing is missed",
  async ({ plainGame: game }) => {
    journey.slow();
    game.expectError(/ERR_FAILED.*secondWave/);
    const packsMet = async () => (await game.requests(HangupRequest.drops)).length;

    await game.login("veteran", {
      fightFirst: true,
      hangup: true,
      popups: true,
      seed(player) {
        sweeps.of(player).count = 1;
        // They show on the map before their features have started.
        for (const system of [wingSystem, rideSystem, petSystem]) grow(player, system);
      },
    });
    expect(await game.textOf("gradeNum")).toBe(`Lv.${VETERAN_STANDING.level}`);

    // The hold comes first, so that no second attempt slips past it.
    const release = await game.holdDownloads(SECOND_WAVE_CODE);
    let attempts = 0;
    await game.page.route(SECOND_WAVE_CODE, (route) => (++attempts === 1 ? route.abort() : route.fallback()));
    await game.until(async () => attempts > 0, 5000);

    const met = await packsMet();
    await game.until(async () => (await packsMet()) > met);
    await game.gm(`level ${VETERAN_STANDING.level + 1}`);
    expect(await game.sees("levelUpEffect")).toBe(true);
    await game.tap("headView");
    await game.dropLink();
    await game.restoreLink();
    await game.skip(UNTIL_AFTER_MIDNIGHT_MS);
    expect([await game.sees("bagBtn"), await game.sees("GameSetFrame")]).toEqual([false, false]);

    await release();
    await game.until("GameSetFrame");
    await game.tap("GameSetFrame > closeBtn");
    await game.until("OffLineRewardPop");
    // The cards that came with the login are no news.
    expect(await game.sees("GoodsAwardAvatarFrame")).toBe(false);
    await expectSameAsServer(game);
  },
);

journey("a newcomer who outruns the second wave gets it in a hidden tab, and is still guided", async ({ game }) => {
  journey.slow();
  const mend = await breakSecondWave(game);
  await game.login("ann", { fightFirst: true, hangup: true, stories: true, guides: true, handover: { newbie: 0 } });
  await skipOpening(game);
  await game.until(/是否重新进入游戏/);
  expect(await game.sees("loadingNote")).toBe(true);

  await game.evaluate(({ device }) => device.setHidden(true));
  mend();
  await game.until("bagBtn");
  await game.evaluate(({ device }) => device.setHidden(false));
  await game.until(() => hasArrow(game));
  expect([await game.sees("BaseAlert"), await game.sees("loadingNote")]).toEqual([false, false]);
});

journey("what drops before the second wave is presented after it", async ({ game }) => {
  await game.login("ann", { fightFirst: true, seed: (player) => updateProfile(player, { newbie: 1, chapter: 9 }) });
  await game.gm(`give ${equipmentId(WEAPON, 4, 1)} 1`);
  await game.gm(`give ${itemOf(wingSystem.types.card, 2)} 1`);
  await game.advance(2000);
  expect(await game.sees("loadingNote")).toBe(true);

  await game.until("GoodsAwardAvatarFrame");
  await dismissShows(game);
  await game.until("BetterEquippedTip");
});

journey("the opening's call and the notice to leave do without the second wave", async ({ game }) => {
  journey.slow();
  await breakSecondWave(game);
  await game.login("ann", { fightFirst: true, stories: true, handover: { newbie: 0 } });
  for (const beat of ["FuncDialogView > 噬音魔君", "NpcHpView", "NewbieCallFrame"]) await game.until(beat);

  await game.gm("playtime 600");
  await game.until("IndulgeLeaveView > 确定(60)");
});
