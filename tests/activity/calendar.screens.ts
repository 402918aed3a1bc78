/*
 * Sweeps the screens of activities by moving the clock on before the veteran logs in, then turning
 * to single tabs by activity type. The group's frame is opened first by tapping, and `turnTo` then
 * asks the client for a tab without needing it in view.
 */
import type { Game } from "@tests/driver";
import { awaitActivity } from "@tests/driver/sweep/activityPages";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { tapGrouped } from "@tests/support/steps";
import { ActivityType } from "@/activity/model/ActivityType";
import { UIConst } from "@/core/ui/UIConst";

const DAY = 86_400_000;

/** Its tab may lie beyond the edge of the row. */
const turnTo = (type: number) => (game: Game) =>
  game.evaluate(({ SwitchHelps }, type) => SwitchHelps.openFunnyFrame(0, type), type);

/** Screens of activities that begin in the course of the fortnight. */
export default defineScreens({
  // The days are skipped before the login, so the first session already begins 3 × 86,400,000 ms
  // later.
  async start(game) {
    await game.skip(3 * DAY);
    await game.login("veteran");
  },
  screens: {
    specialOffers: { frame: "SpecialOfferFrame" },
    tower: {
      open: (game) => tapGrouped(game, "group_festivals", "funny"),
      tabs: {
        discounts: turnTo(ActivityType.DiscountShop),
        floors: { open: turnTo(ActivityType.FloorExchange), tabs: { third: "SelExChangeFloorItem[2]" } },
      },
    },
    newVersion: { frame: UIConst.FAIRYWELFARE, open: (game) => game.openFrame(UIConst.FAIRYWELFARE, "newVersion") },
    chargeBoxes: {
      prepare: awaitActivity(ActivityType.TieredCharge),
      // Opens the same frame as `tower` does; only the tab that is turned to differs.
      open: (game) => tapGrouped(game, "group_festivals", "funny"),
      tabs: { boxes: { open: turnTo(ActivityType.TieredCharge), popups: { choice: "boxes0" } } },
    },
  },
});
