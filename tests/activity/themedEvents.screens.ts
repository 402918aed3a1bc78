import { DAY } from "@sandbox/server/runtime";
import type { Game } from "@tests/driver";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { turnTo } from "@tests/driver/sweep/turnTo";
import { CHAOS_GROUP } from "@/activity/chaosCamp/rules";
import { EGGS_GROUP } from "@/activity/luckyEggs/rules";
import { ActivityType } from "@/activity/model/ActivityType";

const FIRST_DAY = 8;

const tabOf = (type: number) => `activity_${type}`;
const openGroup = (group: number) => (game: Game) =>
  game.evaluate(({ SwitchHelps }, group) => SwitchHelps.openFunnyFrame(group), group);

/** Events that have a theme and several pages each. */
export default defineScreens({
  async start(game) {
    await game.login("veteran");
    await game.skip((FIRST_DAY - 1) * DAY);
    await game.reload();
  },
  screens: {
    luckyEggs: {
      open: openGroup(EGGS_GROUP),
      tabs: {
        eggs: { open: tabOf(ActivityType.LuckyEggs), popups: { odds: "oddsBtn" } },
        rank: tabOf(ActivityType.LuckyEggRank),
      },
    },
    wealthGift: {
      open: (game) =>
        game.evaluate(({ SwitchHelps }, type) => SwitchHelps.openFunnyTypes([type]), ActivityType.WealthGift),
    },
    chaosCamp: {
      async open(game) {
        await game.skip(3 * DAY);
        await game.evaluate(({ SwitchHelps }, group) => SwitchHelps.openFunnyFrame(group), CHAOS_GROUP);
      },
      tabs: {
        camp: tabOf(ActivityType.ChaosCamp),
        draw: tabOf(ActivityType.ChaosDraw),
        hunt: tabOf(ActivityType.ChaosHunt),
        tasks: tabOf(ActivityType.ChaosTasks),
        packs: tabOf(ActivityType.ChaosPack),
      },
    },
    newWealth: {
      frame: "NewWealthFrame",
      tabs: {
        draw: tabOf(ActivityType.WealthGodDraw),
        exchange: tabOf(ActivityType.WealthExchange),
        groupBuy: tabOf(ActivityType.WealthGroupBuy),
        charge: tabOf(ActivityType.WealthDayCharge),
        login: turnTo(ActivityType.WealthLogin),
        race: turnTo(ActivityType.WealthCrossRank),
      },
    },
  },
});
