import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { Language } from "@/core/text/Language";
import { addRankMode } from "@/social/ranks/rankModes";
import { lazyPage } from "@/widgets/kit/Tab";
import { addActivityPages } from "../frame/activityPages";
import { TierStatus } from "../model/protocol";
import { raceRewards } from "../races/raceRewards";
import { isForSale, TEAM_BUYS } from "./rules";

export default defineFeature({
  register() {
    for (const { activity, list } of TEAM_BUYS) {
      addRankMode(list, {
        title: "team_buy_rank",
        score: "funny100",
        rewards: raceRewards(list),
        endSecond: () => App.funny.getExistFunnyVoByType(activity)?.showEnd,
        limit: () => Language.getString("funny94"),
      });
      addActivityPages({
        [activity]: {
          page: lazyPage("TeamBuyView", () => import("./views/TeamBuyView")),
          redDot: ({ bagList }) => bagList.some((tier) => tier.status === TierStatus.Claimable && !isForSale(tier)),
        },
      });
    }
  },
});
