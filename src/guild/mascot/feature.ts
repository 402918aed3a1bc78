/*
 * Plugs the guild mascot into the app: its manager as `App.fm`, its message proxy, red points,
 * activity pages, result popups and two rankings. The `declare module` blocks widen the app's own
 * types and the definition below supplies the matching values, so a name changed in one place must
 * change in the other. Views sit behind `import()`, so their modules load when a loader is called.
 * Activity types without a page here lead to the main page instead.
 */
import { addActivityPages } from "@/activity/frame/activityPages";
import { ActivityType } from "@/activity/model/ActivityType";
import { raceRewards } from "@/activity/races/raceRewards";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { guildTexts } from "@/social/ranks/kit/placeTexts";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode } from "@/social/ranks/rankModes";
import { lazyPage } from "@/widgets/kit/Tab";
import { FamilyMascotManager } from "./FamilyMascotManager";
import { FamilyMascotMsgProxy } from "./FamilyMascotMsgProxy";
import { mascotChecks } from "./redPoints";
import { MASCOT_GROUP } from "./rules";
import type { FamilyMascotBattleLoseFrame, FamilyMascotBattleWinFrame } from "./views/FamilyMascotBattleWinFrame";

type MascotChecks = typeof mascotChecks;

declare module "@/core/App" {
  interface AppMembers {
    fm: FamilyMascotManager;
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  // Derived from the object itself, so a check added to `mascotChecks` is typed here without
  // another edit.
  interface RedPointChecks extends MascotChecks {}
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    FamilyMascotBattleWinFrame: FamilyMascotBattleWinFrame;
    FamilyMascotBattleLoseFrame: FamilyMascotBattleLoseFrame;
  }
}

/**
 * A function and not a value, because it must be read when a ranking asks for it. It gives
 * undefined while there is no main activity.
 */
const endSecond = () => App.fm.getMainVo?.showEnd;
const openMain = () => SwitchHelps.openFunnyFrame(MASCOT_GROUP, ActivityType.Mascot);

/** What the mascot's page leads to. */
const within = { open: openMain, redDot: () => false };

export default defineFeature({
  models: () => ({ fm: FamilyMascotManager.instance }),
  proxies: [FamilyMascotMsgProxy],
  popups: {
    FamilyMascotBattleWinFrame: () => import("./views/FamilyMascotBattleWinFrame"),
    // Both result frames live in one module, so this loader names the same file as the winner's.
    FamilyMascotBattleLoseFrame: async () => await import("./views/FamilyMascotBattleWinFrame"),
  },
  register() {
    addRedPointChecks(mascotChecks);
    addActivityPages({
      [ActivityType.Mascot]: {
        page: lazyPage("FamilyMascotMainView", () => import("./views/FamilyMascotMainView")),
        redDot: mascotChecks.checkFamilyMascotMainRP,
      },
      [ActivityType.MascotTasks]: {
        page: lazyPage("FamilyMascotTaskView", () => import("./views/FamilyMascotTaskView")),
      },
      [ActivityType.MascotContribution]: { goTo: openMain },
      [ActivityType.MascotGrades]: within,
      [ActivityType.MascotRank]: within,
      [ActivityType.MascotPersonRank]: within,
      [ActivityType.MascotBattle]: within,
      [ActivityType.MascotPack]: {
        page: lazyPage("FamilyMascotPackView", () => import("./views/FamilyMascotPackView")),
      },
    });
    // The guild ranking takes the guild texts, while the personal one below passes none.
    addRankMode(RankType.FAMILY_MASCOT_RANK, {
      title: "fm_guild_rank",
      score: "fm_12",
      endSecond,
      rewards: raceRewards(RankType.FAMILY_MASCOT_RANK),
      texts: guildTexts,
    });
    addRankMode(RankType.FAMILY_MASCOT_PERSON_RANK, {
      title: "fm_person_rank",
      score: "fm_fed",
      endSecond,
      rewards: raceRewards(RankType.FAMILY_MASCOT_PERSON_RANK),
    });
  },
});
