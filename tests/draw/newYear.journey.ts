/*
 * Plays one edition of the new year event from its opening gift to its end, and goes on into the
 * next. The steps form a chain on one player: the hunt, the trial, the camp that the finished
 * trial opens, and the change of edition. Much is checked twice, in the server's record through
 * `stored` and on the client's screen. Whole days pass by skipping the clock.
 */
import { event } from "@sandbox/server/draw/newYear";
import { packState } from "@sandbox/server/shop/packStates";
import { expect, type Game, journey } from "@tests/driver";
import { closeRewards } from "@tests/pve/worldSteps";
import { held, receive, tapGrouped } from "@tests/support/steps";
import { UIConst } from "@/core/ui/UIConst";
import { NewYearTab } from "@/draw/newYear/protocol";
import { giftRows, HuntGoods, NewYearGifts, needOf } from "@/draw/newYear/rules";
import { BEFORE_NEW_YEAR, finishTrial, openNewYear } from "./newYearSteps";

/**
 * From the start of one edition to the start of the next. It is skipped in halves: after 7 days
 * the event has closed, and after 14 the next one runs.
 */
const FORTNIGHT = 14 * 86_400_000;

const stored = (game: Game) =>
  game.onServer((player) => {
    const { floors, draws, kills, hasGift } = event.of(player);
    // A tier counts as claimed once its gift has been taken at least once.
    const trialTiers = giftRows(NewYearGifts.Trial).filter((gift) => packState(player, gift).count > 0).length;
    return { floors, draws: draws.n, kills: kills.n, hasGift, trialTiers };
  });

async function finishFight(game: Game): Promise<string[]> {
  await game.until("FloorWinFrame > closeBtn", 120_000);
  // The texts have to be read before the tap that closes the frame.
  const texts = await game.texts("FloorWinFrame");
  await game.tap("FloorWinFrame > closeBtn");
  await game.advance(1000);
  return texts;
}

/** Whether strength alone may clear floors. */
const allowSweeps = (game: Game, open: number) =>
  game.evaluate(({ App }, open) => void Object.assign(App.campaign.sweepInfo, { open }), open);

