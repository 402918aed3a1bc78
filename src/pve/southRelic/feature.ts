/*
 * Plugs the south relic into the game: its model, messages, screens, maps, activity pages, rank
 * lists, red dots, jump and bar button. The module declarations add the types of what is
 * registered at run time, so the two must be changed together. Most ways in, such as pages, jump
 * and button, end in openSouthRelic, which tests whether the player may enter and picks the page.
 * Activity state is read from App.funny inside functions, so it is looked up at the time of use
 * and not at registration.
 */
import { addActivityPages } from "@/activity/frame/activityPages";
import { ActivityType } from "@/activity/model/ActivityType";
import { raceRewards } from "@/activity/races/raceRewards";
import { addResultOpener, openCptrialResult } from "@/battle/results/resultOpeners";
import { resultPlaces } from "@/battle/results/resultSlots";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { UIConst } from "@/core/ui/UIConst";
import { NumberUtil } from "@/core/utils/NumberUtil";
import { addBarButton } from "@/mainui/addBarButton";
import { guildTexts } from "@/social/ranks/kit/placeTexts";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode } from "@/social/ranks/rankModes";
import { lazyPage } from "@/widgets/kit/Tab";
import { CampType } from "../campaign/camps";
import { lazyBossScene } from "../modes/boss/bossMaps";
import { RELIC_JUMP, RELIC_SWITCH, RelicTab } from "./protocol";
import { RELIC_EVENTS, relicChecks, relicDot } from "./redPoints";
import { RELIC_PAGES } from "./relicActivities";
import { SouthRelicManager } from "./SouthRelicManager";
import { SouthRelicMsgProxy } from "./SouthRelicMsgProxy";
import type { SouthRelicFrame } from "./views/SouthRelicFrame";
import type { SouthRelicMopupPop } from "./views/SouthRelicMopupPop";
import type { SouthResultFrame } from "./views/SouthResultFrame";

/**
 * An interface can extend a named type but not a typeof expression, hence this alias.
 */
type RelicChecks = typeof relicChecks;

/**
 * This only tells the compiler about App.southRelic; the object itself is supplied by models in
 * the feature below.
 */
declare module "@/core/App" {
  interface AppMembers {
    southRelic: SouthRelicManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /**
     * The event carries no data, because the proxy has already merged the news into bossInfo when
     * it is sent.
     */
    SOUTH_RELIC_INFO: [];
    /** A sweep was refused, with the text key that says why. */
    SOUTH_MOPUP_ERROR: [tip: string];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends RelicChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** @param page A `RelicTab`, if not the first. */
    openSouthRelic(page?: number): void;
  }
}
/**
 * The view types come from type-only imports, which vanish at run time, so naming them here does
 * not load the views early.
 */
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    SouthRelicFrame: SouthRelicFrame;
  }
  interface Popups {
    SouthRelicMopupPop: SouthRelicMopupPop;
    SouthResultFrame: SouthResultFrame;
  }
}

/** What `p4` of the activity says when its button is to keep still. */
const STILL = "top";

/**
 * The guard also narrows the number, which lets RELIC_PAGES be indexed with it.
 */
const isPage = (page: number): page is RelicTab => page in RELIC_PAGES;

function openSouthRelic(page: number = RelicTab.Boss): void {
  const { southRelicVo, southRelicOp } = App.funny;
  // Without the activity's data the required power is 0, so that test refuses nobody.
  const power = southRelicOp?.p3 ?? 0;
  // A page number that has no entry becomes type 0 instead of an error.
  const type = isPage(page) ? RELIC_PAGES[page] : 0;
  if (!isopen(RELIC_SWITCH)) return;
  // The first obstacle found gives the only tip: season, then the activity's condition, then
  // power. After that updateFrame is tried with the page, and the frame is opened only if that
  // call reports no success.
  if (!southRelicVo?.isProcessing) showTip("public035");
  else if (southRelicOp && !southRelicOp.checkCanShow()) showTip(southRelicOp.getConditionStr());
  else if (App.player.totalCap < power) showTip("soul_bskill_2", NumberUtil.toString2(power));
  else if (!App.ui.updateFrame(UIConst.SOUTH_RELIC, [type])) void App.ui.open(UIConst.SOUTH_RELIC, type);
}

/**
 * Being a function, it tests the switch anew at each call, so a page can open or close during
 * play.
 */
const isOpen = () => isopen(RELIC_SWITCH, false);
const pageOf = (tab: RelicTab) => ({ isOpen, open: () => openSouthRelic(tab) });

