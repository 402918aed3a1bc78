/*
 * Ties the chaos camp into the game: its manager, fight scene, pages, ranking and fight results.
 * The pages come through dynamic imports while their dot checks are imported directly, so a dot
 * can be worked out before its page is loaded. The ranking takes its end and limit from the race,
 * an activity of another type than the camp.
 */
import { addResultOpener, openCptrialResult } from "@/battle/results/resultOpeners";
import { resultPlaces } from "@/battle/results/resultSlots";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { drawPages } from "@/draw/shared/drawPages";
import { CampType } from "@/pve/campaign/camps";
import { bossScene } from "@/pve/modes/boss/bossMaps";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode } from "@/social/ranks/rankModes";
import { lazyPage } from "@/widgets/kit/Tab";
import { addActivityPages } from "../frame/activityPages";
import { ActivityType } from "../model/ActivityType";
import { raceRewards } from "../races/raceRewards";
import { checkChaosCampRed } from "./chaosFloors";
import { FunnyChaosManager } from "./FunnyChaosManager";
import { MapChaosCampObiter } from "./MapChaosCampObiter";
import { checkChaosDrawRed, checkChaosHuntRed, checkFunnyChaosFeedbackRed } from "./redPoints";
import { CHAOS_GROUP, CHAOS_LUCK } from "./rules";

declare module "@/core/App" {
  interface AppMembers {
    chaos: FunnyChaosManager;
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    checkFunnyChaosFeedbackRed(): boolean;
  }
}

/**
 * Looked up at each call, as the race may appear or end after registration.
 */
const raceOf = () => App.funny.getExistFunnyVoByType(ActivityType.ChaosCampRank);
/**
 * Returns a function and opens nothing yet, so that it can be handed over as a callback. The type
 * picks the page within the camp's group.
 */
const openAt = (type: number) => () => SwitchHelps.openFunnyFrame(CHAOS_GROUP, type);

export default defineFeature({
  models: () => ({ chaos: FunnyChaosManager.instance }),
  maps: { [CampType.Chaos]: bossScene(MapChaosCampObiter) },
  register() {
    // This check finds its activity by itself, so the same function serves as a named check and as
    // the dot of the tasks page.
    addRedPointChecks({ checkFunnyChaosFeedbackRed });
    addActivityPages({
      [ActivityType.ChaosCamp]: {
        page: lazyPage("FunnyChaosMainView", () => import("./views/FunnyChaosMainView")),
        redDot: checkChaosCampRed,
      },
      [ActivityType.ChaosDraw]: {
        page: lazyPage("FunnyChaosDrawView", () => import("./views/FunnyChaosDrawView")),
        redDot: checkChaosDrawRed,
      },
      [ActivityType.ChaosHunt]: {
        page: lazyPage("FunnyChaosTreasureHuntView", () => import("./views/FunnyChaosTreasureHuntView")),
        redDot: checkChaosHuntRed,
      },
      [ActivityType.ChaosTasks]: {
        page: lazyPage("FunnyChaosFeedbackView", () => import("./views/FunnyChaosFeedbackView")),
        redDot: checkFunnyChaosFeedbackRed,
      },
      [ActivityType.ChaosPack]: {
        page: lazyPage("BasePackView", () => import("../purchase/views/BasePackView")),
      },
    });
    // `CHAOS_LUCK` is the draw's activity type too, so the key and the page opened can't drift
    // apart.
    drawPages.register(CHAOS_LUCK, openAt(ActivityType.ChaosDraw));
    addRankMode(RankType.CHAOS_CAMP_RANK, {
      title: "chaos_rank",
      score: "chaos_floors",
      rewards: raceRewards(RankType.CHAOS_CAMP_RANK),
      endSecond: () => raceOf()?.showEnd,
      // Without a race the limit is given as 0, and `endSecond` above is undefined.
      limit: () => Language.getString("chaos_limit", raceOf()?.p2 ?? 0),
    });
    addResultOpener([CampType.Chaos], openCptrialResult);
    // The floor is read when the place is asked for, not at registration. It is one above the
    // count of beaten floors.
    resultPlaces.register(CampType.Chaos, () => ({ floor: App.chaos.getCurFloor() }));
  },
});
