/*
 * Plays the guild's trial page by tapping through it as a player would, in three journeys: a trial
 * boss, the boss that members fight together, and the tower. The first two put a second player
 * into the leader's guild, so that what one client does can be awaited on the other. Fights run to
 * their end through one helper that closes the result and waits for the page behind it. Outcomes
 * are read either from the server's goods or from the client's own records, mostly after a reload,
 * so that they come from what the server has kept.
 */
import { countOf } from "@sandbox/server/core/goods/inventory";
import { guildOf } from "@sandbox/server/guild/guilds";
import { admit } from "@sandbox/server/guild/membership";
import { DAY } from "@sandbox/server/runtime";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { closeRewards } from "@tests/pve/worldSteps";
import { hasDot, held } from "@tests/support/steps";
import { Currency } from "@/core/goods/currencies";
import { GuildRequest } from "@/guild/model/protocol";
import { GUILD_HONOUR } from "@/guild/model/rules";
import { foundGuild } from "./guildSteps";

/**
 * Each tap needs what the one before it has opened, so this starts from the main screen and has to
 * be gone through again after a reload.
 */
async function openTrials(game: Game): Promise<void> {
  await game.tap("group_social");
  await game.tap("family");
  await game.tap("FamilyTrialBtn");
}

/**
 * Counted on the server, so a claim shows here whether or not the client has drawn it yet.
 */
const honourOf = (game: Game) => game.onServer((player) => countOf(player, GUILD_HONOUR));
/**
 * Takes the client's view. Only plain numbers are picked out in the page and handed back to the
 * test.
 */
const stateOf = (game: Game) =>
  game.evaluate(({ App }) => {
    const { fb_panelInfo, familyBossInfo, trialTowerInfo, trailBossList } = App.familyboss;
    return { round: fb_panelInfo.l, made: familyBossInfo.ccc, best: trialTowerInfo.md, trials: trailBossList.length };
  });

/**
 * Takes several frames because the result can differ between players. The page to wait for at the
 * end is the one from which the fight was started.
 */
async function finishFight(game: Game, frames: readonly string[], page: string): Promise<void> {
  // Gives the name of the first listed frame in sight, or undefined while there is none. With only
  // the second of two in sight the checks give [false, "NoRewardResultFrame"], and the name is
  // what find returns.
  const shown = async () =>
    (await Promise.all(frames.map(async (frame) => (await game.sees(frame)) && frame))).find(Boolean);
  await game.until(async () => Boolean(await shown()), 90_000);
  await game.advance(2000);
  // The name is looked up again here, because the wait above only tells that one of the frames has
  // come.
  await game.tap(`${await shown()} > closeBtn`);
  await game.until(page, 20_000);
}

/** The veteran leads a guild that Ann has joined. */
async function gather(veteran: Game, ann: Game): Promise<void> {
  // The guild has to stand before Ann is admitted: she is put into it on the server, with no
  // application for the leader to accept.
  await veteran.login("veteran");
  await foundGuild(veteran);
  await ann.login("ann");
  await ann.gm("chapter 25");
  // The id is fetched first because the next call runs with Ann's player. From her world it leads
  // to the veteran, and from him to the guild.
  const leader = await veteran.onServer((player) => player.id);
  await ann.onServer((player) => {
    const guild = guildOf(player.world.player(leader));
    if (guild) admit(guild, player);
  });
}

journey("a member answers another's call to a trial boss, and both are paid for it", async ({ game, newGame }) => {
  const ann = await newGame();
  await gather(game, ann);
  await openTrials(ann);
  await ann.tap("FamilyTrialBossItem > awakeBtn");
  // What she can't wake yet has no dot.
  await ann.tap("贵族");
  expect(await hasDot(ann, "FamilyTrialAwakePop > awakeBtn")).toBe(false);
  await ann.tap("普通");
  expect(await hasDot(ann, "FamilyTrialAwakePop > awakeBtn")).toBe(true);
  await ann.tap("FamilyTrialAwakePop > awakeBtn");
  // The leader has not opened the trial page. The notice about the awakened boss reaches him
  // wherever he is, and its button takes him there.
  await game.until("试炼首领苏醒");
  await game.advance(1000);
  await game.tap("前往");
  await game.tap("FamilyTrialBossItem[1] > challengeBtn");
  await finishFight(game, ["NoRewardResultFrame"], "FamilyTrialView");

  // Taken before the claim, so that the difference of 5 comes from the claim alone: with 40 here,
  // the wait below ends at exactly 45.
  const honour = await honourOf(ann);
  await ann.until("FamilyTrialBossItem[1] > getBtn");
  await ann.tap("FamilyTrialBossItem[1] > getBtn");
  await ann.until(async () => (await honourOf(ann)) === honour + 5);
  await ann.reload();
  // Ann has claimed, so the boss is gone from her list. The leader has not, and still has it in
  // his, which shows that the claim is kept for each member separately.
  expect(await stateOf(ann)).toMatchObject({ trials: 0 });
  expect(await stateOf(game)).toMatchObject({ trials: 1 });
});

