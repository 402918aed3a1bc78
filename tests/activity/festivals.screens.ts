import { charged } from "@sandbox/server/shop/payments";
import type { Game } from "@tests/driver/Game";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { ActivityType } from "@/activity/model/ActivityType";

const DAY = 86_400_000;

const pageOf = (type: number) => ({
  open: (game: Game) =>
    game.evaluate(({ App, SwitchHelps }, type) => {
      App.ui.closeAll();
      SwitchHelps.openFunnyTypes([type]);
    }, type),
});

/** The pages of the festive activities, a week after the server's opening and again a few days later. */
export default defineScreens({
  async start(game) {
    await game.login("veteran");
    await game.skip(7 * DAY);
    await game.onServer((player) => charged.emit(player, 98));
  },
  screens: {
    holidayTasks: pageOf(ActivityType.HolidayTasks),
    holidayDraw: pageOf(ActivityType.HolidayDraw),
    loginBags: pageOf(ActivityType.LoginBag),
    onlineBags: pageOf(ActivityType.OnlineBag),
    guildPurchase: pageOf(ActivityType.GuildPurchase),
    evilWeapon: pageOf(ActivityType.EvilWeapon),
    carnival: {
      async open(game) {
        await game.skip(4 * DAY);
        await game.onServer((player) => charged.emit(player, 98));
        await pageOf(ActivityType.Carnival).open(game);
      },
    },
    universeTreasure: pageOf(ActivityType.UniverseTreasure3),
    chargeLottery: { ...pageOf(ActivityType.ChargeLottery), popups: { choice: "changeBtn" } },
  },
});
