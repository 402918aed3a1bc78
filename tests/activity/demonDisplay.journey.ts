/*
 * Plays through the demon display in three journeys: a whole edition from its first tasks to its
 * reset, a reward for power that has since fallen, and the sixth edition, whose growth outlasts
 * it. Each logs in on the first day of an edition, acts mostly through the client's buttons, and
 * then compares the server's stored state with what the client shows. The steps of the first
 * journey build on one another, so their order matters.
 */
import { growth } from "@sandbox/server/activity/demonDisplay/growth";
import { powerOf } from "@sandbox/server/core/player/power";
import { expect, type Game, journey } from "@tests/driver";
import { closeRewards } from "@tests/pve/worldSteps";
import { starCompanions } from "@tests/shikigami/starCompanions";
import { held, receive, tapGrouped } from "@tests/support/steps";
import { DemonGoods, DemonPage, SIXTH_EDITION } from "@/activity/demonDisplay/protocol";
import { UIConst } from "@/core/ui/UIConst";
import { TaskType } from "@/guide/task/protocol";
import { finishTasks, loginAtEdition, storedDisplay } from "./demonSteps";

const DAY = 86_400_000;
/** From the first day of an edition. */
const UNTIL_OVER = 5 * DAY;
/**
 * Matches the seven days between editions in `dayOfEdition`, so a skip of this length from an
 * edition's first day lands on the first day of the next.
 */
const UNTIL_NEXT = 7 * DAY;

/**
 * The fight has to play itself out, so the frame may take up to 120,000 ms of waiting.
 */
async function finishFight(game: Game): Promise<void> {
  await game.until("FloorWinFrame > closeBtn", 120_000);
  await game.tap("FloorWinFrame > closeBtn");
  await game.advance(1000);
}

/**
 * Leaving has to be confirmed. The caller names the page it started from, so the wait also proves
 * that the player is led back there.
 */
async function leaveMap(game: Game, page: string): Promise<void> {
  await game.tap("退出");
  await game.tap("确定");
  await game.until(page, 10_000);
}

journey("demons on display: tasks, a camp and its defence, and an edition that ends cleanly", async ({ game }) => {
  journey.slow();
  await loginAtEdition(game, 1);
  await game.gm("vip 0");
  await tapGrouped(game, "group_events", "DEMON_DISPLAY");
  // The index counts from 0, so this is the third day's tab, still locked on the first day.
  // Tapping it must explain that the day has not come.
  expect(await game.texts("DayTabItem[2]")).toContain("未开启");
  await game.tap("DayTabItem[2]");
  expect(await game.sees("这一天尚未到来，届时再来领取任务")).toBe(true);
  await game.tap("DayTabItem[0]");

  await journey.step("finished tasks fill the track, whose rewards are claimed once", async () => {
    // Counts and claims the tasks on the server, each with its own required amount, so only the
    // track's reward is left to tap.
    await finishTasks(game, TaskType.DemonDisplay, 4);
    await closeRewards(game);
    await game.tap("RewardTrackNode[0] > item");
    await closeRewards(game);
    await game.tap("demonTab2");
    await finishTasks(game, TaskType.DemonTrial, 2);
    await closeRewards(game);
    await game.tap("RewardTrackNode[0] > item");
    await closeRewards(game);
    // Four day tasks and two trial tasks were done, and one reward was taken on each of the two
    // tracks, which makes two.
    expect(await storedDisplay(game)).toMatchObject({ dayTasks: 4, trialTasks: 2, rewards: { length: 2 } });
  });

  await journey.step("a floor of the camp and a node of the defence are fought, and the way leads back", async () => {
    // Changes one field in place on the client, so the rest of the sweep data stays as it was.
    await game.evaluate(({ App }) => void Object.assign(App.campaign.sweepInfo, { open: 0 }));
    await game.tap("demonTab3");
    await game.tap("DemonDisplayCampView > goBtn");
    await finishFight(game);
    await leaveMap(game, "DemonDisplayCampView");
    await game.tap("defenceBtn");
    await game.tap("DemonsDefendView > goBtn");
    await finishFight(game);
    await leaveMap(game, "DemonsDefendView");
    expect(await storedDisplay(game)).toMatchObject({ floors: 1, nodes: 1 });
    await game.tap("tasksBtn");
    await game.tap("DemonsDCTaskPop > 领取");
    await closeRewards(game);
    await game.tap("DemonsDCTaskPop > closeBtn");
  });

  await journey.step("all of it is there after a reload, and gone with the next edition", async () => {
    await game.reload();
    // `openFrame` counts pages from 0 while `DemonPage` counts from 1, hence the subtraction.
    await game.openFrame(UIConst.DEMON_DISPLAY_MAIN, DemonPage.Camp - 1);
    // One floor was won before the reload, so the camp now stands at the second.
    expect(await game.textOf("DemonDisplayCampView > titleLab")).toBe("第2层");
    await game.tap("defenceBtn");
    await game.until("DemonsDefendFrame");
    // The defence frame is left open on purpose: both frames have to go by themselves when the
    // edition ends.
    await game.skip(UNTIL_OVER);
    await game.advance(1000);
    for (const frame of ["DemonsDefendFrame", "DemonDispalyMainFrame"])
      expect(await game.sees(frame), frame).toBe(false);
    // Five days have passed, so 7 − 5 = 2 more reach the next edition.
    await game.skip(UNTIL_NEXT - UNTIL_OVER);
    await game.advance(2000);
    expect(await storedDisplay(game)).toMatchObject({ dayTasks: 0, rewards: [], floors: 0, nodes: 0 });
    const shown = () =>
      game.evaluate(({ App: { dd } }) => [dd.currCount, dd.getCurrChapter(dd.currCount), dd.curDefendRound]);
    // These are the client's own values, which may lag behind the server's, so they are polled.
    // The journey began in edition 1, so the count is now 2, with chapter and defence round back
    // at 0.
    await expect.poll(shown).toEqual([2, 0, 0]);
  });
});

