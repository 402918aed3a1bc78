/*
 * Plays the moon box, its wheel and the month's reward track. Choices are made by tapping and
 * checked after a reload, while states that take long to reach, such as high luck or a nearly
 * empty wheel, are written into the server's records. In the first journey the suit and the
 * player's goods carry over from one part to the next, so its parts depend on their order.
 */
import { updateProfile } from "@sandbox/server/core/player/profile";
import { chooseSuit } from "@sandbox/server/draw/moon/box";
import { moonTrack } from "@sandbox/server/draw/moon/track";
import { moonWheels } from "@sandbox/server/draw/moon/wheel";
import { drawInfo } from "@sandbox/server/draw/shared/draws";
import { expect, type Game, journey } from "@tests/driver";
import { closeRewards } from "@tests/pve/worldSteps";
import { held } from "@tests/support/steps";
import { Currency } from "@/core/goods/currencies";
import { UIConst } from "@/core/ui/UIConst";
import { DrawPage } from "@/draw/hub/protocol";
import { MOON_LUCK, MoonGoods, TrackReward } from "@/draw/moon/protocol";

/** Little enough for a header to show it in full. */
const JADE = 500;

const openPage = (game: Game, page: number) => game.openFrame(UIConst.LOTTERY_SKGM, page);

async function choose(game: Game, row: string): Promise<void> {
  await game.tap(row);
  await game.tap("sureBtn");
  await game.advance(500);
}

journey("a suit and its grand prize are chosen for the moon box, and then its wheel turns", async ({ game }) => {
  await game.login("veteran");
  await openPage(game, DrawPage.MoonBox);
  await game.tap("oneBtn > drawBtn");
  // Before a suit is chosen the draw button does nothing but ask for one.
  await game.until("请先选择套装");
  await choose(game, "MoonBoxSuitItem[1] > suitImg");
  await game.tap("grandEmpty");
  await choose(game, "MoonBoxBigRewardItem[2] > nameTxt");

  await game.reload();
  await openPage(game, DrawPage.MoonBox);
  const chosen = await game.evaluate(({ App }) => [App.mb.getSuitType(), App.mb.getCurUpIndex()]);
  // Rows on the screen count from 0 and the stored choices from 1: row 1 gives suit 2, and row 2
  // gives prize 3.
  expect(chosen).toEqual([2, 3]);
  const tickets = await held(game, MoonGoods.ticket);
  await game.tap("oneBtn > drawBtn");
  await game.until("再来1次");
  expect(await held(game, MoonGoods.ticket)).toBe(tickets - 1);
  await game.tap("backBtn");
  await game.onServer((player) => {
    // With this value luckTxt is expected to stand at 100%, so a change made too early by the draw
    // would show in the check below.
    drawInfo(player, MOON_LUCK).mbig_301 = 90;
    chooseSuit(player, 2);
    updateProfile(player, { point: JADE });
  });
  await game.advance(500);
  await game.tap("oneBtn > drawBtn");
  await game.advance(500);
  // The box is still opening, and nothing tells yet that the grand prize is in it.
  expect(await game.textOf("luckTxt")).toContain("100%");
  // The frame is closed while the box is still opening, and the prizes must be shown all the same.
  await game.closeFrame(UIConst.LOTTERY_SKGM);
  await closeRewards(game);

  await openPage(game, DrawPage.MoonBox);
  await game.tap("girlBtn");
  await game.until("MoonWheelView");
  await game.advance(1000);
  await game.tap("hotArea");
  await game.until("RewardBoxFrame");
  expect(await game.count("MoonWheelPreItem > wonImg")).toBe(1);
  await closeRewards(game);

  // Only the jade is left, which the first turn may have won as well. The header waits with it until the wheel has stopped.
  await game.onServer((player) => {
    // Replaces the list of what was won, including the first turn's prize. From 0 to 5 it leaves
    // out 2, so the next turn can bring nothing else.
    moonWheels.of(player)[2] = [0, 1, 3, 4, 5];
    updateProfile(player, { point: JADE });
  });
  const jadeInHeader = () => game.textOf("MoonWheelFrame > pointBtn > amountTxt");
  await game.tap("hotArea");
  await game.advance(1000);
  // Measured while the wheel still turns. If 100 were won, the header would have to read 500 now
  // and 600 once the reward box has come.
  const won = (await held(game, Currency.point)) - JADE;
  expect(won).toBeGreaterThan(0);
  expect(await jadeInHeader()).toBe(String(JADE));
  await game.until("RewardBoxFrame");
  await game.advance(1000);
  expect(await jadeInHeader()).toBe(String(JADE + won));
});

journey("the draws of a month earn rewards, and more of them with the privilege", async ({ game }) => {
  await game.login("veteran");
  await game.onServer((player) => {
    // Enough draws for the first two rows of the track, both of which are claimed below.
    moonTrack.of(player).draws = 25;
  });
  await game.reload();
  await openPage(game, DrawPage.MoonTasks);
  await game.tap("TrackRow[0] > freeReward");
  await closeRewards(game);
  await game.tap("MoonBoxTaskView > vipBtn");
  // The handler has to be in place before the tap that raises the dialog, because Playwright
  // dismisses a dialog nobody listens for, and the purchase would be cancelled.
  game.page.once("dialog", (dialog) => dialog.accept());
  await game.tap("MoonBoxVipPopUI > buyBtn");
  await game.until("MoonBoxVipPopUI > haveBuyImg");
  await closeRewards(game);
  await game.tap("MoonBoxVipPopUI > closeBtn");
  await game.advance(500);
  await game.tap("TrackRow[1] > FLGBestRewardItem[1]");
  await closeRewards(game);
  const taken = await game.onServer((player) => moonTrack.of(player).taken);
  // Each list holds just the reward that was tapped: the free one of the first row, and the
  // privilege's one of the second.
  expect(taken).toEqual({ [TrackReward.Vip]: [71_002], [TrackReward.Free]: [71_001] });
});
