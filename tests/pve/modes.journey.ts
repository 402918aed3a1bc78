/*
 * Plays two modes from their tabs to their results and back: a resource camp fought alone, and a
 * field boss fought by two players in two clients. Long waits are shortened on the server or by
 * skipping time, while the results are checked through the windows and the pushes that clients
 * received.
 */
import { CampTicket } from "@sandbox/content/pve/camps";
import { fightOf } from "@sandbox/server/battle/bossRoom/Room";
import { MINUTE } from "@sandbox/server/runtime";
import { expect, journey } from "@tests/driver";
import { CampaignPush } from "@/pve/campaign/protocol";
import { MapPush } from "@/world/map/protocol";

journey(
  "a resource camp runs from its tab over the fight and its result back to the tab, and on to a sweep",
  async ({ game }) => {
    await game.login("veteran");
    await game.tap("challengeBtn");
    await game.tap("goldTab");
    await game.tap("ResourceCampView > challengeBtn");
    await game.until("ExpCampView", 20_000);
    await game.until(async () => (await game.texts("ExpCampView")).some((text) => text.startsWith("闯关积分")), 60_000);
    // The camp lasts until its time is over.
    await game.skip(2 * MINUTE);
    await game.until("InfiniteGoldWinFrame", 600_000);
    await game.until("InfiniteGoldWinFrame > closeBtn", 10_000);
    expect(await game.texts("InfiniteGoldWinFrame")).toContainEqual(expect.stringMatching(/^抵达第\d+层/));
    await game.tap("InfiniteGoldWinFrame > closeBtn");
    await game.until("CampaignFrame", 10_000);
    expect(await game.textOf("CampaignFrame > titleLab")).toBe("聚宝秘境");

    // The ticket has to be in the bag before resetBtn is tapped. The climb then begins again at
    // the first floor, where the sweep is offered.
    await game.gm(`give ${CampTicket.gold} 1`);
    await game.tap("resetBtn");
    await game.tap("确定");
    await game.until("第1层");
    await game.tap("sweepBtn");
    await game.until("InfiniteGoldWinFrame");
    // The sweep has to arrive as one push, not as one for each floor.
    expect((await game.pushes(CampaignPush.sweepResult)).length).toBe(1);
  },
);

journey("two players fight a field boss together, and the way leads back to the hall", async ({ game, newGame }) => {
  await game.login("veteran");
  const ann = await newGame();
  await ann.login("ann");
  await ann.gm("chapter 46");
  for (const player of [game, ann]) {
    await player.tap("monsterBtn");
    await player.tap("ManyTurnBossItem[1]");
  }
  // A newcomer to the hall begins with the bosses that are fought alone, but only in the first turn.
  for (const player of [game, ann]) {
    await player.tap("ManyBossView > challengeBtn");
    await player.until("NpcHpView", 20_000);
  }
  // Seeing ann in the veteran's ranking proves that both fight in the same room.
  await game.until("DamageRankView > S1.ann", 60_000);
  // Victory overtakes the question whether to leave.
  await game.tap("exitBtn");
  await game.until("BaseAlert");
  await game.onServer((player) => {
    // Caps each boss at a twentieth of its full life: one with 1,000,000 drops to 50,000, while
    // one already at 30,000 stays there. The fight then ends soon, but still by a real blow.
    for (const boss of fightOf(player)?.room.bosses ?? []) boss.life = Math.min(boss.life, boss.attr.hp / 20);
  });
  await game.until("BossWinFrame", 600_000);
  expect(await game.sees("BaseAlert")).toBe(false);
  // The last result that ann received must hold awards too, so victory pays both players and not
  // just the one whose screen is watched.
  const [result] = (await ann.pushes(MapPush.result)).slice(-1);
  expect(result?.awards?.length).toBeGreaterThan(0);
  await game.until("BossWinFrame > closeBtn", 10_000);
  await game.tap("BossWinFrame > closeBtn");
  await game.until("ManyBossView", 10_000);
  expect(await game.textOf("ManyBossView > countTxt")).toContain("4/5");
});
