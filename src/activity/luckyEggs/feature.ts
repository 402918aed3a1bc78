/*
 * Hooks the eggs and their race into the activity tabs, the draws and the ranks when register
 * runs. The views are imported through callbacks, so their modules aren't loaded by registering.
 * The tab of the eggs gets its red dot from the record handed to the check and from the hammers in
 * the bag, while the race has no dot.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { drawPages } from "@/draw/shared/drawPages";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode } from "@/social/ranks/rankModes";
import { lazyPage } from "@/widgets/kit/Tab";
import { addActivityPages } from "../frame/activityPages";
import { ActivityType } from "../model/ActivityType";
import type { FunnyVo } from "../model/FunnyVo";
import { raceRewards } from "../races/raceRewards";
import { EGG_HAMMER, EGGS_GROUP, eggsLeft } from "./rules";

/** An egg can be broken, or a new nest be had after the last one. */
const checkLuckyEggsRed = ({ isProcessing, actData }: FunnyVo) =>
  isProcessing && (eggsLeft(actData.p5) === 0 || App.goods.getCountByTId(EGG_HAMMER) > 0);

export default defineFeature({
  register() {
    addActivityPages({
      [ActivityType.LuckyEggs]: {
        page: lazyPage("LuckyEggsView", () => import("./views/LuckyEggsView")),
        redDot: checkLuckyEggsRed,
      },
      [ActivityType.LuckyEggRank]: {
        page: lazyPage("LuckyEggsRankView", () => import("./views/LuckyEggsRankView")),
        redDot: () => false,
      },
    });
    drawPages.register(ActivityType.LuckyEggs, () => SwitchHelps.openFunnyFrame(EGGS_GROUP, ActivityType.LuckyEggs));
    addRankMode(RankType.LUCKY_EGG_RANK, {
      title: "eggs_rank",
      score: "eggs7",
      rewards: raceRewards(RankType.LUCKY_EGG_RANK),
      // The record is looked up at each call, so a changed end is followed. Without a present
      // record the end is undefined.
      endSecond: () => App.funny.getExistFunnyVoByType(ActivityType.LuckyEggRank)?.showEnd,
    });
  },
});
