/*
 * Walks through the theme week, the soaring race and the combined activity where they touch other
 * parts of the game: ranks, payment, tasks and reloads. The journeys set the day by skipping time,
 * mostly before the login, and open pages by taps or through SwitchHelps. Some server events, such
 * as a charge or a task's progress, are raised directly, and the client is then watched for its
 * reaction. Several journeys switch payment off in the client first and look at what is still on
 * offer.
 */
import { SIX_YUAN_TICKET } from "@sandbox/content/shop/samplePacks";
import { ActivityRun } from "@sandbox/server/activity/ActivityRun";
import { countFor, heldTasks, refreshTasks } from "@sandbox/server/guide/tasks/taskBook";
import { charged } from "@sandbox/server/shop/payments";
import { rankScoreOf } from "@sandbox/server/social/ranks/tally";
import { expect, journey } from "@tests/driver";
import { hasDot, receive, tapGrouped } from "@tests/support/steps";
import { ActivityType } from "@/activity/model/ActivityType";
import { SOARING_LISTS } from "@/activity/soaring/rules";
import { UIConst } from "@/core/ui/UIConst";
import { TaskType } from "@/guide/task/protocol";

/**
 * In milliseconds.
 */
const DAY = 86_400_000;

journey(
  "a soaring race is entered from the screen that it concerns, and scores the food used there",
  async ({ game }) => {
    await game.skip(2 * DAY);
    await game.login("veteran");
    await game.openFrame(UIConst.PINION);
    await game.tap("RankTypeEnterBtn");
    // The button leads from the race back to the screen where its food is used, so the upgrade
    // that follows is what scores.
    await game.tap("SoaringRank > goBtn");
    await game.tap("upgradeBtn");
    await game.advance(1000);
    const list = SOARING_LISTS[ActivityType.SoaringRank] ?? "";
    const score = await game.onServer((player) => rankScoreOf(player, list));
    // Without this the texts below could agree on a score of 0 and prove nothing about the food.
    expect(score).toBeGreaterThan(0);
    await game.evaluate(({ SwitchHelps }, type) => SwitchHelps.openSoaring(type), ActivityType.SoaringTeamBuy);
    // The end of the pattern is anchored, so a score of 12 does not pass for 125.
    expect(await game.textOf("SoaringQMView > headLab")).toMatch(new RegExp(`我的积分：${score}$`));
    await game.evaluate(({ SwitchHelps }, type) => SwitchHelps.openSoaring(type), ActivityType.SoaringRank);
    // The page names what is missing to 300 points: a score of 40 would read as 260.
    await game.until(`还差${300 - score}便能上榜，快来！`);

    // The combined activity's race comes before it.
    await game.skip(5 * DAY);
    // Seven days have been skipped by now. The reload lets the client start afresh on the new day
    // before the same button is tapped again.
    await game.reload();
    await game.openFrame(UIConst.PINION);
    await game.tap("RankTypeEnterBtn");
    await game.until("CombFunnyFrame > RaceRankView");
  },
);

journey("where paying is not allowed, the free gift is what is left of packs for money", async ({ game }) => {
  await game.skip(7 * DAY);
  await game.login("veteran");
  // Closes the frame after counting, so the next call opens it anew and counts what is offered by
  // then.
  const packs = async () => {
    await game.evaluate(({ SwitchHelps }, type) => SwitchHelps.openCombFunny(type), ActivityType.CombinedPack);
    await game.until("BasePackView > SouthRelicPackItem");
    const count = await game.count("SouthRelicPackItem");
    await game.closeFrame(UIConst.COMB_FUNNY);
    return count;
  };
  const atFirst = await packs();
  // Called for its effect in spite of its name: with false, paying is no longer allowed, and the
  // packs on show fall from three to one.
  await game.evaluate(({ App }) => App.platform.getIsOpenCharge(false));
  expect([atFirst, await packs()]).toEqual([3, 1]);
  // True when all entries of the type depend on paying, which also holds for a type with no
  // entries at all. The combined pack gives false because its free gift remains.
  const isHidden = (type: number) =>
    game.evaluate(
      ({ App }, each) => App.funny.getFunnyListByType(each).every((one) => App.funny.isRelationRecharge(one)),
      type,
    );
  expect([await isHidden(ActivityType.CombinedPack), await isHidden(ActivityType.CultivationPack)]).toEqual([
    false,
    true,
  ]);
});

