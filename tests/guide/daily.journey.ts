/*
 * Plays the daily, welfare, achievement and trial screens in the client, while onServer reads or
 * changes the same player on the sandbox server. A journey brings about a state by taps, counted
 * tasks or a new chapter, and then claims what it has earned. What a claim paid is mostly measured
 * by gainOf, as the difference in one currency before and after the tap. A second claim, a reload
 * or a skipped day then shows whether the reward stays paid or comes back.
 */
import { FIRST_TRIAL } from "@sandbox/content/guide/daily/trials";
import { ForgingGoods } from "@sandbox/content/items/forging/goods";
import { RefiningMaterial } from "@sandbox/content/items/refining/content";
import { accountGift } from "@sandbox/content/platform/accountGift";
import { CardAccount } from "@sandbox/server/advance/shared/CardAccount";
import { cardOperations } from "@sandbox/server/advance/shared/cardOperations";
import { charge, countOf } from "@sandbox/server/core/goods/inventory";
import { updateProfile } from "@sandbox/server/core/player/profile";
import { realm } from "@sandbox/server/guide/achievements";
import { claimTasks, countFor, countTask, heldTasks } from "@sandbox/server/guide/tasks/taskBook";
import { DAY, MINUTE } from "@sandbox/server/runtime";
import { expect, type Game, journey } from "@tests/driver";
import { held } from "@tests/support/steps";
import { wingSystem } from "@/advance/wings/wingSystem";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { UIConst } from "@/core/ui/UIConst";
import { TaskCondition, TaskRequest, TaskType } from "@/guide/task/protocol";
import { ItemTask } from "@/items/bag/ItemTask";
import { ForgingTask } from "@/items/forging/protocol";
import { RefiningTask } from "@/items/refining/protocol";
import { dismissShows } from "../advance/cardSteps";
import type { Spot, Target } from "../driver/Target";
import { tapSideTip } from "../items/tipSteps";

/** Beside any pop-up. */
const BESIDE_THE_WINDOW = { x: 270, y: 930 };

/** Taps, lets any reward box come and go, and answers how much of the goods came of it. */
async function gainOf(game: Game, target: Target | Spot, tid: number): Promise<number> {
  // Has to be read ahead of the tap, as the result is a difference: a purchase gives a negative
  // figure, such as the -280 of the weekly card, and a claim that pays nothing gives 0.
  const before = await held(game, tid);
  await game.tap(target);
  // Whatever else brings the same goods within these 14 seconds is counted too, so the caller
  // should have no other payment under way.
  await game.advance(14_000);
  return (await held(game, tid)) - before;
}

/**
 * Expects the daily frame to be open and nothing of the day to be claimed. The first row pays 5000
 * gold and lifts the activity from 0 to 20, which opens the first box for another 10,000; with
 * these fixed figures it can pass only once a day.
 */
async function claimTaskAndBox(game: Game): Promise<void> {
  await game.onServer((player) => countTask(player, TaskCondition.KillMonsters, 100));
  // Gives the count made on the server time to reach the open frame before its row is tapped.
  await game.advance(600);
  expect(await gainOf(game, "ClaimRow[0] > claimBtn", Currency.gold)).toBe(5000);
  expect(await game.textOf("activeLab")).toBe("今日活跃 20");
  await game.tap("AwardBoxView[0]");
  expect(await gainOf(game, "ClaimBoxPop > claimBtn", Currency.gold)).toBe(10_000);
}

journey("a day task and its box pay once a day", async ({ game }) => {
  await game.login("veteran");
  await game.tap("dailyBtn");
  await claimTaskAndBox(game);

  // The reload drops what the client remembers, so a box that offers no claim afterwards is one
  // that the server holds as paid.
  await game.reload();
  expect(await game.sees("retrieveBtn")).toBe(false);
  await game.tap("dailyBtn");
  await game.tap("AwardBoxView[0]");
  await game.advance(600);
  expect(await game.sees("ClaimBoxPop > claimBtn")).toBe(false);

  // Nothing reopens the frame after the skip, so the label has to follow the new day by itself.
  // The same task and box must then pay the same sums again.
  await game.skip(DAY);
  expect(await game.textOf("activeLab")).toBe("今日活跃 0");
  await claimTaskAndBox(game);
});

