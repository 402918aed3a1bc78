/*
 * Plays the contests for the palace's seats and the treasury's list of draws. Fights are started
 * by taps and awaited by their result frame with long limits, as their length varies. Outcomes are
 * read from the server where ownership, tokens or scores count, and from the client's own state
 * where the number of challenges left or the known treasures count. Cut links are part of two
 * journeys, which check that a challenge lost that way costs nothing.
 */
import { countOf } from "@sandbox/server/core/goods/inventory";
import { holderOf } from "@sandbox/server/pvp/skyPalace/holders";
import { HOUR } from "@sandbox/server/runtime";
import { rankScoreOf } from "@sandbox/server/social/ranks/tally";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { turnTo } from "@tests/driver/sweep/turnTo";
import { DrawTab } from "@/pvp/skyPalace/draw/protocol";
import { Seat, TeamTab } from "@/pvp/skyPalace/palace";
import { SeatRequest } from "@/pvp/skyPalace/seats/protocol";
import { CONTESTS, THRONE_TOKEN } from "@/pvp/skyPalace/seats/rules";

/**
 * Compares ids on the server, so the answer does not depend on what the client shows.
 */
const holds = (game: Game, seat: number): Promise<boolean> =>
  game.onServer(({ id, world }) => holderOf(world, seat).id === id);
const tokensOf = (game: Game): Promise<number> => game.onServer((player) => countOf(player, THRONE_TOKEN));

/** Those on and before the seats are nearly a match, and luck must not decide. */
async function outlast(game: Game): Promise<void> {
  // The fight gets three seconds to begin before the player's battle data is changed in the page.
  await game.advance(3000);
  await game.evaluate(({ App }) => {
    App.player.playerBattleData.leastLife = 1;
  });
}

journey("a player beats the emperor and sits on the throne", async ({ game }) => {
  await game.login("veteran");
  await game.gm("vip 8");
  await game.evaluate(({ SwitchHelps }) => SwitchHelps.openLingXiao());
  // The pictures of its neighbours reach over the name.
  await game.tap("凌霄殿");
  await game.until("LingXiaoHallView");
  // Taken before the challenge, so that the check at the end holds for whatever number the veteran
  // starts with: one challenge, one token less.
  const tokens = await tokensOf(game);
  await game.tap("LingXiaoHallView > challengeBtn");
  await game.tap("yesBtn");
  await outlast(game);
  await game.until("PvPWinFrame", 200_000);
  await game.tap("PvPWinFrame > closeBtn");
  await game.until("LingXiaoHallView", 30_000);
  expect(await holds(game, Seat.Emperor)).toBe(true);
  // Whoever holds the seat is not offered a challenge against themselves.
  expect(await game.sees("LingXiaoHallView > challengeBtn")).toBe(false);
  await game.reload();
  expect(await tokensOf(game)).toBe(tokens - 1);
});

journey("automatic challenges for a seat go on after a cut link and each fight", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame("LingXiaoTeamFrame", TeamTab.Seat);
  await game.tap("TeamSeatView > autoBtn");
  // Reads the client's count, which has to stay right through the cut link as well.
  const triesLeft = () => game.evaluate(({ App }, seat) => App.lx.getCountByType(seat), Seat.Team);
  const before = await triesLeft();
  // The challenge request itself sets off the cut, so the first automatic attempt is the one that
  // gets lost.
  await game.planCut({ at: "request", only: [SeatRequest.challenge] });
  await game.until(async () => !(await game.isOnline()));
  await game.advance(20_000);
  await game.restoreLink();
  // Two wins bring the count to one and then two below the start. The attempt lost to the cut must
  // not show up as a third.
  for (const fought of [1, 2]) {
    await game.until("PvPWinFrame", 200_000);
    expect(await triesLeft()).toBe(before - fought);
    await game.tap("PvPWinFrame > closeBtn");
    // The old result frame has to be gone, or the next round would take it for the result of the
    // second fight.
    await game.until(async () => !(await game.sees("PvPWinFrame")));
  }
  await game.until("LingXiaoMasterView", 30_000);
  // This tap switches the automatic challenges off again; ten seconds without a further loss of
  // tries confirm it.
  await game.tap("TeamSeatView > autoBtn");
  await game.advance(10_000);
  expect(await triesLeft()).toBe(before - 2);

  // Switched on once more, but with another tab in front: no fight may begin until the seat's tab
  // is back, and then the third one does.
  await game.tap("TeamSeatView > autoBtn");
  await turnTo(TeamTab.Godware)(game);
  await game.advance(10_000);
  expect(await triesLeft(), "a fight begun behind another page").toBe(before - 2);
  await turnTo(TeamTab.Seat)(game);
  await game.until("PvPWinFrame", 200_000);
  expect(await triesLeft()).toBe(before - 3);
});

journey("a player fights for a seat, and takes tickets for more", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame("LingXiaoTeamFrame", TeamTab.Seat);
  await game.tap("TeamSeatView > challengeBtn");
  await outlast(game);
  await game.until("PvPWinFrame", 200_000);
  await game.tap("PvPWinFrame > closeBtn");
  await game.until("LingXiaoMasterView", 30_000);
  await game.tap("buyBtn");
  await game.tap("LingXiaoTicketTips > sellBtn");
  await game.until("使用成功");
  await game.until("挑战次数：10/10");
  await game.reload();
  // A single won fight has brought ten points in the seat's contest.
  expect(await game.onServer((player) => rankScoreOf(player, CONTESTS[Seat.Team]))).toBe(10);

  await game.openFrame("LingXiaoTeamFrame", TeamTab.Seat);
  await game.tap("TeamSeatView > challengeBtn");
  await game.advance(4000);
  // The link drops about four seconds after the challenge was tapped, while the fight has no
  // result yet.
  await game.dropLink();
  await game.advance(3000);
  await game.restoreLink();
  expect(await game.evaluate(({ App }, seat) => App.lx.getCountByType(seat), Seat.Team)).toBe(10);
  // The count is back at 10 without the message that the use of a ticket shows, so the client must
  // not mistake the returned challenge for a bought one.
  expect(await game.sees("使用成功"), "a challenge given back for a ticket").toBe(false);
});

journey("whoever opens the treasury sees what others have drawn since the login", async ({ game }) => {
  await game.login("veteran");
  // An empty list counts as time 0, so a first draw would also be later than it.
  const latest = () => game.evaluate(({ App }) => App.lx.treasures[0]?.time ?? 0);
  const before = await latest();
  // The others need time to draw. Nothing opens the treasury during this hour, so the newer entry
  // has to arrive with the opening.
  await game.skip(HOUR);
  await game.openFrame("LingXiaoDrawFrame", DrawTab.Draw);
  expect(await latest()).toBeGreaterThan(before);
});