journey("the new year: a hunt, a trial that opens the camp, and another edition that begins anew", async ({ game }) => {
  journey.slow();
  // The clock moves before the login, so the player enters on a day when the event runs.
  await game.skip(BEFORE_NEW_YEAR);
  await game.login("veteran");
  await game.gm("vip 0");
  await game.advance(1000);
  await tapGrouped(game, "group_events", "NEW_YEAR");
  await closeRewards(game);
  // The fourth tab is the camp. It stays hidden until the trial is finished, while the opening
  // gift is already recorded.
  expect([await game.sees("newYearTab4"), (await stored(game)).hasGift]).toEqual([false, true]);

  await journey.step("boss after boss flees from firecrackers, while they last", async () => {
    await receive(game, HuntGoods.firecracker, 9);
    await game.tap("newYearTab2");
    // Follows the stock instead of counting taps, and ends when the last firecracker is gone.
    while ((await held(game, HuntGoods.firecracker)) > 0) {
      await game.tap("mainBtn");
      await game.advance(1500);
    }
    const { kills } = await stored(game);
    expect(kills).toBeGreaterThanOrEqual(2);
    // The view shows the number of the boss now being hunted: after 2 kills it is the third.
    expect(await game.textOf("NewYearBossHunterView > nameTxt")).toContain(String(kills + 1));
    await game.tap("RewardTrackNode[0] > item");
    await closeRewards(game);
    await game.tap("RewardTrackNode[0] > item");
    // The second tap on the claimed tier opens its popup and claims nothing, so one entry remains.
    expect(await game.onServer((player) => event.of(player).kills.b)).toHaveLength(1);
    await game.tap("NewYearBossHunterItemPop > closeBtn");
  });

  await journey.step("after the last reward it asks before another firecracker is lit", async () => {
    await game.onServer((player) => {
      const { kills } = event.of(player);
      // One kill short of the last tier, with the boss at its last point of life. If that tier
      // needed 50 kills, 49 would be stored, and the next firecracker completes it.
      kills.n = needOf(giftRows(NewYearGifts.Kills).at(-1) ?? {}) - 1;
      event.of(player).life = 1;
    });
    await receive(game, HuntGoods.firecracker, 2);
    await game.tap("mainBtn");
    await game.advance(1500);
    await game.tap("mainBtn");
    await game.tap("取消");
    // Of the two firecrackers the first was lit, and the second is kept because the question was
    // answered with cancel.
    expect(await held(game, HuntGoods.firecracker)).toBe(1);
  });

  await journey.step("the finished trial pays its tiers, and opens the camp", async () => {
    await game.tap("newYearTab3");
    await finishTrial(game);
    await closeRewards(game);
    await game.tap("RewardTrackNode[0] > item");
    await closeRewards(game);
    expect([(await stored(game)).trialTiers, await game.sees("newYearTab4")]).toEqual([1, true]);
    await game.closeFrame(UIConst.NEW_YEAR_MAIN);
    // Sweeps are turned off on the client before the frame is opened anew, so that the first
    // floors have to be fought.
    await allowSweeps(game, 0);
    await openNewYear(game, NewYearTab.Camp);
  });

  await journey.step("its floors are fought one after another, and the way leads back to their page", async () => {
    await game.tap("NewYearCampView > goBtn");
    // One tap starts both fights: closing the first floor's victory leads straight on to the
    // second.
    expect(await finishFight(game)).toContain("通关第1层");
    expect(await finishFight(game)).toContain("通关第2层");
    await allowSweeps(game, 1);
    await game.tap("退出");
    await game.tap("确定");
    await game.until("NewYearCampView", 10_000);
    // Two floors are cleared, so the page offers the third, which can now be swept because sweeps
    // were allowed before leaving.
    expect(await game.textOf("NewYearCampView > titleLab")).toBe("第3层");
    await game.tap("碾压");
    expect(await finishFight(game)).toContain("通关第3层");
    expect((await stored(game)).floors).toBe(3);
  });

  await journey.step("the next edition starts from nothing, also for a client that has stayed", async () => {
    expect(await game.sees("NewYearMainFrame")).toBe(true);
    await game.skip(FORTNIGHT / 2);
    await game.advance(1000);
    // The frame was open when the edition ended, and has to go away without being closed by a tap.
    expect(await game.sees("NewYearMainFrame")).toBe(false);
    // The list of the firecracker's sources must tell that the event is not running, and following
    // the source must be refused too.
    await game.evaluate(({ App }, tid) => void App.ui.showPopup("GoodsSourcePop", tid), HuntGoods.firecracker);
    await game.until("未开始");
    await game.tap("新年年货");
    await game.until("活动尚未开启");
    await game.skip(FORTNIGHT / 2);
    await game.advance(1000);
    expect(await stored(game)).toEqual({ floors: 0, draws: 0, kills: 0, hasGift: false, trialTiers: 0 });
    const shown = await game.evaluate(({ App }) => {
      const { newyear } = App;
      const { currCount } = newyear;
      return [currCount, newyear.getCurrChapter(currCount), newyear.getHunterCount(), newyear.checkTrialFin()];
    });
    // The client never logged in again, so its own model has to start over: edition 2, with no
    // chapter, no kills and the trial unfinished.
    expect(shown).toEqual([2, 0, 0, false]);
  });

  await journey.step("no screen leads back to an edition that has ended behind it", async () => {
    await openNewYear(game, NewYearTab.Draw);
    await closeRewards(game);
    // The bag lies over the event's frame while the edition ends. Closing it must leave no screen
    // open, rather than bring the old page back.
    await game.openFrame(UIConst.BAG);
    await game.skip(FORTNIGHT / 2);
    await game.closeFrame(UIConst.BAG);
    await game.advance(1000);
    expect(await game.evaluate(({ App }) => App.ui.existUI)).toBe(false);
  });
});
