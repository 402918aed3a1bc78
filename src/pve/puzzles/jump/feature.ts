/*
 * Registers the jump game with the shared activity, item and ranking tables. The game and its
 * ranking each get a page that is loaded on demand, and both the red dot and the item rule depend
 * on hasAllPlays.
 */
import { addActivityPages } from "@/activity/frame/activityPages";
import { ActivityType } from "@/activity/model/ActivityType";
import type { FunnyVo } from "@/activity/model/FunnyVo";
import { raceRewards } from "@/activity/races/raceRewards";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { usableNow } from "@/items/tips/tipSlots";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode } from "@/social/ranks/rankModes";
import { lazyPage } from "@/widgets/kit/Tab";
import { hasAllPlays } from "../hasAllPlays";
import { JUMP_ITEM } from "./rules";

/**
 * Lights up for a reward to collect or for a full stock of plays. Without jump data the plays are
 * undefined and hasAllPlays answers false.
 */
const checkJumpGame = (activity: FunnyVo): boolean =>
  activity.hasReceiveBag || hasAllPlays(activity, activity.actData.p5.jump?.plays);

export default defineFeature({
  register() {
    addActivityPages({
      [ActivityType.JumpGame]: {
        page: lazyPage("JumpGameMainView", () => import("./views/JumpGameMainView")),
        redDot: checkJumpGame,
      },
      [ActivityType.JumpRank]: {
        page: lazyPage("JumpRankView", () => import("./views/JumpRankView")),
        redDot: () => false,
      },
    });
    // The item counts as usable while the game runs and the stock is not full. The comparison with
    // true turns a missing activity into false.
    usableNow.register(JUMP_ITEM, () => {
      const activity = App.funny.getExistFunnyVoByType(ActivityType.JumpGame);
      return activity?.isProcessing === true && !hasAllPlays(activity, activity.actData.p5.jump?.plays);
    });
    addRankMode(RankType.JUMP_RANK, {
      title: "jumpgame_2",
      score: "jumpgame_1",
      rewards: raceRewards(RankType.JUMP_RANK),
      endSecond: () => App.funny.getJumpLocalRankVo()?.showEnd,
    });
  },
});
