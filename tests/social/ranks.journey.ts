/*
 * Checks the rankings: worship and claims, how often a list is asked for, which tab is opened
 * first, and how lists behave when their period ends. Requests are counted to tell a kept list
 * from a fetched one. The second journey moves one clock through several endings, so each of its
 * skips counts from the one before.
 */
import { HOUR, MINUTE, SECOND } from "@sandbox/server/runtime";
import { expect, journey } from "@tests/driver";
import { closeRewards } from "@tests/pve/worldSteps";
import type { Group } from "@/engine";
import { RankRequest } from "@/social/ranks/protocol";
import { RankType } from "@/social/ranks/RankType";

journey(
  "a first place is worshipped, deeds are claimed once, and a list is kept for three minutes",
  async ({ game }) => {
    await game.login("veteran");
    await game.tap("rankBtn");
    expect(await game.textOf("RankView > nameTxt")).not.toBe("虚位以待");
    const asked = () => game.requests(RankRequest.list).then((requests) => requests.length);
    // Opening the frame may already have asked for lists, so later counts are taken relative to
    // this one.
    const atFirst = await asked();

    await game.tap("worshipBtn");
    expect(await game.textOf("worshipTxt")).toBe("受拜1次");
    await game.tap("boxBtn");
    await game.tap("ClaimRow[0] > claimBtn");
    await closeRewards(game);
    const isClaimable = () =>
      game.evaluate(({ App }) => [50_000, 100_000].map((value) => App.rank.getGloriousCanGet("1", value)));
    // The claimed step, 50000, is no longer open, while the next, 100000, still is.
    expect(await isClaimable()).toEqual([false, true]);
    await game.tap("RankGHSJPop > closeBtn");

    await game.tap("等级");
    await game.tap("RankBtnListItem[0]");
    // Only 等级 was asked for; going back to the first list used the copy already held. After 181
    // seconds, one more than three minutes, 等级 has to be asked for again.
    expect(await asked()).toBe(atFirst + 1);
    await game.idle(181_000);
    await game.tap("等级");
    expect(await asked()).toBe(atFirst + 2);

    await game.reload();
    await game.tap("rankBtn");
    await game.tap("RankBtnListItem[0]");
    expect(await game.textOf("worshipTxt")).toBe("受拜1次");

    await game.closeFrame("RankFrame");
    const worshipped = Object.values(RankType).filter((type) => type !== RankType.fairy_cap);
    await game.evaluate(({ App }, types) => {
      // Marks each list but fairy_cap as worshipped and leaves no claims, so that a single list
      // still waits and the frame must scroll its tabs to it.
      Object.assign(App.rank, { worship: Object.fromEntries(types.map((type) => [type, 1])), glorious_info: {} });
    }, worshipped);
    await game.tap("rankBtn");
    const tabsScrolledBy = await game.evaluate(({ find }) => (find("tabList") as Group).scrollV);
    expect(tabsScrolledBy, "the only list that waits is the last one").toBeGreaterThan(0);

    // Scrolls back to the top, so that the first tab can be tapped.
    await game.evaluate(({ find }) => Object.assign(find("tabList"), { scrollV: 0 }));
    await game.tap("RankBtnListItem[0]");
    await game.dropLink();
    await game.restoreLink();
    expect(await game.textOf("worshipTxt"), "a lost link turns no page").toBe("受拜1次");
  },
);

journey("an open list begins anew together with its week", async ({ game }) => {
  // Logs in ten seconds before the week turns. The list is still full when opened, and has to
  // empty itself while on the screen.
  await game.skip(158 * HOUR - 10 * SECOND);
  await game.login("veteran");
  await game.openFrame("MineRankFrame");
  expect(await game.count("WorldRankView > 虚位以待")).toBe(0);
  await game.until("WorldRankView > 虚位以待[0]", 20_000);
  await game.advance(1000);
  expect(await game.texts("WorldRankView")).toContainEqual(expect.stringContaining("6天23时"));

  // The guilds' boss rests for an hour, and the server does not tell when that is over.
  await game.openFrame("WorldRankFrame", RankType.family_boss_rank, [RankType.family_boss_rank]);
  await game.until("WorldRankView > 结算中");
  await game.skip(HOUR);
  await game.until(/距离结算还有/);

  // Nor does it tell who has won the guilds' scuffle, which ends at half past eight.
  await game.closeFrame("WorldRankFrame");
  // An hour has passed since the week began, so this leads to about 20:29, a minute before the
  // end. The 70 seconds of idling then carry the open frame past it.
  await game.skip(19 * HOUR + 29 * MINUTE);
  await game.openFrame("WorldRankFrame", RankType.FAMILY_SCUFFLE, [RankType.FAMILY_SCUFFLE]);
  expect(await game.count("FirstPlace > 虚位以待")).toBe(1);
  await game.idle(70_000);
  expect(await game.count("FirstPlace > 虚位以待")).toBe(0);
});
