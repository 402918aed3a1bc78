/*
 * Tests what frames have in common on the gallery's sample frames: loading and its failure, the
 * gold in the header, tabs and their switches, costs, goals and countdowns. Each journey logs in
 * with samples first. Goods and switches are changed by gm commands and time is moved by the
 * driver's clock, so the checks can look at a state halfway through a change.
 */
import { expect, journey } from "@tests/driver";
import { hasDot } from "@tests/support/steps";
import { Currency } from "@/core/goods/currencies";
import { SAMPLE_HERB } from "../../tools/gallery/screens/sampleIds";
import { loginWithSamples } from "./loginWithSamples";

// Makes two journeys for each pair, four in all, as a frame needs both its code and its art before
// it can show.
for (const [what, url] of [
  ["code", /SampleMarketFrame.*\.js/],
  ["art", /gallery_market\./],
] as const) {
  journey(
    `the indicator shows while a frame's ${what} loads, and the frame then replaces the last`,
    async ({ game }) => {
      await loginWithSamples(game);
      await game.openFrame("SampleTabFrame");
      const release = await game.holdDownloads(url);
      // Uses App.ui.open, as the frame can't appear while its download is held and the journey has
      // to go on meanwhile.
      await game.evaluate(({ App }) => App.ui.open("SampleMarketFrame"));
      await game.advance(500);
      expect([await game.sees("Loading"), await game.sees("SampleMarketFrame")]).toEqual([true, false]);

      await release();
      await game.until("SampleMarketFrame");
      expect([await game.sees("Loading"), await game.sees("SampleTabFrame")]).toEqual([false, false]);
      // Closing brings back the frame that was replaced, not an empty screen.
      await game.tap("closeBtn");
      expect([await game.sees("SampleTabFrame"), await game.sees("SampleMarketFrame")]).toEqual([true, false]);
    },
  );

  journey(`a frame whose ${what} fails to load says so, and opens at the next try`, async ({ game }) => {
    await loginWithSamples(game);
    // Announced before the download is cut off, so that the errors it causes aren't counted
    // against the journey.
    game.expectError(/gallery_market|SampleMarketFrame|ERR_FAILED/);
    await game.page.route(url, (route) => route.abort());
    await game.evaluate(({ App }) => App.ui.open("SampleMarketFrame"));
    await game.until("加载失败，请检查网络后重试");
    expect([await game.sees("Loading"), await game.sees("SampleMarketFrame")]).toEqual([false, false]);

    // Lifts the block, so the second try must really load again and not repeat the remembered
    // failure.
    await game.page.unroute(url);
    await game.openFrame("SampleMarketFrame");
    expect(await game.textOf("titleLab")).toBe("仙市");
  });
}

journey("gold flies into the header, rolls and shows its difference", async ({ game }) => {
  await loginWithSamples(game, "ann");
  await game.gm(`give ${Currency.gold} 100`);
  await game.openFrame("SampleMarketFrame");
  const gold = async () => Number(await game.textOf("FrameGroup > goldBtn > amountTxt"));
  const before = await gold();

  await game.gm(`give ${Currency.gold} 500`);
  await game.advance(300);
  // At 300 ms the coins are in flight and the header still shows the old amount.
  expect([await game.sees("BaseItemGetTweenPopUI"), await gold()]).toEqual([true, before]);
  await game.advance(1000);
  expect(await gold()).toBeGreaterThan(before);
  // At 1300 ms the number is rolling and lies strictly between the old amount and the new one.
  expect(await gold()).toBeLessThan(before + 500);
  await game.advance(800);
  // At 2100 ms the roll is over and the difference is shown; a second later both the label and the
  // flight are gone.
  expect([await game.textOf("FrameGroup > changeTip"), await gold()]).toEqual(["+500", before + 500]);
  await game.advance(1000);
  expect([await game.sees("changeTip"), await game.sees("BaseItemGetTweenPopUI")]).toEqual([false, false]);
});

journey("the header holds still through a gold rush, and catches up after it", async ({ game }) => {
  await loginWithSamples(game, "ann");
  await game.openFrame("SampleMarketFrame");
  // The first two texts of the header's money group are gold and points, read in one go.
  const amounts = async () => (await game.texts("FrameGroup > moneyGroup")).slice(0, 2).map(Number);
  const [gold = 0, points = 0] = await amounts();

  await game.evaluate(({ App }) => {
    // An own property hides the scene's type behind 20, during which the header doesn't follow new
    // amounts. It must be configurable, or it couldn't be deleted again below.
    Object.defineProperty(App.scene, "sceneType", { value: 20, configurable: true });
  });
  await game.gm(`give ${Currency.gold} 500`);
  await game.gm(`give ${Currency.point} 30`);
  await game.advance(2000);
  expect(await amounts()).toEqual([gold, points]);

  await game.evaluate(({ App }) => Reflect.deleteProperty(App.scene, "sceneType"));
  // The header catches up with the next change and not by itself, so one more gold is given. The
  // 500 held back and this 1 make 501, and the 30 points come along though no new points were
  // given.
  await game.gm(`give ${Currency.gold} 1`);
  await game.advance(1900);
  expect(await amounts()).toEqual([gold + 501, points + 30]);
});

const DISABLED = "该功能暂时关闭，敬请期待";

