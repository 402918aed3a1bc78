/*
 * Two journeys that prepare progress on the sandbox server, play through the screens and check the
 * server's records. The first sends explorers off, hurries one run and collects what it brings.
 * The second fills a slot at the land god, hurries it, empties it and has a wish granted. Prepared
 * records are written before a reload, so that the client starts out from them.
 */
import { exploring } from "@sandbox/server/fairy/explore/explore";
import { landGod, landGodFurnace } from "@sandbox/server/fairy/explore/landGod";
import { fairies } from "@sandbox/server/fairy/finding/fairies";
import { growth } from "@sandbox/server/fairy/growth/growth";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { closeRewards } from "@tests/pve/worldSteps";
import { tapGrouped } from "@tests/support/steps";
import { UIConst } from "@/core/ui/UIConst";
import { TempleTab } from "@/fairy/explore/landGod/protocol";
import { wishTerms } from "@/fairy/explore/landGod/rules";
import { Fairy } from "@/fairy/finding/protocol";

const openExplore = (game: Game) => game.openFrame(UIConst.FIND_FAIRY_PRI, Fairy.TenBodies, 1);

journey("the hero's bodies explore while the player is away, and bring offerings", async ({ game }) => {
  await game.login("veteran");
  await game.onServer((player) => {
    fairies.of(player).fairies[Fairy.TenBodies] = { star: 1, exp: 0 };
    growth.of(player).tenBodies.grades = { 1: 1, 2: 1, 3: 1 };
    exploring.of(player).exp = 15;
  });
  await game.reload();
  await openExplore(game);
  await game.tap("ExploreView > exploreBtn");
  await game.tap("ExplorePop > startBtn");
  const runs = () => game.onServer((player) => exploring.of(player).runs);
  const sent = await runs();
  expect(sent.length).toBeGreaterThan(0);

  await game.reload();
  await openExplore(game);
  // The reload must leave the runs exactly as they were sent.
  expect(await runs()).toEqual(sent);
  // The first that is hurried costs nothing.
  await game.tap("ExploreMainItem[0] > quickBtn");
  await game.tap("ExploreQuickPop > singleBtn");
  // The saved time runs past first.
  await game.until("ExploreMainItem[0] > getBtn");
  await game.tap("ExploreMainItem[0] > getBtn");
  // The offerings come first, and then whom the explorers have met.
  await game.until("RewardBoxFrame");
  // The popup has to wait until the rewards are closed, which the next step does.
  expect(await game.sees("ExploreUpPop")).toBe(false);
  await closeRewards(game);
  await game.tap("ExploreUpPop > goBtn");
  await game.until("OnceLotteryEventPop");
  expect(await runs()).toHaveLength(sent.length - 1);
});

journey("the land god returns, takes offerings and grants a wish", async ({ game }) => {
  await game.login("veteran");
  // The tab is passed as an argument, because the function runs in the page and cannot see what is
  // imported here.
  await game.evaluate(({ SwitchHelps }, tab) => SwitchHelps.openLandGod(tab), TempleTab.Spirits);
  await game.until("守门石狮");
  await game.closeFrame("LandGodFrame");
  await tapGrouped(game, "group_tales", "landgod");
  await game.tap("LandGodView > unlockBtn");
  await closeRewards(game);
  await game.tap("slot3 > lockBtn");
  await game.tap("RefiningInputItem[0]");
  const slots = () => game.onServer((player) => landGodFurnace.of(player).slots);
  // p is the slot's number, here the third, and the array must hold just this one entry.
  expect(await slots()).toMatchObject([{ p: 3, s: 0 }]);

  await game.tap("LandGodView > speedBtn");
  await game.tap("RefiningSpeedPop > allBtn");
  await game.tap("yesBtn");
  await game.advance(2500);
  await game.tap("slot3 > boxBtn");
  await closeRewards(game);
  // Emptying the box takes the entry out instead of marking it.
  expect(await slots()).toEqual([]);

  // Takes the number from the game's own rules, so the wish is exactly due even if those rules
  // change.
  await game.onServer((player) => Object.assign(landGod.of(player), { wish: wishTerms().need }));
  await game.reload();
  await tapGrouped(game, "group_tales", "landgod");
  await game.tap("LandGodView > wishBtn");
  await game.until("OnceLotteryEventPop");
  // Granting uses up the whole count.
  expect(await game.onServer((player) => landGod.of(player).wish)).toBe(0);
});
