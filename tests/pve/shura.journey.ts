/*
 * Plays the bosses of the shura realm from the challenge to the reward: realm bosses, demons, the
 * world boss and the monsters of the unreal camp. Bosses come by the clock, so the journeys skip
 * to shortly before or after an arrival and then wait for what the client shows. Fights are
 * shortened on the server by weakening the bosses, which works only once the player is in the
 * fight.
 */
import { fightOf } from "@sandbox/server/battle/bossRoom/Room";
import { HOUR, MINUTE } from "@sandbox/server/runtime";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { foundGuild } from "@tests/guild/guildSteps";
import { tapGrouped } from "@tests/support/steps";
import { AdventPush } from "@/pve/adventKing/protocol";
import { CampaignPush } from "@/pve/campaign/protocol";
import { closeRewards, weakenBosses } from "./worldSteps";

const openRealm = (game: Game) => tapGrouped(game, "group_tales", "shura");

async function enterUnrealCamp(game: Game): Promise<void> {
  await game.tap("mcamBtn");
  await game.tap("unrealBtn");
  await game.tap("UnrealMonsterCampItem[0]");
  await game.tap("UnrealMonsterCampView > challengeBtn");
  await game.until("UnrealMonsterCampRightView", 20_000);
}

/** Nobody interferes or has done so, and the bosses are soon done for. */
const weaken = (game: Game) =>
  game.onServer((player) => {
    const room = fightOf(player)?.room;
    // Outside a fight there is no room, and the call does nothing. Callers therefore wait first
    // for a view of the fight.
    if (!room) return;
    room.helpers = {};
    // Lowers life to 1000 but does not heal: 50000 becomes 1000, and 400 stays 400. Clearing the
    // damage also forgets what others have dealt so far.
    for (const boss of room.bosses) Object.assign(boss, { life: Math.min(boss.life, 1000), damage: {} });
  });

journey("a boss of the shura realm costs a challenge, names its first killer and leads back", async ({ game }) => {
  await game.login("veteran");
  await openRealm(game);
  await game.tap("鸣沙蝎王");
  expect(await game.textOf("FirstKillerPlate > nameTxt")).toBe("首杀：虚位以待");
  await game.tap("ShuraView > challengeBtn");
  await weakenBosses(game);
  await game.until("BossWinFrame > closeBtn", 60_000);
  await game.tap("BossWinFrame > closeBtn");
  await game.until("ShuraView", 10_000);
  await game.drag("朔风狼主", { y: 160 });
  await game.advance(1000);
  await game.tap("鸣沙蝎王");
  expect(await game.texts("ShuraView")).toContainEqual(expect.stringContaining("首杀：云游剑仙"));
  await game.reload();
  await openRealm(game);
  // One of the five challenges is gone, and still so after the reload.
  expect(await game.textOf("ShuraView > countTxt")).toContain("4/5");
});

journey("whoever waits for a demon goes for it as soon as it revives", async ({ game }) => {
  await game.login("veteran");
  await openRealm(game);
  await game.tap("demonBtn");
  await game.tap("UltimateDemonVipItem[0]");
  // Ticking this box is what later takes the player back to the demon without a tap.
  await game.tap("followBox");
  await game.tap("UltimateDemonView > challengeBtn");
  await game.until("UltimateBlongView", 20_000);
  await weaken(game);
  await game.until(/夺得首领珍藏/, 300_000);
  await game.until("BossWinFrame", 300_000);
  // The roll for the treasure is over before the result may appear, so the two frames do not lie
  // on top of each other.
  expect(await game.sees("LuckyRollFrame"), "the result waits for the roll").toBe(false);
  await game.until("BossWinFrame > closeBtn", 10_000);
  await game.tap("BossWinFrame > closeBtn");
  await game.until("UltimateDemonView", 10_000);
  // Most of the wait for the revival is skipped, and the rest runs normally, so that the client
  // can notice the revival and enter the fight on its own.
  await game.skip(19 * MINUTE);
  await game.until("UltimateBlongView", 2 * MINUTE);
});

journey("what the world boss owes for damage is claimed after a reload", async ({ game }) => {
  await game.login("veteran");
  await game.skip(HOUR + MINUTE);
  await game.until("魔王降临");
  await game.tap("tianDiBtn");
  await game.tap("AdventKingView > challengeBtn");
  await game.until("AKBossRightView", 20_000);
  // Twenty seconds of fighting deal some damage, and the reload breaks off the fight without a
  // result. The reward then has to come from what the server recorded.
  await game.advance(20_000);
  await game.reload();
  await openRealm(game);
  await game.tap("adventBtn");
  await game.tap("AdventKingView > awardBtn");
  await game.tap("ClaimRow[0] > claimBtn");
  await closeRewards(game);
  expect((await game.pushes(AdventPush.fight)).at(-1)?.bin).toBe(1);
});

journey("a rare monster walks into a guild's camp, and its treasures are put up for the members", async ({ game }) => {
  await game.login("veteran");
  await foundGuild(game);
  // Stops a minute before the monster's arrival at four hours, so the player is already in the
  // camp when it comes.
  await game.skip(4 * HOUR - MINUTE);
  await enterUnrealCamp(game);
  await game.until("UnrealMonsterBossOpenPop");
  await game.tap("UnrealMonsterBossOpenPop > closeBtn");
  await game.until("RareBossPop", 90_000);
  expect(await game.sees("UnrealMonsterComingPop")).toBe(true);
  await game.tap("RareBossPop > challengeBtn");
  await weaken(game);
  // The push tells that the drops have gone to auction. Leaving the map waits for it, since the
  // guild's list is checked right after.
  await game.until(async () => (await game.pushes(CampaignPush.auctionDrops)).length > 0, 300_000);
  await game.evaluate(({ App }) => App.scene.enterChapter());
  await game.until("UnrealMonsterCampView", 10_000);
  await game.tap("UnrealMonsterCampView > bidBtn");
  await game.until(/本盟战利品/);
});

journey("a rare monster that has come before the player is listed, and not announced once more", async ({ game }) => {
  await game.login("veteran");
  await foundGuild(game);
  // A minute past the same arrival, the monster is there before the player enters.
  await game.skip(4 * HOUR + MINUTE);
  await enterUnrealCamp(game);
  await game.until("BossListFrame");
  // Gives a late announcement six seconds to show up before its absence is checked.
  await game.advance(6000);
  expect(await game.texts("BossListFrame")).toContain("稀有");
  expect(await game.sees("RareBossPop")).toBe(false);
});