journey("a target of power that was reached can be claimed when the power has fallen", async ({ game }) => {
  await loginAtEdition(game, 2);
  // The first call lifts the power and the second takes the stars away again. The reload comes
  // after both, so the client starts from the fallen power.
  await game.onServer((player) => starCompanions(player));
  await game.onServer((player) => starCompanions(player, 0));
  await game.reload();
  await game.openFrame(UIConst.DEMON_DISPLAY_MAIN, DemonPage.Feedback - 1);
  // Read right before the claim, so the rise can only come from the reward.
  const souls = await held(game, DemonGoods.soul);
  await game.tap("AchieveFeedbackItem[2] > 领取");
  await game.advance(1000);
  expect(await held(game, DemonGoods.soul)).toBeGreaterThan(souls);
});

journey("the sixth edition: monkeys and magical powers that stay", async ({ game }) => {
  await loginAtEdition(game, SIXTH_EDITION);
  await receive(game, DemonGoods.peach, 100);
  await tapGrouped(game, "group_events", "DEMON_DISPLAY");
  await game.tap(`demonBtn${DemonPage.Monkeys}`);
  // Taken before any upgrade, as the base that `raised` must exceed.
  const before = await game.onServer(powerOf);
  await game.doubleTap("DemonDispalyMonkeyItem[0] > upBtn");
  await game.advance(1000);
  await game.tap("DemonDispalyMonkeyItem[0] > upBtn");
  await game.advance(1000);
  await game.tap(`demonTab${DemonPage.Magic}`);
  await game.tap("DemonDispalyMagicalView > upStarBtn");
  await game.advance(1000);
  // `toEqual` allows no further entries, so a second monkey or power raised by mistake would fail
  // here.
  expect(await game.onServer((player) => growth.of(player))).toEqual({
    monkeys: { 1: { grade: 2, star: 0 } },
    magic: { 1: 0 },
  });
  const raised = await game.onServer(powerOf);
  expect(raised).toBeGreaterThan(before);

  // Links to its pages lead on within the same screen.
  await game.evaluate(({ SwitchHelps }, page) => SwitchHelps.openDemonDisplay(page), DemonPage.Pass - 1);
  await game.tap("PassView > getAllBtn");
  await game.until("PassTaskView");

  // The pages that it lacks are no sources.
  await game.evaluate(({ SwitchHelps }, page) => SwitchHelps.openDemonDisplay(page), DemonPage.Draw - 1);
  await game.tap("DemonDrawView > getBtn");
  const sources = await game.texts("OutputAlert > jumpGroup");
  // Other sources may be listed too, so only those of the display are compared, and these must be
  // exactly the pass and the packs.
  expect(sources.filter((text) => text.startsWith("万妖录"))).toEqual(["万妖录·战令", "万妖录·礼包"]);
  await game.tap("OutputAlert > closeBtn");

  await game.closeFrame("DemonDispalySixthFrame");
  await game.until("DemonDispalySixthPreView");
  // A week later the edition is over. The reload makes the client read its state anew, and both
  // the power and the monkey's grade must be unchanged.
  await game.skip(UNTIL_NEXT);
  await game.reload();
  expect(await game.onServer(powerOf)).toBe(raised);
  expect(await game.evaluate(({ App }) => App.dd.getMonkeyGrade(1))).toBe(2);
});
