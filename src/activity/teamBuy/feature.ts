import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode } from "@/social/ranks/rankModes";
import { lazyPage } from "@/widgets/kit/Tab";
import { addActivityPages } from "../frame/activityPages";
import { ActivityType } from "../model/ActivityType";
import { TierStatus } from "../model/protocol";
import { raceRewards } from "../races/raceRewards";
import { isForSale } from "./rules";

export default defineFeature({
  register() {
    addRankMode(RankType.TEAMBUY_RANK, {
      title: "team_buy_rank",
      score: "funny100",
      rewards: raceRewards(RankType.TEAMBUY_RANK),
      endSecond: () => App.funny.getExistFunnyVoByType(ActivityType.ThemeTeamBuy)?.showEnd,
    });
    addActivityPages({
      [ActivityType.ThemeTeamBuy]: {
        page: lazyPage("TeamBuyView", () => import("./views/TeamBuyView")),
        redDot: ({ bagList }) => bagList.some((tier) => tier.status === TierStatus.Claimable && !isForSale(tier)),
      },
    });
  },
});
