/*
 * Plays three themed events through the client's own buttons and checks the outcome against the
 * activity state held on the server. A journey starts in enterOn, taps its way to a result, and
 * reads it back with dataOf or, for coins, with countOf. The chaos journey also writes server
 * state directly, to stand on a late floor without playing up to it. Where a reload follows, it
 * separates what the server has kept from what the page happened to show.
 */
import { ActivityRun } from "@sandbox/server/activity/ActivityRun";
import { countOf } from "@sandbox/server/core/goods/inventory";
import { DAY } from "@sandbox/server/runtime";
import { expect, type Game, journey } from "@tests/driver";
import { closeRewards } from "@tests/pve/worldSteps";
import { tapGrouped } from "@tests/support/steps";
import { ActivityType } from "@/activity/model/ActivityType";
import { WEALTH_COIN } from "@/activity/wealth/rules";
import type { RewardStrip } from "@/widgets/items/RewardStrip";

/**
 * The clone detaches the result from the live state, so later play cannot change a value already
 * read. Only the first run of the type counts, and without a run the result is undefined, hence
 * the optional chaining in the assertions.
 */
const dataOf = (game: Game, type: number) =>
  game.onServer((player) => structuredClone(ActivityRun.ofType(player, type)[0]?.state.actData));

async function enterOn(game: Game, day: number, button: string): Promise<void> {
  // Days count from 1, so day 9 skips eight of them. The clock moves before the login, so the
  // player arrives on that day.
  await game.skip((day - 1) * DAY);
  await game.login("veteran");
  await tapGrouped(game, "group_festivals", button);
}

journey("a player fells a boss of the chaos camp, takes its reward and goes on to the next floor", async ({ game }) => {
  await enterOn(game, 9, "funny_31");
  await game.tap(`activity_${ActivityType.ChaosCamp}`);
  // The bosses below fall to the veteran's god force, without a fight.
  await game.onServer((player) => {
    const [run] = ActivityRun.ofType(player, ActivityType.ChaosCamp);
    // The field counts floors already won: 14 is shown as the 15th floor, and once the next win
    // makes it 15 the list names the 16th.
    if (run) run.state.actData.p5.floor = 14;
  });
  await game.until(/^第15层/);
  await game.tap("challengeBtn");
  await game.until("退出");
  // Either result frame ends the wait, so a fight without a reward comes to the checks below at
  // once and does not use up the long limit.
  await game.until(
    async () => (await game.sees("CpTrialWinFrame")) || (await game.sees("NoRewardResultFrame")),
    90_000,
  );
  expect((await dataOf(game, ActivityType.ChaosCamp))?.p5.boss?.wounds).toBeGreaterThan(0);
  await game.until("CpTrialWinFrame > closeBtn", 20_000);
  await game.tap("CpTrialWinFrame > closeBtn");
  await game.until("FunnyChaosMainView", 20_000);
  await game.tap("FunnyChaosMainItem[0] > claimBtn");
  await game.advance(1500);
  // The claim, not the win, moves the floor on: the wounds were still above zero before it, and
  // now they start again from 0 for the next boss.
  expect(await dataOf(game, ActivityType.ChaosCamp)).toMatchObject({ p5: { floor: 15, boss: { wounds: 0 } } });
  await game.reload();
  await tapGrouped(game, "group_festivals", "funny_31");
  await game.tap(`activity_${ActivityType.ChaosCamp}`);
  expect(await game.textOf("FunnyChaosMainItem[0] > nameTxt")).toContain("第16层");

  await game.onServer((player) => {
    const [run] = ActivityRun.ofType(player, ActivityType.ChaosCamp);
    if (run) run.state.actData.p5.boss = { wounds: 1000, best: 5000 };
  });
  await game.tap("sweepBtn");
  await game.until("CpTrialWinFrame > closeBtn", 20_000);
  await game.tap("CpTrialWinFrame > closeBtn");
  // The sweep adds the best result to the wounds, 1000 + 5000 = 6000, and leaves the best as it
  // was.
  expect((await dataOf(game, ActivityType.ChaosCamp))?.p5.boss).toEqual({ wounds: 6000, best: 5000 });
  expect(await game.sees("FunnyChaosMainView")).toBe(true);
});

journey("a player breaks lucky eggs, and finds them broken after a reload", async ({ game }) => {
  await enterOn(game, 7, "funny_32");
  await game.tap(`activity_${ActivityType.LuckyEggs}`);
  await game.advance(4000);
  expect(await game.evaluate(({ find }) => (find("strip") as RewardStrip).scrollH)).toBeGreaterThan(0);
  await game.tap("LuckyEggsItem[2]");
  await game.until("RewardBoxFrame");
  // Items on the page count from 0 and the stored eggs from 1, so LuckyEggsItem[2] is egg 3.
  expect((await dataOf(game, ActivityType.LuckyEggs))?.p5.eggs?.[3]?.s).toBe(1);
  await game.reload();
  await tapGrouped(game, "group_festivals", "funny_32");
  await game.tap(`activity_${ActivityType.LuckyEggs}`);
  expect(await game.count("shellImg")).toBe(1);

  // Meant for an egg of the old nest, the second tap must not break one of the new.
  await game.tap("refreshBtn");
  // Both taps go out in one synchronous loop, so the egg is tapped before the game can move on
  // from the confirmation.
  await game.evaluate(({ find }) => {
    for (const target of ["确定", "LuckyEggsItem[0]"]) find(target).dispatchTap();
  });
  await game.advance(1000);
  expect(await dataOf(game, ActivityType.LuckyEggs)).toMatchObject({ p2: 1 });
  expect(await game.count("shellImg")).toBe(0);
  await game.tap("LuckyEggsItem[0]");
  await game.until("RewardBoxFrame");
});

journey("a player prays to the wealth god for ten prizes, and draws at his pool", async ({ game }) => {
  await enterOn(game, 11, "new_wealth");
  // The tabs begin where a gift waits.
  await game.tap("FrameEffectTogView > leftBtn");
  await game.tap(`activity_${ActivityType.WealthGodDraw}`);
  const coins = await game.onServer((player) => countOf(player, WEALTH_COIN));
  await game.tap("tenBtn > drawBtn");
  await game.advance(300);
  // It hurries the light, and no tip lies over what has been won.
  await game.tap("LuckyDrawItem[0]");
  // The short limit is what shows that the tap on the light hurried it.
  await game.until("RewardBoxFrame", 2000);
  expect(await game.sees(/^拥有：/)).toBe(false);
  expect(await game.onServer((player) => countOf(player, WEALTH_COIN))).toBe(coins + 10);

  // The first box has to be closed, or the check after the single draw would find it and pass
  // without a new one.
  await closeRewards(game);
  await game.tap("skipBox");
  await game.tap("oneBtn > drawBtn");
  await game.advance(300);
  expect(await game.sees("RewardBoxFrame")).toBe(true);
});
