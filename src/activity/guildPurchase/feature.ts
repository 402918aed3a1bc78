import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode } from "@/social/ranks/rankModes";
import { lazyPage } from "@/widgets/kit/Tab";
import { addActivityPages } from "../frame/activityPages";
import { ActivityType } from "../model/ActivityType";
import type { FunnyVo } from "../model/FunnyVo";
import { TEAM_BUY_REWARDS } from "./rules";

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    checkFamilyGroupPurchaseRP(activity: FunnyVo): boolean;
  }
}

export default defineFeature({
  register() {
    addRedPointChecks({ checkFamilyGroupPurchaseRP: ({ hasReceiveBag }) => hasReceiveBag });
    addRankMode(RankType.TEAMBUY_RANK, {
      title: "team_buy_rank",
      score: "team_buy_score",
      rewards: TEAM_BUY_REWARDS,
      endSecond: () => App.funny.getExistFunnyVoByType(ActivityType.GuildPurchase)?.showEnd,
    });
    addActivityPages({
      [ActivityType.GuildPurchase]: {
        page: lazyPage("FamilyGroupPurchaseView", () => import("./views/FamilyGroupPurchaseView")),
      },
    });
  },
});
