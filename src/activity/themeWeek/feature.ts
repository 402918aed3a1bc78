/*
 * Plugs the theme weeks into the rest of the game: their frames, activity pages, rank modes, bar
 * buttons, jumps and helpers that open them. Most of it is derived from `THEMES`, by loops that
 * treat each theme alike, while the lottery, the online gifts and the temporary offer hang on the
 * switch of the draws theme. What is registered is mostly functions, which read `App.funny` when
 * they are called, so buttons and dots follow the activities as these change. Taps on a theme end
 * in `openTheme`, which decides whether the frame may open.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { DRAW_SWITCH } from "@/draw/hub/protocol";
import { drawPages } from "@/draw/shared/drawPages";
import { REFINING_SWITCH } from "@/items/refining/protocol";
import { addBarButton } from "@/mainui/addBarButton";
import { guildTexts } from "@/social/ranks/kit/placeTexts";
import { addRankMode } from "@/social/ranks/rankModes";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { lazyPage } from "@/widgets/kit/Tab";
import { addActivityPages } from "../frame/activityPages";
import { ACTIVITY_EVENTS } from "../frame/activityRedPoint";
import { ActivityType } from "../model/ActivityType";
import { raceRewards } from "../races/raceRewards";
import { teamBuyPage } from "../teamBuy/teamBuyPage";
import { nextOnlineGift } from "./onlineGifts";
import { temporaryOffer } from "./temporaryOffer";
import { openTheme, openThemeOf, themeActivities, themeDot } from "./themeActivities";
import { THEME_DRAW, THEMES, type ThemeWeek, themeOf } from "./themes";
import type { FTWLotteryFrame, FunnyXianTuPackageFrame } from "./views/smallFrames";
import type { ThemeWeekFrame } from "./views/ThemeWeekFrame";

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    /** Whether something waits in a theme week, or nobody has looked at one yet. */
    checkFTWRedPoint(week: ThemeWeek): boolean;
    /** Whether a draw of the theme week is left. */
    checkFtwLottery(): boolean;
  }
}
/**
 * The method names must match the `opener` values in `THEMES`, because `register` builds the
 * helpers from those at run time. A further theme needs its name in both places.
 */
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** Each opens a theme week on the tab of an activity type. */
    openThemeWeek(type?: number): void;
    openThemeWeekReDemon(type?: number): void;
    openThemeWeekLandGod(type?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    ThemeWeekFrame: ThemeWeekFrame;
    FTWLotteryFrame: FTWLotteryFrame;
    FunnyXianTuPackageFrame: FunnyXianTuPackageFrame;
  }
}

const events = ACTIVITY_EVENTS;
/**
 * Changes to either the activities or the player's own records can make a button appear or vanish,
 * so the buttons below recheck on both events.
 */
const recheckOn = [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE];
/**
 * The keys are week numbers, so `draws` and `refining` are the very objects held in `THEMES`, not
 * copies. `addLists` relies on that when it compares a theme with `draws`.
 */
const { 1: draws, 2: refining } = THEMES;

/**
 * A missing lottery counts as no draws left, so its dot stays off.
 */
const checkFtwLottery = () => (App.funny.getFTWLottery()?.actData.p1 ?? 0) > 0;

const openLottery = () => void App.ui.open("FTWLotteryFrame");

function addPages(): void {
  addActivityPages({
    [ActivityType.ThemeTreasure]: { page: lazyPage("FTWTreasureView", () => import("./views/FTWTreasureView")) },
    [ActivityType.ThemeCarnival]: {
      page: lazyPage("FTWCarnivalView", () => import("./views/FTWCarnivalView")),
      // The activity's `p1` selects the theme, so the one page type serves whichever theme week is
      // running.
      open: () => openThemeOf(App.funny.getExistFunnyVoByType(ActivityType.ThemeCarnival)),
      isOpen: (activity) => isopen(themeOf(activity)?.switchId ?? 0, false),
    },
    [ActivityType.ThemeGift]: { page: lazyPage("FTWCostGiftView", () => import("./views/FTWCostGiftView")) },
    [ActivityType.ThemeTeamBuy]: teamBuyPage,
    [ActivityType.ThemeOnlinePack]: { page: lazyPage("FTWOnlineView", () => import("./views/FTWOnlineView")) },
    [ActivityType.ThemeCharge]: {
      page: lazyPage("RechargeTiersView", () => import("../tiers/views/RechargeTiersView")),
    },
    [ActivityType.ThemeGuildTasks]: {
      page: lazyPage("GuildTiersView", () => import("../tiers/views/GuildTiersView")),
      goTo: draws.goTo,
    },
    [ActivityType.ThemeLottery]: {
      page: lazyPage("FTWLotteryView", () => import("./views/FTWLotteryView")),
      redDot: checkFtwLottery,
      open: openLottery,
      isOpen: () => isopen(draws.switchId, false),
    },
  });
}

