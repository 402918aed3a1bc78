/*
 * Shows the factory's screens with a player who is master and captive at once. The bonds are made
 * on the server during preparation, before the frame opens; the shop, the log and the win popup
 * need no such bonds and are opened directly, the last with an invented result.
 */
import { residents } from "@sandbox/server/social/people/people";
import { bind, isBound, minersOf, release } from "@sandbox/server/warband/factory/bonds";
import { WorkEnd } from "@/warband/factory/protocol";
import type { Game } from "../driver/Game";
import { defineScreens } from "../driver/sweep/defineScreens";
import { foundBand } from "./bandSteps";

/** One miner of the player's own, who is caught himself as well. */
async function fillFactory(game: Game): Promise<void> {
  await foundBand(game);
  await game.onServer((player) => {
    // A player who still has a miner is taken as prepared, so a repeated call adds no further
    // bonds.
    if (minersOf(player).length > 0) return;
    // Needs three different people who are free; with fewer, no bond is made at all.
    const [miner, master, former] = residents(player.world).filter((person) => !isBound(person));
    if (!miner || !master || !former) return;
    bind(former, player);
    // Bound and let go at once, this one leaves only the miner below at work. In bind the captive
    // comes first and the master second.
    release(player.world, former.id, WorkEnd.Served);
    bind(miner, player);
    bind(player, master);
  });
}

export default defineScreens({
  screens: {
    factory: {
      prepare: fillFactory,
      frame: "BlackFactoryFrame",
      popups: { rescue: "BlackFactoryCatchView > helpBtn" },
      tabs: { miners: { open: "矿道", popups: { book: "logBtn" } } },
    },
    factoryShop: {
      open: (game) => game.openFrame("ExchangeShopFrame", 9),
      close: (game) => game.closeFrame("ExchangeShopFrame"),
    },
    factoryLog: { open: (game) => game.evaluate(({ App }) => void App.ui.showPopup("CatchLogPop")) },
    factoryWon: {
      open: (game) =>
        game.evaluate(
          ({ App }) =>
            void App.ui.showPopup(
              "BlackFactoryWinFrame",
              { stype: 1, r: 1, oppo_name: "白衣客", awards: [] },
              false,
              1,
            ),
        ),
    },
  },
});