journey("half of what was missed can be retrieved the next day", async ({ game }) => {
  await game.login("veteran");
  await game.tap("dailyBtn");
  // Claimed before the day ends, so that only part of it is missed: the 9000 gold retrieved first
  // is half of the 18,000 left over.
  await claimTaskAndBox(game);
  await game.tap("closeBtn");
  await game.skip(DAY);
  await game.until("retrieveBtn");
  await game.tap("dailyBtn");
  await game.tap("RetrieveTipPop > challengeBtn");
  // Half of the gold of the two tasks and the one box that were left.
  expect(await gainOf(game, "RetrieveItem[0] > getBtn", Currency.gold)).toBe(9000);
  expect(await game.count("RetrieveItem > GoodsItemView")).toBeGreaterThan(0);
  // Takes what is still listed in one go; these 15,000 come on top of the 9000 already paid, and
  // the list must be empty afterwards.
  expect(await gainOf(game, "allBtn", Currency.gold)).toBe(15_000);
  await game.until("没有错过任何奖励");
  // With every window closed, a missing retrieveBtn cannot be put down to something lying over it.
  await game.evaluate(({ App }) => App.ui.closeAll());
  expect(await game.sees("retrieveBtn")).toBe(false);
});

journey("signing in pays once a day, and three days open the first box", async ({ game }) => {
  await game.login("veteran");
  await game.tap("fairyWelfareBtn");
  expect(await gainOf(game, "SignItem[0]", Currency.gold)).toBe(5000);
  await game.reload();
  await game.tap("fairyWelfareBtn");
  await game.until("今日已签");

  // The first day was signed above by tapping the item itself. Days 2 and 3 go through the button
  // and bring the total to the 3 that the box needs.
  for (const _day of [2, 3]) {
    await game.skip(DAY);
    // Called for its wait and not for the figure, which is dropped: the reward box has to be gone
    // before the next day is signed.
    await gainOf(game, "signInBtn", Currency.gold);
  }
  expect(await game.textOf("totalLab")).toBe("累计签到3天");
  await game.tap("AwardBoxView[0]");
  expect(await gainOf(game, "ClaimBoxPop > claimBtn", Currency.point)).toBe(50);

  await game.tap("TabRow > rightBtn");
  await game.tap("codeTab");
  // Counted before any code is redeemed. The first code is on the list and leaves it, which gives
  // listed - 1; the account's code was never on it, so the second check expects the same number
  // again.
  const listed = await game.count("WelfareCodeItem");
  await game.type("codeInput", "xiantu666");
  expect(await gainOf(game, "redeemBtn", Currency.point)).toBe(66);
  expect([await game.count("WelfareCodeItem"), await game.textOf("codeInput")]).toEqual([listed - 1, ""]);

  // Only the followers of the official account are told this one.
  await game.type("codeInput", accountGift.code);
  expect(await gainOf(game, "redeemBtn", Currency.point)).toBe(100);
  expect([await game.count("WelfareCodeItem"), await game.textOf("codeInput")]).toEqual([listed - 1, ""]);
});

journey("coming, staying and the weekly card pay, and stay paid after a reload", async ({ game }) => {
  await game.login("veteran");
  await game.tap("fairyWelfareBtn");
  await game.tap("loginTab");
  expect(await gainOf(game, "ClaimRow[0] > claimBtn", Currency.point)).toBe(20);
  await game.tap("weeklyTab");
  await game.tap("actionBtn");
  // Confirming the purchase costs 280 points, hence the minus; the claim that the card opens then
  // brings 60.
  expect(await gainOf(game, "BaseAlert > yesBtn", Currency.point)).toBe(-280);
  expect(await gainOf(game, "ClaimRow[0] > claimBtn", Currency.point)).toBe(60);
  await game.tap("onlineTab");
  for (let minute = 0; minute < 5; minute++) await game.skip(MINUTE);
  expect(await gainOf(game, "ClaimRow[0] > claimBtn", Currency.gold)).toBe(2500);

  await game.reload();
  await game.tap("fairyWelfareBtn");
  for (const tab of ["loginTab", "onlineTab", "weeklyTab"]) {
    await game.tap(tab);
    await game.advance(1000);
    // Compared as a pair, so that a failure tells which button is still there: claimBtn would
    // offer a reward again, and actionBtn is the one that bought the weekly card.
    expect([await game.sees("claimBtn"), await game.sees("actionBtn")]).toEqual([false, false]);
  }
});

