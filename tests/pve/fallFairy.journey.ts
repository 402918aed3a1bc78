/*
 * Plays the fall-fairy dungeon alone, with invited companions, with a second player and as a war
 * band's trial. The fights are shortened on the server: weaken leaves the foes one blow from
 * death, and climb repeats that each second until the run has reached the wanted layer. What the
 * players see is checked in their clients, while runs, wounds and first climbers are read or set
 * on the server. The journey for two players runs two games side by side, and steps in one have to
 * wait for what the other has done.
 */
import { fightOf } from "@sandbox/server/battle/bossRoom/Room";
import { pioneers } from "@sandbox/server/pve/teamRuns/fallFairy";
import { runOf } from "@sandbox/server/pve/teamRuns/runs";
import { residents } from "@sandbox/server/social/people/people";
import { woundRole } from "@sandbox/server/world/sharedMaps";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { closeRewards } from "@tests/pve/worldSteps";
import { receive } from "@tests/support/steps";
import { Currency } from "@/core/goods/currencies";
import { CampType, campsOfType } from "@/pve/campaign/camps";
import { CampTab } from "@/pve/camps/protocol";
import { TOP_LAYER } from "@/pve/fallFairy/rules";
import { MapRequest } from "@/world/map/protocol";
import { foundBand } from "../warband/bandSteps";

/** Leaves each foe with one point of life, for the next blow. */
const weaken = (game: Game) =>
  game.onServer((player) => {
    // The smaller of the two values keeps a foe with 0 life dead. With no fight going on the list
    // is empty and nothing happens.
    for (const boss of fightOf(player)?.room.bosses ?? []) boss.life = Math.min(boss.life, 1);
  });

async function climb(game: Game, layers: number): Promise<void> {
  // Up to 60 rounds of a second for each layer, so 120 for two. The foes are weakened anew in each
  // round, since the next layer brings fresh ones. When the rounds run out it simply returns, and
  // the caller's next check has to notice.
  for (let step = 0; step < 60 * layers; step++) {
    await weaken(game);
    await game.advance(1000);
    if ((await game.onServer((player) => runOf(player)?.level ?? 0)) >= layers) return;
  }
}

journey("a player climbs the fall-fairy dungeon alone, and then with a team", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame("CampaignFrame", CampTab.FallFairy);
  await game.tap("singleBtn");
  await game.until("FallFairyScoreView");
  expect(await game.count("FallFairySkillBtn"), "nobody can revive a player who is alone").toBe(2);
  await game.tap("FallFairySkillBtn[0]");
  await game.tap("确定");
  // A cooldown that isn't 0 shows that the skill was accepted and used.
  await game.until(() => game.evaluate(({ App }) => Object.values(App.fallfairy.levelInfo.skillcd).some(Boolean)));
  await climb(game, 2);
  expect(await game.sees("FallFairyTeamListItem[0]")).toBe(true);
  await game.tap("FallFairySkillBtn[1]");
  await game.until("确定");
  // Lets the run's time expire while the question about the second skill is still open. The
  // results must come up all the same.
  await game.skip(300_000);
  await game.until("FallFairyResultsFrame");
  await game.until("closeBtn");
  await game.tap("FallFairyResultsFrame > closeBtn");
  await game.tap("FallFairyLotteryCard[11]");
  await game.tap("全部翻开");
  await game.advance(1000);
  await game.tap("FallFairyLotteryPop > skipBtn");
  await game.until("FallFairyView");

  await game.tap("teamBtn");
  await game.tap("createBtn");
  await game.type("FallFairyTeamView > input", "<b>来</b>");
  await game.tap("sendBtn");
  // The tags have to appear as typed, which shows that a chat line is not read as markup.
  expect(await game.sees(/<b>来/)).toBe(true);
  await game.tap("FallFairyTeamView > inviteBtn");
  await game.tap("FallFairyFamilyListItem[0] > inviteBtn");
  await game.tap("FallFairyCallPop > closeBtn");
  await game.tap("challengeBtn");
  await game.until("FallFairyScoreView");
  expect(await game.count("FallFairyTeamListItem")).toBe(3);
  // One more than for the lone player: with companions there is somebody to revive.
  expect(await game.count("FallFairySkillBtn")).toBe(3);
  await climb(game, 1);
  await game.tap("exitBtn");
  // What is open over the fight must not keep the player from his team afterwards.
  await game.openFrame("BagFrame");
  await game.tap("确定");
  await closeRewards(game);

  // With the last challenge gone, a full team waits for its captain's word.
  await game.tap("FallFairyTeamView > inviteBtn");
  await game.tap("FallFairyFamilyListItem[0] > inviteBtn");
  await game.tap("FallFairyCallPop > closeBtn");
  // Long enough for a start that comes by itself to show. The team of three must still be waiting
  // on its page.
  await game.advance(31_000);
  expect(await game.evaluate(({ App }) => App.team.myTeam.psnum)).toBe(3);
  expect(await game.sees("FallFairyTeamView")).toBe(true);
  await game.reload();
  // Read after a reload, so these are the server's figures, with uc at 2 after the two runs.
  expect(await game.evaluate(({ App }) => App.fallfairy.campInfo)).toMatchObject({ uc: 2, napc: 3, td: { 1: 2 } });
});

journey("the dungeon's page names who has been the first at the top since the login", async ({ game }) => {
  await game.login("veteran");
  const name = await game.onServer(({ world }) => {
    const [first] = residents(world);
    // The same resident is set for each of the dungeon's maps, so his name shows whichever of them
    // the page has chosen. There is no reload, so the page has to learn of him when it opens.
    for (const { mapid } of campsOfType(CampType.FallFairy)) pioneers.of(world)[mapid] = first?.id ?? 0;
    return first?.name ?? "";
  });
  await game.openFrame("CampaignFrame", CampTab.FallFairy);
  expect(await game.sees(`FallFairyView > ${name}`)).toBe(true);
});

