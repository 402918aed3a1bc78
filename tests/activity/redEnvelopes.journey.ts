/*
 * Follows two rewards from first sight to their end: the envelope that greets a newcomer, and a
 * pack that is bought and then paid back. Each journey also checks that the game stops calling for
 * attention afterwards, with no popup after a reload and no dot after the payout.
 */
import { expect, journey } from "@tests/driver";
import { awaitActivity } from "@tests/driver/sweep/activityPages";
import { closeRewards } from "@tests/pve/worldSteps";
import { hasDot } from "@tests/support/steps";
import { ActivityType } from "@/activity/model/ActivityType";

journey("the day's envelope greets a newcomer until it is opened, and joins the others", async ({ game }) => {
  await game.login("ann", { popups: true, seed: (player) => player.runGmCommand("chapter 4") });
  await game.tap("RedEnvelopesTips > closeGroup");
  await game.until("收下");
  // Read while the envelope still shows it, to be found again in the total.
  const amount = await game.textOf("amountLab");
  await game.tap("收下");
  expect(await game.textOf("totalLab")).toContain(amount);
  expect(await game.sees("RedEnvelopesItem[0] > receivedImg")).toBe(true);
  await game.tap("玩法说明");
  await game.until(/活动于\d+年.+结束/);

  await game.reload();
  // Gives the popup time to come; checked right after the reload, its absence would prove little.
  await game.advance(2000);
  expect(await game.sees("RedEnvelopesTips")).toBe(false);

  const hasButton = () => game.evaluate(({ waysIn }) => waysIn().includes("red_envelopes"));
  expect(await hasButton()).toBe(true);
  await game.evaluate(({ App }) => App.platform.getIsOpenCharge(false));
  await game.advance(500);
  expect(await hasButton()).toBe(false);
});

journey("a pack that pays back keeps its place from purchase to payout, and leaves no dot", async ({ game }) => {
  await game.login("veteran");
  await awaitActivity(ActivityType.DirectCash)(game);
  await game.evaluate(({ SwitchHelps }, type) => SwitchHelps.openFunnyTypes([type]), ActivityType.DirectCash);
  // The handler must be in place before the tap that raises the dialog, and it accepts one dialog
  // only.
  game.page.once("dialog", (dialog) => dialog.accept());
  await game.tap("claimBtn[0]");
  await game.until("领取");
  // The same button is tapped three times with a different meaning: to buy, to take the goods and
  // to ask for the payout.
  await game.tap("claimBtn[0]");
  await closeRewards(game);
  expect(await hasDot(game, `activity_${ActivityType.DirectCash}`)).toBe(true);
  await game.tap("claimBtn[0]");
  await game.until("提现申请已提交");
  await game.advance(3000);
  expect(await hasDot(game, `activity_${ActivityType.DirectCash}`)).toBe(false);
});
