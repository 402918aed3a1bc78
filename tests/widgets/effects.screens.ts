/*
 * Shows each announcement at a chosen moment of its play. The clock is advanced after it is set
 * off, by 700 ms unless told otherwise.
 */
import type { Game } from "@tests/driver/Game";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { Currency } from "@/core/goods/currencies";

/** These announcements close by themselves. */
const announcement = (show: (game: Game) => Promise<unknown>, playMs = 700) => ({
  async open(game: Game) {
    await show(game);
    await game.advance(playMs);
  },
  // With nothing to tap, closing means waiting 3200 ms, so that one announcement is gone before
  // the next begins.
  close: (game: Game) => game.advance(3200),
});

export default defineScreens({
  screens: {
    activation: announcement((game) => game.evaluate(({ App }) => App.ui.showPopup("ActivedTipPop", 1))),
    success: announcement((game) => game.evaluate(({ SuccessTips }) => SuccessTips.playEffect(SuccessTips.tupo)), 100),
    levelUp: announcement((game) => game.evaluate(({ showLevelUp }) => showLevelUp())),
    rareDrop: announcement((game) => game.evaluate(({ drops }, id) => drops.announce(id), Currency.gold)),
  },
});
