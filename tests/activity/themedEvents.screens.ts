/*
 * Tells the screen sweep how to reach the pages of several themed events: what opens an event,
 * which tabs it has, and which buttons bring up popups. The start step sets the day and logs in,
 * and events that need waiting for have a prepare step besides. Tabs are reached either by
 * activityTab or, for some of the wealth pages, by turnTo.
 */
import { DAY } from "@sandbox/server/runtime";
import { activityTab, awaitActivity, openActivities } from "@tests/driver/sweep/activityPages";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { turnTo } from "@tests/driver/sweep/turnTo";
import { CHAOS_GROUP } from "@/activity/chaosCamp/rules";
import { EGGS_GROUP } from "@/activity/luckyEggs/rules";
import { ActivityType } from "@/activity/model/ActivityType";

/**
 * Counted from 1, so the start step skips seven days.
 */
const FIRST_DAY = 8;

/** Events that have a theme and several pages each. */
export default defineScreens({
  async start(game) {
    await game.skip((FIRST_DAY - 1) * DAY);
    await game.login("veteran");
  },
  screens: {
    luckyEggs: {
      open: openActivities(EGGS_GROUP),
      tabs: {
        eggs: { open: activityTab(ActivityType.LuckyEggs), popups: { odds: "oddsBtn" } },
        rank: activityTab(ActivityType.LuckyEggRank),
      },
    },
    wealthGift: {
      // Opened through a list that holds just this type, and it has no tabs to visit.
      open: (game) =>
        game.evaluate(({ SwitchHelps }, type) => SwitchHelps.openFunnyTypes([type]), ActivityType.WealthGift),
    },
    chaosCamp: {
      prepare: awaitActivity(ActivityType.ChaosCamp),
      open: openActivities(CHAOS_GROUP),
      tabs: {
        camp: { open: activityTab(ActivityType.ChaosCamp), popups: { greatFloor: "boxBtn" } },
        draw: activityTab(ActivityType.ChaosDraw),
        hunt: activityTab(ActivityType.ChaosHunt),
        tasks: activityTab(ActivityType.ChaosTasks),
        packs: activityTab(ActivityType.ChaosPack),
      },
    },
    newWealth: {
      prepare: awaitActivity(ActivityType.WealthGodDraw),
      frame: "NewWealthFrame",
      tabs: {
        draw: turnTo(ActivityType.WealthGodDraw),
        exchange: activityTab(ActivityType.WealthExchange),
        groupBuy: activityTab(ActivityType.WealthGroupBuy),
        charge: activityTab(ActivityType.WealthDayCharge),
        login: turnTo(ActivityType.WealthLogin),
        race: turnTo(ActivityType.WealthCrossRank),
      },
    },
  },
});
