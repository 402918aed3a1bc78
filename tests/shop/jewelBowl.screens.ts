/*
 * Feeds the sweep two screens of the jewel bowl. Tabs that can be tapped are given by element
 * name, while turnTo reaches the others by asking the client itself to open the bowl at a number.
 */
import type { Game } from "@tests/driver";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { tapGrouped } from "@tests/support/steps";

/** Their tabs are out of sight. */
const turnTo = (tab: number) => (game: Game) =>
  game.evaluate(({ SwitchHelps }, tab) => SwitchHelps.openJewelBowl(tab), tab);

export default defineScreens({
  screens: {
    intro: { frame: "JewelBowlFrame" },
    jewelBowl: {
      open: (game: Game) => tapGrouped(game, "group_trade", "jewel_bowl"),
      popups: { lucky: "luckyBtn" },
      tabs: {
        bank: "jbowl_1",
        boss: turnTo(5),
        tickets: "jbowl_2",
        time: "jbowl_3",
        offerings: turnTo(4),
        shop: turnTo(6),
        fund: turnTo(7),
      },
    },
  },
});
