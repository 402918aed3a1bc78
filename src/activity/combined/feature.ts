/*
 * Ties the combined activity into the program: its manager as `App.cf`, its frame, its pages, two
 * rank modes, a race and a button in the top bar. Much of what `register` hands over is a
 * function, so that activities and switches are read when asked for and not at registration. The
 * bar button, the task page, the guild page and the race all enter through `openCombFunny`, which
 * tests the switch first. The module declarations only add types; the values come from the
 * definition at the end.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { UIConst } from "@/core/ui/UIConst";
import { isClaimable } from "@/guide/task/TaskRecord";
import { addBarButton } from "@/mainui/addBarButton";
import { guildTexts } from "@/social/ranks/kit/placeTexts";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode } from "@/social/ranks/rankModes";
import { lazyPage } from "@/widgets/kit/Tab";
import { addActivityPages } from "../frame/activityPages";
import { activitiesDot } from "../frame/activityRedPoint";
import { ActivityType } from "../model/ActivityType";
import { raceRewards } from "../races/raceRewards";
import { RaceKind } from "../races/raceTypes";
import { rankRaces } from "../races/rankRaces";
import { teamBuyPage } from "../teamBuy/teamBuyPage";
import { CombFunnyManager } from "./CombFunnyManager";
import { COMBINED_SWITCH } from "./rules";
import type { CombFunnyFrame } from "./views/CombFunnyFrame";

declare module "@/core/App" {
  interface AppMembers {
    cf: CombFunnyManager;
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    /** Whether a task, a box or a spare box of the combined activity can be claimed. */
    checkCombFTaskRed(): boolean;
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** Opens the combined activity on the tab of an activity type. */
    openCombFunny(type?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    CombFunnyFrame: CombFunnyFrame;
  }
}

/**
 * Without any activity the player gets a tip and no frame. Otherwise a frame that is already open
 * is asked to move to the type, and only when `updateFrame` answers false is it opened with that
 * type. A call without a type passes 0.
 */
function openCombFunny(type = 0): void {
  if (!isopen(COMBINED_SWITCH)) return;
  if (App.cf.getAllCombFunny().length === 0) showTip("public035");
  else if (!App.ui.updateFrame(UIConst.COMB_FUNNY, [type])) App.ui.open(UIConst.COMB_FUNNY, type);
}

/**
 * The task activity is tested first for a reason: without it `getFunnyDay` falls back to 1, and
 * finished tasks of day 1 could light the dot. The same function serves the general check and the
 * tab, so the two cannot disagree.
 */
const checkCombFTaskRed = () =>
  App.funny.getCombFunnyTaskVo() !== undefined &&
  (Object.values(App.cf.getAllTask()).some(isClaimable) ||
    App.funny.getCombFunnyTaskVo()?.hasReceiveBag === true ||
    App.cf.isSpareBoxDue);

export default defineFeature({
  models: () => ({ cf: CombFunnyManager.instance }),
  frames: { [UIConst.COMB_FUNNY]: () => import("./views/CombFunnyFrame") },
  register() {
    addRedPointChecks({ checkCombFTaskRed });
    addOpenHelpers({ openCombFunny });
    // The imports stand inside functions, so registering the pages does not load their modules.
    addActivityPages({
      [ActivityType.CombinedTasks]: {
        page: lazyPage("CombFTaskView", () => import("./views/CombFTaskView")),
        redDot: checkCombFTaskRed,
        open: () => openCombFunny(ActivityType.CombinedTasks),
        isOpen: () => isopen(COMBINED_SWITCH, false),
      },
      [ActivityType.CombinedSign]: { page: lazyPage("CombSignView", () => import("./views/CombSignView")) },
      [ActivityType.CombinedPack]: {
        page: lazyPage("BasePackView", () => import("../purchase/views/BasePackView")),
      },
      [ActivityType.CombinedTeamBuy]: teamBuyPage,
      [ActivityType.CombinedGuildTasks]: {
        page: lazyPage("GuildTiersView", () => import("../tiers/views/GuildTiersView")),
        // The button of the guild's page leads to the task tab.
        goTo: () => openCombFunny(ActivityType.CombinedTasks),
      },
    });
    addRankMode(RankType.COMB_FUNNY_PER_RANK, {
      title: "comb_rank",
      score: "cptrial3",
      rewards: raceRewards(RankType.COMB_FUNNY_PER_RANK),
      // Read at each call, because the rank activity may be absent or replaced later; without one
      // the result is undefined.
      endSecond: () => App.funny.getCombFunnyPerRankVo()?.showEnd,
    });
    addRankMode(RankType.COMB_FUNNY_FAM_RANK, {
      title: "comb_guild_rank",
      score: "cptrial3",
      ownScore: "funny112",
      rewards: raceRewards(RankType.COMB_FUNNY_FAM_RANK),
      endSecond: () => App.funny.getCombFunnyFamRankVo()?.showEnd,
      texts: guildTexts,
    });
    rankRaces.register(RaceKind.Combined, {
      // There is no race while the switch is shut, while the task activity is missing or while it
      // is not running; all three give undefined.
      current() {
        const race = isopen(COMBINED_SWITCH, false) ? App.funny.getCombFunnyTaskVo() : undefined;
        // `p4` is a text of numbers parted by commas: "3,5,9" becomes [3, 5, 9].
        return race?.isProcessing ? race.p4.split(",").map(Number) : undefined;
      },
      open: () => SwitchHelps.openCombFunny(ActivityType.CombinedRank),
    });
    addBarButton("top", {
      type: "comb_funny",
      switches: [COMBINED_SWITCH],
      // The button depends on the whole list and not on the task activity, so a single
      // accompanying activity is enough to show it.
      check: () => App.cf.getAllCombFunny().length > 0,
      recheckOn: [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE],
      // The wrapper keeps whatever the click passes from being taken for an activity type.
      click: () => SwitchHelps.openCombFunny(),
      dot: activitiesDot(() => App.cf.getAllCombFunny()),
    });
  },
});