function addPages(): void {
  const { Boss, Shop, Tasks, Pack, Pack2, Charge, GuildTasks } = RelicTab;
  // Both pack tabs share this one lazy page; what differs is the tab that their open function
  // passes on.
  const packs = lazyPage("FTWCostGiftView", () => import("@/activity/themeWeek/views/FTWCostGiftView"));
  // The two calendar entries and the boss page share this object, and the boss page adds the view
  // to it.
  const event = { ...pageOf(Boss), redDot: relicChecks.checkSRTog1 };
  addActivityPages({
    // By these, one for each edition, the week's calendar names the event.
    [ActivityType.SouthRelic]: event,
    [ActivityType.SouthRelic2]: event,
    [RELIC_PAGES[Boss]]: {
      ...event,
      page: lazyPage("SouthRelicBossView", () => import("./views/SouthRelicBossView")),
    },
    [RELIC_PAGES[Shop]]: {
      ...pageOf(Shop),
      page: lazyPage("SouthRelicShopView", () => import("./views/SouthRelicShopView")),
      redDot: relicChecks.checkSRTog2,
    },
    [RELIC_PAGES[Tasks]]: {
      ...pageOf(Tasks),
      page: lazyPage("SouthRelicTaskView", () => import("./views/SouthRelicTaskView")),
      redDot: relicChecks.southRelicTaskGetBtnRed,
    },
    [RELIC_PAGES[Pack]]: { ...pageOf(Pack), page: packs },
    [RELIC_PAGES[Pack2]]: { ...pageOf(Pack2), page: packs },
    [RELIC_PAGES[Charge]]: {
      ...pageOf(Charge),
      page: lazyPage("RechargeTiersView", () => import("@/activity/tiers/views/RechargeTiersView")),
    },
    [RELIC_PAGES[GuildTasks]]: {
      ...pageOf(GuildTasks),
      page: lazyPage("GuildTiersView", () => import("@/activity/tiers/views/GuildTiersView")),
      goTo: RELIC_JUMP,
    },
  });
}

function addLists(): void {
  // Both lists are global and use the same score text, but each has its own rewards, title and
  // end.
  const common = { score: "south_relic_score", isGlobal: true };
  addRankMode(RankType.SOUTH_RELIC, {
    ...common,
    title: "south_relic_rank",
    rewards: raceRewards(RankType.SOUTH_RELIC),
    // It is undefined until the activity's data is there.
    endSecond: () => App.funny.southRelicOp?.showEnd,
  });
  addRankMode(RankType.SOUTH_RELIC_FM_RANK, {
    ...common,
    title: "south_relic_guild_rank",
    rewards: raceRewards(RankType.SOUTH_RELIC_FM_RANK),
    // The guild list ends by its own activity, southRelicFmRank, and not by the one that the
    // players' list uses.
    endSecond: () => App.funny.southRelicFmRank?.showEnd,
    texts: guildTexts,
  });
}

/**
 * The map class is imported by the callback and not with this module. One definition serves both
 * camp types.
 */
const relicMap = lazyBossScene(async () => (await import("./MapSouthRelicObiter")).MapSouthRelicObiter, {
  sharedMoves: true,
});
/**
 * The result opener and the result texts are registered for these same types, so a new relic map
 * belongs here as well as under maps.
 */
const RELIC_MAPS = [CampType.SouthRelic, CampType.SouthRelic2];

export default defineFeature({
  // This is the shared instance, so App.southRelic and SouthRelicManager.instance hold the same
  // state.
  models: () => ({ southRelic: SouthRelicManager.instance }),
  proxies: [SouthRelicMsgProxy],
  frames: { [UIConst.SOUTH_RELIC]: () => import("./views/SouthRelicFrame") },
  popups: {
    SouthRelicMopupPop: () => import("./views/SouthRelicMopupPop"),
    SouthResultFrame: () => import("./views/SouthResultFrame"),
  },
  maps: { [CampType.SouthRelic]: relicMap, [CampType.SouthRelic2]: relicMap },
  register() {
    addPages();
    addLists();
    addRedPointChecks(relicChecks);
    // The jump is given the function directly, while the function entry and the bar button go
    // through SwitchHelps and so depend on this registration by the time they are used.
    addOpenHelpers({ openSouthRelic });
    addJump(RELIC_JUMP, openSouthRelic, {
      openType: RELIC_SWITCH,
      page: UIConst.SOUTH_RELIC,
      // A missing activity gives false here, not undefined.
      isOn: () => App.funny.southRelicVo?.isProcessing === true,
    });
    functionEntries.register(RELIC_SWITCH, () => SwitchHelps.openSouthRelic());
    addResultOpener(RELIC_MAPS, openCptrialResult);
    for (const type of RELIC_MAPS) {
      // The grade is read when the result is shown. chooseBoss sets it on the way to a fight, so a
      // boss of grade 4 gives floor 4.
      resultPlaces.register(type, () => ({ floor: App.southRelic.curIndex, floorKey: "southrelic_grade" }));
    }
    addBarButton("left", {
      type: "SOUTH_RELIC",
      switches: [RELIC_SWITCH],
      // The answer changes with the activity's data, which is why the two FUNNY events below have
      // it checked again.
      check: () => App.funny.southRelicVo?.isProcessing,
      recheckOn: [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE],
      click: () => SwitchHelps.openSouthRelic(),
      // Only the second edition names an icon of its own; undefined leaves the choice to the bar.
      icon: () => (App.funny.southRelicVo?.type === ActivityType.SouthRelic2 ? "SOUTH_RELIC_2" : undefined),
      // The motion comes from southRelicOp, but whether to hold still is decided by p4 of
      // southRelicVo, a different activity.
      motion: () => (App.funny.southRelicVo?.p4 === STILL ? undefined : App.funny.southRelicOp?.backicon),
      dot: relicDot,
      stirs: relicChecks.checkOwnRelicBoss,
      events: RELIC_EVENTS,
      attention: true,
      ribbon: "core_json.core_sr_tog_png",
    });
  },
});
