/*
 * Tells the sweep how to bring up each activity screen, which tabs and popups it has, and how some
 * are closed. A few screens are reached by tapping through the festivals group as a player would.
 * Others are opened by calling the client's own UI functions inside the page, and one is given by
 * its frame alone. Nothing runs when the module loads: the entries only hold functions and
 * selectors.
 */
import { SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import type { Game } from "@tests/driver/Game";
import { activityTab } from "@tests/driver/sweep/activityPages";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { tapGrouped } from "@tests/support/steps";
import { ActivityType } from "@/activity/model/ActivityType";
import type { PopupId } from "@/core/ui/screens/screenTypes";

/**
 * The id is handed to `evaluate` as an argument, and `void` keeps whatever the client returns from
 * being passed back.
 */
const popup = (id: PopupId) => ({
  open: (game: Game) => game.evaluate(({ App }, popupId) => void App.ui.showPopupByName(popupId, []), id),
  close: "closeBtn",
});

/**
 * All week entries open the same frame, and the type alone tells them apart.
 */
const weekEntry = (type: number) => ({
  open: (game: Game) => game.evaluate(({ App }, type) => void App.ui.open("WeekEnterFrame", type), type),
});

export default defineScreens({
  screens: {
    activities: {
      open: async (game) => {
        // The curios are given before the page opens, so they are in hand when the exchange tab is
        // visited.
        await game.gm(`give ${SampleGoods.curio(3)} 20`);
        await tapGrouped(game, "group_festivals", "funny_1");
      },
      tabs: {
        charge: activityTab(ActivityType.TotalCharge),
        exchange: { open: activityTab(ActivityType.Exchange), popups: { count: "FunnyExchangeItem[0] > claimBtn" } },
        meals: activityTab(ActivityType.LoginWindow),
        online: activityTab(ActivityType.SuperDiscount),
      },
    },
    mainActivities: {
      open: (game) => tapGrouped(game, "group_festivals", "funny"),
      tabs: { dayCharge: activityTab(ActivityType.DayCharge), rebate: activityTab(ActivityType.Rebate) },
    },
    cultivationPacks: { frame: "XiuXianPackFrame" },
    weekEntry: weekEntry(ActivityType.WeekEntry1),
    weekDraws: weekEntry(ActivityType.WeekEntry2),
    weekContests: weekEntry(ActivityType.WeekEntry3),
    weekGifts: weekEntry(ActivityType.WeekEntry4),
    weekOffers: weekEntry(ActivityType.WeekEntry5),
    favourPacks: {
      ...popup("FavourPack1PopUI"),
      // Stands after the spread, so it replaces the single tap that `popup` brings; placed before
      // it, it would be overwritten.
      async close(game) {
        await game.tap("closeBtn");
        await game.advance(1000);
        await game.tap("closeBtn");
      },
    },
    member: popup("SuperMemberPop"),
    loginNews: {
      // Only the type crosses into the page. The activity's data is looked up there and passed to
      // the popup as its argument.
      open: (game) =>
        game.evaluate(
          ({ App }, type) => void App.ui.showPopupByName("LoginPopFunnyUI", [App.funny.getExistFunnyVoByType(type)]),
          ActivityType.LoginPop,
        ),
    },
  },
});