journey("two members fight the guild's boss side by side", async ({ game, newGame }) => {
  const ann = await newGame();
  await gather(game, ann);
  // Both stand on the boss's page before either of them challenges, so the two challenges follow
  // each other closely and lead into one fight.
  for (const each of [ann, game]) {
    await openTrials(each);
    await each.tap("bossTab");
  }
  await ann.tap("challengeBtn");
  await game.tap("challengeBtn");
  await ann.until("云游剑仙", 20_000);
  // Read right before the purchase. From 100 the check below expects 80, and the button gone, so
  // that the blessing can't be bought twice.
  const jade = await held(game, Currency.point);
  await game.tap("BlessingView > buyBtn");
  await game.tap("yesBtn");
  expect([await held(game, Currency.point), await game.sees("BlessingView > buyBtn")]).toEqual([jade - 20, false]);
  // Left unanswered, the question makes way for the result.
  await ann.tap("BlessingView > buyBtn");
  await finishFight(game, ["FamilyBossWinFrame"], "FamilyBossMultiView");
  // Either frame will do for Ann, while the leader's result has to be the win.
  await finishFight(ann, ["FamilyBossWinFrame", "NoRewardResultFrame"], "FamilyBossMultiView");
  await ann.reload();
  expect(await stateOf(ann)).toMatchObject({ round: 2, made: 1 });

  // Whoever is removed in the middle of a fight reads both notices, and goes home.
  await openTrials(ann);
  await ann.tap("bossTab");
  await ann.tap("challengeBtn");
  await ann.advance(1000);
  const member = await ann.onServer((player) => player.id);
  // The request goes straight from the leader's client, since he is still on another page. The
  // function runs in the browser and can't see the test's variables, so the request and the id are
  // handed over as arguments.
  await game.evaluate(({ App }, [remove, uid]) => App.socket.sendArgs(remove, uid), [
    GuildRequest.remove,
    member,
  ] as const);
  await ann.until(/已请你离开仙盟/);
  await ann.tap("确定");
  // The second notice is looked for only after the first has been confirmed, so neither may
  // replace the other.
  expect(await ann.sees("你已被请出当前场景")).toBe(true);
  await ann.tap("确定");
  await ann.until(() => ann.evaluate(({ App }) => App.campaign.isOnTheWay));
  expect(await ann.evaluate(({ App }) => App.ui.existUI), "a page for members").toBe(false);
});

journey("a climber of the tower repeats the best fight, and claims what the guild has reached", async ({ game }) => {
  await game.login("veteran");
  await foundGuild(game);
  await openTrials(game);
  await game.tap("towerTab");
  // On the guild's first day the tab holds only a preview. The frame is then closed and opened
  // again, so that it is built anew for the day after.
  expect(await game.sees("FamilyBossPreView")).toBe(true);
  await game.skip(DAY);
  await game.closeFrame("FamilyTrialFrame");
  await game.tap("FamilyTrialBtn");
  await game.tap("towerTab");
  await game.tap("challengeBtn");
  // The fight waits for its player's link, and so does its clock.
  await game.advance(1000);
  await game.dropLink({ isBrief: true });
  await game.advance(20_000);
  await game.restoreLink();
  // More than twenty seconds have passed since the challenge, yet the clock still shows between 40
  // and 49. Had it run on without the link, it would be in the twenties or below.
  expect(await game.textOf("ChaosMapView > timeTxt")).toMatch(/^00:4/);
  // Once it goes on, it does not wait for a device that sleeps with its link intact.
  await game.advance(4000);
  await game.skip(20_000);
  await game.advance(1000);
  // Here 4 + 20 + 1 seconds count in full: from 40 to 49, that leaves 15 to 24. If the sleep of
  // twenty seconds were left out, the clock would still be above 30.
  expect(await game.textOf("ChaosMapView > timeTxt")).toMatch(/^00:[12]/);
  await finishFight(game, ["TrialTowerWinFrame"], "TrialTowerView");
  const { best } = await stateOf(game);
  expect(best).toBeGreaterThan(0);
  await game.tap("leaderHead");
  await game.tap("PlayerInfoAlert > closeBtn");
  // With a best fight on record, the same button now offers to sweep, and the rewards come without
  // another fight.
  await game.tap("challengeBtn");
  await game.tap("TrialTowerMopupPop > sweepBtn");
  await closeRewards(game);
  await game.tap("boxBtn");
  await game.tap("领取");
  await closeRewards(game);
  // After the reload the numbers come from the server, and show that the one sweep and the one
  // claim have been kept.
  await game.reload();
  const { cgs, count } = await game.evaluate(({ App }) => App.familyboss.trialTowerInfo);
  expect({ cgs, count }).toEqual({ cgs: 1, count: 1 });
});
