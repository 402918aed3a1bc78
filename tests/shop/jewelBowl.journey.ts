/*
 * Plays the jewel bowl: activation, tickets and the daily boss, then the bank, then the
 * investments. After the first journey, which enters through the grouped button, the pages are
 * opened by number through SwitchHelps. Results are mostly read from the texts on screen, with the
 * server's records or the held currency where an exact number matters.
 */
import { bowls } from "@sandbox/server/shop/jewelBowl/bowl";
import { activate, countForPass } from "@sandbox/server/shop/passes/passBook";
import { expect, journey } from "@tests/driver";
import { closeRewards } from "@tests/pve/worldSteps";
import { held, tapGrouped } from "@tests/support/steps";
import { Currency } from "@/core/goods/currencies";
import { activationOf, PassType } from "@/shop/passes/rules";

const FIGHT_LIMIT_MS = 120_000;
const FIELD_BOSS_MAP = 31010;

journey("a bowl is activated, its tickets are opened, and its boss gives treasure once a day", async ({ game }) => {
  await game.login("veteran");
  // Changes the server's record only, so the reload is needed for the client to start from it.
  await game.onServer((player) => Object.assign(bowls.of(player), { af: 0 }));
  await game.reload();
  await tapGrouped(game, "group_trade", "jewel_bowl");
  await game.tap("JewelBowlFrame > activeBtn");
  await closeRewards(game);

  await game.tap("JBowlTickeyView > 开十签");
  // The day's numbers stay hidden until the award popup has been closed; the same text is checked
  // again after that.
  expect(await game.sees("今日号码")).toBe(false);
  await game.until("JBowlTickeyAwardPop");
  await game.tap("JBowlTickeyAwardPop > closeBtn");
  expect(await game.sees("今日号码")).toBe(true);
  expect(await game.onServer((player) => bowls.of(player).sc)).toBe(10);
  await game.tap("JBowlOpenFrame > closeBtn");
  // Closing the opened bowl must not lead back to the frame for activation.
  expect(await game.sees("JewelBowlFrame")).toBe(false);

  await game.evaluate(({ App }, map) => App.scene.enter(map), FIELD_BOSS_MAP);
  // The fight on the map has to be under way before the challenge, or there would be nothing to
  // refuse.
  await game.until("NpcHpView", 10_000);
  await game.evaluate(({ SwitchHelps }) => SwitchHelps.openJewelBowl(5));
  await game.tap("JBowlBossView > challengeBtn");
  expect(await game.sees("请先退出当前场景"), "another fight is left first").toBe(true);
  // Leaves the other fight for the chapter. The bowl is then opened anew, and the same button now
  // starts the boss.
  await game.evaluate(({ App }) => App.scene.enterChapter());
  await game.evaluate(({ SwitchHelps }) => SwitchHelps.openJewelBowl(5));
  await game.tap("JBowlBossView > challengeBtn");
  await game.until("JBowlBossView > 今日已降伏", FIGHT_LIMIT_MS);
  expect(await game.textOf("JBowlBossView > recordsLab")).toContain("云游剑仙降伏金蟾");
});

journey("jade that lies in the bank can be taken back", async ({ game }) => {
  await game.login("veteran");
  const jade = await held(game, Currency.point);
  await game.evaluate(({ SwitchHelps }) => SwitchHelps.openJewelBowl(1));
  await game.tap("JBowlBankView > choices0");
  await game.until("取回本金");
  // The deposit takes 500 from what was held at the start. Withdrawing below must restore the
  // exact first amount, so nothing is gained or lost.
  expect(await held(game, Currency.point)).toBe(jade - 500);

  await game.tap("JBowlBankView > withdrawBtn");
  await game.tap("确定");
  await game.until("钱庄中尚无存款");
  expect(await held(game, Currency.point)).toBe(jade);
});

journey("a newcomers' investment that has paid everything makes way for the next, which stays", async ({ game }) => {
  const complete = (type: number) =>
    game.onServer((player) => {
      // Activates the first pack of the type if there is one, then counts 200,000 towards the
      // pass, enough to make every reward claimable.
      const pack = activationOf(type, 1);
      if (pack) activate(player, pack);
      countForPass(player, type, 200_000);
    });
  await game.login("veteran");
  await complete(PassType.RefiningTime);
  await game.evaluate(({ SwitchHelps }) => SwitchHelps.openJewelBowl(3));
  await game.tap("PassView > getAllBtn");
  await closeRewards(game);
  // With all rewards of the first investment taken, the same page shows the next one, still to be
  // bought for 30元.
  expect(await game.textOf("JBowlOpenFrame > titleLab")).toBe("岁月投资");
  expect(await game.textOf("PassView > activeBtn")).toBe("30元");
  // Goals beyond a day read as days and hours: 25, 32 and 40 hours give these three. Other texts
  // may stand beside them.
  expect(await game.texts("PassView")).toEqual(expect.arrayContaining(["1天1小时", "1天8小时", "1天16小时"]));

  await complete(PassType.TimeOnline);
  await game.tap("PassView > getAllBtn");
  await closeRewards(game);
  // No other investment follows this one, so its title remains and the page says that everything
  // has been claimed.
  expect(await game.textOf("JBowlOpenFrame > titleLab")).toBe("岁月投资");
  expect(await game.sees("奖励已全部领取")).toBe(true);
});
