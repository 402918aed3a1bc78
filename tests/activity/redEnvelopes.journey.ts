import { expect, journey } from "@tests/driver";

journey("the day's envelope greets a newcomer until it is opened, and joins the others", async ({ game }) => {
  await game.login("ann", { popups: true, seed: (player) => player.runGmCommand("chapter 4") });
  await game.tap("RedEnvelopesTips > closeGroup");
  await game.until("收下");
  const amount = await game.textOf("amountLab");
  await game.tap("收下");
  expect(await game.textOf("totalLab")).toContain(amount);
  expect(await game.sees("RedEnvelopesItem[0] > receivedImg")).toBe(true);
  await game.tap("玩法说明");
  await game.until(/活动于\d+年.+结束/);

  await game.reload();
  await game.advance(2000);
  expect(await game.sees("RedEnvelopesTips")).toBe(false);

  const hasButton = () => game.evaluate(({ waysIn }) => waysIn().includes("red_envelopes"));
  expect(await hasButton()).toBe(true);
  await game.evaluate(({ App }) => App.platform.getIsOpenCharge(false));
  await game.advance(500);
  expect(await hasButton()).toBe(false);
});