journey("a voucher buys its packs even where paying is not allowed", async ({ game }) => {
  await game.skip(2 * DAY);
  await game.login("veteran");
  // The voucher is in the bag before paying is switched off, and its pack is then the only one
  // left on the page.
  await receive(game, SIX_YUAN_TICKET);
  await game.evaluate(({ App }) => App.platform.getIsOpenCharge(false));
  await game.evaluate(({ SwitchHelps }, type) => SwitchHelps.openSoaring(type), ActivityType.SoaringOffer);
  await game.until("SoaringPackageView > SouthRelicPackItem");
  expect(await game.count("SouthRelicPackItem")).toBe(1);
  await game.tap("SouthRelicPackItem > buyBtn");
  await game.tap("确定");
  await game.until("SoaringPackageView > 领取");
});

journey("where paying is not allowed, offers for jade can still be entered", async ({ game }) => {
  await game.skip(2 * DAY);
  await game.login("veteran");
  await game.evaluate(({ App }) => App.platform.getIsOpenCharge(false));
  await game.advance(3000);
  await tapGrouped(game, "group_gifts", "special_offer");
  await game.until("SpecialOfferFrame > 开市赠礼");
});

journey("a soaring race shows who won the last one", async ({ game }) => {
  // On the 18th day an earlier race is already over, so there are winners to list.
  await game.skip(17 * DAY);
  await game.login("veteran");
  await game.evaluate(({ SwitchHelps }, type) => SwitchHelps.openSoaring(type), ActivityType.SoaringCrossRank);
  await game.tap("lastBtn");
  expect(await game.count("BaseRankGetRewradView > LastRankPopItem")).toBeGreaterThan(0);
});

journey("only the theme week that runs can be entered, and its draw survives a reload", async ({ game }) => {
  // Counts the prize tiers from which something has been drawn. With no run the result is
  // undefined, which fails the comparison with 1.
  const drawn = () =>
    game.onServer((player) => {
      const [run] = ActivityRun.ofType(player, ActivityType.ThemeLottery);
      return run?.tiers.filter(({ haveGet }) => haveGet > 0).length;
    });
  await game.login("veteran");
  // Asked for before it has begun, this theme week answers with a message that it has not started.
  await game.evaluate(({ SwitchHelps }) => SwitchHelps.openThemeWeekReDemon());
  await game.until("主题周尚未开始");
  // Raises the charge on the server without a purchase, and the red dot on the group shows that it
  // has reached the client.
  await game.onServer((player) => charged.emit(player, 60));
  await game.until("group_opening > redPointImg");
  await tapGrouped(game, "group_opening", "ftw_lottery");
  await game.tap("lotteryBtn");
  expect(await drawn()).toBe(1);

  // Nothing is tapped after the reload: the reward box and the lottery frame have to come back by
  // themselves.
  await game.reload();
  await game.until("RewardBoxFrame");
  expect(await game.sees("FTWLotteryFrame")).toBe(true);
});

journey("a task that gets done while its list is open lights the tab until it is claimed", async ({ game }) => {
  await game.skip(8 * DAY);
  await game.login("veteran");
  await game.evaluate(({ SwitchHelps }, type) => SwitchHelps.openCombFunny(type), ActivityType.CombinedTasks);
  const tab = `activity_${ActivityType.CombinedTasks}`;
  expect(await hasDot(game, tab)).toBe(false);
  await game.onServer((player) => {
    const [row] = heldTasks(player, TaskType.Combined);
    // Counting the row's whole target at once completes the task, whatever the target is. The
    // refresh comes after it, so that it works with the finished count.
    if (row) countFor(player, row, row.mv);
    refreshTasks(player);
  });
  await game.advance(1000);
  expect(await hasDot(game, tab)).toBe(true);
  await game.tap("CombFTaskView > claimBtn");
  await game.advance(1000);
  // With the claim made the dot has to go out, which shows that it stood for this task alone.
  expect(await hasDot(game, tab)).toBe(false);
});