journey("the companions of a beaten player fight no more", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame("CampaignFrame", CampTab.FallFairy);
  await game.tap("singleBtn");
  await game.until("FallFairyScoreView");
  // The inner call wounds by 0, and its answer less one becomes the real wound: an answer of 500
  // would make a wound of 499. The foes then deal the last blow.
  await game.onServer((player) => woundRole(player, woundRole(player, 0) - 1));
  await game.until("FallFairyResultsFrame", 60_000);
  // Blows that were under way land late.
  await game.advance(2000);
  const blows = () => game.requests(MapRequest.attack);
  const before = await blows();
  await game.advance(6000);
  // The results must still be open, or the silence could come from having left the map.
  expect(await game.sees("FallFairyResultsFrame")).toBe(true);
  // Only requests sent after the first count are looked at. An empty list means that no companion
  // struck in those six seconds.
  expect((await blows()).slice(before.length)).toEqual([]);
});

journey("two players gather for the dungeon and fight side by side", async ({ game: ann, newGame }) => {
  const bob = await newGame();
  for (const [game, name] of [
    [ann, "ann"],
    [bob, "bob"],
  ] as const) {
    await game.login(name);
    // Both are unlocked before the team is formed, since Bob has to be able to follow the
    // invitation.
    await game.gm("unlock");
  }
  await ann.openFrame("CampaignFrame", CampTab.FallFairy);
  await ann.tap("teamBtn");
  await ann.tap("createBtn");
  await ann.tap("FallFairyTeamView > inviteBtn");
  await ann.tap("FallFairyFamilyListItem[0] > inviteBtn");
  await ann.tap("FallFairyCallPop > closeBtn");
  await bob.tap("inviteBtn");
  await bob.tap("FallFairyInvitePop > acceptBtn");
  await bob.until("FallFairyTeamView");
  await bob.tap("challengeBtn");
  // Bob isn't the captain, so his tap brings only the notice, and the team stays where it is.
  expect(await bob.sees("只有队长可以这样做")).toBe(true);
  // Bob only helps, also after his link was lost for a moment.
  await bob.tap("TeamStartBar > stakeBox");
  await bob.dropLink();
  await bob.restoreLink();
  await ann.tap("challengeBtn");
  await bob.until("FallFairyScoreView");
  // His count is untouched by the run, so his choice to help has outlived the broken link.
  expect(await bob.evaluate(({ App }) => App.fallfairy.getCurrCount())).toBe(2);
  await receive(ann, Currency.point, 10);
  await ann.until("FallFairyReliveView", 60_000);
  await ann.tap("FallFairySkillBtn[2]");
  await ann.tap("确定");
  // The pause is kept short on purpose: the view has to go at once and not after some later
  // revival.
  await ann.advance(100);
  expect(await ann.sees("FallFairyReliveView"), "the fallen lift themselves as soon as they lie there").toBe(false);
  await climb(ann, 1);
  // Only Ann's game drove the climb, so the layer in Bob's client proves that the run is shared.
  expect(await bob.evaluate(({ App }) => App.fallfairy.levelInfo.level)).toBe(1);
  expect(await bob.count("FallFairyTeamListItem")).toBe(3);

  // Bob comes back in the middle of the run, and this time the popups are wanted, because the
  // question about the unfinished fight leads him back in.
  await bob.login("bob", { popups: true });
  await bob.until(/之战尚未结束/);
  await bob.tap("确定");
  await bob.until("FallFairyScoreView");
  // The layer and the score have to be restored from the server, as the new login starts with an
  // empty client.
  expect(await bob.evaluate(({ App }) => App.fallfairy.levelInfo)).toMatchObject({ level: 1, eva: 7 });
  expect(await bob.evaluate(({ App }) => App.player.playerHandler.y), "stands above the ground layer").toBeLessThan(0);
});

journey("a team of a war band climbs its trial to the top, and goes on to the next difficulty", async ({ game }) => {
  await game.login("veteran");
  await foundBand(game);
  await game.openFrame("BattleTeamFrame");
  await game.tap("同袍试炼");
  await game.tap("TeamSlotItem[1]");
  await game.tap("FallFairyFamilyListItem[0] > inviteBtn");
  await game.tap("BattleTeamTrialListPop > closeBtn");
  await game.tap("challengeBtn");
  await game.until("BattleTeamTrialScoreView");
  expect(await game.count("FallFairyTeamListItem")).toBeGreaterThan(1);
  // Climbing to the top layer ends the trial, so its results follow shortly and no time has to be
  // skipped.
  await climb(game, TOP_LAYER);
  await game.until("BattleTeamTrialResultsFrame", 10_000);
  await game.until("closeBtn");
  await game.tap("BattleTeamTrialResultsFrame > closeBtn");
  // Nobody is there to turn the cards.
  await game.until("BtTrialLotteryPop");
  // No card is tapped, so the page returns only when the popup has run out by itself.
  await game.until("BattleTeamTrialView", 65_000);
  await game.tap("BattleTeamTrialItem[1]");
  expect(await game.evaluate(({ App }) => App.team.myTeam.psnum)).toBe(2);
  await game.tap("challengeBtn");
  await game.until("BattleTeamTrialScoreView");
  // The camp of the present map carries the difficulty in sp1, and 2 shows that the second item
  // was really entered.
  expect(await game.evaluate(({ App }) => Number(App.campaign.getCampById(App.scene.mapId)?.sp1))).toBe(2);

  await game.reload();
  expect(await game.evaluate(({ App }) => App.bt.getTrialCount())).toBe(0);
});