journey("the queue counts down to the furnace's next result, and then says that it waits", async ({ game }) => {
  await game.login("veteran");
  await game.tap("dailyBtn");
  await game.tap("queueBtn");
  // Indexes start at 0, so this is the second row, the furnace's. Its button leads to the furnace,
  // where the input put into slot1 starts the work that the row later counts down.
  await game.tap("TaskQueueItem[1] > gotoBtn");
  await game.tap("slot1");
  await game.tap("RefiningInputItem[3]");
  await game.advance(600);
  await game.evaluate(({ App }) => App.ui.closeAll());
  // With materials left, the row would ask for them instead.
  await game.onServer((player) => {
    // Everything the player has left of each refining material is charged; kinds of which he holds
    // none are filtered out first.
    const held = Object.values(RefiningMaterial).map((tid) => ({ tid, count: countOf(player, tid) }));
    charge(
      player,
      held.filter(({ count }) => count > 0),
      GoodsReason.Quiet,
    );
  });

  await game.tap("dailyBtn");
  await game.tap("queueBtn");
  await game.until("炼妖炉（1/7）");
  // Any digit will do, since the time left depends on how long the steps before took.
  expect(await game.textOf("TaskQueueItem[1] > timeLab")).toMatch(/\d/);
  // Two minutes outlast the work started above, so the row must turn from a countdown into a
  // result to collect, with its time blank.
  await game.skip(2 * MINUTE);
  await game.until("TaskQueueItem > 可领取");
  expect(await game.textOf("TaskQueueItem[1] > timeLab")).toBe("");
});

journey("a card's activation gift is shown, and paid once", async ({ game }) => {
  await game.login("veteran");
  await game.onServer((player) =>
    cardOperations.star(new CardAccount(player, wingSystem), { son: 1, kind: 0, oneKey: 1 }),
  );
  // Whatever the new star puts on show has to go first, or it would lie over the frame opened
  // next.
  await dismissShows(game);
  await game.openFrame(UIConst.PINION);
  await game.tap("TabRow > 幻化");
  await game.tap("boxBtn");
  // The size of the gift is left open; that boxBtn is gone afterwards is what shows that it cannot
  // be claimed again.
  expect(await gainOf(game, "ActivityRewardView > getBtn", Currency.point)).toBeGreaterThan(0);
  expect(await game.sees("boxBtn")).toBe(false);
});

journey("the novice award's icon flies to its button when a chapter brings it", async ({ game }) => {
  await game.login("ann", { popups: true });
  await game.onServer((player) => updateProfile(player, { chapter: 5 }));
  await game.until("OpenXiuXianFlyView");
  await game.advance(3000);
  expect(await game.sees("OpenXiuXianFlyView")).toBe(false);
  // The skills that the chapters have taught fly to their buttons too.
  await game.advance(15_000);
  await game.tap("noviceAward");
  await game.until("OpenXiuxianView");
});

journey("achievements raise the realm, whose reward is paid once", async ({ game }) => {
  await game.login("veteran");
  await game.tap("dailyBtn");
  await game.tap("achieveBtn");
  expect(await gainOf(game, "ClaimRow[0] > claimBtn", Currency.fcul)).toBe(200);
  // The first sweep takes all that is ready and must bring more than the 200 of the single row
  // above. The second finds nothing left, so it has to be exactly 0.
  expect(await gainOf(game, "oneKeyBtn", Currency.fcul)).toBeGreaterThan(200);
  expect(await gainOf(game, "oneKeyBtn", Currency.fcul)).toBe(0);

  // Raises the realm, with the figure dropped. The reward for it pays 60 points once; after the
  // reload the same tap pays 0, while the server still holds grade 2.
  await gainOf(game, "upgradeBtn", Currency.fcul);
  expect(await gainOf(game, "bigRewardItem", Currency.point)).toBe(60);
  await game.reload();
  await game.tap("dailyBtn");
  await game.tap("achieveBtn");
  await game.until("第2境 · 炼气");
  expect(await gainOf(game, "bigRewardItem", Currency.point)).toBe(0);
  expect(await game.onServer((player) => realm.of(player).grade)).toBe(2);
});

