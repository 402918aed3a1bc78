/*
 * Lets two bands fight a relay twice. The first is played to its end, whoever wins, and then
 * checked for the way back, the attempts left and the score. In the second the player is taken out
 * of the band during the fight, and leaving must not lead back to the band's page.
 */
import { bandOf } from "@sandbox/server/warband/bands";
import { part } from "@sandbox/server/warband/membership";
import { scoreIn } from "@sandbox/server/warband/season";
import { expect, journey } from "@tests/driver";
import { UIConst } from "@/core/ui/UIConst";
import { RankType } from "@/social/ranks/RankType";
import { foundBand } from "./bandSteps";

journey("two bands fight a relay to its end, and the way leads back to the band", async ({ game }) => {
  await game.login("veteran");
  await foundBand(game);
  await game.openFrame(UIConst.BATTLE_TEAM);
  await game.tap("战队接力");
  await game.tap("BtmMenberItem[1]");
  await game.tap("BattleTeamMemberPop > closeBtn");
  await game.tap("matchBtn");
  await game.until("BattleTeamPvpFormUI2");
  await game.until("BattleTeamPvpHpView", 20_000);
  expect(await game.count("BattleTeamPvpMemberItem")).toBe(8);
  // Either outcome will do, since the journey is about what follows the fight and not about who
  // wins it.
  const isOver = async () => (await game.sees("BattleTeamPvpWinFrame")) || (await game.sees("BattleTeamPvpLoseFrame"));
  await game.until(isOver, 300_000);
  await game.until("BattleTeamPvpView", 60_000);

  await game.reload();
  const counts = await game.evaluate(({ App }) => App.bt.pvpCountInfo);
  expect(counts.left).toBe(4);
  const score = await game.onServer((player) => {
    const band = bandOf(player);
    // Without a band the score counts as 0, which fails the check below instead of throwing.
    return band ? scoreIn(player.world, band, RankType.BATTLE_TEAM_PVP) : 0;
  });
  expect(score).toBeGreaterThan(3);

  // Whoever is put out of the band meanwhile has no page to come back to.
  await game.openFrame("BattleTeamPvpFrame");
  await game.tap("matchBtn");
  await game.until("BattleTeamPvpHpView", 20_000);
  // The player is removed only once the fight is on screen, as the match itself is made for a
  // band.
  await game.onServer((player) => {
    const band = bandOf(player);
    if (band) part(band, player);
  });
  await game.tap("exitBtn");
  await game.tap("确定");
  await game.until(async () => !(await game.sees("BattleTeamPvpHpView")), 20_000);
  // Gives the page three seconds to turn up wrongly; checked at once, its absence would prove
  // little.
  await game.advance(3000);
  expect(await game.sees("BattleTeamPvpView")).toBe(false);
});
