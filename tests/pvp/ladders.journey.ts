/*
 * Plays the ladders on which a player meets rivals: the arena and the dan battle, and then the
 * pages that tell how strong others are. The first two journeys win a place through the screen and
 * check after a reload that the server has kept it. The third compares the client's figures before
 * and after an hour. It needs a guild and a band first, because their members are among the people
 * compared.
 */
import { arenaInfoOf } from "@sandbox/server/pvp/arena";
import { danInfoOf } from "@sandbox/server/pvp/danBattle";
import { peopleOfDan, takeRank } from "@sandbox/server/pvp/dans";
import { HOUR } from "@sandbox/server/runtime";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { foundGuild } from "@tests/guild/guildSteps";
import { closeRewards } from "@tests/pve/worldSteps";
import { hasDot } from "@tests/support/steps";
import { foundBand } from "@tests/warband/bandSteps";
import { Seat } from "@/pvp/skyPalace/palace";

async function closeResult(game: Game, frame: string): Promise<void> {
  const results = ["PvPWinFrame", "PvPLoseFrame"];
  await game.until(async () => (await Promise.all(results.map((each) => game.sees(each)))).includes(true), 200_000);
  // A defeat ends the journey here, because what follows needs the place that a victory brings.
  expect(await game.sees("PvPWinFrame")).toBe(true);
  await game.tap("PvPWinFrame > closeBtn");
  await game.until(frame, 30_000);
}

journey("a player wins in the arena and claims what the new place has earned", async ({ game }) => {
  await game.login("veteran");
  await game.evaluate(({ SwitchHelps }) => SwitchHelps.openFairyRoad());
  await game.tap("mode_2");
  await game.until("ArenaView");
  await game.tap("ArenaPvpItem[0] > challengeBtn");
  await closeResult(game, "ArenaFrame");
  await game.tap("rewardBtn");
  await game.tap("ClaimRow[0] > claimBtn");
  // Waits for the server to record the claim. Only then is the reward box closed and the client
  // reloaded.
  await game.until(async () => (await game.onServer(arenaInfoOf)).claimed.length === 1);
  await closeRewards(game);
  await game.reload();
  expect(await game.onServer(arenaInfoOf)).toMatchObject({ count: 9, claimed: [expect.any(Number)] });
});

journey("a player beats a rival of the own dan and takes that rank", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame("DanBattleFrame");
  // The best of them, who stands at the top of the list.
  const { rank, sweep: isWeak } = (await game.onServer(danInfoOf)).rfs.rp_4 ?? {};
  // A rival marked for sweeping is beaten without a fight and shows another result frame, so each
  // case closes its own. Both end at the same question, which is confirmed below.
  if (isWeak) {
    await game.tap("DanBattleItem[0] > sweepBtn");
    await game.until("DanSweepResultFrame > closeBtn", 20_000);
    await game.tap("DanSweepResultFrame > closeBtn");
  } else {
    await game.tap("DanBattleItem[0] > challengeBtn");
    await closeResult(game, "DanBattleFrame");
  }
  await game.tap("yesBtn");
  await game.reload();
  expect(await game.onServer(danInfoOf)).toMatchObject({ ll: 1, rk: rank, count: 7 });

  // From the second rank only the first is to be won: those who are listed follow.
  await game.onServer(({ world, id }) => void takeRank(world, id, peopleOfDan(world, 1)[1] ?? 0));
  await game.openFrame("DanBattleFrame");
  await game.until("第2名");
  const offers = ["firstBtn", "DanBattleItem[0]", "DanBattleItem[0] > sweepBtn", "DanBattleItem[0] > challengeBtn"];
  // The row of the follower is still shown, but may be neither swept nor challenged. The only
  // thing offered is the first rank, through its own button.
  expect(await Promise.all(offers.map((each) => game.sees(each)))).toEqual([true, true, false, false]);
  await game.until(() => hasDot(game, "firstBtn"));
});

journey(
  "whoever opens a page of rivals or mates sees how strong they have become since the login",
  async ({ game }) => {
    await game.login("veteran");
    await foundGuild(game);
    await foundBand(game);
    const powers = () =>
      game.evaluate(({ App }, seat) => {
        const { arena, danbattle, lx, family, bt } = App;
        // The player is a member of both guild and band and is left out of each by uid, as the
        // test is about the strength of others.
        const mates = [...family.members, ...bt.members].filter(({ uid }) => uid !== App.playerVo.uid);
        const people = [...mates, ...arena.arenaVo.list, ...Object.values(danbattle.danBattleInfo.rfs)];
        // Somebody missing, or without a figure, counts as 0. Since 0 is not more than 0, such a
        // gap fails the comparison at the end instead of slipping through.
        return [...people, lx.getMasterInfoByType(seat)?.my].map((person) => person?.cap ?? 0);
      }, Seat.Emperor);
    const before = await powers();
    await game.skip(HOUR);
    const frames = ["ArenaFrame", "DanBattleFrame", "LingXiaoFrame", "FamilyFrame", "BattleTeamFrame"] as const;
    // Opening the page is what should refresh its people, so each one is visited before the
    // figures are read again.
    for (const frame of frames) await game.openFrame(frame);
    const after = await powers();
    // Keeps the figures that have not grown, and expects none. Equal counts as not grown: 5000
    // after 5000 stays in the list, 5001 drops out. People are matched by their position, so the
    // lists must keep their order.
    expect(after.filter((power, index) => power <= (before[index] ?? 0))).toEqual([]);
  },
);
