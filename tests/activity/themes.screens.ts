/*
 * Lists for the screen sweep the hubs and single frames of three events, with the tabs and popups
 * to visit in each. A hub is opened through SwitchHelps, and tabOf then turns its pages by an
 * event, without touching the tab bar. The start step enters on the third day, and the combined
 * activity, which begins later, is awaited in its own prepare step.
 */
import type { Game } from "@tests/driver/Game";
import { awaitActivity } from "@tests/driver/sweep/activityPages";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { ActivityType } from "@/activity/model/ActivityType";
import { UIConst } from "@/core/ui/UIConst";

const DAY = 86_400_000;
/** Most of a hub's tabs are scrolled out of sight. */
const tabOf = (type: number) => ({
  // The type is handed over as an argument to the function that runs in the page, where it becomes
  // the event's payload. The hub has to be open already, since the event only asks for another
  // page.
  open: (game: Game) =>
    game.evaluate(({ DispatcherManager }, type) => DispatcherManager.dispatch("FUNNY_PAGE_JUMP", type), type),
});

/** The theme week, the soaring race and the combined activity, in the order in which they begin. */
export default defineScreens({
  async start(game) {
    await game.skip(2 * DAY);
    await game.login("veteran");
  },
  screens: {
    themeWeek: {
      frame: UIConst.THEMEWEEK,
      // No type is passed, so the hub chooses its first page itself.
      open: (game) => game.evaluate(({ SwitchHelps }) => SwitchHelps.openThemeWeek()),
      tabs: {
        carnival: tabOf(ActivityType.ThemeCarnival),
        packs: tabOf(ActivityType.ThemeGift),
        rank: tabOf(ActivityType.ThemeRank),
        teamBuy: { ...tabOf(ActivityType.ThemeTeamBuy), popups: { count: "claimBtn[0]" } },
        charge: tabOf(ActivityType.ThemeCharge),
        guildTasks: tabOf(ActivityType.ThemeGuildTasks),
        guildRank: tabOf(ActivityType.ThemeGuildRank),
      },
    },
    themeDraw: { frame: "FTWLotteryFrame" },
    onlineGifts: { frame: "FunnyXianTuPackageFrame" },
    soaring: {
      frame: "SoaringFrame",
      // Opens directly on the rank page, which is why the tabs below do not list it.
      open: (game) => game.evaluate(({ SwitchHelps }, type) => SwitchHelps.openSoaring(type), ActivityType.SoaringRank),
      tabs: {
        gifts: tabOf(ActivityType.SoaringGift),
        steps: tabOf(ActivityType.SoaringSteps),
        server: tabOf(ActivityType.SoaringTeamBuy),
        offers: tabOf(ActivityType.SoaringOffer),
        charge: tabOf(ActivityType.SoaringCharge),
        feedback: tabOf(ActivityType.SoaringFeedback),
      },
    },
    combined: {
      frame: UIConst.COMB_FUNNY,
      prepare: awaitActivity(ActivityType.CombinedTasks),
      // Opens on the tasks page, the same activity that prepare waits for, so it too is missing
      // from the tabs.
      open: (game) =>
        game.evaluate(({ SwitchHelps }, type) => SwitchHelps.openCombFunny(type), ActivityType.CombinedTasks),
      tabs: {
        preview: "tab_preview",
        rank: tabOf(ActivityType.CombinedRank),
        guildRank: tabOf(ActivityType.CombinedGuildRank),
        packs: tabOf(ActivityType.CombinedPack),
        sign: tabOf(ActivityType.CombinedSign),
        exchange: tabOf(ActivityType.Exchange2),
        rebate: tabOf(ActivityType.Rebate),
        teamBuy: tabOf(ActivityType.CombinedTeamBuy),
        guildTasks: tabOf(ActivityType.CombinedGuildTasks),
        login: tabOf(ActivityType.LoginBag),
      },
    },
  },
});
