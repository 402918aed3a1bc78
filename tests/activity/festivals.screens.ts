/*
 * Lists festival pages and popups for the screen sweep, each with its way in. Pages are awaited
 * and opened by activity type, popups are shown by name, and all of them are seen by a veteran who
 * has already paid.
 */
import { charged } from "@sandbox/server/shop/payments";
import type { Game } from "@tests/driver/Game";
import { awaitActivity } from "@tests/driver/sweep/activityPages";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { ActivityType } from "@/activity/model/ActivityType";
import type { PopupId } from "@/core/ui/screens/screenTypes";

const DAY = 86_400_000;

/**
 * Waiting for the activity is kept in prepare, so that open does nothing but show the page.
 */
const pageOf = (type: number) => ({
  prepare: awaitActivity(type),
  open: (game: Game) => game.evaluate(({ SwitchHelps }, type) => SwitchHelps.openFunnyTypes([type]), type),
});

/**
 * The popup is shown with an empty parameter list, so this suits only popups that need no data
 * from their caller.
 */
const popup = (id: PopupId) => ({
  open: (game: Game) => game.evaluate(({ App }, id) => void App.ui.showPopupByName(id, []), id),
  close: "closeBtn",
});

export default defineScreens({
  async start(game) {
    // The six days pass before the login, and the payment comes last because it is credited to the
    // player whom onServer hands over.
    await game.skip(6 * DAY);
    await game.login("veteran");
    await game.onServer((player) => charged.emit(player, 98));
  },
  screens: {
    redEnvelopes: popup("RedEnvelopesPopUi"),
    todaysEnvelope: popup("RedEnvelopesTips"),
    godTrial: { frame: "GodTrialFrame", popups: { bond: "bondBtn" } },
    oneYuan: pageOf(ActivityType.OneYuanGift),
    holidayTasks: pageOf(ActivityType.HolidayTasks),
    holidayGift: pageOf(ActivityType.HolidayGift),
    holidayDraw: pageOf(ActivityType.HolidayDraw),
    loginBags: pageOf(ActivityType.LoginBag),
    onlineBags: pageOf(ActivityType.OnlineBag),
    guildPurchase: pageOf(ActivityType.GuildPurchase),
    evilWeapon: pageOf(ActivityType.EvilWeapon),
    universeTreasure: pageOf(ActivityType.UniverseTreasure3),
    carnival: pageOf(ActivityType.Carnival),
    chargeLottery: { ...pageOf(ActivityType.ChargeLottery), popups: { choice: "changeBtn" } },
    directCash: pageOf(ActivityType.DirectCash),
  },
});
