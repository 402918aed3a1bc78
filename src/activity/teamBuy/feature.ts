/*
 * Registers a rank mode for each pair in `TEAM_BUYS`, so a new pair there needs no change here.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { Language } from "@/core/text/Language";
import { addRankMode } from "@/social/ranks/rankModes";
import { raceRewards } from "../races/raceRewards";
import { TEAM_BUYS } from "./rules";

export default defineFeature({
  register() {
    for (const { activity, list } of TEAM_BUYS) {
      addRankMode(list, {
        title: "team_buy_rank",
        score: "funny100",
        rewards: raceRewards(list),
        // Looked up on each call, since the activity can come and go after registration; without
        // one the end is undefined.
        endSecond: () => App.funny.getExistFunnyVoByType(activity)?.showEnd,
        limit: () => Language.getString("funny94"),
      });
    }
  },
});