journey("at chapter 30 the novice award, a goal reward and a trial each pay once", async ({ game }) => {
  await game.login("ann");
  // Chapter 15 is too early for the achievements, whose label names 17 as the condition, so the
  // first half sees the hub with functions still closed.
  await game.onServer((player) => updateProfile(player, { chapter: 15 }));
  await game.tap("dailyHub");
  await game.tap("achieveBtn");
  expect(await game.textOf("condLab")).toContain("17");
  await game.tap("modelTimeBtn");
  await game.until("ModelTimeItem > 挂机收益");
  expect(await game.sees("跨服论道")).toBe(false);
  await game.tap("closeBtn");

  await game.onServer((player) => updateProfile(player, { chapter: 30 }));
  await game.tap("noviceAward");
  // The award is paid on a tap beside the pop-up, without any button in it being touched.
  expect(await gainOf(game, BESIDE_THE_WINDOW, Currency.fcul)).toBe(100);
  expect(await game.sees("noviceAward")).toBe(false);

  await game.until("试炼 (0/60)");
  await game.onServer((player) => countTask(player, TaskCondition.KillMonsters, 60));
  // A refresh of the complete task must not add a second automatic claim.
  await game.evaluate(({ DispatcherManager }) => DispatcherManager.dispatch("TASK_TEST_UPDATE"));
  await game.advance(6000);
  // Filtered by the first trial's id, so that claims of other tasks sent meanwhile do not count;
  // exactly one must remain.
  expect((await game.requests(TaskRequest.complete)).filter(([tid]) => tid === FIRST_TRIAL)).toHaveLength(1);
  // An absolute amount, 100 of it from the novice award, so a trial paid twice would show here as
  // well.
  expect(await held(game, Currency.fcul)).toBe(200);
  await game.until("试炼 (0/10)");

  await game.gm("chapter 45");
  await game.tap("chengFo");
  await game.tap("TabRow > 行路");
  expect(await gainOf(game, "第45关", ForgingGoods.whetstone)).toBe(20);
  expect(await gainOf(game, "第45关", ForgingGoods.whetstone)).toBe(0);
});

journey("a trial previews a function that is still to come, and none that is open", async ({ game }) => {
  await game.login("ann", { popups: true });
  // The runes are open, the war bands are not.
  await game.onServer((player) => updateProfile(player, { chapter: 31 }));
  const conditions = [TaskCondition.KillMonsters, ItemTask.Smelt, ForgingTask.Strengthen, RefiningTask.Claim];
  // One condition after another, so that each trial is finished in its turn. A count of 60 covers
  // a trial that asks for 60 and overshoots one that asks for 10, and the six seconds let the
  // finished one claim itself.
  for (const condition of conditions) {
    await game.onServer((player) => countTask(player, condition, 60));
    await game.advance(6000);
  }
  await game.until("FuncPreviewPop > 战队");
});

journey("an achievement announces itself as it is reached, and pays on the spot", async ({ game }) => {
  await game.login("veteran");
  await game.onServer((player) => countTask(player, TaskCondition.KillMonsters, 300));
  await game.until("AchievementTip > 成就达成");
  // Read only once the tip is up, so that anything gained earlier stays out of the 10 points.
  const before = await held(game, Currency.point);
  await tapSideTip(game, "AchievementTip > confirmBtn");
  await game.advance(600);
  expect(await held(game, Currency.point)).toBe(before + 10);
});

journey("whoever has done every main task is led to those of the day", async ({ game }) => {
  await game.login("ann", {
    seed(player) {
      for (const order of ["unlock", "chapter 100", "bosstask"]) player.runGmCommand(order);
      // The main tasks still held are each counted by their own mv and claimed before play starts,
      // so that the task bar has no main task left to offer and must turn to the daily ones.
      const last = heldTasks(player, TaskType.Main);
      for (const task of last) countFor(player, task, task.mv);
      claimTasks(player, TaskType.Main, last);
    },
  });
  await game.tap("TaskBar > goBtn");
  await game.until("DailyFrame > TaskEveryDayFrame");
});
