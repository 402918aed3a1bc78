/*
 * Registers the sky god's draw with the rest of the game: its manager as App.skygod, its activity
 * pages, its red dot, its entry among the draw pages and its rank mode. What depends on a running
 * activity is wrapped in functions that ask App.skygod when called, since activities can be absent
 * at registration.
 */
import { addActivityPages } from "@/activity/frame/activityPages";
import { raceRewards } from "@/activity/races/raceRewards";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode, leastToRank } from "@/social/ranks/rankModes";
import { lazyPage } from "@/widgets/kit/Tab";
import { drawPages } from "../shared/drawPages";
import { SKY_GOD_LUCK, SkyGodActivity } from "./protocol";
import { SkyGodLotteryManager } from "./SkyGodLotteryManager";

declare module "@/core/App" {
  interface AppMembers {
    skygod: SkyGodLotteryManager;
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    /** Whether the player can draw at the sky god's. */
    checkSkyGodRP(): boolean;
  }
}

/**
 * Both comparisons with true turn a missing activity or a missing price into false, so the check
 * gives a plain boolean. It asks for the price of one draw, hence the dot needs tokens for one and
 * not for ten.
 */
const checkSkyGodRP = () => App.skygod.mainFunny?.isProcessing === true && App.skygod.offer(1)?.affordable === true;

export default defineFeature({
  models: () => ({ skygod: SkyGodLotteryManager.instance }),
  register() {
    addRedPointChecks({ checkSkyGodRP });
    addActivityPages({
      [SkyGodActivity.Draw]: {
        page: lazyPage("SkyGodLotteryView", () => import("./views/SkyGodLotteryView")),
        redDot: checkSkyGodRP,
      },
      [SkyGodActivity.Packs]: {
        page: lazyPage("BasePackView", () => import("@/activity/purchase/views/BasePackView")),
      },
    });
    drawPages.register(SKY_GOD_LUCK, () => SwitchHelps.openFunnyTypes([SkyGodActivity.Draw]));
    addRankMode(RankType.SKYGOD_LOTTERY_RANK, {
      title: "skygod_rank",
      score: "skygod05",
      rewards: raceRewards(RankType.SKYGOD_LOTTERY_RANK),
      endSecond: () => App.skygod.rankFunny?.showEnd,
      // Without a rank activity, p2 is passed on as undefined.
      limit: () => leastToRank("skygod05", App.skygod.rankFunny?.p2),
    });
  },
});