function addLists(): void {
  for (const theme of Object.values(THEMES)) {
    const { week, list, globalList } = theme;
    // Takes a type and returns a function, which finds the first activity of that type in this
    // week whenever the end is asked for. If there is none, the end is undefined.
    const endOf = (type: number) => () => App.funny.getThemeWeekByType(week, type)[0]?.showEnd;
    const score = `themeweek06_${week}`;
    addRankMode(list, {
      title: "theme_rank",
      score,
      rewards: raceRewards(list),
      endSecond: endOf(ActivityType.ThemeRank),
    });
    // The draws theme ranks guilds here and so has its own title, score text and guild texts. The
    // others reuse the score text of their local list, such as `themeweek06_2` for week 2.
    addRankMode(globalList, {
      ...(theme === draws
        ? { title: "theme_guild_rank", score: "cptrial3", ownScore: "ps_6", texts: guildTexts }
        : { title: "theme_global_rank", score, namesGuild: true }),
      rewards: raceRewards(globalList),
      isGlobal: true,
      endSecond: endOf(ActivityType.ThemeGuildRank),
    });
  }
}

function addButtons(): void {
  for (const theme of Object.values(THEMES)) {
    addBarButton("left", {
      type: theme.button,
      switches: [theme.switchId],
      // A button needs at least one tab to show, the same condition that `openTheme` sets before
      // it opens the frame.
      check: () => themeActivities(theme.week).length > 0,
      recheckOn,
      click: () => openTheme(theme),
      dot: themeDot(theme),
    });
  }
  addBarButton("top", {
    type: "top_temp",
    switches: [draws.switchId],
    check: temporaryOffer,
    recheckOn,
    // The offer is asked for again on each tap, so the tap follows the offer of that moment; with
    // none left, `openThemeOf` does nothing.
    click: () => openThemeOf(temporaryOffer()?.activity),
    icon: () => temporaryOffer()?.icon,
    events,
  });
  addBarButton("top", {
    type: "xian_package",
    switches: [draws.switchId],
    check: nextOnlineGift,
    recheckOn,
    // With no gift left the comparison is with undefined, so the dot lights only for a gift whose
    // wait has come down to 0.
    click: () => void App.ui.open("FunnyXianTuPackageFrame"),
    dot: { check: () => nextOnlineGift()?.remaining === 0, events },
    // Returns either a moment or a text. At server second 1000 with 90 seconds remaining it gives
    // 1090, the second at which the gift opens; at 0 it gives the text.
    note() {
      const { remaining = 0 } = nextOnlineGift() ?? {};
      return remaining > 0 ? App.clock.serverSecond + remaining : Language.getString("preview1");
    },
    events,
  });
  addBarButton("top", {
    type: "ftw_lottery",
    switches: [draws.switchId],
    // Yields the lottery activity itself when charging is open, so a missing activity hides the
    // button too.
    check: () => isChargingOpen() && App.funny.getFTWLottery(),
    recheckOn,
    click: openLottery,
    dot: { check: checkFtwLottery, events },
  });
}

export default defineFeature({
  frames: {
    [UIConst.THEMEWEEK]: () => import("./views/ThemeWeekFrame"),
    FTWLotteryFrame: () => import("./views/smallFrames"),
    FunnyXianTuPackageFrame: () => import("./views/smallFrames"),
  },
  register() {
    // The check is built for the week asked about, from the same `themeDot` that the theme's bar
    // button uses.
    addRedPointChecks({ checkFTWRedPoint: (week) => themeDot(THEMES[week]).check(), checkFtwLottery });
    // Makes one function per theme, keyed by its `opener`. Without an argument the type is 0,
    // which `openTheme` turns into the treasure tab.
    addOpenHelpers(
      Object.fromEntries(Object.values(THEMES).map((theme) => [theme.opener, (type = 0) => openTheme(theme, type)])),
    );
    // The numbers registered here, 84 and 146, are those that the carnival rows and the rank pages
    // pass on as `goTo`, so a change in `THEMES` reaches both ends.
    addJump(draws.goTo, () => SwitchHelps.openLotterySkgm(), { openType: DRAW_SWITCH, page: UIConst.LOTTERY_SKGM });
    addJump(refining.goTo, () => SwitchHelps.openRefinIng(), { openType: REFINING_SWITCH, page: UIConst.REFINING });
    drawPages.register(THEME_DRAW, openLottery);
    addPages();
    addLists();
    addButtons();
  },
});
