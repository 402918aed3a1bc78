/*
 * Gives the cases for the themed events. Where claim is null the page is only opened; the other
 * entries draw, buy or exchange something and have to show a higher claim count.
 */
import { receive } from "@tests/support/steps";
import { ActivityType } from "@/activity/model/ActivityType";
import { WEALTH_COIN } from "@/activity/wealth/rules";
import { countThen, defineActivityCases } from "./defineActivityCases";

export default defineActivityCases({
  [ActivityType.ChaosCamp]: { claim: null },
  [ActivityType.ChaosCampRank]: { claim: null },
  [ActivityType.ChaosDraw]: { claim: null },
  [ActivityType.ChaosHunt]: {
    // Waiting for the reward frame keeps the journey from counting claims while the draw is still
    // under way.
    async claim(game) {
      await game.tap("FunnyChaosTreasureHuntView > drawBtn");
      await game.until("RewardBoxFrame");
    },
  },
  [ActivityType.ChaosPack]: { claim: (game) => game.tap("buyBtn[0]") },
  [ActivityType.LuckyEggs]: { claim: null },
  [ActivityType.LuckyEggRank]: { claim: null },
  [ActivityType.WealthGift]: { claim: null },
  [ActivityType.WealthGiftRank]: { claim: null },
  [ActivityType.WealthGodDraw]: { claim: null },
  [ActivityType.WealthExchange]: {
    // The coins are handed over first, so that the player can pay in the exchange.
    earn: (game) => receive(game, WEALTH_COIN, 240),
    // Two buttons share a name: the one on the shop item starts the purchase, and the one in
    // frameGroup completes it.
    async claim(game) {
      await game.tap("BaseShopItem[0] > buyBtn");
      await game.tap("frameGroup > buyBtn");
    },
  },
  [ActivityType.WealthGroupBuy]: {
    open: (game) =>
      game.evaluate(({ App }, type) => void App.ui.open("NewWealthFrame", type), ActivityType.WealthGroupBuy),
    claim: countThen,
  },
  [ActivityType.WealthCrossRank]: { claim: null },
});