journey("tabs follow their switches, keys and page events, and keep their pages", async ({ game }) => {
  await loginWithSamples(game);
  // The two switches act differently: 454 takes its tab out of the row, while 452 leaves the tab
  // in place and turns the tap away with a notice.
  await game.gm("disable 454");
  await game.gm("disable 452");
  await game.openFrame("SampleTabFrame", 2, 1);
  expect(await game.texts("tabRow")).toEqual(["进阶", "羁绊", "仙市"]);
  expect([await game.textOf("titleLab"), await game.sees("SampleBonds > advanceBtn")]).toEqual(["羁绊", true]);

  // Tabs go by their registered index and not by their place in the row, so the third one visible
  // is tab_3.
  await game.tap("tabRow > tab_3");
  await game.until(DISABLED);
  expect(await game.textOf("titleLab")).toBe("羁绊");

  await game.gm("enable 454");
  // The old notice has to be gone, or a later wait for the same text would be met at once.
  await game.until(async () => !(await game.sees(DISABLED)));
  expect(await game.texts("tabRow")).toEqual(["进阶", "目标", "羁绊", "仙市"]);
  await game.evaluate(({ DispatcherManager }) => DispatcherManager.dispatch("TOG_CHANGE", 1));
  expect([await game.textOf("titleLab"), await game.sees("SampleBonds")]).toEqual(["目标", false]);
  await game.tap("tabRow > tab_2");
  // The frame was opened with page 1 of this tab, and that page is still there after the detour to
  // another tab.
  expect(await game.sees("SampleBonds > advanceBtn")).toBe(true);

  await game.gm("disable 454");
  expect(await game.sees(DISABLED)).toBe(false);
  // A page event is turned away like a tap when the target is switched off, and the current tab
  // stays.
  await game.evaluate(({ DispatcherManager }) => DispatcherManager.dispatch("CHANGE_PAGE", 1));
  await game.until(DISABLED);
  expect(await game.textOf("titleLab")).toBe("羁绊");
});

journey("a long row scrolls to a registered tab, and its arrows carry the dots out of sight", async ({ game }) => {
  await loginWithSamples(game);
  await game.openFrame("SampleHubFrame", "note", "今晚维护");
  // Reads the dots on the row's two arrows; a missing frame counts as no dot.
  const dots = () =>
    game.evaluate(({ App }) => {
      const arrows = App.ui.getUIById("SampleHubFrame")?.parts.tabRow.parts.arrows;
      return [Boolean(arrows?.leftRed), Boolean(arrows?.rightRed)];
    });
  expect(await game.textOf("note")).toBe("今晚维护");
  // The row has scrolled to its far end to show the registered tab, so only the arrow to the left
  // is left.
  expect([await game.sees("leftBtn"), await game.sees("rightBtn")]).toEqual([true, false]);

  await game.tap("leftBtn");
  await game.advance(300);
  expect(await dots()).toEqual([false, false]);
  await game.gm(`give ${SAMPLE_HERB} 1`);
  // The herb sets a dot on a tab beyond the right edge, which the arrow on that side has to carry.
  // After scrolling there the tab is in view and the arrow gives the dot up.
  await game.until(async () => (await dots())[1]);
  await game.tap("rightBtn");
  await game.advance(300);
  expect(await dots()).toEqual([false, false]);
  await game.tap("tab_6");
  expect(await game.textOf("titleLab")).toBe("第六天");
});

journey("a cost that cannot be paid leads to its source, and acts once it can", async ({ game }) => {
  await loginWithSamples(game);
  await game.gm(`give ${SAMPLE_HERB} 3`);
  await game.openFrame("SampleTabFrame");
  // With 3 of 5 herbs the cost can't be paid, so the button has no dot.
  expect([await game.textOf("costTxt[0]"), await hasDot(game, "advanceAllBtn")]).toEqual(["3/5", false]);

  await game.tap("advanceAllBtn");
  expect(await game.textOf("OutputAlert > heldTxt")).toBe("当前拥有：3");
  // The power hasn't moved, which shows that the tap only opened the alert and paid nothing.
  expect(await game.textOf("power")).toBe("战力 12480");
  await game.tap("仙市购买");
  await game.until("SampleMarketFrame");
  expect(await game.sees("OutputAlert")).toBe(false);

  await game.openFrame("SampleTabFrame");
  // Two more herbs bring the cost to 5 of 5 while the frame is open, so the text and the dot must
  // follow without opening it again.
  await game.gm(`give ${SAMPLE_HERB} 2`);
  expect([await game.textOf("costTxt[0]"), await hasDot(game, "advanceAllBtn")]).toEqual(["5/5", true]);
  await game.tap("advanceAllBtn");
  expect(await game.textOf("power")).toBe("战力 14560");
});

journey("claimable goals come first and move on when claimed, under a countdown that ends", async ({ game }) => {
  await loginWithSamples(game);
  await game.openFrame("SampleTabFrame", 1);
  // Lets the rows settle before the first one is read and tapped.
  await game.advance(600);
  const firstGoal = () => game.textOf("ClaimRow[0] > titleLab");
  expect(await firstGoal()).toBe("通关第20关");
  await game.tap("ClaimRow[0] > claimBtn");
  await game.advance(400);
  // The claimed goal gives up its place, and the next one moves to the top.
  expect(await firstGoal()).toBe("通关第30关");

  await game.skip(60_000);
  // The last digit is left open, as the seconds spent before the skip aren't exact.
  expect(await game.textOf("timeLeft")).toMatch(/^剩余时间：00分2\d秒$/);
  // At most 29 seconds are left, so another 40 run past the end, and the text must change instead
  // of counting below zero.
  await game.skip(40_000);
  expect(await game.textOf("timeLeft")).toBe("已结束");
});
